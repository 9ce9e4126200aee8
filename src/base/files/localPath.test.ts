/*
 * Checks how local addresses become plain paths and foreign names become file names.
 */
import { copyName, localPath, safePath } from './localPath';

test('no name leads out of its folder', () => {
  // The `..` parts are dropped, not resolved, so `/storage/柘` stays in front.
  expect(localPath('file:///storage/%E6%9F%98/../../data/a%20b.pdf')).toBe('/storage/柘/data/a b.pdf');
  expect(localPath('/folder/100%.pdf')).toBe('/folder/100%.pdf');
  expect(safePath('/folder/a:b?.pdf')).toBe('/folder/a_b_.pdf');
  // Slashes turn into `_` before the leading dots are cut, which is why the result begins with
  // `_`.
  expect(copyName('https://x/f', '../../data/密码.pdf')).toBe('_.._data_密码.pdf');
});

// `.A1` looks like an extension but is no known kind, so the address adds `.pdf`. The limit of 70
// characters leaves the extension out of the count.
test.each([
  ['its own name', 'https://x/view?fileId=1', '合同 v1.2.docx', '合同 v1.2.docx'],
  ['an encoded name', 'https://x/view?fileId=1', '%E5%90%88%E5%90%8C.pdf', '合同.pdf'],
  ['the extension of the address', 'https://x/a1.pdf?token=2', '第1.2版', '第1.2版.pdf'],
  ['a number with a dot in it', 'https://x/a1.pdf?token=2', 'FM1021.A1', 'FM1021.A1.pdf'],
  ['the name of the address', 'https://x/a1.pdf?token=2', '', 'a1.pdf'],
  ['no name at all', 'https://x/?fileId=1', '', '文件'],
  ['a name too long for the phone', 'https://x/f', `${'长'.repeat(200)}.pdf`, `${'长'.repeat(70)}.pdf`],
])('a copy is named after %s', (_, url, name, expected) => {
  expect(copyName(url, name)).toBe(expected);
});
