import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { ScanInput } from '@/scan';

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
