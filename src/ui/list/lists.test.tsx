import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState, type ComponentProps } from 'react';
import { Text, TextInput } from 'react-native';
import { scrollToEnd, see } from '../../../tests/app';
import { MyFlatList } from '../MyFlatList';
import { MyListView } from './MyListView';

const rowsOf = (count: number) => Array.from({ length: count }, (_, index) => `row ${index}`);
const renderRow = (row: string) => <Text>{row}</Text>;

test.each<[string, Partial<ComponentProps<typeof MyFlatList<string>>>, string]>([
  ['no rows', { dataSize: 0 }, '暂无数据'],
  ['no total', { dataSize: 5, count: 0 }, '暂无数据'],
  ['a failure', { dataSize: 0, toastText: '网络请求超时' }, '网络请求超时'],
  ['a picture', { dataSize: 0, showNew: true, subNoTextToast: '下拉刷新' }, '- 暂无内容 -下拉刷新'],
  ['no empty text', { dataSize: 0, hideToast: true, renderHeader: () => <Text>head</Text> }, 'head'],
  ['nothing at all', { dataSize: 0, hideLoadErr: true, renderHeader: () => <Text>head</Text> }, ''],
  ['all rows', { count: 2 }, 'row 0row 1没有更多数据'],
  ['an empty end text', { count: 2, moreToastText: '' }, 'row 0row 1没有更多数据'],
  ['a footer that draws nothing', { count: 2, renderFooter: () => null }, 'row 0row 1'],
  ['all rows and no end text', { count: 2, hideToast: true }, 'row 0row 1'],
  ['more rows to come', { count: 9, loadMore: () => {} }, 'row 0row 1'],
  [
    'more that did not come',
    { count: 9, loadMore: () => {}, moreFailed: true },
    'row 0row 1加载失败，点击重试',
  ],
])('a list with %s', (_, props, text) => {
  const { container } = render(<MyFlatList data={rowsOf(2)} renderRow={renderRow} {...props} />);
  expect(container.textContent).toBe(text);
});

test.each([
  [20, 0],
  [45, 1],
])('20 rows of %p ask for more %p times at the end', async (count, times) => {
  const loadMore = jest.fn();
  render(<MyFlatList data={rowsOf(20)} count={count} loadMore={loadMore} renderRow={renderRow} />);
  expect(loadMore).not.toHaveBeenCalled();
  await scrollToEnd();
  await see('row 19');
  expect(loadMore).toHaveBeenCalledTimes(times);
});

test('a pull refreshes, and its sign stays until the fresh rows are there', async () => {
  let arrive = () => {};
  const Refreshed = () => {
    const [refreshing, setRefreshing] = useState(false);
    arrive = () => setRefreshing(false);
    const refresh = () => setRefreshing(true);
    return <MyFlatList data={rowsOf(3)} renderRow={renderRow} refreshing={refreshing} onRefresh={refresh} />;
  };
  render(<Refreshed />);
  const pull = async (to: number) => {
    const row = await see('row 1');
    fireEvent.mouseDown(row, { clientX: 100, clientY: 100 });
    fireEvent.mouseMove(row, { clientX: 100, clientY: to });
    fireEvent.mouseUp(row);
  };
  await pull(150);
  expect(screen.queryByRole('progressbar')).toBeNull();
  await pull(300);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await act(async () => arrive());
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('what is typed in a row stays in that row', async () => {
  render(<MyFlatList data={rowsOf(60)} renderRow={(row) => <TextInput placeholder={row} />} />);
  fireEvent.change(screen.getByPlaceholderText('row 0'), { target: { value: '12' } });
  await scrollToEnd();
  await screen.findByPlaceholderText('row 59');
  expect(screen.queryByDisplayValue('12')).toBeNull();
});

test.each([undefined, { flexDirection: 'row', flexWrap: 'wrap' } as const])(
  'MyListView gives its rows their index, with the style %p',
  async (style) => {
    const renderIndex = (row: string, _: number, index: number) => <Text>{`${row} at ${index}`}</Text>;
    render(<MyListView dataSource={rowsOf(3)} style={style} renderRow={renderIndex} />);
    await see('row 2 at 2');
  },
);

test("columns stand in lines of the caller's style", () => {
  render(
    <MyFlatList
      data={rowsOf(5)}
      numColumns={2}
      columnWrapperStyle={{ gap: 7 }}
      renderItem={({ item, index }) => <Text>{`${item} at ${index}`}</Text>}
    />,
  );
  const lines = ['row 0 at 0', 'row 2 at 2', 'row 4 at 4'].map(
    (text) => screen.getByText(text).parentElement!,
  );
  expect(lines.map(({ textContent }) => textContent)).toEqual([
    'row 0 at 0row 1 at 1',
    'row 2 at 2row 3 at 3',
    'row 4 at 4',
  ]);
  expect(lines[0]!.style.gap || getComputedStyle(lines[0]!).gap).toContain('7px');
});
