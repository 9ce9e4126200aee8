import { disk } from '@/base/files/disk';
import { failure, success } from '@/base/outcome';
import { Toast } from '@/ui/Toast';
import { requests } from '../../../tests/backend';
import { FormItemType, type AddressValue, type FormItem } from '../fields/FormItem';
import type { FieldValues, WorkflowTemplateField } from '../records';
import { WorkflowTools } from '../WorkflowTools';
import { applyRules, itemRules, startItem } from './items';
import { restoreForm } from './restore';

const field = (fieldType: string, settings: Partial<WorkflowTemplateField> = {}): WorkflowTemplateField => ({
  fieldName: '字段',
  fieldType,
  showColumn: 'key',
  showOrHide: 0,
  ...settings,
});
const told = () => jest.mocked(Toast.show).mock.calls.map(([text]) => text);

beforeEach(() => void jest.spyOn(Toast, 'show').mockClear().mockReturnValue());

test.each([
  ['a number as text stays a text', field('number'), '3', '3'],
  ['an amount becomes a number', field('float'), '12.50', 12.5],
  ['also one with a comma', field('float'), '1,280.50', 1280.5],
  ['a text that is no amount', field('float'), 'abc', null],
  ['0 counts as nothing', field('text'), 0, null],
  ['but its text does not', field('text'), '0', '0'],
  [
    'files by their ids alone',
    field('file'),
    [{ fileId: '1', originalFilename: 'a.jpg', fileSize: 5, downloadUrl: 'x' }],
    [{ fileId: '1', originalFilename: 'a.jpg', fileSize: 5 }],
  ],
  ['a text in the place of files', field('file'), '已隐藏', []],
  ['a grid without its buttons', field('grid'), [{ id: 1, btns: ['好'] }], [{ id: 1 }]],
  ['what is kept from the user', field('text', { showContent: 0 }), 'a', undefined],
  ['what is only shown', field('text', { showOrHide: 4 }), 'a', undefined],
])('posted: %s', (_, template, value, posted) => {
  expect(WorkflowTools.getFormData([template], { key: value }).formData.key).toEqual(posted);
});

test('a list box posts its rows without hidden columns, and the chosen step stays as it was', () => {
  const columns = [
    field('float', { showColumn: 'price' }),
    field('text', { showColumn: 'note', showOrHide: 3 }),
  ];
  const next = { nodeId: 2, checkUserList: [{ username: '甲' }, { username: '乙' }] };
  const { formData, nextNode } = WorkflowTools.getFormData(
    [field('listBox', { fieldOptionalValue: columns }), field('select', { showColumn: 'next_check_next' })],
    { next_check_next: next, next_check_user: { username: '乙' } },
    { key: [{ price: '3', note: 'x' }, {}] },
  );
  expect(formData.key).toEqual({
    header: ['price', 'note'].map((name) => ({ headerName: '字段', field: name })),
    data: [{ price: 3 }, { price: null }],
  });
  expect(nextNode).toEqual({ nodeId: 2, checkUserList: [{ username: '乙' }] });
  expect(next.checkUserList).toHaveLength(2);
});

const item = (settings: Partial<FormItem>): FormItem => ({
  type: 1,
  title: '金额',
  postLabel: 'key',
  ...settings,
});
const box = (columns: Partial<FormItem>[], rows: object[], settings: Partial<FormItem> = {}) =>
  item({
    type: FormItemType.listBox,
    title: '货物',
    listFiled: columns.map(item),
    content: rows,
    ...settings,
  });

test.each<[string, FormItem, string | undefined]>([
  ['an empty field', item({}), '请完善金额选项'],
  ['with words of its own', item({ placeholder: '请输入金额' }), '请输入金额'],
  ['an optional one', item({ notRequired: true }), undefined],
  [
    'an optional amount that is wrong',
    item({ notRequired: true, fieldType: 'float', content: '1,200' }),
    '输入的金额不符合规范',
  ],
  [
    'a wrong amount that the user cannot mend',
    item({ notRequired: true, disabled: true, fieldType: 'float', content: '-1' }),
    undefined,
  ],
  ['an amount with more decimals than money', item({ fieldType: 'float', content: '1.234' }), undefined],
  [
    'an amount with more decimals than its field takes',
    item({ fieldType: 'float', maxLength: '10.2', content: '1.234' }),
    '输入的金额不符合规范',
  ],
  [
    'a stored amount that is filled up with zeros',
    item({ fieldType: 'float', maxLength: '10.2', content: '1280.5000' }),
    undefined,
  ],
  ['an amount below 0', item({ fieldType: 'number', content: '-5' }), '输入的金额不符合规范'],
  [
    'an amount below 0 where a process takes it',
    item({ fieldType: 'number', signed: true, content: '-5' }),
    undefined,
  ],
  [
    'a period with one end',
    item({ type: FormItemType.dateRange, placeholder: '请选择船期', content: { startDate: '2024-03-01' } }),
    '请选择船期',
  ],
  [
    'a period with one end that may be left out',
    item({
      type: FormItemType.dateRange,
      title: '船期',
      notRequired: true,
      content: { endDate: '2024-03-01' },
    }),
    '请完善船期选项',
  ],
  [
    'an address without its end',
    item({ fieldType: 'address', content: { province: '浙江省' } }),
    '请输入地址详情',
  ],
  [
    'a region without a street, which may both be left out',
    item({ fieldType: 'address', notRequired: true, content: { province: '浙江省' } }),
    undefined,
  ],
  [
    'a street in no region, though it may be left out',
    item({ fieldType: 'address', title: '地址', notRequired: true, content: { detail: '九龙北路1号' } }),
    '请选择地址',
  ],
  [
    'an option that asks for a text',
    item({ fieldType: 'radioComb', content: { text: '其他', extra: { value: '' } } }),
    '请输入其他',
  ],
  [
    'an unchecked entry',
    item({
      type: FormItemType.grid,
      content: [
        { id: 1, selected: 2 },
        { id: 2, selected: 3 },
      ],
    }),
    '请选择"金额"中的第2选项',
  ],
  [
    'a test of its own',
    item({ title: '箱号', fieldType: 'select', checkValue: () => false }),
    '请选择"箱号"选项',
  ],
  ['an empty cell', box([{ fieldType: 'float' }], [{ key: '1' }, {}]), '请输入"货物2-金额"选项'],
  [
    'an empty cell of an optional box',
    box([{ fieldType: 'radio' }], [{}], { notRequired: true }),
    '请选择"货物1-金额"选项',
  ],
  ['an empty cell that nobody can see', box([{ showOrHide: 1 }], [{}]), undefined],
  [
    'a wrong optional cell',
    box([{ fieldType: 'number', notRequired: true }], [{ key: '1' }, { key: 'x' }]),
    '输入的货物2-金额不符合规范',
  ],
  [
    'a cell whose test names the culprit',
    box(
      [
        {
          checkValue: (row: FieldValues, _, rows, report) =>
            !Object.assign(report, { err: true, isSelect: true, title: `${rows.length}${row.key}` }),
        },
      ],
      [{ key: 'a' }],
    ),
    '请选择"货物1-金额-1a"选项',
  ],
])('checked: %s', (_, checked, text) => {
  expect(WorkflowTools.checkEmptyData([[item({ content: 'ok' })], [checked, item({})]])).toBe(false);
  expect(told()).toEqual([text ?? '请完善金额选项']);
});

test.each<[string, WorkflowTemplateField, unknown, unknown]>([
  ['a number', field('text'), 0, '0'],
  [
    'an option that is still offered',
    field('select', { fieldOptionalValue: [{ text: '海运' }] }),
    { text: '海运', id: 1 },
    { text: '海运', id: 1 },
  ],
  [
    'a withdrawn option',
    field('select', { fieldOptionalValue: [{ text: '海运' }] }),
    { text: '陆运' },
    undefined,
  ],
  [
    'a withdrawn option where nobody can choose another one',
    field('select', { fieldOptionalValue: [{ text: '海运' }], onlyRead: 1 }),
    { text: '陆运' },
    { text: '陆运' },
  ],
  [
    'a text that was typed in place of an option',
    field('selectComb', { fieldOptionalValue: [{ text: 'FOB' }] }),
    { text: 'FCA' },
    { text: 'FCA' },
  ],
  [
    'an option of a list that comes in pages',
    field('select', { url: 'x' }),
    { text: '陆运' },
    { text: '陆运' },
  ],
  [
    'an option of a list that came empty',
    field('select', { fieldOptionalValue: [] }),
    { text: '陆运' },
    { text: '陆运' },
  ],
  [
    'some withdrawn options',
    field('select', { fieldOptionalValue: ['海运'] }),
    [{ text: '海运' }, { text: '陆运' }],
    [{ text: '海运' }],
  ],
  [
    'files, whatever they are called',
    field('file', { fieldOptionalValue: [] }),
    [{ fileId: 1, text: 'a' }],
    [{ fileId: 1, text: 'a' }],
  ],
  ['an empty record', field('address'), {}, undefined],
  ['a value that may be seen again', field('text', { showContent: 1 }), '已隐藏', ''],
])('restored: %s', async (_, template, saved, restored) => {
  const { form } = await restoreForm({ key: saved, other: 1 }, [template], {
    optionsOf: async () => undefined,
  });
  expect(form).toEqual({ key: restored });
});

test('the rows of a list box are restored apart from those of the list that they come from', async () => {
  const columns = [field('select', { showColumn: 'way', fieldOptionalValue: [{ text: '海运' }] })];
  const saved = { key: { data: [{ way: { text: '陆运' }, price: 5, place: { city: '宁波市' } }] } };
  const template = field('listBox', { fieldOptionalValue: columns });
  const { listBoxInfo } = await restoreForm(saved, [template], { optionsOf: async () => undefined });
  expect(listBoxInfo).toEqual({ key: [{ way: '', price: '5', place: { city: '宁波市' } }] });
  (listBoxInfo.key![0]!.place as AddressValue).city = '';
  expect(saved.key.data[0]!.place.city).toBe('宁波市');

  // In a list box that doesn't show, nobody could choose anew.
  const unseen = { ...template, showOrHide: 1 };
  const kept = await restoreForm(saved, [unseen], { optionsOf: async () => undefined });
  expect(kept).toMatchObject({ listBoxInfo: { key: [{ way: { text: '陆运' } }] }, withdrawn: [] });
});

test.each<[string, Partial<WorkflowTemplateField>, Partial<FormItem>]>([
  [
    'float',
    { textTips: '请输入金额（元）' },
    { edit: true, keyboardType: 'numeric', maxLength: 64, placeholder: '请输入金额（元）' },
  ],
  [
    'longText',
    { fieldMaxLen: 200 },
    { type: FormItemType.textArea, maxLength: 200, placeholder: '请输入字段' },
  ],
  ['date', {}, { type: FormItemType.line, placeholder: '请选择字段' }],
  ['select', { labelName: 'name' }, { type: FormItemType.select, value: '甲' }],
  ['select', { fieldLabel: 'wf_trans_check_user' }, { showOrHide: 1, notRequired: true }],
  [
    'select',
    { fieldLabel: 'wf_trans_check_user', fieldOptionalValue: [{}] },
    { showOrHide: 0, notRequired: false },
  ],
  ['file', { showContent: 0 }, { type: FormItemType.line }],
  ['text', { fieldLabel: 'address' }, { type: FormItemType.line, edit: true }],
])('the item of a %s field with %j', (fieldType, settings, expected) => {
  const template = field(fieldType, { mustHaveValue: '1', ...settings });
  const made = startItem(template, { name: '甲' });
  applyRules(made, template, itemRules);
  expect(made).toMatchObject(expected);
});

test('fields that depend on a choice come into the row, and go when they cannot be loaded', async () => {
  const column = field('select', { showColumn: 'rules', event: { onChange: '/options' } });
  const fields = [field('listBox', { fieldOptionalValue: [column] })];
  const form = { fetchHttpData: jest.fn(), error: null as string | null };
  const row: Record<string, unknown> = {};
  const load = () =>
    WorkflowTools.getDynamicFields.call(
      form,
      null,
      row,
      '/columns',
      { id: 5 },
      { target: 'key', subTarget: 'rules' },
      fields,
    );
  form.fetchHttpData.mockResolvedValueOnce(success([field('select', { showColumn: 'a' })]));
  await load();
  expect(form.fetchHttpData).toHaveBeenCalledWith('/columns?id=5');
  expect(row.rulesfield).toMatchObject([
    { showColumn: 'a', fieldExternalValue: '/options', url: '/options' },
  ]);
  form.fetchHttpData.mockResolvedValueOnce(failure('服务器繁忙'));
  await load();
  expect([row.rulesfield, form.error, ...told()]).toEqual([
    null,
    '操作失败：服务器繁忙',
    '操作失败：服务器繁忙',
  ]);
});

test('a second try uploads only what failed the first time', async () => {
  const paths = ['/photos/1.jpg', '/photos/2.jpg', '/photos/3.jpg'];
  await disk.write(paths[0]!, 'a');
  await disk.write(paths[2]!, 'c');
  const form = { key: [{ uri: paths[0] }, { downloadUrl: paths[1] }, paths[2]] as any[] };
  const cells = [{ key: '已隐藏' }];
  const blocks = [[item({ type: FormItemType.files })], [box([{ type: FormItemType.files }], cells)]];
  const upload = () => WorkflowTools.checkPhoto(blocks, form, WorkflowTools.getfileManagerUrl().upload);
  const sent = () => requests.filter(({ url }) => url.endsWith('/upload')).length;

  expect(await upload()).toBe(false);
  expect(told()).toEqual(['第2项附件上传失败！文件不存在']);
  expect(form.key.map(({ fileId }) => Boolean(fileId))).toEqual([true, false, true]);
  expect(sent()).toBe(2);

  await disk.write(paths[1]!, 'b');
  expect(await upload()).toBe(true);
  expect(form.key.map(({ originalFilename }) => originalFilename)).toEqual(['1.jpg', '2.jpg', '3.jpg']);
  expect(sent()).toBe(3);
  expect(cells).toEqual([{ key: [] }]);
});
