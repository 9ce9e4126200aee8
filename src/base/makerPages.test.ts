import { isMakerPage } from './makerPages';

jest.mock('./settings', () => ({
  settings: {
    platformUrl: 'https://platform.cn/api',
    workflowUrl: 'http://inside.cn:8080/flow',
    faceUrl: 'https://platform.cn/face',
    fileUrl: 'https://files.cn/file',
    defaultH5Url: 'https://pages.cn/h5',
    pageHosts: 'more.cn,http://old.cn',
  },
}));

test.each([
  ['https://platform.cn/news?id=1', true],
  ['http://platform.cn/news', false],
  ['http://inside.cn:8080/news', true],
  ['http://inside.cn/news', false],
  ['https://more.cn/', true],
  ['http://more.cn/', false],
  ['http://old.cn/', true],
  // Anybody may have uploaded it.
  ['https://files.cn/file/view?fileId=1', false],
  ['https://platform.cn.other.cn/', false],
  ['about:blank', false],
  ['', false],
])('%s gets the login: %p', (address, isTrusted) => expect(isMakerPage(address)).toBe(isTrusted));
