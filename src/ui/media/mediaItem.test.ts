import { getfileManagerUrl } from '@/base/files/fileService';
import { mediaAddress, mediaIcon, mediaName } from './mediaItem';

const { imgview, imgdownload } = getfileManagerUrl();
const stored = { label: 'downloadUrl', fileNameLable: 'originalFilename' };
const photo = 'data:image/jpeg;base64,/9j/';

test.each([
  ['a path', '/a/%E5%90%88%E5%90%8C.PDF', {}, '/a/%E5%90%88%E5%90%8C.PDF', '合同.PDF', 'icon_pdf'],
  ['an address with a query', 'https://x/a.jpg?t=1.2', {}, 'https://x/a.jpg?t=1.2', 'a.jpg', 'png'],
  [
    'a stored file',
    { downloadUrl: 'https://x/v?id=1', originalFilename: 'b.docx' },
    stored,
    'https://x/v?id=1',
    'b.docx',
    'icon_word',
  ],
  ['a new pick among stored files', { uri: 'file:///c.png' }, stored, 'file:///c.png', 'c.png', 'png'],
  ['a picture that is data alone', { base64: photo }, {}, photo, '', 'png'],
  ['the id of a picture', { fileId: '7', originalFilename: 'd.jpeg' }, {}, `${imgview}7`, 'd.jpeg', 'png'],
  ['the id of a file', { fileId: '8', originalFilename: 'e.zip' }, {}, `${imgdownload}8`, 'e.zip', 'icon_ys'],
  ['a record with another use for `url`', { url: '/api/list' }, { label: 'img' }, '', '', 'icon_wz'],
  ['nothing', null, {}, '', '', 'icon_wz'],
])('%s', (_, item, keys, address, name, icon) => {
  expect(mediaAddress(item, keys)).toBe(address);
  expect(mediaName(item, keys)).toBe(name);
  expect(mediaIcon(item, keys)).toBe(icon);
});
