import { backend } from './backend';
import { refuse } from '../backend/service';
import { see, startApp, tap } from './app';
import { render } from '@testing-library/react';
import { App } from '@/App';

test('starts with the tabs once the configuration is there', async () => {
  await startApp();
  await see('首页');
  await see('我的');
});

test('without a reply and a stored copy the user can try again', async () => {
  backend.faults.answer('maincfg', refuse('服务器繁忙'));
  render(<App />);
  await see('数据获取失败');
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('首页');
});
