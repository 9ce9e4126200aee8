import { Tools } from '@/ui/Tools';

const { checkCarFormat, checkIdCard, checkPrice, isNumber } = Tools;

/** Which of the values pass. */
const passing = <T>(check: (value: T) => boolean, values: T[]) => values.filter(check);

test('numbers', () => {
  expect(
    passing(isNumber, [0, '0', '-1.5', '.5', '12.', NaN, '', ' ', null, '1e5', '1,000', '12元', []]),
  ).toEqual([...[0, '0', '-1.5', '.5', '12.']]);
  const values = ['5', 5, '0', '-1', '1.5', '', 'a', null];
  expect(passing(Tools.cheackNonInteger, values)).toEqual(['5', 5, '0']);
  expect(passing(Tools.cheackPositiveInteger, values)).toEqual(['5', 5]);
  expect(passing(Tools.cheackInteger, values)).toEqual(['5', 5, '-1']);
});

test('an amount of money', () => {
  const values = ['12', '12.5', '12.50', 0, '12.505', '12.', '', '-1', 'a', null];
  expect(values.filter((value) => checkPrice(value))).toEqual(['12', '12.5', '12.50', 0]);
});

test.each([
  ['12.', '12', '12.'],
  ['', '1', ''],
  ['12.555', '12.55', '12.55'],
  ['1..', '1.', '1.'],
  ['530.000', '530.0000', '530.000'],
  ['530.00a', '530.0000', '530.0000'],
  ['62.0000', '6.0000', '62.0000'],
  ['6.0000', '.0000', '6.0000'],
  ['10.129', '530.0000', '530.0000'],
  ['.50', '1.50', '.50'],
  ['9.50', '.50', '9.50'],
  ['.505', '.50', '.50'],
  ['.', '12.50', '0.'],
  ['.', '', '0.'],
  ['12.345', '1280.00', '1280.00'],
  ['a', undefined, ''],
  ['5', undefined, '5'],
])('typing %p after %p leaves %p', (text, previous, left) => expect(checkPrice(text, previous)).toBe(left));

test('ID cards', () => {
  expect(
    passing(checkIdCard, [
      '11010519491231002X',
      '11010519491231002x',
      '110105194912310021',
      '110105194913310025',
      '110105491231002',
      '',
    ]),
  ).toEqual(['11010519491231002X', '11010519491231002x']);
});

test('plates', () => {
  const good = ['粤E12345', '粤E1234挂', '粤ED12345', '粤E12345D', '京AF0236A'.slice(0, 7)];
  expect(passing(checkCarFormat, [...good, '粤E1234', '粤I12345', 'E12345', '粤E123456', '无', ''])).toEqual(
    good,
  );
});

test.each([
  ['+8613800000001', null],
  ['138 00000001', null],
  ['138 0000 0001', '请输入11位手机号码!'],
  ['', '请输入手机号码'],
  [' ', '手机号码不能为空!'],
  ['0', '手机号码不能为空!'],
  ['1380000000a', '手机号码格式不正确'],
  ['23800000001', '手机号码格式不正确'],
])('the phone "%s"', (phone, problem) => expect(Tools.checkPhone(phone)).toBe(problem));

test("another user's phone is masked in the middle", () => {
  expect(['13812345678', '0757-12345678', '周敏', null].map(Tools.showUserPhone)).toEqual([
    ...['138****5678', '0757-****5678', '周敏', ''],
  ]);
});
