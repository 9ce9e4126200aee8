import { failure, pending, success, type Outcome } from './outcome';
import { PagedList, type Page } from './PagedList';

test('x', async () => {
  const list = new PagedList<number>({ load: () => pending(async () => success([1, 2])) });
  await list.reload();
  expect(list.rows).toEqual([1, 2]);
});
