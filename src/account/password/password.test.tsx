import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { press, see, startApp, tap, type } from '../../../tests/app';
import { callsTo, requests } from '../../../tests/backend';
import { passwordProblem } from './passwordRule';

const length = '请输入密码(6-20数字或字母)';
const characters = '密码中包含特殊字符';

test.each<[string, string | false]>([
  ['abc12', length],
  ['a_c12', length],
  ['a'.repeat(21), length],
  ['abc12?', false],
  ['密码密码密码1', false],
  ...[...' "@!#$%&\'()*+,-./:;<=>[\\]^_{|}~'].map((sign): [string, string] => [`abc12${sign}`, characters]),
])('the new password %j: %s', (password, problem) => {
  expect(passwordProblem(password)).toBe(problem);
});

const url = 'http://localhost/demo/platform/ucenter.php/Api/UCenter/updatepwd';

test('a change of password: the match is checked first, a refusal says why and keeps the fields', async () => {
  await startApp({ as: 'u1', at: 'modifyPwd', params: { url } });
  await type('请输入旧密码', 'wrong');
  await type(/请输入新密码/, 'a_b');
  await type('请确认新密码', 'a_c');
  await press('确认');
  await see('两次输入的密码不相同');
  await type('请确认新密码', 'a_b');
  await press('确认');
  await see(length);
  expect(callsTo('updatepwd')).toEqual([]);
  await type(/请输入新密码/, 'abc123');
  await type('请确认新密码', 'abc123');
  await press('确认');
  await see('修改密码失败,失败原因:旧密码错误');
  await type('请输入旧密码', '123456');
  await press('确认');
  await see('修改密码成功');
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
});

test('a lost password is replaced with a code sent to the phone', async () => {
  await startApp({ at: 'findPwd' });
  await tap('发送验证码');
  await see('请输入手机号码');
  expect(requests.some((request) => request.url.includes('sendtype'))).toBe(false);
  await type('请输入注册手机号', '13800000001');
  await tap('发送验证码');
  await see('重试(60s)');
  await type('请输入短信验证码', '8888');
  await type(length, '密码密码密码1');
  await tap('提交');
  await see('密码找回成功');

  await act(async () => nav.push('login'));
  await type('请输入手机号', '13800000001');
  await type('请输入密码', '密码密码密码1');
  fireEvent.click(screen.getByText('登录即代表同意'));
  await tap('登录');
  await see('登录成功');
});
