import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState, type ComponentProps, type ReactNode } from 'react';
import { Text } from 'react-native';
import { see, tap, tapLabel, type } from '../../../tests/app';
import { LayerHost } from '../overlay/LayerHost';
import { ASListRow } from './ASListRow';
import { IDListRow } from './IDListRow';
import { ListRow } from './ListRow';
import { OrderRowView } from '../orders/OrderRowView';
import { RowSearchBox } from './RowSearchBox';

const draw = (row: ReactNode) => render(<LayerHost>{row}</LayerHost>);

test.each<[ComponentProps<typeof ListRow>, string]>([
  [{ showType: 'text' }, ''],
  [{ showType: 'text', disabled: true }, ''],
  [{ showType: 'onPress' }, 'onPress'],
  [{ showType: 'onPress', disabled: true }, 'disOnPress'],
  [{ showType: 'dropDown', disabled: true }, 'disOnPress'],
])('a tap on a row with %p calls %p', async (props, called) => {
  const calls: string[] = [];
  const onPress = () => calls.push('onPress');
  const disOnPress = () => calls.push('disOnPress');
  draw(<ListRow title="状态" {...props} onPress={onPress} disOnPress={disOnPress} />);
  await tap('状态');
  expect(calls.join()).toBe(called);
});

test('a pick goes to the function that the row holds by then', async () => {
  const [before, after] = [jest.fn(), jest.fn()];
  const row = (onPress: () => void) => (
    <LayerHost>
      <ListRow
        title="楼层"
        showType="dropDown"
        label="floor"
        menuList={[{ floor: '一层' }]}
        onPress={onPress}
      />
    </LayerHost>
  );
  const { rerender } = render(row(before));
  await tap('楼层');
  rerender(row(after));
  await tap('一层');
  expect(before).not.toHaveBeenCalled();
  expect(after).toHaveBeenCalledWith({ floor: '一层' });
});

test.each<[ComponentProps<typeof ListRow>, string]>([
  [{ content: 0, placeholder: '请选择' }, '状态0'],
  [{ content: '', placeholder: '请选择', showType: 'dropDown' }, '状态请选择'],
  [{ content: '', placeholder: '请输入', showType: 'input' }, '状态'],
])('a preset row with %p reads %p', (props, text) => {
  for (const Row of [IDListRow, ASListRow]) {
    const { container, unmount } = draw(<Row title="状态" {...props} />);
    expect(container.textContent).toBe(text);
    unmount();
  }
});

test('an input row starts with its content and tells what is typed', async () => {
  const [onChangeText, ended] = [jest.fn(), jest.fn()];
  draw(
    <ListRow
      title="数量"
      showType="input"
      content={3}
      placeholder="必填"
      onChangeText={onChangeText}
      onEndEditing={({ nativeEvent }) => ended(nativeEvent.text)}
    />,
  );
  const input = screen.getByPlaceholderText<HTMLInputElement>('必填');
  expect(input.value).toBe('3');
  await type('必填', '12');
  expect(onChangeText).toHaveBeenCalledWith('12');
  fireEvent.blur(input);
  expect(ended).toHaveBeenCalledWith('12');
});

test('a search box tells of a wanted search, and of the end of one', async () => {
  const doSearch = jest.fn();
  draw(<RowSearchBox doSearch={doSearch} />);
  await type('搜索关键字 ...', ' ');
  await type('搜索关键字 ...', ' 永康 ');
  await type('搜索关键字 ...', '');
  expect(doSearch).not.toHaveBeenCalled();
  await tapLabel('搜索');
  await type('搜索关键字 ...', ' 永康 ');
  await tapLabel('搜索');
  await type('搜索关键字 ...', '');
  await type('搜索关键字 ...', '金');
  await type('搜索关键字 ...', '');
  expect(doSearch.mock.calls).toEqual([
    [{ key: '', isDoSearch: true }],
    [{ key: '永康', isDoSearch: true }],
    [{ key: '', isDoSearch: false }],
  ]);
});

test('an order can be deleted from its row, but not from the heading', async () => {
  const deleted = jest.fn();
  draw(
    <>
      <OrderRowView data={{ orderNum: '订单号' }} onPress={() => deleted('heading')} />
      <OrderRowView data={{ orderNum: 'DD1' }} index={0} onPress={() => deleted('row')} />
    </>,
  );
  await see('序号');
  const [heading, row] = screen.getAllByLabelText('删除');
  fireEvent.click(heading!);
  fireEvent.click(row!);
  await waitFor(() => expect(deleted).toHaveBeenCalledWith('row'));
  expect(deleted).toHaveBeenCalledTimes(1);
});

test('an input row shows what the screen resets it to, but leaves alone what is being typed', async () => {
  const Form = () => {
    const [count, setCount] = useState('5');
    return (
      <>
        <ListRow
          title="数量"
          showType="input"
          placeholder="数量"
          content={count}
          onChangeText={(text) => setCount(String(Number(text)))}
        />
        <Text onPress={() => setCount('5')}>重置</Text>
      </>
    );
  };
  draw(<Form />);
  const input = screen.getByPlaceholderText<HTMLInputElement>('数量');
  input.focus();
  await type('数量', '1.');
  expect(input.value).toBe('1.');
  input.blur();
  await tap('重置');
  expect(input.value).toBe('5');
});
