import { nav } from '@/base/nav/nav';
import { openStartLink } from './startLink';

const url = 'http://localhost/demo/h5/news?id=1&page=2';
const page = encodeURIComponent(`commonWebPage?${new URLSearchParams({ url })}`);

test.each([
  ['a screen with its parameters', 'showcase?section=NavBar', ['showcase', { section: 'NavBar' }]],
  ['a page of the maker', page, ['commonWebPage', { url }]],
  ['nothing that would send the login elsewhere', 'bindWx?url=HTTPS://a.cn/ticket', undefined],
  ['nothing that comes with the link itself', 'commonWebPage?url=data:text/html,login', undefined],
  ['nothing of another site that hides its kind', 'commonWebPage?url=//a.cn/', undefined],
  ['what it names, however it is written', '100%', ['100%', {}]],
])('a link opens %s', (_, link, opened) => {
  const open = jest.spyOn(nav, 'openModule').mockImplementation(() => {});
  window.location.hash = link;
  openStartLink();
  expect(open.mock.calls[0]).toEqual(opened);
  open.mockRestore();
});
