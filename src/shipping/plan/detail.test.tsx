import { screen } from '@testing-library/react';
import { setRecord } from '@/base/storage/store';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import type { PlanDetailRecord } from '../records';

const open = async (plan?: PlanDetailRecord) => {
  if (plan) backend.faults.answer('/queryJhdDetail', replyWith(plan));
  const urls = {
    token: 'http://localhost/demo/order/token',
    queryJhdDetail: 'http://localhost/demo/shipping/queryJhdDetail',
  };
  await startApp({ as: 'u2', at: 'listDetail', params: { urls, rowId: 'jhd1' } });
  await see('详情');
};

const consignee = { province: '浙江省', city: '杭州市', street: '文一西路' };

test('a message opens a plan with a fresh token, where the stored one has ended', async () => {
  await setRecord('orderSysToken', { token: 'order-u2.0', expiration: Date.now() - 1 });
  await open();
  await see('FH2027010100');
  expect(callsTo('/order/token')).toHaveLength(1);
  await see('数量 3');
  await see('￥9380');
});

test('shows who gets the goods, and all of them on a tap', async () => {
  await open({
    customer: [{ linkman: '王建国' }, { linkman: '李秀英', secondCustomer: '临平店' }],
    address: [
      { ...consignee, linkman: '周敏' },
      { ...consignee, linkman: '何志远' },
    ],
    partInfo: [],
  });
  await see('王建国/李秀英');
  await see('/临平店');
  await see('周敏');
  expect(screen.queryByText('何志远')).toBeNull();
  expect(screen.queryByText('配件')).toBeNull();
  await tap('更多');
  await see('何志远');
  await tap('收起');
  await seeNot('何志远');
});

test('a plan of fittings shows these, and where they are loaded', async () => {
  await open({
    isFitting: '1',
    invoiceNum: 'PJ1',
    loadDate: '2027-03-08',
    partInfo: {
      proBase: 'B1',
      proBaseName: '永康基地',
      allAmount: 560,
      fromDetail: '三号门',
      resultList: [{ deliveryTypeName: '锁具', deliveryBaseDataName: '霸王锁', unitPrice: 280, numbers: 2 }],
      addressList: [{ ...consignee, linkman: '周敏' }],
    },
  });
  await see('PJ1');
  await see('霸王锁');
  await see('560');
  await see('三号门');
  await see('周敏');
  expect(screen.queryByText('订单信息')).toBeNull();
});
