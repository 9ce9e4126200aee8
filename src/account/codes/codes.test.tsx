/*
 * Drives both features through the started app by the texts a user sees, against a test backend.
 * The clipboard is mocked, so the tests decide what it holds and can look at what was copied.
 * Refusals are set just before the tap that should meet them.
 */
import { screen } from '@testing-library/react';
import * as Clipboard from 'expo-clipboard';
import { getAsyncStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';

jest.mock('expo-clipboard');

/**
 * Resolves to true because the popup takes a false result for a failed copy.
 */
const copied = jest.mocked(Clipboard.setStringAsync).mockResolvedValue(true);
const clipboard = jest.mocked(Clipboard.getStringAsync);
const code = /^[0-9A-F]{8}$/;

const open = async (entry: string) => {
  await tap('我的');
  await tap(entry);
};

describe('authorised login', () => {
  test('a code lets another user into the account', async () => {
    await startApp({ as: 'u1' });
    await open('授权登录码');
    const issued = (await see(code)).textContent!;

    // The refusal is used up by one request: the second tap on the same button gets a real code.
    backend.faults.answer('generateAuthCode', refuse('服务器繁忙'));
    await tap('刷新授权码');
    await see('刷新授权码失败：服务器繁忙');
    expect(screen.queryByText(issued)).toBeNull();
    await tap('立即复制');
    await see('授权码错误，请点击"刷新授权码"');
    expect(copied).not.toHaveBeenCalled();

    await tap('刷新授权码');
    const renewed = (await see(code)).textContent!;
    await tap('立即复制');
    await see('复制成功');
    expect(copied).toHaveBeenCalledWith(renewed);

    clipboard.mockResolvedValue('');
    await tap('切换用户');
    await see('请在下方输入授权登录码');
    // Renewing has ended the first code, so the server turns it down and accepts the renewed one.
    await type(/授权码/, issued);
    await tap('立即切换');
    await see('授权码错误或已失效');
    await type(/授权码/, renewed);
    await tap('立即切换');
    await see('切换成功');
    expect(await getAsyncStorage('token')).toMatch(/^u1/);
  });

  test('without a code from the server the popup stays away, and the tab can be used', async () => {
    await startApp({ as: 'u1' });
    backend.faults.answer('generateAuthCode', refuse('服务器繁忙'));
    await open('授权登录码');
    await see('获取授权码失败：服务器繁忙');
    // A type 1 popup that opens with this text shows that the failed attempt before it blocks
    // nothing.
    clipboard.mockResolvedValue('任何内容');
    await tap('切换用户');
    await screen.findByDisplayValue('任何内容');
  });
});

describe('the WeChat binding', () => {
  const url = 'http://localhost/demo/platform/my/ticket';
  // Takes what follows the first equals sign, so `?ticket=ticket-u2-1` gives `ticket-u2-1`.
  // Without a picture it gives undefined.
  const ticket = () => document.querySelector<HTMLImageElement>('img[src*=ticket]')?.src.split('=')[1];

  test('a bound account gets a code with a note, which a new code ends', async () => {
    await startApp({ as: 'u2', at: 'bindWx', params: { url } });
    await see('*你已经绑定过微信了');
    expect(ticket()).toBe('ticket-u2-1');
    await tap('重新生成二维码');
    await seeNot('*你已经绑定过微信了');
    expect(ticket()).toBe('ticket-u2-2');
    expect(requests.at(-1)).toMatchObject({ method: 'POST' });
  });

  test('a refused new code leaves none', async () => {
    await startApp({ as: 'u1', at: 'bindWx', params: { url } });
    backend.faults.answer('ticket', refuse('操作过于频繁'));
    await tap('重新生成二维码');
    await see('操作过于频繁');
    // The label without "重新" shows that the failure also reset `isAgain`.
    await see('生成二维码');
    expect(ticket()).toBeUndefined();
  });
});
