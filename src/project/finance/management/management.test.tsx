import { act, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../../backend/service';
import { see, tap, tapTwice, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';
import type { PaymentRequestRecord } from './request';

const aRequest = (id: number, more: Partial<PaymentRequestRecord>) => ({
  id,
  state_name: '签字中',
  request_name: `请款${id}`,
  ...more,
});
const first = aRequest(101002, { state: 2, sign_url: 'http://localhost/1.jpg' });
const second = aRequest(101003, { state: 1, checked_price: '900' });
const third = aRequest(101004, { state: 5, checked_price: '1,200', check_date: '' });

const listNext = (...list: object[]) =>
  backend.faults.answer('listUrl', replyWith({ list, count: list.length }));
const openWith = async (...list: object[]) => {
  listNext(...list);
  await openFinance('moneymanager');
  await see('请款101002');
};
const amount = (hint: string) => screen.getByPlaceholderText<HTMLInputElement>(hint).value;

test('what was given for one request is not offered for another, and comes back after a refusal', async () => {
  await openWith(first, second);
  await tap('签字审定', 0);
  await tap('提交');
  await see('请选择审定日期');
  await tap('请选择审定日期');
  await tap('确定');
  await type('请输入审定金额', '850.5');
  await type('请输入审定金额', '850.5x');
  backend.faults.answer('request_sign_url', refuse('资料不全'));
  listNext(first, second);
  await tap('提交');
  await see('资料不全');
  await tap('取消');

  await tap('签字审定', 1);
  await waitFor(() => expect(amount('请输入审定金额')).toBe(''));
  await tap('取消');
  await tap('签字审定', 0);
  await waitFor(() => expect(amount('请输入审定金额')).toBe('850.5'));
  const release = backend.faults.hold('request_sign_url');
  await tapTwice('提交', '请款101002');
  await see('提交中');
  release();
  await waitFor(() => expect(callsTo('listUrl')).toHaveLength(3));
  const [, body, ...more] = await bodiesTo('request_sign_url');
  expect(more).toEqual([]);
  expect(body).toMatchObject({ id: first.id, check_price: '850.5', sign_url: first.sign_url });
  expect(body.sign_filename).toBe(first.sign_url);
  expect(callsTo('uploadUrl')).toEqual([]);
});

test('an invoice needs an approved request', async () => {
  await openWith(first, { ...third, check_date: '2027-03-01' }, third);
  await tap('通知开票', 0);
  expect(screen.queryByText('提交')).toBeNull();
  await tap('通知开票', 2);
  await tap('提交');
  await see('请选择发票提交日期');
  await tap('取消');
  await tap('通知开票', 1);
  await tap('提交');
  await waitFor(async () =>
    expect(await bodiesTo('request_approval_url')).toEqual([
      { data: { id: third.id, notice_ticket_price: '1200' } },
    ]),
  );
});

test('the list is narrowed by what was confirmed alone', async () => {
  await openFinance('moneymanager');
  await tap('筛选');
  await tap('结算中');
  await tap('取消');
  await tap('筛选');
  await tap('确定');
  expect(callsTo('listUrl')).toHaveLength(1);
  await tap('筛选');
  for (const state of ['资料签字中', '待开票']) {
    const chip = await screen.findByRole('checkbox', { name: state });
    await act(async () => chip.click());
  }
  await type('请输入关键字', ' 质保 & ');
  await tap('确定');
  await see('已筛选');
  expect(callsTo('listUrl')[1]!.url).toMatch(/&status=2%2C4&searchkey=%E8%B4%A8%E4%BF%9D%20%26&/);
  await tap('已筛选');
  await tap('恢复默认');
  await waitFor(() => expect(callsTo('listUrl')).toHaveLength(3));
  expect(callsTo('listUrl')[2]!.url).not.toMatch(/status|searchkey/);
});
