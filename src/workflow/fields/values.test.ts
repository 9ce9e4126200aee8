import { shownValue } from './shownValue';
import { typedText } from './typedText';

test.each([
  [12.5, '12.5'],
  [0, '0'],
  [null, ''],
  [{ text: '门体', children: { text: '变形', children: { text: '正面' } } }, '门体-变形-正面'],
  [{ text: '其他', extra: { value: '返厂' } }, '其他\n返厂'],
  [{ text: '其他', extra: {} }, '其他'],
  [[{ text: '同意' }, '不同意'], '同意\n不同意'],
  [{ header: [], data: [{ text: '甲' }, { text: '乙' }] }, '甲\n乙'],
  [{ endDate: '2024-03-01' }, '- ~ 2024-03-01'],
  [{ id: 3 }, ''],
])('%j is shown as %j', (content, text) => expect(shownValue(content)).toBe(text));

test.each([
  ['3.14159', { keyboardType: 'numeric', maxLength: 10.2 }, '3.14'],
  ['3.14159', { keyboardType: 'numeric', maxLength: '10.0' }, '3'],
  ['-5', { keyboardType: 'numeric', content: '5' }, '5'],
  ['-5', { keyboardType: 'numeric', signed: true }, '-5'],
  ['1.1234567', { keyboardType: 'numeric', maxLength: 64 }, '1.12345'],
  ['1.1234567', { maxLength: 64 }, '1.1234567'],
  ['1234 5678', { isBankAccount: true, content: '1234 567' }, '1234 5678 '],
  ['1234 5678', { isBankAccount: true, content: '1234 5678 ' }, '1234 5678'],
  ['1234', { isBankAccount: true }, '1234 '],
  ['', { isBankAccount: true, content: '1' }, ''],
] as const)('%s typed with %j becomes "%s"', (text, rules, result) =>
  expect(typedText(text, rules)).toBe(result),
);
