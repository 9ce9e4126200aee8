import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { AttrTable, ProductAttr, type AttrColumn } from './ProductAttrViews';

const door = {
  suit: '云境',
  size: null,
  madeAt: '2024-03-05 14:20',
  state: { text: '在库', value: 1 },
  id: 7,
};

const spellings: [string, object][] = [
  ['title', { header: [{ title: '花色', label: 'suit' }] }],
  ['headerName', { header: [{ headerName: '花色', field: 'suit' }] }],
  [
    'keys of its own',
    { header: [{ fieldName: '花色', showColumn: 'suit' }], headerName: 'fieldName', field: 'showColumn' },
  ],
];

test.each(
  spellings.flatMap(([name, view]) => [ProductAttr, AttrTable].map((View) => [name, View, view] as const)),
)('columns known by %s in %p', (_, View, view) => {
  const { container } = render(<View {...(view as { header: [] })} rowData={door} />);
  expect(container.textContent).toMatch(/^花色：?云境$/);
});

test('a value is shown as its column says', () => {
  const header: AttrColumn<typeof door>[] = [
    { title: '入库', label: 'madeAt', format: (time) => time.split(' ')[0] },
    { title: '板厚', label: 'thickness', format: (_, { suit }) => `${suit}0.8` },
    { title: '规格', label: 'size' },
    { title: '简称', label: 'short', defaultValue: '-' },
    { title: '状态', label: 'state' },
    { title: '编号', label: 'id' },
    { title: '档次', label: 'suit', render: (suit) => <Text>[{suit}]</Text> },
    { title: '门框', label: 'suit', renderOther: ({ rowData }) => <Text>拆分{rowData.id}</Text> },
  ];
  const { container } = render(<ProductAttr header={header} rowData={door} excludeHeaders={['id']} />);
  expect(container.textContent).toBe(
    '入库：2024-03-05板厚：云境0.8规格：无简称：-状态：在库[云境]门框：云境拆分7',
  );
  expect(screen.queryByText('7')).toBeNull();
});
