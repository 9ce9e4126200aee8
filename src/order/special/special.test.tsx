import { render, screen, waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { refuse } from '../../../backend/service';
import { fillAlbum } from '../../../tests/album';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';
import type { SpecialStartApplication, SpecialStartOrderLine } from './records';
import { SpecialApplyRow } from './SpecialApplyRow';

jest.mock('expo-image-picker');

const service = 'http://localhost/demo/order';
const urls = {
  getJwtToken: `${service}/token`,
  getRoute: `${service}/routes`,
  queryOrderListUrl: `${service}/queryOrderListUrl`,
  queryUserListUrl: `${service}/queryUserListUrl`,
};

const openList = async () => {
  await startApp({ as: 'u1', at: 'specialApply', params: { urls } });
  await see('TS20270100');
};

const lastSent = async (name: string) => (await bodiesTo(`/${name}`)).at(-1).data;

const anApplication = (
  line: Partial<SpecialStartOrderLine> = {},
  application: Partial<SpecialStartApplication> = {},
): SpecialStartApplication => ({
  batchNumber: 'TS1',
  state: '1',
  stateText: '待审核',
  nowCheckMan: '周敏',
  nowCheckNumber: 'u1',
  orderInfo: [{ orderNumber: 'DD1-1', applyNumber: '2', nowProductNumber: '0', balanceNumber: '0', ...line }],
  ...application,
});

const openForm = async (rowData: SpecialStartApplication) => {
  await orderUrls('u1');
  await startApp({
    as: 'u1',
    at: 'specialApplyAdd',
    params: { urls, batchNumber: rowData.batchNumber, rowData, callback: () => {} },
  });
};

test.each([
  ['1', true, 'rgb(77, 191, 252)', '计划审核'],
  ['2', false, 'rgb(77, 191, 252)', '计划审核'],
  ['2', true, 'rgb(12, 213, 215)', ''],
  ['6', false, 'rgb(12, 213, 215)', ''],
  ['5', true, 'rgb(255, 167, 74)', '已有库存'],
])('state %p, seen with the right to audit: %p', (state, mayAudit, color, note) => {
  const application = anApplication({}, { state, processName: '计划审核', checkRemark: '已有库存' });
  render(<SpecialApplyRow application={application} mayAudit={mayAudit} onPress={() => {}} />);
  expect(screen.getByText('待审核').style.backgroundColor).toBe(color);
  expect(screen.getByText('TS1').nextSibling!.textContent).toBe(note);
});

test('an application without orders keeps its place', () => {
  render(
    <SpecialApplyRow application={anApplication({}, { orderInfo: null })} mayAudit onPress={() => {}} />,
  );
  screen.getByText('TS1');
});

test('a search counts once it is wanted, and ends when its text is gone', async () => {
  await openList();
  const before = callsTo('/getApplyListUrl').length;
  await type('搜索订单号/客户', '宁波');
  await type('搜索订单号/客户', '');
  expect(callsTo('/getApplyListUrl')).toHaveLength(before);
  await type('搜索订单号/客户', 'DD2027030102');
  await tapLabel('搜索');
  await seeNot('TS20270101');
  await type('搜索订单号/客户', '');
  await see('TS20270101');
});

test('a deleted application leaves the list', async () => {
  await openList();
  await tap('删除', 0);
  await tap('确定');
  await see('操作成功');
  await seeNot('TS20270100');
  expect(await lastSent('applyDeleteUrl')).toEqual({ batchNumber: 'TS20270100' });
});

const complete = '请输入申请开工原因…';

test.each([
  ['请选择订单', anApplication({ orderNumber: '' })],
  ['请输入申请开工数量', anApplication({ applyNumber: '' })],
  ['请输入在产订单量', anApplication({ nowProductNumber: undefined })],
  ['申请开工数量不能小于1', anApplication({ applyNumber: '0' })],
  ['输入的在产订单量不符合规范！', anApplication({ nowProductNumber: '-3' })],
  ['输入的库房结存量不符合规范！', anApplication({ balanceNumber: '1.2.3' })],
  ['申请开工数量不能大于订单数量', anApplication({ applyNumber: '12', orderDoorNumber: 10 })],
  ['请选择销售主管审核人员', anApplication({}, { nowCheckMan: '' })],
  [complete, anApplication({ applyNumber: '10', orderDoorNumber: '10' })],
  [complete, anApplication({ applyNumber: '12' })],
])('saving answers %p', async (answer, rowData) => {
  await openForm(rowData);
  await tap('保存');
  if (answer === complete) await screen.findByPlaceholderText(complete);
  else await see(answer);
});

test('orders that a search hides stay chosen, with what was filled in for them', async () => {
  const rowData = anApplication({ applyNumber: '7' });
  await openForm({ ...rowData, orderInfo: [...rowData.orderInfo!, { orderNumber: 'DD1-2' }] });
  await tap('DD1-2');
  await type('输入订单编号搜索', '');
  await tap('DD2027030100-1');
  await see(/已选\s+3/);
  await tap('保存');
  await see('订单3');
  const quantities = screen.getAllByPlaceholderText('申请开工数量') as HTMLInputElement[];
  expect(quantities.map(({ value }) => value)).toEqual(['7', '', '3']);
});

test('what was filled in before there was an order is for the first', async () => {
  await openForm(anApplication({ orderNumber: '', applyNumber: '1', nowProductNumber: '5' }));
  await tap('选择订单', 0);
  await tap('DD2027030100-1');
  await tap('保存');
  await see('DD2027030100-1');
  const quantities = ['申请开工数量', '在产订单量'].map((name) => screen.getByPlaceholderText(name));
  expect(quantities.map((input) => (input as HTMLInputElement).value)).toEqual(['3', '5']);
});

test('another try sends only the files that did not arrive', async () => {
  await fillAlbum('1.jpg', '2.jpg');

  await openList();
  await tap('修改', 0);
  await see('流水号:');
  await tap('上传', 0);
  await tap('图片');
  await see('2.jpg');
  const release = backend.faults.hold('/uploadFileUrl');
  backend.faults.answer('/uploadFileUrl', refuse('文件过大'));
  await tap('保存');
  await type('请输入申请开工原因…', ' 客户<b>催货，3<5 且 6>2\n');
  await tap('确定');
  await see('文件上传中');
  release();
  await see('图片上传失败!文件过大');
  expect(callsTo('/applyUpdateUrl')).toEqual([]);

  await press('保存');
  await tap('确定');
  await see('修改成功');
  expect(callsTo('/uploadFileUrl')).toHaveLength(3);
  const { orderInfo } = await lastSent('applyUpdateUrl');
  expect(orderInfo[0].fileList.map(({ fileName }: { fileName: string }) => fileName)).toEqual([
    '门洞 3/4 处加高 100%.jpg',
    '工程催货函（加盖公章的扫描件）第二版最终稿.pdf',
    '1.jpg',
    '2.jpg',
  ]);
  expect(orderInfo.map(({ applyReason }: SpecialStartOrderLine) => applyReason)).toEqual([
    '客户催货，3<5 且 6>2',
    '客户催货，3<5 且 6>2',
  ]);
});

test('a refusal wants an opinion and a second thought', async () => {
  await openList();
  await tap('审核', 0);
  await tap('不同意');
  await tap('退回');
  await see('请输入审核意见！');
  await type('请输入审核意见...', '先消化库存');
  await press('退回');
  await see('即将退给上一步，是否确定？');
  expect(callsTo('/checkApplyUrl')).toEqual([]);
  await tap('退回');
  await seeNot('审核意见');
  expect(await lastSent('checkApplyUrl')).toEqual({
    batchNumber: 'TS20270100',
    checkProcessName: '销售主管审核',
    checkProcess: '1',
    checkResultInfo: '不同意',
    checkRemark: '先消化库存',
    resultStep: '退回',
  });
});

test('after a refused audit the list shows what is left to do', async () => {
  await openList();
  await tap('审核', 0);
  await tap('不同意');
  await type('请输入审核意见...', '先消化库存');
  await tap('结束');
  const before = callsTo('/getApplyListUrl').length;
  backend.faults.answer('/checkApplyUrl', refuse('该申请已由他人审核'));
  await tap('结束');
  await see('该申请已由他人审核');
  await waitFor(() => expect(callsTo('/getApplyListUrl').length).toBeGreaterThan(before));
  await see('审核意见');
});

test('who agrees names the next one, who has to be chosen', async () => {
  await openList();
  await tap('审核', 0);
  await tap('同意');
  await tap('转到下一步');
  await tap('确定');
  // Below the title, and told again.
  await waitFor(() => expect(screen.getAllByText('请选择下一步审核的人员')).toHaveLength(2));
  expect(callsTo('/checkApplyUrl')).toEqual([]);
  await tap('刘芳(华东大区)');
  await tap('确定');
  await seeNot('审核意见');
  expect(await lastSent('checkApplyUrl')).toMatchObject({
    resultStep: '转下一步',
    nextCheckUser: '刘芳(华东大区)',
    nextCheckUserNumber: 'u3',
  });
});

test('a reason file is kept on the phone under a name that fits there', async () => {
  await openList();
  await tap('TS20270100');
  await tap('下载', 0);
  await see('打开');
  const [copy] = await disk.list('/documents/柘岭掌册/特殊开工申请');
  expect(copy!.name).toMatch(/^门洞 3_4 处加高 100_.*\.jpg$/);
});
