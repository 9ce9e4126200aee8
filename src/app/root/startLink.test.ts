import { nav } from '@/base/nav/nav';
import { openStartLink } from './startLink';

const maker = 'http://localhost/demo/h5/news?id=1&page=2';

test.each([
  ['a screen with its parameters', 'showcase?section=NavBar', ['showcase', { section: 'NavBar' }]],
  [
    'a page of the maker',
    `commonWebPage?${new URLSearchParams({ url: maker })}`,
    ['commonWebPage', { url: maker }],
  ],
  ['nothing that would send the login elsewhere', 'bindWx?url=HTTPS://a.cn/ticket', undefined],
])('a link opens %s', (_, place, opened) => {
  const open = jest.spyOn(nav, 'openModule').mockImplementation(() => {});
  window.location.hash = encodeURIComponent(place);
  openStartLink();
  expect(open.mock.calls[0]).toEqual(opened);
  open.mockRestore();
});
