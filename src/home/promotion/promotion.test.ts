import { navheight, screenHeight, screenWidth } from '@/base/constStr';
import { backgroundOf } from './background';
import { codeKinds } from './codeKinds';

const [contact, web] = codeKinds;
const empty = { name: '', phone: '', addr: '', web: '' };

test('a contact card without an address keeps its line', () => {
  expect(contact!.codeOf({ ...empty, name: '周敏', phone: '139' })).toBe(
    'BEGIN:VCARD\r\nFN:周敏\r\nTEL;CELL;VOICE:139\r\nADR:\r\nEND:VCARD',
  );
});

test.each([
  ['ab', 'https://ab'],
  ['example.com', 'https://example.com'],
  ['HTTP://example.com', 'HTTP://example.com'],
  ['httpbin', 'httpbin'],
])('the web address %s', (typed, code) => {
  expect(web!.codeOf({ ...empty, web: typed })).toBe(code);
});

test.each([
  ['flat', 2 * screenWidth, 1001, { height: 500, fit: 'contain' }],
  ['too high', 100, 1000, { height: screenHeight - navheight, fit: 'cover' }],
  ['without a size', 0, 0, { height: screenHeight - navheight, fit: 'cover' }],
])('a picture that is %s', (_, width, height, shown) => {
  expect(backgroundOf({ uri: 'a', width, height })).toEqual({ uri: 'a', ...shown });
});
