import { fireEvent, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, bodiesTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';

async function open(isDirect?: boolean) {
  const searchUrls = await stockUrls();
  const urls = { ...searchUrls, ...backend.world.urls('/basestore') };
  const params = { isDirect, urls, searchUrls, seltypeurl: urls.getMainCentral };
  await startApp({ as: 'u1', at: 'BaseStoreCheckAccept', params });
  await see(isDirect ? 'CC2027100' : 'ZB2027200');
}

test('goods from the factory are accepted together, all and their parts for the customer of their group', async () => {
  await open(true);
  await tap('CC2027104');
  await screen.findAllByText(/^数量:/);
  const give = async (name: string) => {
    await tapLabel('编辑客户');
    await tap(name);
    await screen.findAllByText(name);
  };
  await give('安国强');
  await tap('拆分', 1);
  await tapLabel('新增行');
  for (const quantity of screen.getAllByPlaceholderText('数量'))
    fireEvent.change(quantity, { target: { value: '1' } });
  await choose('安国强', '白国强');
  await tap('确定');
  await give('白国强');
  await give('白丽华');
  await tap('一键入库');
  await see('确认是否验收？');
  await tap('确定');
  await see('提交成功');
  const [{ data, pageType }] = await bodiesTo('acceptGoods');
  expect(pageType).toBe('detail');
  expect(data).toHaveLength(13);
  const parts = data[1].quantitySplit.map((part: { customerName: string }) => part.customerName);
  expect(parts).toEqual(['白丽华', '白国强']);
  for (const line of data) {
    expect(line).toMatchObject({
      customerName: '白丽华',
      customerId: 'C5',
      zhizaobm: line.manufacturingSector,
    });
  }
});

test('picked groups are accepted or moved on as the server has them, but for the address of their goods', async () => {
  await open();
  await tapLabel('选择', 0);
  await tap('确认验收', 0);
  await see('验收成功');
  await seeNot('ZB2027200');
  await seeNot('验收成功');

  await tapLabel('选择', 0);
  await tap('一键出库', 0);
  await tap('调拨支出');
  await tap('确定');
  await see('请选择部门');
  await tap('选择部门');
  await tap('宁波经营部');
  await tap('确定');
  await see('一键出库成功');
  const [accepted] = await bodiesTo('acceptGoods');
  expect(accepted).toMatchObject({ pageType: 'list', data: [{ invoiceNumber: 'ZB2027200' }] });
  const [moved] = await bodiesTo('deliverGoods');
  expect(moved).toMatchObject({
    pageType: 'list',
    data: [{ invoiceNumber: 'ZB2027201', sourceDept: '总部成品库' }],
    operType: '6',
    incomeExpendType: '调拨支出',
    incomeExpendCustomer: '',
    incomeExpendDetail: '宁波经营部',
    incomeExpendDetailId: '104',
    customerName: '宁波经营部',
  });
  for (const name of ['typeName', 'classId', 'classType']) expect(moved).not.toHaveProperty(name);
  expect(accepted.data[0]).not.toHaveProperty('detailUrl');
});

test('a split travels with its goods, whether they are accepted or their group is saved', async () => {
  await open();
  await tap('经营部验收');
  await tap('金华经营部', 0);
  await screen.findAllByText(/^数量:/);
  await tap('拆分', 1);
  await tapLabel('新增行');
  const quantities = screen.getAllByPlaceholderText('数量');
  for (const quantity of quantities) fireEvent.change(quantity, { target: { value: '1' } });
  await tap('确定');
  await see('已拆分');
  await tap('选择经手人');
  await tap('李娟');
  await tap('保存');
  await see('保存成功');
  await see('已拆分');

  await tap('全选');
  backend.faults.answer('acceptGoods', refuse('库存不足', -1, { error_msg: '仓位A01已满' }));
  await tap('确认验收');
  await see('仓位A01已满');
  await tap('确定');
  await see('已选 2');
  await tap('确认验收');
  await see('提交成功');

  const quantitySplit = [{ quantity: 1 }, { quantity: 1 }];
  const [saved] = await bodiesTo('saveRecordAdditional');
  expect(saved.data[1]).toMatchObject({ dataId: 'R301', handled_by: '李娟', quantitySplit });
  const [, { data, pageType }] = await bodiesTo('acceptGoods');
  expect(pageType).toBe('detail');
  expect(data[1]).toMatchObject({
    id: 'R301',
    dataId: 'R301',
    incomeExpendCustomer: '陈国强',
    handledBy: '李娟',
    costPrice: expect.any(String),
    accruedIinstallFee: '',
    quantitySplit,
  });
});
