import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { ScanInput } from '@/scan';
import { MyFlatList } from '@/ui/MyFlatList';
import { MyListView } from '@/ui/list/MyListView';

test('a field that still holds the last code gives the next one alone; the keyboard opens only to a finger', async () => {
  const codes: string[] = [];
  await render(<ScanInput onEnterPress={(text) => codes.push(text)} />);
  const field = () => screen.getByPlaceholderText('请扫描条码...');
  for (const text of ['M1', 'M1\n', 'M1\nM', 'M1\nM2\nM3']) await fireEvent.changeText(field(), text);
  expect(codes).toEqual(['M1\n', 'M2\n']);
  expect(field().props.value).toBe('M3');

  expect(field().props.showSoftInputOnFocus).toBe(false);
  await fireEvent(field(), 'touchStart');
  expect(field().props.showSoftInputOnFocus).toBe(true);
  await act(async () => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(field().props.showSoftInputOnFocus).toBe(false);
});

/** Older phones take the keyboard for open while a line has the focus, and a list would keep the tap for closing it. */
test.each([
  ['rows', <MyFlatList key="" data={['门']} renderRow={(row) => <Text>{row}</Text>} />],
  [
    'nothing but a header',
    <MyFlatList key="" data={[]} renderHeader={() => <Text>门</Text>} renderRow={() => null} />,
  ],
  [
    'rows side by side',
    <MyListView key="" horizontal dataSource={['门']} renderRow={(row) => <Text>{row}</Text>} />,
  ],
])('a list with %s lets taps through while the line beside it has the focus', async (_, list) => {
  await render(list);
  let place = (await screen.findByText('门')).parent;
  while (place && place.type !== 'RCTScrollView') place = place.parent;
  expect(place?.props.keyboardShouldPersistTaps).toBe('handled');
});
