import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { choose, pressBack, press, see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../../tests/backend';
import { ScrapCostTools } from '../ScrapCostTools';

async function newApplication() {
  await startApp({ as: 'u1', at: 'FahuoDiscountedScrap', params: {} });
  await tapLabel('添加');
  await see('手动填写');
}

const search = async (words: string) => {
  await type('请输入客户名称', words);
  await tapLabel('搜索');
};

/** Types into one of the inputs with this hint. */
const typeAt = async (placeholder: string, texts: string[]) => {
  const inputs = await screen.findAllByPlaceholderText(placeholder);
  for (const [index, value] of texts.entries()) {
    await act(async () => void fireEvent.change(inputs[index]!, { target: { value } }));
  }
};

test('lines of several searches come into the form, each with its newest quantity, and are added up', async () => {
  await newApplication();
  await press('保存');
  await see('请完善报废明细！');

  await tap('选择订单');
  await see('请先输入订单号或客户姓名关键字筛选！');
  expect(callsTo('orderList')).toEqual([]);
  await tap('保存');
  await see('请选择产品');
  await search('DD2612101');
  await seeNot(/^请先输入/);
  await tap('全选');
  await see(/总数量\s9/);
  await search('DD2612102');
  // Nothing is left of its second line.
  await see('结存小于1，不能选择！');
  await tap('全选');
  await see(/已选订单\s3/);
  // Less is left by now of its first line.
  const left = [1, 7].map((lbBalance, index) => ({
    lbOrderNo: 'DD2612101',
    lbItemNo: `${index + 1}`,
    lbBalance,
  }));
  backend.faults.answer('orderList', replyWith({ list: left, count: 2 }));
  await search('DD2612101');
  await tapLabel('减', 1);
  await see(/总数量\s19/);
  await tap('保存');

  await see('请选择日期');
  await tapLabel('删除', 0);
  const { lines } = await act(async () => ({ lines: screen.getAllByText(/^DD2612/) }));
  expect(lines.map(({ textContent }) => textContent)).toEqual(['DD2612101', 'DD2612102']);

  await tap('请选择日期');
  await tap('确定');
  await choose('请选择处理方式', '报废处理');
  await choose('请选择折价报废原因', '色差');
  await type('请输入报废原因', '摔坏');
  await press('保存');
  await waitFor(() => expect(callsTo('saveForm')).toHaveLength(1));
  const [{ form }] = await bodiesTo('saveForm');
  expect(form.lbScrapDetail.data).toMatchObject([
    { lbOrderNo: 'DD2612101', lbItemNo: '2', lbScrapQuantity: 6 },
    { lbOrderNo: 'DD2612102', lbItemNo: '1', lbScrapQuantity: 12 },
  ]);
  expect(form).toMatchObject({ wfTotalQuantity: 18, wfApplyUserPhone: '13800000001' });
  // Right after the save the pre-check goes by what was filled in.
  await see('发起流程');
  expect(callsTo('preCheck').at(-1)!.method).toBe('POST');
});

test('typed orders are handed over once all of them are known and within their balance', async () => {
  await newApplication();
  await tap('手动填写');
  await tap('添加订单');
  await typeAt('请输入订单号', ['DD2612101', "DD'&9"]);
  await typeAt('请输入项次', ['1', '1']);
  await tapLabel('加', 0);
  await tapLabel('加', 0);
  await press('确定');
  await see('数量不能大于账面结存2！');
  await see('未查询到该订单项次！');

  await tapLabel('减', 0);
  await seeNot(/^数量不能大于/);
  await typeAt('请输入订单号', ['DD2612101', 'DD2612102']);
  backend.faults.answer('orderItem', new Response('<html>'));
  await press('确定');
  await see('请修改有误的订单！');
  expect(screen.getByDisplayValue('DD2612102')).toBeTruthy();
  await press('确定');
  await see('请选择日期');
  expect(screen.getAllByText(/^DD2612/).map(({ textContent }) => textContent)).toEqual([
    'DD2612101',
    'DD2612102',
  ]);
});

test('an opinion is kept for those who decide next, and may be left out', async () => {
  await startApp({ as: 'u4', at: 'FahuoDiscountedScrap', params: {} });
  await tap('审核');
  await see('会签意见');
  expect(screen.queryByText('负责人处理意见')).toBeNull();
  await tap('同意');
  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await type('请输入会签意见', '可以报废');
  await press('确认');
  await see('操作成功');
  await waitFor(() => expect(screen.queryByText('会签意见')).toBeNull());

  await tap('审核');
  await see('负责人处理意见');
  // Above the fields, and in the history.
  await waitFor(() => expect(screen.getAllByText('可以报废')).toHaveLength(2));
  await tap('同意');
  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await press('确认');
  await waitFor(() => expect(callsTo('/check')).toHaveLength(2));
  await waitFor(() => expect(screen.queryByText('会签意见')).toBeNull());

  await tap(/^申请编号/);
  await see('处理信息');
  await see('二级部门主管处理意见');
  expect(screen.queryByText('一级部门主管处理意见')).toBeNull();
  await pressBack();
});

test.each([
  ['3', '12.5', '37.50'],
  ['', '12.5', '12.50'],
  ['2.9', '10', '20.00'],
  [0, 10, '0.00'],
  ['4', '面议', '0.00'],
])('%s pieces at %s cost %s', (quantity, price, cost) => {
  expect(ScrapCostTools.calcuteCostTotal(quantity, price)).toBe(cost);
});
