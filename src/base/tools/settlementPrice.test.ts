import { Toast } from '@/ui/Toast';
import { Tools } from '@/ui/Tools';

const complete = {
  price_method: '按平计价',
  square_price: '10',
  accessory_price: 0,
  sales_price: '12',
  component_price: '0',
  is_include_tax: '是',
  is_freight: '否',
  is_accessories: '否',
};

test.each([
  [{}, false, undefined],
  [{ price_method: '按樘计价', square_price: '' }, false, undefined],
  [{ price_method: '' }, false, '请选择计价方式'],
  [{ square_price: null, accessory_price: null }, false, '请输入平方单价'],
  [{ accessory_price: '' }, false, '请输入增配加价'],
  [{ sales_price: undefined }, false, '成品销售价必填'],
  [{ component_price: '' }, false, '组件销售价必填'],
  [{ component_price: '0' }, true, '请输入有效的组件销售价'],
  [{ is_include_tax: '' }, false, '销售单价是否含税？'],
  [{ is_freight: '' }, false, '销售单价是否含运费/居间/安装？'],
  [{ is_accessories: '' }, false, '销售单价是否含配件?'],
])('a price with %p, its component above 0: %p', (change, componentMustBePositive, problem) => {
  const show = jest.spyOn(Toast, 'show');
  const refused = Tools.validateSeltmentPrice({ ...complete, ...change }, componentMustBePositive);
  expect(refused).toBe(problem && true);
  expect(show.mock.calls).toEqual(problem ? [[problem]] : []);
  show.mockRestore();
});
