import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';
import type { InvoicingTypeSearchParams } from './InvoicingTypeSearch';

const selectCallback = jest.fn();

const open = async (params: InvoicingTypeSearchParams = {}) => {
  selectCallback.mockClear();
  const searchUrls = await stockUrls();
  await startApp({ as: 'u1', at: 'invoicingTypeSearch', params: { searchUrls, selectCallback, ...params } });
  return searchUrls;
};

test.each([
  [false, 'BM4'],
  [true, '104'],
])('a department is handed back; from headquarters: %s', async (isHQ, id) => {
  const { get_dept_url } = await stockUrls();
  await open(isHQ ? { HQdeptUrl: get_dept_url } : {});
  await tap('宁波经营部');
  expect(selectCallback.mock.calls).toEqual([
    [
      { customerName: '宁波经营部', customerId: id, customerType: 2, dept_id: '104' },
      { customer_name: '宁波经营部', customer_id: id, customer_type: 2, dept_id: '104' },
    ],
  ]);
  await seeNot('添加选项');
});

test('something else is handed back as it was typed', async () => {
  await open();
  await tap('其他');
  await type('请输入业务用于的类型', '  ');
  await tap('确定');
  await screen.findAllByText('请输入业务用于的类型');
  await type('请输入业务用于的类型', " 展会's & ");
  await tap('确定');
  await waitFor(() =>
    expect(selectCallback).toHaveBeenCalledWith(
      { customerName: " 展会's & ", customerType: 3 },
      { customer_name: " 展会's & ", customer_type: 3 },
    ),
  );
});

test('a list that fails says so, and loads again', async () => {
  backend.faults.answer('get_dept_url', refuse('服务器繁忙'));
  await open({ hideOther: true });
  await see('服务器繁忙');
  expect(screen.queryByText('其他')).toBeNull();
  await tap('点击刷新');
  await see('宁波经营部');
});

test('customers are looked for in two ways, and the last one counts the next time', async () => {
  await open({ isSaleModes: [] });
  await see('安国强');
  expect(callsTo('500000')).toHaveLength(0);
  await type('输入客户姓名', '曾');
  await tapLabel('搜索');
  await seeNot('安国强');

  await tapLabel('索引');
  await type('在80条数据中搜索', 'zgq');
  await see('张国强');
  await tapLabel('索引');
  await tapLabel('索引');
  expect(callsTo('500000')).toHaveLength(1);
  expect(await getAsyncStorage('customerShowType')).toBe('1');

  await tap('张国强');
  expect(selectCallback.mock.calls[0]![1]).toEqual({
    customer_name: '张国强',
    customer_id: 'C67',
    customer_type: 1,
    customer_tel: '13900001066',
    dept_id: '',
  });
  await act(async () =>
    nav.push('invoicingTypeSearch', { searchUrls: await stockUrls(), isSaleModes: true }),
  );
  await screen.findByPlaceholderText('在80条数据中搜索');
});

test('a new customer shows in the list that he was missing from', async () => {
  await open({ isSaleModes: true });
  await tapLabel('添加客户');
  await type('请输入客户姓名', '欧阳娜');
  await type('请输入客户电话', '0579-1234');
  await type('请输入客户微信号', 'wx_娜');
  await tap('省市县');
  for (const region of ['浙江省', '金华市', '永康市']) await tap(region);
  await type('请输入客户详细地址', '启明路 8 号');
  await tap('级别');
  await tap('招商工程客户');

  const submit = async () => {
    await press('确认添加');
  };
  await submit();
  expect(await screen.findAllByText('招商工程客户细分')).toHaveLength(2);
  await tap('请选择招商工程客户细分');
  await tap('地产客户');
  await submit();
  await see('输入的电话号码不符合规范');
  await type('请输入客户电话', '0579-12345678');
  await submit();
  await see('添加成功');
  expect(await bodiesTo('add_customer_url')).toEqual([
    {
      data: {
        user_name: '欧阳娜',
        user_tel: '0579-12345678',
        wechat_number: 'wx_娜',
        province: '浙江省',
        city: '金华市',
        country: '永康市',
        addr_detail: '启明路 8 号',
        level_id: '招商工程客户',
        customer_subdivide: '地产客户',
      },
    },
  ]);
  expect(screen.queryByDisplayValue('wx_娜')).toBeNull();
  await pressBack();
  await see('欧阳娜');
});

test('a customer is changed with what is known of him', async () => {
  const getResult = jest.fn();
  const userData = {
    id: 'C1',
    name: '安国强',
    phone: '13900001000',
    wechat_number: 'an',
    addr_country: undefined,
    addr_province: '浙江省',
    addr_city: '金华市',
    addr_detail: '城西',
    level: '普通客户',
  };
  await startApp({ as: 'u1', at: 'AddCustom', params: { urls: await stockUrls(), userData, getResult } });
  await see('修改客户');
  await type('请输入客户姓名', '安强');
  await tap('确认修改');
  await see('修改成功');
  expect(getResult).toHaveBeenCalledWith(1);
  const [body] = await bodiesTo('update_customer_url');
  expect(body).toMatchObject({ id: 'C1', data: { user_name: '安强', country: '', customer_subdivide: '' } });
  await seeNot('修改客户');
});
