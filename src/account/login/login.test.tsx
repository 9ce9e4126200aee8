import { screen, waitFor } from '@testing-library/react';
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { act } from 'react';
import { onEvent } from '@/base/events';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage, getRecord, setRecord, setStorage } from '@/base/storage/store';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { requests } from '../../../tests/backend';

jest.mock('expo-image-picker');

const pressLogin = () => press('登录');

const stored = async () => [
  (await getAsyncStorage('token'))?.split('.')[0],
  await getAsyncStorage('phone'),
  ((await getRecord('userLoginInnfo')) ?? []).map(({ phone }) => phone),
];

const sentTo = async (path: string) => {
  const request = requests.findLast(({ url }) => url.includes(path));
  return request && (await request.clone().json()).data;
};

afterEach(() => jest.restoreAllMocks());

test('a password login checks in order, remembers the phone and leaves nothing of the last user', async () => {
  await setStorage('orderSysToken', '{"token":"old"}');
  await setRecord('userLoginInnfo', [{ phone: '13800000009' }, { phone: '13800000001' }]);
  await startApp({ at: 'login' });
  await screen.findByDisplayValue('13800000009');
  await type('请输入手机号', '23800000001');
  await pressLogin();
  await see('手机号码格式不正确');
  // As it was copied from a message.
  await type('请输入手机号', '+86 138 0000 0001');
  await pressLogin();
  await see('密码不能为空');
  await type('请输入密码', '123456');
  await pressLogin();
  await see('请阅读并同意《服务协议》和《隐私政策》');
  await tap('登录即代表同意');
  const logins = jest.fn();
  const stop = onEvent('refreshHomeLogin', logins);
  await pressLogin();
  await see('登录成功');
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
  stop();
  expect(logins).toHaveBeenCalledTimes(1);
  expect(await stored()).toEqual(['u1', '13800000001', ['13800000001', '13800000009']]);
  expect(await getAsyncStorage('orderSysToken')).toBeNull();
});

test('who reads the agreement comes back to the login, also where that lies over a web page', async () => {
  await startApp({ at: 'commonWebPage', params: { url: 'about:blank' } });
  await act(async () => nav.push('login'));
  await tap('《服务协议》');
  await see('用户协议');
  await pressBack();
  expect(nav.current()).toBe('login');
});

test('a face that fails once and then matches completes the login: the callback first, then the route', async () => {
  await disk.write('/documents/face.jpg', 'face');
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  const photo = { uri: '/documents/face.jpg', mimeType: 'image/jpeg', fileSize: 4, width: 3, height: 4 };
  jest.mocked(launchCameraAsync).mockResolvedValue({ canceled: false, assets: [photo] } as never);
  const callback = jest.fn(() => nav.current());
  const routeObj = { name: 'findPwd' };
  await startApp({ at: 'login', params: { callback, routeObj } });
  await type('请输入手机号', '13800000003');
  await type('请输入密码', '123456');
  await tap('登录即代表同意');
  await pressLogin();
  await tap('立即拍照');
  await see('请仔细阅读并同意《人脸识别服务授权书》');
  await tap('勾选即同意');
  await tap('立即拍照');
  await see('人脸比对失败: 照片不清晰，请重试');
  expect(await stored()).toEqual([undefined, null, ['13800000003']]);
  await press('立即拍照');
  await screen.findByPlaceholderText('请输入注册手机号');
  expect(callback).toHaveReturnedWith('login');
  expect(callback).toHaveBeenCalledTimes(1);
  await seeNot('其他登录方式');
});

test('a login whose callback leads on does not stand in its way', async () => {
  await startApp({ at: 'login', params: { callback: () => nav.backToTabs('Community') } });
  await type('请输入手机号', '13800000001');
  await type('请输入密码', '123456');
  await tap('登录即代表同意');
  await pressLogin();
  await see('登录成功');
  await seeNot('其他登录方式');
  expect(screen.getByText('消息').closest('[aria-selected="true"]')).toBeTruthy();
});

test('a new phone logs in by code and sets its first password', async () => {
  await startApp({ at: 'login' });
  await tap('新用户请选择验证码登录');
  await type('请输入手机号', '13911112222');
  await pressLogin();
  await see('请输入验证码');
  await type('请输入验证码', '8888');
  await tap('登录即代表同意');
  await pressLogin();
  await see('密码设置');
  expect(await sentTo('loginCode')).toMatchObject({ yzm: '8888', logintype: '2', application: 'DivazeZuro' });
  expect(await stored()).toEqual(['new13911112222', '13911112222', []]);
});

test('a new WeChat account binds a phone, which is the one that is stored', async () => {
  jest
    .spyOn(PluginList, 'thirdLogin')
    .mockImplementation((_, done) => done({ code: '0', data: { code: 'w1' } }));
  await startApp({ at: 'login' });
  await tap('登录即代表同意');
  await tapLabel('微信登录');
  await see('绑定手机号');
  await type('请输入手机号', '13800000002');
  await type('请输入验证码', '8888');
  await tap('绑定并登录');
  await see('登录成功');
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
  expect(await stored()).toEqual(['u2', '13800000002', []]);
});
