import { render } from '@testing-library/react';
import { act } from 'react';
import { PluginList } from '@/base/native/PluginList';
import { pressBack, see, seeNot, tap, type } from '../../../tests/app';
import { BarcodeScanner } from './BarcodeScanner';

const scan = (callback: (code: string) => void) => act(async () => PluginList.startBarCode(callback));

test('gives one code, and nothing when the user goes back', async () => {
  const codes: string[] = [];
  render(<BarcodeScanner />);

  await scan((code) => codes.push(code));
  await type('手动输入条码', ' M1234 ');
  await tap('确定');
  await seeNot('扫一扫');
  expect(codes).toEqual(['M1234']);

  await scan((code) => codes.push(code));
  await see('扫一扫');
  await pressBack();
  await seeNot('扫一扫');
  expect(codes).toEqual(['M1234']);
});
