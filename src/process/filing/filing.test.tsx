import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, press, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';

/** The user goes into a field, types, and stays there. */
async function enter(hint: string, text: string) {
  const input = screen.getAllByPlaceholderText(hint).at(-1)!;
  await act(async () => {
    fireEvent.focus(input);
    fireEvent.change(input, { target: { value: text } });
  });
  return input;
}

const fill = async (hint: string, text: string) => {
  const input = await enter(hint, text);
  await act(async () => void fireEvent.blur(input));
};

const save = () => press('保存');

/** A filing of one product that can be saved as it is. */
async function openFiling() {
  await startApp({ as: 'u1', at: 'NonCentralizedIndex', params: {} });
  await tap('修改');
  await see('产品1');
}

/** How many results of the service have these words. */
const seeResults = (words: string, count: number) =>
  waitFor(() => expect(screen.queryAllByText(words)).toHaveLength(count));

const answersTo = (part: string, count: number) => waitFor(() => expect(callsTo(part)).toHaveLength(count));

test('nothing is saved before price and conditions are known for what was typed', async () => {
  await openFiling();
  const price = await enter('请输入产品销售单价', '1300');
  await save();
  await see('正在计算条件标准，请稍候再点击保存！');

  backend.faults.answer('/priceStandard', refuse('服务器繁忙'));
  await act(async () => void fireEvent.blur(price));
  await see('计算失败：服务器繁忙');
  // The conditions are asked for all the same. That they are known doesn't make up for the price.
  await answersTo('/conditions', 1);
  await save();
  await see('计算条件标准失败，请修改相关选项后再试！');

  await fill('请输入产品销售单价', '1000');
  await seeResults('不符合标准', 2);
  await fill('请输入产品销售单价', '1310');
  await seeResults('不符合标准', 0);
  await answersTo('/conditions', 3);
  await save();
  await see('修改成功!即将跳转到下一步');
  const [{ form }] = await bodiesTo('/modifyForm');
  expect(form).toMatchObject({
    wfContractAmount: 78_600,
    wfCondition3: '符合标准',
    wfFilingStatus: '正常备案',
  });
  expect((await bodiesTo('/conditions')).at(-1).data.form.id).toBeTruthy();
});

test('a failed calculation leaves no old conditions behind', async () => {
  await openFiling();
  await seeResults('符合标准', 4);
  backend.faults.answer('/conditions', refuse('服务器繁忙'));
  await fill('请输入总毛利', '9000');
  await see('条件标准计算失败：服务器繁忙');
  await seeResults('符合标准', 1);
});

test('fees and totals are those of the products as they stand', async () => {
  await openFiling();
  await fill('请输入居间费标准', '');
  await seeNot('2400.00');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入居间费').value).toBe('0.00');
  await fill('请输入居间费标准', '30');
  await see('1800.00');
  // A total that somebody typed over fits no longer.
  await fill('请输入业务合同金额', '5');
  await answersTo('/conditions', 3);
  await save();
  await see('业务合同金额前后不一致，请修改产品销售单价');
});

test('costs are asked for where the contract includes them, and a margin where there is no guide price', async () => {
  await openFiling();
  const isAskedFor = (title: string) => screen.getByText(new RegExp(`^${title}`)).textContent!.endsWith('*');
  expect(['预估运费', '预估税费', '毛利率'].map(isAskedFor)).toEqual([true, false, false]);
  await tap('是', 0);
  await fill('请输入指导价', '');
  expect(['预估运费', '预估税费', '毛利率'].map(isAskedFor)).toEqual([true, true, true]);
  await save();
  await see('请输入"产品1-预估税费"选项');
});

test('another business area has the prices tested again', async () => {
  await openFiling();
  await tap('添加产品');
  await fill('请输入产品销售单价', '0');
  await answersTo('/priceStandard', 1);
  await choose(/^申请人所在业务区域/, '浙江一区');
  await answersTo('/priceStandard', 3);
  const [, first, second] = await bodiesTo('/priceStandard');
  expect(first.data).toMatchObject({ wfBusinessArea: { text: '浙江一区' }, lbContractQuantity: 60 });
  expect(second.data).toMatchObject({ lbSalesUnitPrice: null, lbContractQuantity: null });
});

test('something may be sold at a loss', async () => {
  await openFiling();
  await fill('请输入毛利率（%）', '-2.5');
  await fill('请输入总毛利', '-300');
  await answersTo('/conditions', 2);
  await save();
  await see('修改成功!即将跳转到下一步');
  const [{ form }] = await bodiesTo('/modifyForm');
  expect(form).toMatchObject({
    wfTotalGrossProfit: -300,
    lbProductList: { data: [{ lbGrossMargin: -2.5 }] },
  });
});
