import { formatFileSize, getFileIcon, getSuffix } from './files';

test.each([
  ['合同.PDF', 'icon_pdf'],
  ['pdf', 'icon_wz'],
  ['a.b/constructor', 'icon_wz'],
  ['照片.jpeg', 'png'],
  ['data:image/png;base64,iVBORw0=', 'png'],
  [undefined, 'icon_wz'],
])('the icon of %s is %s', (path, icon) => expect(getFileIcon(path)).toBe(icon));

test.each([
  [0, '0B'],
  [512, '512B'],
  [1100, '1.07KB'],
  ['1536', '1.50KB'],
  [1048576, '1MB'],
  [1073741824, '1GB'],
  [5 * 1024 ** 4, '5120GB'],
])('%s bytes are %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text));

test('a suffix has no query', () => expect(getSuffix('https://x.cn/v.1/a.mp4?token=b.c')).toBe('mp4'));
