import { pending, success } from '@/base/outcome';
import { Choice } from './Choice';
import { PagedList } from './PagedList';

const isEven = (row: number) => row % 2 === 0;

/** A choice among the even numbers of a list that grows by ten a page up to 45. */
async function start() {
  const list = new PagedList<number, { from: number }>({
    query: { from: 1 },
    load: ({ page, from }) =>
      pending(async () =>
        success({ list: Array.from({ length: 10 }, (_, i) => from + 10 * (page - 1) + i), total: 45 }),
      ),
  });
  const choice = new Choice<number>((row) => row).follows(list, isEven);
  await list.reload();
  const takeAll = () => choice.toggleAll(list.rows.filter(isEven));
  return { list, choice, takeAll };
}

test('while everything is picked the later pages join, but neither a search nor what may not be picked', async () => {
  const { list, choice, takeAll } = await start();
  takeAll();
  await list.more();
  expect(choice.rows).toEqual([2, 4, 6, 8, 10, 12, 14, 16, 18, 20]);
  choice.toggle(4);
  await list.more();
  expect(choice.count).toBe(9);
  takeAll();
  await list.search({ from: 101 });
  expect([choice.count, choice.has(102)]).toEqual([15, false]);
  await list.more();
  expect(choice.count).toBe(15);
});

test('rows ticked one by one never mean the whole list', async () => {
  const { list, choice } = await start();
  for (const row of list.rows.filter(isEven)) choice.toggle(row);
  await list.more();
  expect(choice.count).toBe(5);
});

test('what was typed into a row stays with it, whatever the server sends again', async () => {
  const list = [{ id: 1, price: 5 }];
  const choice = new Choice<{ id: number; price: number }, { price: number }>(({ id }) => id);
  choice.edit(list[0]!, { price: 7 });
  const [fresh] = structuredClone(list);
  expect(choice.edited(fresh!).price).toBe(7);
  choice.toggle(fresh!);
  choice.refresh([{ id: 2, price: 1 }], true);
  expect([choice.count, choice.edited(fresh!).price]).toEqual([0, 5]);
});

test('what was typed into rows is missed when the user goes, ticks are not', () => {
  const choice = new Choice<{ count: number }, { count: number | string }>(() => 'A');
  const row = { count: 4 };
  choice.toggle(row);
  expect(choice.isUnsent).toBe(false);
  choice.edit(row, { count: 3 });
  expect(choice.isUnsent).toBe(true);
  choice.edit(row, { count: '4' });
  expect(choice.isUnsent).toBe(false);
  choice.edit(row, { count: 5 });
  choice.markSent();
  choice.edit(row, { count: 4 });
  expect(choice.isUnsent).toBe(true);
  choice.clear();
  expect(choice.isUnsent).toBe(false);
});
