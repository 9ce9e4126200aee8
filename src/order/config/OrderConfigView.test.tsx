import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { pending, success } from '@/base/outcome';
import { see, seeNot, tap, tapLabel, type } from '../../../tests/app';
import { backend, replyWith } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';
import type { ConfiguredProduct } from '../records';
import { OrderConfigView } from './OrderConfigView';
import type { AttributeClass } from './records';

async function open(doorType: string, defaultData?: ConfiguredProduct) {
  const view = createRef<OrderConfigView>();
  const urls = await orderUrls('u2');
  render(
    <OrderConfigView
      ref={view}
      configMode={1}
      doorType={doorType}
      baseText="永康基地"
      params={{ urls, defaultData }}
      getPrcie={() => pending(async () => success({ price: '1280.5' }))}
    />,
  );
  return view.current!;
}

const values = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ attri_id: `${index + 1}`, attri_name: `值${index + 1}` }));

/** Opens a door with one class that has so many values, of which the server sent the first 20. */
async function openClass(total: number, flags: Partial<AttributeClass>, picked = '值1') {
  const row = {
    class_id: '1',
    order_column_name: 'huase',
    class_name: '花色',
    dependency_class: [],
    ...flags,
  };
  backend.faults.answer('product_getConfigClass', replyWith([row]));
  backend.faults.answer('product_queryConfigAttri', replyWith({ data: values(total).slice(0, 20), total }));
  await open('M9', { [row.order_column_name]: picked });
  await screen.findAllByText('¥1280.5');
}

const shown = () => screen.queryAllByText(/^值\d+$/).map((element) => element.textContent);
const names = (...numbers: number[]) => numbers.map((number) => `值${number}`);
const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

test.each<[string, number, Partial<AttributeClass>, string, string[], links: RegExp[]]>([
  // The left pane shows the pick as well.
  ['a few', 8, {}, '值1', names(1, ...upTo(8)), []],
  ['the first 8 texts', 16, {}, '值1', names(1, ...upTo(8)), []],
  ['the pick in front of them', 16, {}, '值9', names(9, 9, ...upTo(7)), []],
  ['8 of many, and a way to the others', 21, {}, '值2', names(2, ...upTo(8)), [/更多》/]],
  ['6 pictures', 10, { has_picture: 1 }, '值7', names(7, 7, ...upTo(5)), [/更多》/]],
  [
    '4 window grilles',
    10,
    { has_picture: 1, order_column_name: 'chuanghua' },
    '值1',
    names(1, ...upTo(4)),
    [/更多》/],
  ],
])('a class shows %s', async (_, total, flags, picked, expected, links) => {
  await openClass(total, flags, picked);
  expect(shown()).toEqual(expected);
  expect(screen.queryAllByText(/更多》/)).toHaveLength(links.length);
  expect(screen.queryAllByPlaceholderText('请输入花色筛选更多')).toHaveLength(
    total > 16 && !flags.has_picture ? 1 : 0,
  );
});

test('an opened class shows all that is loaded, and a way to the rest', async () => {
  await openClass(30, {});
  await tapLabel('展开');
  expect(shown()).toEqual(names(1, ...upTo(20)));
  await see('获取更多 》');
});

test('the user hears of a stored value that is gone, and the door waits for him', async () => {
  const view = await open('M7', { huase: '极简拉丝', kaixiang: '右内开' });
  await see('未匹配到极简拉丝的花色,已将相关属性均设置为默认值');
  let price;
  void view.getSettledPrice().then((settled) => (price = settled));
  await act(async () => {});
  expect(price).toBeUndefined();
  await tap('确定');
  await screen.findAllByText('¥1280.5');
  expect(price).toMatchObject({ data: 1280.5 });
  expect(view.getSelData()).toMatchObject({ huase: '锦绣前程', kaixiang: '右内开' });
});

test('a remark is put together from options, each with a text of the user', async () => {
  const view = await open('M9');
  await tap('请选择特殊要求');
  await tap('锁孔改位');
  await type('请输入其他信息', '居中');
  await tap('不打锁孔');
  await tap('确定');
  await seeNot('请选择特殊要求');
  expect(view.getSelData().remark).toMatch(/^锁孔改位.*；不打锁孔$/);
});
