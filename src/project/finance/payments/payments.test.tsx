import { act, screen, waitFor } from '@testing-library/react';
import { getDocumentAsync } from 'expo-document-picker';
import { Format } from '@/base/constStr';
import { disk } from '@/base/files/disk';
import { turnBack } from '@/base/platform/turnBack';
import { paymentTabs } from '../../../../backend/project/finance/payments';
import { refuse } from '../../../../backend/service';
import { pressBack, see, seeNot, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';
import { formatTopHeader } from './payment';

jest.mock('expo-document-picker');
jest.mock('@/base/platform/turnBack', () => ({ turnBack: jest.fn(async () => {}) }));

const open = () => openFinance('paymentManagement', { submenus: paymentTabs, pjXh: 'XH1' });
const bodies = async () => (await bodiesTo('pageUrl')).filter(({ menuId }) => menuId === 71);

test.each([
  [['a', 'b'], 4],
  [['a', 'signAmount', 'b', 'c'], 8],
])('the head over %p has %p cells', (fields, count) =>
  expect(formatTopHeader(fields.map((field) => ({ field })))).toHaveLength(count),
);

test.each([
  ['1', '#08CFD1'],
  [0, '#FFA74A'],
  ['', '#FFA74A'],
  [3, '#CAD6E1'],
  [undefined, '#3382EE'],
])('an audit state of %p is %p', (auditStatus, color) =>
  expect(formatTopHeader([{ field: 'auditStatusName' }], { auditStatus })[1]!.color).toBe(color),
);

test('a menu without tabs asks for nothing', async () => {
  await openFinance('paymentManagement', { submenus: { label: 'paymentManagement' } });
  await see('暂无可查询的模块数据');
  expect(callsTo('pageUrl')).toEqual([]);
});

test('the dates count once they are searched for, and every state is null', async () => {
  await open();
  await screen.findAllByText(Format(new Date(), 'yyyy-MM-dd'));
  await tap('开始日期');
  await tap('确定');
  await tap('截止日期');
  await tap('确定');
  expect(callsTo('pageUrl')).toHaveLength(3);
  await tapLabel('搜索');
  await waitFor(() => expect(callsTo('pageUrl')).toHaveLength(6));
  const [before, after] = await bodies();
  expect(before).toEqual({ page: 1, pageSize: 20, projectXh: 'XH1', menuId: 71 });
  expect(after.requestStartDate).toBe(after.requestEndDate);
  await tap('签字资料状态:');
  await tap('已审核');
  await waitFor(async () => expect((await bodies())[2].signAuditStatus).toBe(1));
  await tap('签字资料状态:');
  const every = await screen.findByRole('menuitem', { name: '全部' });
  await act(async () => every.click());
  await waitFor(async () => expect((await bodies())[3].signAuditStatus).toBeNull());
});

test('documents that arrived are not sent again, and the table shows what was saved', async () => {
  await open();
  const [row] = await screen.findAllByText(Format(new Date(), 'yyyy-MM-dd'));
  jest.mocked(turnBack).mockClear();
  await act(async () => row!.click());
  await see('款项详情');
  expect(turnBack).toHaveBeenCalledTimes(1);
  await tap('编辑');
  await tap('保存');
  await see('请输入签字金额');
  await type('请输入签字金额(元)', '12.5');
  await type('请输入签字金额(元)', '12.5a');
  await type('请输入资料备注信息 ...', '原件 & 复印件');
  for (const [index, name] of ['签字.pdf', '结算.pdf'].entries()) {
    await disk.write(`/${name}`, 'text');
    jest.mocked(getDocumentAsync).mockResolvedValueOnce({
      canceled: false,
      assets: [{ uri: `file:///${name}`, name, lastModified: 0 }],
    });
    const add = screen.getAllByText('+ 添加附件')[index]!;
    await act(async () => add.click());
    await see(name);
  }
  const release = backend.faults.hold('uploadfileurl');
  backend.faults.answer('uploadfileurl', refuse('空间不足'));
  await tap('保存');
  release();
  await see('结算资料上传失败！空间不足');
  expect(callsTo('updateUrl')).toEqual([]);
  await tap('保存');
  await seeNot('保存');
  expect(callsTo('uploadfileurl')).toHaveLength(3);
  expect(callsTo('updateUrl')[0]!.method).toBe('PUT');
  const [record] = await bodiesTo('updateUrl');
  expect(record).toMatchObject({ id: 1, signAmount: '12.5', dataRemark: '原件 & 复印件' });
  expect(record.fileList.at(-1).originalFilename).toBe('签字.pdf');
  expect(record.settlementFileList.at(-1).originalFilename).toBe('结算.pdf');
  await waitFor(async () => expect((await bodies()).at(-1)).toMatchObject({ page: 1, pageSize: 20 }));
});

test('going back asks nothing about changes that were taken back', async () => {
  await open();
  const [row] = await screen.findAllByText(Format(new Date(), 'yyyy-MM-dd'));
  await act(async () => row!.click());
  await tap('编辑');
  await type('请输入签字金额(元)', '12.5');
  await tapLabel('取消');
  await pressBack();
  await seeNot('款项详情');
});
