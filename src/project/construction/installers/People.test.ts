import { pending, success } from '@/base/outcome';
import { PagedList } from '@/kit/PagedList';
import type { InstallerRecord } from './installer';
import { People } from './People';

test('"全选" takes in later pages until the list begins anew; ticks by hand mean nobody else', async () => {
  const list = new PagedList<InstallerRecord>({
    load: ({ page }) =>
      pending(async () =>
        success({ list: Array.from({ length: 10 }, (_, index) => ({ id: 10 * page + index })), count: 60 }),
      ),
  });
  const people = new People().follows(list);
  await list.reload();
  for (const person of list.rows) people.toggle(person);
  await list.more();
  expect(people.count).toBe(10);
  people.toggleAll(list.rows);
  await list.more();
  expect(people.count).toBe(30);
  await list.search();
  await list.more();
  await list.more();
  await list.more();
  expect(people.count).toBe(30);
});
