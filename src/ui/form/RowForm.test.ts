import { sourceOf } from '@/base/files/sources';
import { success } from '@/base/outcome';
import type { MediaItem } from '../media/mediaItem';
import { finishedNumber, typedMobile, typedNumber } from './numbers';
import { RowForm } from './RowForm';
import type { Row } from './rows';

interface Claim {
  name: string;
  phone?: string;
  kind?: '住宿' | '交通';
  amount?: string;
  floor?: string;
  nights?: string;
  payer?: { id: number; name: string };
  files: MediaItem[];
  goods: { name: string; count?: string }[];
  urgent: boolean;
}

const start: Claim = { name: '周敏', files: [], goods: [{ name: '门' }], urgent: false };

const form = (changes: Partial<Claim>, rows: (claim: Claim) => Row<Claim>[]) =>
  new RowForm<Claim>({ ...start, ...changes }, rows);

test.each([
  ['12', {}, '12', '12'],
  ['12.', {}, '12.', '12'],
  ['1.5', {}, '1.5', '1.5'],
  ['12.', { decimals: 2 }, '12.', '12'],
  ['12.345', { decimals: 2 }, '12.34', '12.34'],
  [' 1,280.50 ', { decimals: 2 }, '1280.50', '1280.50'],
  ['.5', { decimals: 1 }, '.5', '0.5'],
  ['.', { decimals: 1 }, '.', ''],
  ['-3', {}, '-3', '-3'],
  ['-3', { negative: true }, '-3', '-3'],
  ['-', { negative: true }, '-', ''],
  ['007', {}, '007', '7'],
  ['12元', {}, '', ''],
  ['  ', {}, '', ''],
])('%p, typed where %p is asked for, reads %p and is sent as %p', (text, rules, read, sent) => {
  expect(typedNumber(text, '', rules)).toBe(read);
  expect(finishedNumber(read)).toBe(sent);
});

test('a stored text that is no number can be mended, and a number can not become such a text', () => {
  expect(typedNumber('约12', '约12元', {})).toBe('约12');
  expect(typedNumber('12元', '12', {})).toBe('12');
});

test.each(['+86 13800000002', '+8613800000002', '008613800000002', '8613800000002'])(
  '%s, typed key by key, loses nothing but its country',
  (keys) => expect([...keys].reduce((text, key) => typedMobile(text + key, text), '')).toBe('13800000002'),
);

test.each<[string, Partial<Claim>, Row<Claim>[], string | undefined]>([
  ['blanks', { name: ' ' }, [{ kind: 'text', title: '姓名', field: 'name' }], '请输入姓名'],
  ['a text of its own', {}, [{ kind: 'choice', field: 'kind', options: [], missing: '请完善' }], '请完善'],
  ['what may stay empty', {}, [{ kind: 'text', field: 'phone', required: false }], undefined],
  ['what is hidden', {}, [{ kind: 'text', field: 'phone', shown: false }], undefined],
  ['what is locked for good', {}, [{ kind: 'text', field: 'phone', locked: true }], undefined],
  ['what waits for another', {}, [{ kind: 'pick', field: 'payer', pick() {}, locked: '先' }], '请选择'],
  ['no files', {}, [{ kind: 'files', title: '发票', field: 'files' }], '请上传发票'],
  [
    'what is offered no more',
    { floor: '3' },
    [
      {
        kind: 'choice',
        title: '楼层',
        field: 'floor',
        options: [{ id: 1, name: '一楼' }],
        label: 'name',
        keeps: 'id',
      },
    ],
    '请选择楼层',
  ],
  ['what is not enough', { phone: '无' }, [{ kind: 'text', field: 'phone', filled: false }], '请输入'],
  [
    'a missing value before a wrong one',
    { phone: '1' },
    [
      { kind: 'text', field: 'phone', wrong: '号码有误' },
      { kind: 'choice', title: '类别', field: 'kind', options: [] },
    ],
    '请选择类别',
  ],
  ['a wrong value', { phone: '1' }, [{ kind: 'text', field: 'phone', wrong: '号码有误' }], '号码有误'],
  [
    'no value that is wrong',
    {},
    [{ kind: 'text', field: 'phone', required: false, wrong: '有误' }],
    undefined,
  ],
  [
    'a stored number',
    { amount: '1.555' },
    [{ kind: 'number', title: '金额', field: 'amount', decimals: 2 }],
    '输入的金额不符合规范！',
  ],
  [
    'a number that a database has filled up',
    { amount: '1280.0000' },
    [{ kind: 'number', title: '金额', field: 'amount' }],
    undefined,
  ],
  [
    'a point too many',
    { amount: '1.5.0' },
    [{ kind: 'number', title: '金额', field: 'amount', decimals: 2 }],
    '输入的金额不符合规范！',
  ],
  [
    'a small number',
    { floor: '0' },
    [{ kind: 'number', title: '楼层', field: 'floor', min: 1 }],
    '楼层不能小于1',
  ],
  [
    'a large number',
    { floor: '100' },
    [{ kind: 'number', title: '楼层', field: 'floor', min: 1, max: 99 }],
    '楼层必须在1至99范围内',
  ],
  [
    'a line',
    {},
    [
      {
        kind: 'lines',
        field: 'goods',
        line: { name: '' },
        rows: ({ name }, index) => [{ kind: 'number', field: 'count', missing: `第${index + 1}项${name}` }],
      },
    ],
    '第1项门',
  ],
  [
    'an empty group',
    { goods: [] },
    [
      {
        kind: 'lines',
        field: 'goods',
        line: { name: '' },
        required: false,
        rows: () => [{ kind: 'text', field: 'name' }],
      },
    ],
    undefined,
  ],
])('%s', (_, values, rows, text) => expect(form(values, () => rows).problem).toBe(text));

test('what is hidden is not sent, unless another row shows the same field', () => {
  const rows = ({ kind }: Claim): Row<Claim>[] => [
    { kind: 'number', field: 'nights', shown: kind === '住宿' },
    { kind: 'text', field: 'phone', shown: kind === '住宿' },
    { kind: 'text', field: 'phone', shown: kind === '交通' },
    {
      kind: 'lines',
      field: 'goods',
      line: { name: '' },
      rows: () => [{ kind: 'number', field: 'count', shown: kind === '住宿' }],
    },
  ];
  const claim: Partial<Claim> = {
    kind: '交通',
    nights: '2',
    phone: '1',
    goods: [{ name: '门', count: '3' }],
  };
  expect(form(claim, rows).sent).toEqual({ ...start, kind: '交通', phone: '1' });
});

test('a default and a late reply replace nothing that the user gave', () => {
  const claim = form({}, () => []);
  claim.set({ name: '陈国强', phone: '' }, { amount: '5' });
  claim.fill({ name: '王工', kind: '住宿', amount: '7' });
  expect(claim.values).toEqual({ ...start, name: '陈国强', phone: '', kind: '住宿', amount: '7' });
  claim.reset({ kind: '交通' });
  expect(claim.values).toEqual({ ...start, kind: '交通' });
});

test('a stored record lies over the start values, and counts as given but not as unsent', () => {
  const claim = form({ phone: '1' }, () => []);
  claim.isToBeSent = true;
  claim.set({ amount: '5' });
  claim.restore({ name: '王工', phone: null, goods: null, kind: '交通' });
  expect(claim.values).toEqual({ ...start, name: '王工', phone: '1', kind: '交通' });
  claim.fill({ name: '周敏', amount: '7' });
  expect([claim.values.name, claim.values.amount, claim.isUnsent]).toEqual(['王工', '7', false]);
  claim.set({ name: '陈国强' });
  expect(claim.isUnsent).toBe(true);
});

const row = (described: Row<Claim>) => described;

/** None of these compiles. */
export const mistakes = [
  // @ts-expect-error A misspelt field.
  row({ kind: 'text', field: 'nmae' }),
  // @ts-expect-error A text in a field that holds none.
  row({ kind: 'text', field: 'urgent' }),
  // @ts-expect-error An option that the field can't hold.
  row({ kind: 'choice', field: 'kind', options: ['餐饮'] }),
  // @ts-expect-error A misspelt field of a line.
  row({ kind: 'lines', field: 'goods', line: { name: '' }, rows: () => [{ kind: 'text', field: 'nmae' }] }),
  // @ts-expect-error Whoever sends the form relies on this field.
  row({ kind: 'text', field: 'name', shown: false }),
];

test('a file whose address is missing stays in the form, and goes up at the next try', async () => {
  const store = jest.fn(async () => success<MediaItem>('https://x.cn/1.jpg'));
  store.mockResolvedValueOnce(success(''));
  const claim = form({ files: ['/1.jpg'] }, () => [{ kind: 'files', field: 'files', store }]);
  expect(await claim.store()).toMatchObject({ ok: false });
  expect(claim.values.files).toEqual(['/1.jpg']);
  expect(await claim.store()).toMatchObject({ ok: true });
  expect(claim.values.files).toEqual(['https://x.cn/1.jpg']);
  // Nobody has to fetch it back to see it.
  expect(sourceOf('https://x.cn/1.jpg')).toBe('/1.jpg');
});
