import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { fillAlbum } from '../../../tests/album';
import { choose, press, see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, bodiesTo, replyWith } from '../../../tests/backend';

jest.mock('expo-image-picker');

const inputs = (hint: string) => screen.getAllByPlaceholderText<HTMLInputElement>(hint);
const typeInto = (hint: string, index: number, value: string) =>
  act(async () => void fireEvent.change(inputs(hint)[index]!, { target: { value } }));

test('only a payment to the company says what it was for, and a refused one can be sent again', async () => {
  await startApp({ as: 'u1', at: 'TransFileIndex', params: {} });
  await tap('现金');
  // Each tab of applications has a button of its own.
  await waitFor(() => expect(screen.getAllByLabelText('添加')).toHaveLength(2));
  await tapLabel('添加');
  await tap('添加收款明细');
  for (const index of [0, 1]) {
    await typeInto('输入或选择付款单位', index, '同一付款人');
    await typeInto('请输入收款金额', index, '88.5');
    await typeInto('请输入客户名称', index, `客户${index}`);
    await act(async () => screen.getAllByText('预收款')[index]!.click());
  }
  // The last row first.
  await choose('请选择收款账户', '杭州分公司');
  await choose('请选择收款账户', '门店收款码');
  await press('提交');
  await see('请选择"收款明细2-款项类型"选项');
  await tap('全款');
  await tap('是');
  await choose('请选择项目序号', '城南安置房');
  expect(inputs('请输入项目名称').map(({ value }) => value)).toEqual(['', '城南安置房']);
  await choose('请选择下一步', '部门审核');
  await choose('请选择审核人', '孙丽(华东销售部)');

  backend.faults.answer('/instance/start', refuse('服务器繁忙'));
  await press('提交');
  await see('提交失败');
  await tap('继续认领');
  await see('客户0·预收款');
  const [refused, sent] = await bodiesTo('/instance/start');
  expect(sent).toEqual(refused);
  expect(sent).toMatchObject({
    templateId: '17',
    form: {
      transType: { text: '现金' },
      cashDetail: { data: [{ lbProjectNo: null }, { lbProjectName: '城南安置房' }] },
    },
    nextNode: { nodeId: 1702, checkUserList: [{ userId: 'u4' }] },
  });

  // The next one begins with the same step and its people, and knows who has paid.
  await press('现金');
  await tapLabel('添加');
  await see('部门审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  await act(async () => inputs('输入或选择付款单位')[0]!.focus());
  expect(await screen.findAllByLabelText('删除同一付款人')).toHaveLength(1);
  await tapLabel('删除同一付款人');
  expect(screen.queryByLabelText('删除同一付款人')).toBeNull();
});

test('who checks a record says who is next, and adds invoices that are known by their address alone', async () => {
  await startApp({ as: 'u1', at: 'TransFileIndex', params: {} });
  const check = async (place: number) => {
    await tap('审核', place);
    await tap('同意');
  };
  await check(1);
  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await press('提交');
  await seeNot('提交');

  await check(0);
  await fillAlbum('发票1.jpg');
  await tapLabel('添加附件');
  await tap('图片');
  await screen.findByLabelText('发票1.jpg');
  const url = 'https://files.example/发票1';
  backend.faults.answer('/api/file/upload', replyWith({ url }));
  await press('提交');
  await seeNot('提交');
  expect(await bodiesTo('/instance/check')).toMatchObject([
    { nextNode: { checkUserList: [{ userId: 'u4' }] } },
    { subformData: { nfInvoiceUploadFile: [{ downloadUrl: url, originalFilename: '发票1.jpg' }] } },
  ]);
});

test('a line of goods stays open with what was typed until it is saved', async () => {
  await startApp({ as: 'u1', at: 'TransFileIndex', params: {} });
  await tap('商品');
  await tap('详情', 0);
  await see('工单号：GD202710001');
  for (const number of [1, 2, 3]) {
    const card = screen.getByText(`工单号：GD20271000${number}`).parentElement!.parentElement!;
    await act(async () => within(card).getByText('编辑').click());
    await typeInto('输入销售单价', number - 1, String([0, 100, 0, 300][number]));
    await typeInto('输入备注', number - 1, `备注${number}`);
  }
  await typeInto('输入备注', 2, ' ');
  await tap('全部保存');
  await see(/在工单号GD202710003\s+请输入备注/);
  await typeInto('输入备注', 2, '备注3');

  const saved = async () =>
    (await bodiesTo('/modifyFileTransferDetail')).map(({ data }) => [data.id, data.salePrice]);
  await tap('全部保存');
  await see('保存失败:销售单价必须大于0');
  expect(await saved()).toEqual([
    [1, '100'],
    [2, '0'],
  ]);
  expect(inputs('输入销售单价').map(({ value }) => value)).toEqual(['0', '300']);

  // A single save loads the list anew, and leaves the other one open.
  await typeInto('输入销售单价', 0, '200');
  await act(async () => screen.getAllByText('保存')[0]!.click());
  await see('操作成功');
  await waitFor(() => expect(inputs('输入销售单价').map(({ value }) => value)).toEqual(['300']));
  await tap('全部保存');
  await see('保存成功！');
  expect((await saved()).slice(2)).toEqual([
    [2, '200'],
    [3, '300'],
  ]);
});
