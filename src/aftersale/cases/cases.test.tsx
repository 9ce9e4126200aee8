import { act, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { enterAfterSale, openAfterSale } from '../../../tests/aftersale';
import { press, scrollToEnd, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { getCheckButtonColor } from './sporadicStatus';

test.each([
  [
    { checkBeforeAcceptance: '未解决', checkTime: '2027-01-02', completeTime: '2027-01-01' },
    '未解决',
    '未解决',
  ],
  [{ checkBeforeAcceptance: '已解决', checkTime: '2027-01-02' }, '已解决', '已解决'],
  [{ checkBeforeAcceptance: '已解决', completeTime: '2027-01-01' }, '待评价', '验收'],
  [{ checkTime: '', completeTime: null as never }, '待处理', '待处理'],
])('%p reads %s, and %s to its declarer', (state, text, own) => {
  const row = { applyId: '1', ...state };
  expect([false, true].map((isDeclarer) => getCheckButtonColor(row, isDeclarer).text)).toEqual([text, own]);
});

test('an applicant cancels a fresh case; what was typed and not searched for changes no later page', async () => {
  await openAfterSale('u1');
  await see('SH20270301');
  await type('搜索关键字 ...', '余杭 & 临平');
  await scrollToEnd(0);
  await see('SH20270312');
  expect(callsTo('/getList').some(({ url }) => url.includes('searchKey'))).toBe(false);

  const [fresh] = screen.getAllByText('取消');
  act(() => fresh!.click());
  await see('是否确定取消申报？');
  backend.faults.answer('/cancel', refuse('该申报已开始处理'));
  await tap('确定');
  await see('该申报已开始处理');
  act(() => fresh!.click());
  await tap('确定');
  await see('已取消申报！');
  await seeNot('SH20270301');
  expect((await bodiesTo('/cancel')).map(({ data }) => data)).toEqual([
    { applyid: 'SH20270301' },
    { applyid: 'SH20270301' },
  ]);
});

test('a declarer accepts a repair, and sees his verdict', async () => {
  const urls = await enterAfterSale('u2');
  await startApp({ as: 'u2', at: 'ProgressQuery', params: { urls, doortype: 1 } });
  await tapTwice('验收');
  await see('已经解决了吗？');
  for (const text of ['请选择验收意见！', '请评价服务态度！', '请评价维修质量！', '请评价维修速度！']) {
    await press('提交');
    await see(text);
    if (text.includes('意见')) await tap('已解决');
    else
      await tapLabel(
        '5星',
        ['态度', '质量', '速度'].findIndex((word) => text.includes(word)),
      );
  }
  // Another tap on the last star takes it away.
  await tapLabel('5星', 2);
  await tap('未解决');
  backend.faults.answer('/evaluateOut', refuse('服务器繁忙'));
  await press('提交');
  await see('服务器繁忙');
  await press('提交');
  await see('操作成功');
  await seeNot('已经解决了吗？');
  const [, sent] = await bodiesTo('/evaluateOut');
  expect(sent.data).toEqual({
    applyId: expect.stringMatching(/^LX/),
    checkBeforeAcceptance: 0,
    evaluateAttitude: 10,
    evaluateQuality: 10,
    evaluateSpeed: 8,
    evaluateOtherText: '',
  });
  await waitFor(() => expect(callsTo('/getListOut')).toHaveLength(2));
});
