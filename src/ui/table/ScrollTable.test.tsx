import { act, fireEvent, render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { failure, pending, success } from '@/base/outcome';
import { PagedList } from '@/kit/PagedList';
import { layOut } from './layout';
import { PagedTable } from './PagedTable';
import { ScrollTable, type ScrollTableProps, type TableRow } from './ScrollTable';

const columns = (...fields: string[]) => fields.map((field) => ({ headerName: `表头${field}`, field }));

const cellOf = (text: string) => screen.getByText(text);
const colourOf = (text: string) => getComputedStyle(cellOf(text)).backgroundColor;
const tinted = 'rgb(241, 247, 255)';
const white = 'rgb(255, 255, 255)';

test.each<[string, Partial<ScrollTableProps>, number, number[]]>([
  ['spare width is shared out', {}, 360, [80 + 119 / 3, 80 + 119 / 3, 80 + 119 / 3]],
  ['a wide table keeps its widths', { width: 150 }, 360, [150, 150, 150]],
  ['a wide table shrinks when it must fit', { width: 150, autoWidth: true }, 361, [120, 120, 120]],
  ['a column has a width of its own', { labelWidth: { b: 119 } }, 310, [90, 129, 90]],
  [
    'spaces around the table count',
    { style: { padding: 5, paddingLeft: 15 }, bgStyle: { marginHorizontal: 10 }, parentMarginWidth: 20 },
    361,
    [100, 100, 100],
  ],
])('%s', (_, props, side, widths) => {
  const { widthOf } = layOut({ header: columns('a', 'b', 'c'), ...props }, side);
  expect(['a', 'b', 'c'].map(widthOf)).toEqual(widths);
});

test('a next page that did not come is asked for again with a tap', async () => {
  const asked: number[] = [];
  const list = new PagedList<TableRow>({
    load: ({ page }) => {
      asked.push(page);
      return pending(async () =>
        page === 1 ? success({ list: [{ a: '一' }], total: 2 }) : failure('网络超时'),
      );
    },
  });
  await list.reload();
  await list.more();
  render(<PagedTable list={list} header={columns('a')} />);
  await act(async () => void fireEvent.click(screen.getByText('加载失败，点击重试')));
  expect(asked).toEqual([1, 2, 2]);
});

test('a column with the caption of the fixed one keeps its header', () => {
  const header = [
    { headerName: '数量', field: 'planned' },
    { headerName: '数量', field: 'done' },
  ];
  render(<ScrollTable header={header} fixedHeader={header[0]} data={[{ planned: 7, done: 5 }]} />);
  expect(screen.getAllByText('数量')).toHaveLength(2);
  expect(screen.getByText('5')).toBeTruthy();
});

test('the stripes swap under a white header, and a row with a colour keeps it', () => {
  const data = [{ a: '一' }, { a: '二' }, { a: '三', color: 'rgb(1, 2, 3)' }];
  const { rerender } = render(<ScrollTable header={columns('a')} data={data} />);
  expect([colourOf('一'), colourOf('二'), colourOf('三')]).toEqual([white, tinted, 'rgb(1, 2, 3)']);
  rerender(<ScrollTable header={columns('a')} data={data} headBgColor="#fff" />);
  expect([colourOf('一'), colourOf('二'), colourOf('三')]).toEqual([tinted, white, 'rgb(1, 2, 3)']);
});

test('sub-rows share the merged cell and answer to taps on their own', () => {
  const pressed: TableRow[] = [];
  const data = [
    { train: 'K-1', subitem: columns('x', 'y').map(({ field }) => ({ train: 'K-1', from: field })) },
  ];
  render(
    <ScrollTable
      header={columns('train', 'from')}
      data={data}
      mergecolumn="train"
      onPress={(row) => pressed.push(row)}
    />,
  );
  expect(screen.getAllByText('K-1')).toHaveLength(1);
  fireEvent.click(screen.getByText('y'));
  expect(pressed).toEqual([{ train: 'K-1', from: 'y' }]);
});

test('what is typed is in the row at once, and a tap on a cell is not one on its row', () => {
  const row = { price: 12, state: '改价', isEdit: true };
  const taps: string[] = [];
  render(
    <ScrollTable
      header={[{ headerName: '单价', field: 'price', editInput: true }, ...columns('state')]}
      data={[row]}
      pressFiled={['state']}
      hightPress={(_, { field }) => taps.push(field!)}
      onPress={() => taps.push('row')}
    />,
  );
  fireEvent.change(screen.getByPlaceholderText('请输入单价'), { target: { value: '15' } });
  expect(row.price).toBe('15');
  fireEvent.click(screen.getByText('改价'));
  expect(taps).toEqual(['state']);
});

test.each<[string, ScrollTableProps, string[]]>([
  ['no header', { data: [{ a: 1 }], err: '超时', hideToastNoData: true }, ['超时']],
  ['nothing, whatever the data', { header: columns('a'), data: [{ a: 1 }], nodata: true }, ['暂无数据']],
  ['no rows', { header: columns('a'), onRefresh() {} }, ['表头a', '暂无数据', '点击刷新']],
  ['no rows and no word', { header: columns('a'), hideToastNoData: true }, ['表头a']],
  ['fixed rows alone', { header: columns('a'), fixedData: [{ a: '合计' }] }, ['表头a', '合计']],
])('%s', (_, props, texts) => {
  const { container } = render(<ScrollTable {...props} hideOrientation />);
  expect(container.textContent).toBe(texts.join(''));
});

test('another layout draws header and rows, with the columns as wide as they say', () => {
  class PlainTable extends ScrollTable {
    override componentDidMount() {}
    override render() {
      const { header, data = [] } = this.props;
      return (
        <View>
          {this.renderHeader(header)}
          {data.map((row, position) => this.renderItem(row, position))}
        </View>
      );
    }
  }
  render(<PlainTable header={columns('a', 'b')} data={[{ a: '一', b: '二' }]} width={70} />);
  expect(getComputedStyle(cellOf('二')).width).toBe('70px');
  expect(screen.getByText('表头b')).toBeTruthy();
});
