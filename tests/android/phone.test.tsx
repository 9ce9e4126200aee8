import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { App } from '@/app/App';
import { nav } from '@/base/nav/nav';
import { registerModules } from '@/base/nav/registry';
import type { RouteName, Routes } from '@/base/nav/routes';
import { modules } from '@/app/modules';
// Compiled before the clock of the test runs.
import '@/app/screens';
import { orderUrls } from '../orderSystem';

registerModules(modules);

const see = (text: string | RegExp) => screen.findByText(text);
const press = async (text: string | RegExp) => fireEvent.press((await screen.findAllByText(text)).at(-1)!);
const type = async (placeholder: string, text: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(placeholder), text);
const open = <Name extends RouteName>(name: Name, params: Routes[Name]) =>
  act(async () => nav.openModule(name, params as object));

test('a login, a list, a form with a picker, a picture, a web page and a table work on a phone', async () => {
  await render(<App />);
  await press('同意');
  await see('首页');
  await open('login', {});
  // The stack looks whether a covered screen has the keyboard.
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }));
  await type('请输入手机号', '13800000002');
  await type('请输入密码', '123456');
  await press(/登录即代表同意/);
  await press('登录');
  await waitFor(() => expect(nav.current()).toBe('tabmain'));

  const urls = await orderUrls('u2');
  await open('receiptAddr', { urls });
  await press('新增收货地址');
  await press('所在地区');
  for (const region of ['江苏省', '南京市', '玄武区']) await press(region);
  await see('江苏省-南京市-玄武区');

  const picUrl = `${urls.product_getConfigAttri}/appver/v1/configMode/1/doorType/M7?classID=182`;
  await open('huaseDetail', { picUrl, title: '花色', callback() {} });
  await fireEvent(await see('福满堂'), 'longPress');
  await screen.findByLabelText('保存');

  await open('commonWebPage', { url: 'https://example.com', pageTitle: '网页' });
  await see('网页');
  await open('OrderSumReport', { urls });
  await see('成都办事处');
});
