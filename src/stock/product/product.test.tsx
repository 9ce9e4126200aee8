import { fireEvent, render, screen } from '@testing-library/react';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { formatProInfoTitle } from './formatProInfoTitle';
import { getHeader } from './getHeader';
import type { KeyFamily } from './productFields';

test.each([
  [{ huase: '古铜', guige: '2050×960' }, '古铜/2050×960'],
  [{ suit: '古铜', openTo: '左内开', specification: 'null' }, '古铜/左内开'],
  [{ huase: '', qita: '门套' }, '门套'],
  [{ other: '门套' }, '门套'],
  [{}, '暂无信息'],
  [null, '暂无信息'],
])('the title of %j', (product, title) => expect(formatProInfoTitle(product)).toBe(title));

const titles = (columns: { title?: string }[]) => columns.map(({ title }) => title);

test.each<[type: string, withoutFinance: boolean, family: KeyFamily, short: number, full: number]>([
  ['proInfo', false, 'baseStore', 13, 27],
  ['operate', true, 'baseStore', 16, 30],
  ['operate', false, 'baseStore', 16, 42],
  ['jiecunAccept', true, 'baseStore', 16, 42],
  ['jyb', true, 'baseStore', 18, 32],
  ['direct', false, 'baseStore', 22, 48],
  ['zb', false, 'baseStore', 17, 43],
  ['zb', false, 'dealer', 18, 44],
  ['jyb', false, 'dealer', 18, 45],
  ['direct', false, 'dealer', 22, 49],
])('"%s" without finance %s in the names of %s', (type, withoutFinance, family, short, full) => {
  const { header, headerAll } = getHeader(type, withoutFinance, family);
  expect([header.length, headerAll.length]).toEqual([short, full]);
  expect(headerAll.every(({ label }) => label)).toBe(true);
  expect(new Set(titles(headerAll)).size).toBe(full);
});

test('a product tells whether its quantity is split, and offers to do it', () => {
  const split = jest.fn();
  const { header } = getHeader('zb', true, 'dealer');
  const goods = { menkuang: '90弧框', dangci: '甲级', quantity_split: [] as object[] };
  const view = render(<ProductAttr header={header} rowData={goods} onSplitNum={split} />);
  fireEvent.click(screen.getByText('拆分'));
  expect(split).toHaveBeenCalledWith(goods);
  view.rerender(<ProductAttr header={header} rowData={{ ...goods, quantity_split: [{ quantity: 2 }] }} />);
  screen.getByText('已拆分');
  screen.getByText('甲级');
});
