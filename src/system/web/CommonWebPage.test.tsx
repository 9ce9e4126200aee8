/*
 * Plays the part of a web page inside the app: `post` sends window messages as if they came from
 * the frame, and the tests watch which screens and texts follow. They cover opening the screen a
 * second time, the messages that open and close screens, and the texts for incomplete requests.
 */
import { act, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { pressBack, see, startApp } from '../../../tests/app';

const address = (name: string) => `http://localhost/demo/h5/${name}`;

/** What the page view shows. Nothing loads here, so the page's part of a message is played by the test. */
const frame = () => document.querySelector('iframe');
const shows = (name: string) => waitFor(() => expect(frame()?.src).toContain(address(name)));

/**
 * `source` must be the frame's window at that moment, so a page has to be showing; without one
 * this throws.
 */
const post = (message: object, origin = 'http://localhost') =>
  act(
    async () =>
      void window.dispatchEvent(
        new MessageEvent('message', {
          data: JSON.stringify(message),
          origin,
          source: frame()!.contentWindow,
        }),
      ),
  );

test('opened again while it stands in the stack, it shows the new page', async () => {
  await startApp({ at: 'commonWebPage', params: { url: address('first'), pageTitle: '第一页' } });
  await shows('first');
  await act(async () => nav.push('HttpDnsSetting', {}));
  // The web page already lies below the DNS screen. It is brought back with the new address, so a
  // single step back afterwards leaves no frame.
  await act(async () => nav.open('commonWebPage', { url: address('second'), pageTitle: '第二页' }));
  await shows('second');
  await see('第二页');
  await pressBack();
  await waitFor(() => expect(frame()).toBeNull());
});

test('a page opens screens with what the home menu knows of them, and closes itself below them', async () => {
  await startApp({ as: 'u1', at: 'commonWebPage', params: { url: address('first') }, overHome: true });
  await shows('first');
  // The space is dropped, so this runs as `toPage`.
  await post({ type: 'to Page', pageName: 'kuaidi', pageLabel: 'nowhere' });
  await see('无该模块菜单');
  // Neither of the next two may close the page: the first comes from a host that merely begins
  // like the right one, the second differs in its capital letter. Had one worked, a later `post`
  // would find no frame.
  await post({ type: 'exit' }, 'http://localhost.example.com');
  await post({ type: 'Exit' });
  await post({ type: 'toPage', pageName: 'HttpDnsSetting', params: { pagetype: 'dns' } });
  await see('DNS设置');
  // The page lies under the DNS screen now; it goes and the screen above it stays.
  await post({ type: 'exit' });
  await waitFor(() => expect(frame()).toBeNull());
  await see('DNS设置');
});

test.each([
  [{ type: 'downloadFile' }, '下载地址有误！'],
  [{ type: 'print', url: `${address('file/id/missing.pdf')}` }, '下载失败文件不存在'],
  [{ type: 'saveBase64Pic' }, '内容为空！'],
  [{ type: 'saveBase64Pic', base64Data: '门' }, /^保存失败！/],
  [{ type: 'doshare', shareType: 'wx' }, '分享类型为空'],
  [{ type: 'share', params: '' }, '分享内容为空'],
])('%p is told: %s', async (message, text) => {
  await startApp({ at: 'commonWebPage', params: { url: address('first') } });
  await shows('first');
  await post(message);
  await see(text);
});
