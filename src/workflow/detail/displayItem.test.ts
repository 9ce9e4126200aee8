import { FormItemType } from '../fields/FormItem';
import type { WorkflowTemplateField } from '../records';
import { blocksOf } from '../blocks';
import { detailBlock, displayItem, type DisplayItem } from './displayItem';

const place = { province: '浙江省', city: '金华市', detail: '柘岭路1号' };

test.each<[string, Partial<WorkflowTemplateField>, unknown, unknown]>([
  ['a text', {}, '钢质门', '钢质门'],
  ['nothing', {}, undefined, ''],
  ['0', { fieldType: 'number' }, 0, ''],
  ['an option', {}, { id: 1, text: '海运' }, '海运'],
  ['an option with a label of its own', { labelName: 'username' }, { username: '李芳' }, '李芳'],
  [
    'an option with a typed text',
    { fieldType: 'radioComb' },
    { text: '其他', extra: { value: '骑马' } },
    '骑马',
  ],
  ['an option whose text was left out', { fieldType: 'radioComb' }, { text: '自提', extra: {} }, '自提'],
  [
    'several options',
    { labelName: 'username' },
    [{ username: '李芳' }, { text: '王明' }, '陈'],
    '李芳,王明,陈',
  ],
  [
    'what was chosen in a tree',
    { fieldType: 'selectLayer' },
    { text: '五金', children: { text: '锁具', children: { text: '智能锁' } } },
    '五金-锁具-智能锁',
  ],
  ['an address', { fieldType: 'address' }, place, '浙江省金华市柘岭路1号'],
  ['no address', { fieldType: 'address' }, null, ''],
  ['a range of dates', { fieldType: 'dateRange' }, { startDate: '2024-03-01' }, '2024-03-01 ~ '],
  ['no range', { fieldType: 'dateRange' }, undefined, ''],
  ['a value that is kept from the user', { showContent: 0 }, null, '已隐藏'],
  ['files that are kept from the user', { showContent: 0, fieldType: 'file' }, [{ fileId: 'a' }], '已隐藏'],
  ['a value that he may see all the same', { showContent: 0 }, '5', '5'],
])('%s', (_, field, value, content) => {
  const item = displayItem({ showColumn: 'a', ...field }, { a: value });
  expect(item).toMatchObject({ type: FormItemType.line, content });
});

test('neighbours of one title share a card, a list box stands alone', () => {
  const fields: [dataBlock: string | undefined, item?: Partial<DisplayItem> | null][] = [
    ['default'],
    ['A'],
    ['A'],
    ['A', { fieldType: 'listBox' }],
    ['A'],
    ['A', { newDataBlock: true, cardTitle: '资料', subBlockTitle: '图片' }],
    [undefined],
    ['A', null],
    [''],
  ];
  const blocks = blocksOf(
    fields.map(([dataBlock, item], index) => ({
      showColumn: String(index),
      dataBlock,
      item,
      fieldType: item?.fieldType,
    })),
    ({ item, ...field }) => item !== null && { ...displayItem(field, {}), ...item },
  ).map(detailBlock);
  expect(blocks.map(({ blockTitle, blockType, views }) => [blockTitle, blockType, views.length])).toEqual([
    ['default', 'default', 1],
    ['A', 'A', 2],
    ['', 'listBox', 1],
    ['A', 'A', 1],
    ['资料', 'A', 1],
    ['', '', 2],
  ]);
});
