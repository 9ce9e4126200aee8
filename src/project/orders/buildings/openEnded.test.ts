import { pending, success } from '@/base/outcome';
import { PagedList } from '@/kit/PagedList';
import { openEnded } from './openEnded';

test('a row that moved on to the next page while the list was read hides none of those behind it, nor does a refresh', async () => {
  const rows = Array.from({ length: 45 }, (_, id) => ({ id }));
  const asked: number[] = [];
  const list = new PagedList<{ id: number }>(
    openEnded(({ page, pagesize }) =>
      pending(async () => {
        asked.push(page);
        const found = rows.slice((page - 1) * pagesize, page * pagesize);
        if (asked.length === 1) rows.unshift({ id: 100 });
        return success(found);
      }),
    ),
  );
  await list.reload();
  for (let turn = 0; turn < 4; turn += 1) await list.more();
  expect(list.rows.map(({ id }) => id)).toEqual(Array.from({ length: 45 }, (_, id) => id));
  expect(asked).toEqual([1, 2, 3]);
  await list.reloadShown();
  expect(list.rows).toEqual(rows);
});
