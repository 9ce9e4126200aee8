import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanup, screen, waitFor, within } from '@testing-library/react';
import { setStorage } from '@/base/storage/store';
import { notCleared } from '@/base/tellRefusal';
import { FileChooser } from '@/ui/media/FileChooser';
import type { InstanceForm } from '@/workflow/parts';
import { choose, freeButtons, press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';

/** Fills in the first half of a new application, and goes on. */
async function begin(way: string, as = 'u1') {
  await startApp({ as, at: 'TakeBackGoodsIndex', params: {} });
  freeButtons();
  await tapLabel('添加');
  await see('下一步');
  await type('请输入申请人', '周敏');
  await type('请输入联系电话', '+86 138 0000 0001');
  await tap('请选择退回日期');
  await tap('确定');
  await type('请输入所在一级部门', '销售中心');
  await choose('请选择退回库房', '永康成品库');
  await tap(way);
  await press('下一步');
}

async function fillLine(name: string) {
  await type('请输入产品名称', name);
  await type('请输入数量', '3');
  await type('请选择或输入商品状态', '全新');
  await type('请输入退回原因', '客户取消订单');
}

/** Nobody answers whether the goods have arrived. */
async function sendInVain() {
  await begin('明细输入');
  await see('添加商品');
  await fillLine('防火门');
  loseReplyTo('/saveForm');
  await tap('提交');
  await see(/网络中断/);
}

const names = () =>
  screen.queryAllByPlaceholderText<HTMLInputElement>('请输入产品名称').map(({ value }) => value);

test('goods that were kept come back, go out with what was filled in before, and are gone then', async () => {
  await begin('明细输入');
  await see('添加商品');
  await fillLine('防火门');
  await tap('添加商品');
  await fillLine('钢质门');
  await tap('保存返回');
  await seeNot('添加商品');

  await press('下一步');
  await waitFor(() => expect(names()).toEqual(['防火门', '钢质门']));
  await tap('添加商品');
  await tap('提交');
  await see('请输入"商品3-产品名称"选项');
  await tap('删除');
  const full = jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValue(new Error('SQLITE_FULL'));
  await tap('提交');
  await see(notCleared);
  full.mockRestore();
  await see('发起流程');
  // The form where it began has closed, too: from there it would be saved a second time.
  expect(screen.queryByPlaceholderText('请输入联系电话')).toBeNull();
  expect(screen.queryByText('详情')).toBeNull();
  const [{ form }] = await bodiesTo('/saveForm');
  expect(form).toMatchObject({
    wfApplyUserName: '周敏',
    wfApplyUserPhone: '13800000001',
    wfReturnMethod: { text: '明细输入' },
    lbReturnDetails: { data: [{ lbProductName: '防火门', lbProductStatus: { text: '全新' } }, {}] },
  });

  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await press('确认');
  await see('操作成功');
  await seeNot('发起流程');
  await seeNot('下一步');
  await see('待我审核');
});

test('what one user kept is not for the next one', async () => {
  await setStorage(
    'workflow_takebackgoods_cache_u1' as 'workflow_takebackgoods_cache',
    JSON.stringify({ lines: [{ lbProductName: '防火门' }] }),
  );
  await begin('明细输入', 'u4');
  await see('添加商品');
  expect(names()).toEqual(['']);
});

test('"清空全部" forgets what was kept', async () => {
  await setStorage(
    'workflow_takebackgoods_cache_u1' as 'workflow_takebackgoods_cache',
    JSON.stringify({ lines: [{ lbProductName: '防火门' }] }),
  );
  await begin('明细输入');
  await waitFor(() => expect(names()).toEqual(['防火门']));
  await tap('清空全部');
  await seeNot('添加商品');
  await press('下一步');
  await waitFor(() => expect(names()).toEqual(['']));
});

test('goods that were kept after a lost reply are not sent again unasked, until they are cleared', async () => {
  await sendInVain();
  await tap('保存返回');
  await seeNot('添加商品');
  cleanup();

  await begin('明细输入');
  await waitFor(() => expect(names()).toEqual(['防火门']));
  await tap('提交');
  await see(/没有收到答复/);
  await tap('取消');
  expect(callsTo('/saveForm')).toHaveLength(1);
  await tap('清空全部');
  await seeNot('添加商品');
  await press('下一步');
  await see('添加商品');
  await fillLine('钢质门');
  await tap('提交');
  await see('发起流程');
});

test('after a lost reply the same application goes out the other way only after a question', async () => {
  jest.spyOn(FileChooser, 'Show').mockImplementation(({ onDone }) => onDone('file:///退货.xlsx'));
  await sendInVain();
  await tap('保存返回');
  await seeNot('添加商品');
  await tap('表格导入');
  await press('下一步');
  await tap('上传表格');
  await press('提交');
  await see(/没有收到答复/);
});

test('after a lost reply other goods go out without a question where none were kept', async () => {
  await sendInVain();
  cleanup();

  await begin('明细输入');
  await see('添加商品');
  await fillLine('钢质门');
  await tap('提交');
  await see('发起流程');
});

test('a changed application keeps its other values, and its goods of either way', async () => {
  await startApp({ as: 'u1', at: 'TakeBackGoodsIndex', params: {} });
  // Her own one waits for her to send it.
  const [mine] = await screen.findAllByText('周敏');
  await act(async () => within(mine!.parentElement!).getByLabelText('更多操作').click());
  await tap('修改');
  await see('下一步');
  await press('下一步');
  await see('编辑—明细输入');
  expect(screen.queryByText('保存返回')).toBeNull();
  await type('请输入数量', '9');
  await tap('提交');
  await see('修改成功!即将跳转到下一步');
  const [{ instanceId, form }] = await bodiesTo('/modifyForm');
  expect(form).toMatchObject({ id: instanceId, wfRemark: '请安排车辆上门提货' });
  expect(form.lbReturnDetails.data.at(-1)).toMatchObject({ lbQuantity: '9', lbLevel: { text: '甲级' } });
});

test('pictures alone are no list of goods', async () => {
  const wfReturnDetailsFile = [{ fileId: 'door', originalFilename: '门.jpg' }];
  await startApp({
    as: 'u1',
    at: 'TakeBackGoodsImport',
    params: {
      templateId: '38',
      apply_id: 38001,
      rowData: { form: { wfReturnDetailsFile } as InstanceForm },
      fileField: { showColumn: 'wfReturnDetailsFile', fieldType: 'file', showOrHide: 0 },
      baseForm: {},
      listPageKey: '',
    },
  });
  await see('编辑—表格导入');
  await press('提交');
  await see('请上传表格');
});
