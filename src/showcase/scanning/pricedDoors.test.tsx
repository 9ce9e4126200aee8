import { act, fireEvent, screen } from '@testing-library/react';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { logInAs, pressBack, see, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { urls } from '../waybills/urls';

const scan = (...codes: string[]) => type('请扫描条码...', codes.map((code) => `${code}\n`).join(''));
const open = () => startApp({ as: 'u1', at: 'pricedDoorScan', params: { urls } });

const price = () => screen.getByLabelText(/销售单价$/);
const typePrice = (text: string) =>
  act(async () => void fireEvent.change(price(), { target: { value: text } }));

test('what is typed and what is still looked up belong to what is handed on', async () => {
  await open();
  await scan('M5550001', 'X 550001');
  await see('匹配成功/1');
  await see('匹配失败/1');
  await tap('完成');
  await see('请输入产品销售单价');
  await tapLabel(/销售单价$/);
  await typePrice('12.5');

  const release = backend.faults.hold('/door');
  await scan('N5550001');
  await see(/查询中 1/);
  await tapTwice('完成');
  release();
  await see('D555 2×12.5');
});

test('a code that is scanned into the field of a price is a code', async () => {
  await open();
  await scan('M5550001');
  await tapLabel(/销售单价$/);
  await typePrice('12.5');
  await act(() => new Promise((done) => setTimeout(done, 250)));
  await typePrice('12.55');
  await typePrice('12.555550002');
  await act(async () => void fireEvent.keyDown(price(), { key: 'Enter' }));
  await see('匹配成功/2');
  await tap('完成');
  await see('D555 2×12.5');
});

test('codes whose lookup failed are counted, and entered again from the records', async () => {
  await open();
  backend.faults.answer('/door', refuse('超时'));
  await scan('M5550001');
  await see(/查询失败\/1/);
  await tap('详情');
  await tap('查询失败');
  await tap('M5550001');
  await tap('录入');
  await see('数量：1');
  await pressBack();
  await see('匹配成功/1');
  await tapLabel('录入');
  await scan('M5550001', 'M5550001');
  await see('暂无此记录');
  await see('匹配成功/0');
});

test('codes scanned before the login are looked up after it', async () => {
  await open();
  await setStorage('token', 'guest');
  await scan('M5550001');
  await see('需要登录');
  expect(callsTo('/door')).toEqual([]);
  await logInAs('13800000001');
  await see('匹配成功/1');
});
