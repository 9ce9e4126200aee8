import { screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { choose, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { bodiesTo, callsTo } from '../../../tests/backend';

const openForm = async (templateId: number) => {
  await startApp({ as: 'u1', at: 'ExiteNoteIndex', params: { workflow: { templateId: [templateId] } } });
  await tapLabel('添加');
  await see('保存');
};

test('how a company is paid decides what it has to tell', async () => {
  await openForm(50);
  await see('收款方式');
  const needs = async () =>
    [/^开户行/, /^收款码图片/].map((title) => /\*$/.test(screen.getByText(title).textContent!));
  expect(await needs()).toEqual([false, false]);
  await choose('请选择收款方式', '银行卡');
  expect(await needs()).toEqual([true, false]);
  await choose('银行卡', '微信');
  expect(await needs()).toEqual([false, true]);
  await choose('微信', '现金');
  expect(await needs()).toEqual([false, false]);
});

test('the total follows the amounts, and the rows that come and go', async () => {
  await openForm(51);
  await type('请输入金额', '10');
  await see('10.00');
  await see('壹拾');
  await tap('添加报销明细');
  await type('请输入金额', '2.5');
  await see('12.50');
  await see('壹拾贰点伍');
  await tap('删除');
  await see('10.00');
  await type('请输入金额', '');
  await see('0.00');
  await see('零');
});

test('only goods of one department and base have a way to be loaded', async () => {
  await openForm(39);
  await choose('请选择基地或园区', '澜坪');
  expect(screen.queryByText('请选择装车方式')).toBeNull();
  await choose('请选择货物类别', '成品门');
  await see('物流管理部');
  await see('请选择装车方式');
  await choose('成品门', '样品');
  await seeNot('请选择装车方式');
  await seeNot('物流管理部');
});

test('who has looked at a note a minute ago can still audit it', async () => {
  await startApp({ as: 'u1', at: 'ExiteNoteIndex', params: {} });
  await tap('电子出门条', 0);
  await see('货物名称');
  await pressBack();
  await seeNot('货物名称');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  await tap('审核', 1);
  await waitFor(() => expect(nav.current()).toBe('ExiteNoteApproval'));
  clock.mockRestore();
});

test('a list is narrowed by base and words, and a note is fetched once', async () => {
  await startApp({ as: 'u1', at: 'ExiteNoteIndex', params: {} });
  await tap('电子出门条');
  await see('货物名称');
  await pressBack();
  await seeNot('货物名称');
  await tap('电子出门条');
  await see('货物名称');
  expect(callsTo('electronicExitSlip')).toHaveLength(1);
  await pressBack();
  await seeNot('货物名称');

  await choose('基地或园区', '澜坪');
  await type('搜索关键字..', '丽水');
  await tapLabel('搜索');
  await waitFor(async () =>
    expect((await bodiesTo('action=userTaskApp')).at(-1)!.data.pageListDTO.searchKeyList).toEqual([
      { keywordList: ['澜坪'], fieldList: ['wf_base'] },
      { keywordList: ['丽水'], fieldList: ['bill_no', 'wf_base', 'wf_customer', 'wf_plate_number'] },
    ]),
  );
});
