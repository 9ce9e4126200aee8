import { act, fireEvent, render, screen } from '@testing-library/react';
import { pending, success } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { pressBack, see, tap, tapLabel, type } from '../../../tests/app';
import { LayerHost } from '../overlay/LayerHost';
import { useModel } from '../useModel';
import { FormRows } from './FormRows';
import { RowForm } from './RowForm';
import type { Row } from './rows';

interface Letter {
  copies: string[];
  kind?: { id: number; name: string };
  project?: string;
  projectAddress?: string;
  province?: string;
  city?: string;
  street?: string;
  start?: string;
  end?: string;
  nextStart?: string;
  dept?: string;
  areas?: string[];
}

const get = jest.fn((_: string, page?: object) => pending<unknown>(async () => success(found(page))));
const tell = jest.fn();
const left = jest.fn();
const days = ['2027-12-31', '2027-02-01'];

const found = (page: { searchKey?: string } = {}) =>
  ['A1', 'A2', 'B1'].filter((name) => name.startsWith(page.searchKey ?? '')).map((name) => ({ name }));

/** A form that stands on no screen of its own. */
function place(start: Partial<Letter>, rows: (letter: Letter) => Row<Letter>[], readOnly = false) {
  const form = new RowForm<Letter>({ copies: [''], ...start }, rows);
  const Page = () => (
    <FormRows
      form={useModel(() => form)}
      readOnly={readOnly}
      api={{ get } as unknown as Api}
      pickDate={async () => days.pop()}
      tell={tell}
    />
  );
  render(
    <LayerHost>
      <Page />
    </LayerHost>,
  );
  return form;
}

const texts = () => screen.getAllByRole<HTMLInputElement>('textbox').map(({ value }) => value);

test('texts come and go, each with its own input, and empty ones are not sent', async () => {
  const form = place({}, ({ copies }) => [
    {
      kind: 'texts',
      title: '抄送单位',
      field: 'copies',
      input: (number) => ({ hint: `单位${number}` }),
      notYet: !copies.at(-1) && '请先填写',
      left,
    },
  ]);
  expect(form.problem).toBe('请输入抄送单位');
  await tapLabel('添加抄送单位');
  expect(tell).toHaveBeenLastCalledWith('请先填写');
  for (const number of [1, 2, 3]) {
    await type(`单位${number}`, ` ${number}号 `);
    await tapLabel('添加抄送单位');
  }
  await tapLabel('删除抄送单位2');
  expect(texts()).toEqual([' 1号 ', ' 3号 ', '']);
  await act(async () => fireEvent.blur(screen.getByPlaceholderText('单位2')));
  expect(left).toHaveBeenCalledWith('3号');
  act(() => form.tidy());
  expect(form.sent.copies).toEqual(['1号', '3号']);
});

test('what a server calls "null" is an empty text', () => {
  place({ street: 'null' }, () => [{ kind: 'text', title: '街道', field: 'street' }]);
  expect(texts()).toEqual(['']);
});

test('an input for telephone numbers takes nothing else, and what else is stored can be deleted', async () => {
  const keyboard = 'phone-pad';
  const form = place({ copies: ['138'], street: '转805a' }, () => [
    { kind: 'texts', title: '手机', field: 'copies', keyboard },
    { kind: 'text', title: '电话', field: 'street', keyboard },
    { kind: 'text', title: '司机', field: 'dept', keyboard, maxLength: 11 },
  ]);
  await type('请输入手机', '三百 12a');
  await type('请输入电话', '转805ab');
  expect(form.values).toEqual({ copies: ['138'], street: '转805a' });
  // As it is copied from the contacts of a phone.
  await type('请输入手机', '\u202d+86 (0579) 8712-3456\u202c');
  await type('请输入电话', '转805');
  expect(form.values).toEqual({ copies: ['+86 (0579) 8712-3456'], street: '转805' });
  // Blanks and the country take no room that the number needs, and nothing of it is cut off.
  await type('请输入司机', '+86 138 0000 0001');
  await type('请输入司机', '138 0000 0001 2');
  await type('请输入司机', '+86 579 8712 3456');
  expect(form.values.dept).toBe('13800000001');
});

test('what is stored stays in sight where it is offered no more, or nothing comes to choose from', async () => {
  const start = {
    kind: { id: 2, name: '加急' },
    dept: '华东',
    copies: ['总部'],
    street: '旧街',
    areas: ['旧区'],
  };
  const form = place(start, () => [
    { kind: 'choice', title: '类别', field: 'kind', chips: true, options: undefined, label: 'name' },
    {
      kind: 'choice',
      title: '部门',
      field: 'dept',
      chips: true,
      options: [],
      label: 'title',
      keeps: 'title',
    },
    { kind: 'choices', title: '抄送', field: 'copies', chips: true, options: [] },
    { kind: 'choice', title: '街道', field: 'street', chips: true, options: ['新街'] },
    { kind: 'choices', title: '区域', field: 'areas', chips: true, options: ['新区'] },
  ]);
  for (const stored of ['加急', '总部', '华东', '旧街']) await see(stored);
  await tap('华东');
  expect(form.values).toEqual(start);
  await tap('旧区');
  expect(form.values.areas).toEqual([]);
});

test('what may stay empty is emptied by a cross, with what follows from it', async () => {
  const kinds = [{ id: 1, name: '普通' }];
  const rows: Row<Letter>[] = [
    {
      kind: 'choice',
      title: '类别',
      field: 'kind',
      options: kinds,
      label: 'name',
      required: false,
      follows: (_, { name }) => ({ project: name }),
    },
    {
      kind: 'region',
      title: '地区',
      field: ['province', 'city'],
      required: false,
      follows: ({ province }) => ({ street: province && '新街' }),
    },
  ];
  const form = place({ kind: kinds[0], province: '浙江省', city: '金华市', street: '老街' }, () => rows);
  await tapLabel('清空类别');
  expect(screen.queryByLabelText('清空类别')).toBeNull();
  await tapLabel('清空地区');
  await see('请选择地区');
  expect(form.values).toEqual({ copies: [''], province: '', city: '', street: '' });
  await tap('类别');
  await tap('普通');
  expect(form.values).toMatchObject({ kind: kinds[0], project: '普通' });
});

test('one end of a period brings what follows from that end alone', async () => {
  const form = place({}, () => [
    {
      kind: 'period',
      title: '期限',
      field: ['start', 'end'],
      follows: ({ end }) => (end ? { nextStart: `${end} +1` } : {}),
    },
  ]);
  await tapLabel('开始日期');
  expect(form.values).toEqual({ copies: [''], start: '2027-02-01' });
  await tapLabel('截止日期');
  expect(form.values).toMatchObject({ end: '2027-12-31', nextStart: '2027-12-31 +1' });
  act(() => form.set({ nextStart: '2028-03-01' }));
  days.push('2027-12-31');
  await tapLabel('截止日期');
  expect(form.values.nextStart).toBe('2027-12-31 +1');
});

test.each([
  ['refused', undefined, '2027-01-01'],
  ['taken where the form asks for no order', false, '2028-01-01'],
] as const)('a start after the end is %s', async (_, order, kept) => {
  const form = place({ start: '2027-01-01', end: '2027-06-30' }, () => [
    { kind: 'period', title: '期限', field: ['start', 'end'], order },
  ]);
  days.push('2028-01-01');
  await tapLabel('开始日期');
  expect(form.values.start).toBe(kept);
});

test('a server that answers a bare list is still searched, and asked for something to begin with', async () => {
  const from = { url: 'projects', firstSearch: 'A', localFilter: false };
  const form = place({}, () => [
    { kind: 'choice', title: '项目', field: 'project', from, label: 'name', keeps: 'name' },
  ]);
  await tap('项目');
  await see('A2');
  expect(screen.queryByText('B1')).toBeNull();
  await type('搜索项目', 'B');
  await tap('B1');
  expect(form.values.project).toBe('B1');
});

const departments = () => [
  {
    id: 1,
    name: '总部',
    isOpen: true,
    children: [
      { id: 2, name: '华东' },
      { id: 3, name: '华北' },
    ],
  },
];
const regions = () => [
  { name: '浙江', children: [{ name: '金华', children: [{ name: '永康' }, { name: '武义' }] }] },
  { name: '上海' },
];

test('a tree gives the ids of its nodes, and paths where they have none', async () => {
  const [depts, areas] = [departments(), regions()];
  const form = place({ dept: '3', areas: ['浙江-金华-永康', '已撤销'] }, () => [
    {
      kind: 'tree',
      title: '部门',
      field: 'dept',
      nodes: depts,
      follows: (_, { pName }) => ({ project: pName }),
    },
    { kind: 'tree', title: '区域', field: 'areas', nodes: areas, several: true, columns: true },
  ]);
  await see('华北');
  await see('浙江-金华-永康、已撤销');
  await tap('部门');
  await tap('华东');
  expect(form.values).toMatchObject({ dept: '2', project: '总部' });
  await tap('区域');
  // The way to what is chosen is open.
  await tap('武义');
  expect(form.values.areas).toEqual(['浙江-金华-永康', '已撤销', '浙江-金华-武义', '浙江-金华', '浙江']);
  await see('已撤销、浙江');
  await tap('永康');
  await tap('武义');
  await pressBack();
  expect(form.values.areas).toEqual(['已撤销']);
});
