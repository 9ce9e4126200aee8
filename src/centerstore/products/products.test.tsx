import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { openCenterStore } from '../../../tests/centerStore';
import { pressBack, scrollToEnd, see, seeNot, tap, tapLabel } from '../../../tests/app';
import { callsTo } from '../../../tests/backend';
import { isFocusNotBlur } from '@/order/parts';
import { ProductSelection } from './ProductSelection';

test.each([
  ['an empty stock', { jiecun: 0 }, {}, { check_num: 0, delivery_type: '库房备货' }],
  ['no word about the stock', { jiecun: '' }, {}, { check_num: 1 }],
  ['a price', { sale_price: '1280' }, {}, { delivery_type: '发货至客户' }],
  ['a department that sells', {}, { sells: true }, { delivery_type: '发货至客户' }],
  ['a fitting', { order_db: '' }, {}, { price_method: '按樘计价' }],
  [
    'a plan',
    { check_num: '12', jiecun: 0, delivery_type: '库房备货' },
    { sells: true },
    { check_num: '12', delivery_type: '库房备货' },
  ],
] as const)('%s decides what a product begins with', (_, row, rules, begins) => {
  const products = new ProductSelection({ setsPrices: true, ...rules });
  expect(products.edited({ product_md5: 'a', order_db: 'DD1', ...row })).toMatchObject(begins);
});

test('what is chosen keeps what the user gave it, and shows the newest stock', () => {
  const products = new ProductSelection({ setsPrices: true });
  const row = { product_md5: 'a', order_db: 'DD1', jiecun: 5 };
  products.toggle(row);
  products.edit(row, { check_num: 3 });
  const fresh = { ...row, jiecun: 0 };
  expect(products.edited(fresh)).toMatchObject({ jiecun: 0, check_num: 3 });
  products.refresh([fresh]);
  expect(products.rows).toMatchObject([{ jiecun: 0, check_num: 3 }]);
  expect(products.edited(fresh)).toBe(products.edited(fresh));
});

const openPicker = async () => {
  await openCenterStore('发货需求计划单');
  await see('XQ20270101045');
  await tapLabel('添加');
  await see('已选(0)');
};

test('a price that is still typed is worked out before it goes anywhere, also once its row is out of sight', async () => {
  await openPicker();
  await tap('象牙白/右内开/2350*1200', 0);
  await see('已选(1)');
  await tap('按樘计价', 0);
  for (const place of [0, 1, 2]) await tap('是', place);
  const typePrice = async (value: string) => {
    const price = screen.getAllByLabelText('成品销售单价(元/樘)')[0]!;
    await act(async () => price.focus());
    await act(async () => void fireEvent.change(price, { target: { value } }));
    return price;
  };
  await typePrice('1500');
  await tap('提交');
  await see('1200.00');
  await typePrice('2000');
  await tap('已选(1)');
  await see('1600.00');
  expect(screen.queryByText(/^确认发货需求计划单|^已选产品/)).toBeNull();

  const price = await typePrice('2500');
  await waitFor(async () => {
    await scrollToEnd();
    expect(price.isConnected).toBe(false);
  });
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  await tap('提交');
  await see('确认发货需求计划单');
  await tap('查看已选产品');
  await see('2000.00');
});

test('"全选" takes in later pages, and the chosen ones can be changed on their own', async () => {
  await openPicker();
  await tap('全选');
  await see('已选(20)');
  await scrollToEnd();
  await see('已选(40)');
  await tap('已选(40)');
  await see(/^已选产品\(\d+\)$/);
  await tap('修改');
  await tap('删除');
  await pressBack();
  await see('已选(40)');
  await tap('已选(40)');
  await tap('修改');
  await tap('删除');
  await tap('确定修改');
  await see('选择的产品数量必须大于0');
  await pressBack();
  await tap('取消已选');
  await see('已选(0)');
  await tap('已选(0)');
  await seeNot(/^已选产品/);
  await tap('只查看有库存的数据');
  await waitFor(() => expect(callsTo('/getproductjc_url').at(-1)!.url).toContain('havejiecun=1'));
});
