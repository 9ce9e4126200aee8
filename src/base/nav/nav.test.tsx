import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { addScreens, pressBack, see, startApp } from '../../../tests/app';
import { onEvent } from '../events';
import { nav } from './nav';
import type { ScreenProps } from './routes';

declare module './routes' {
  interface Routes {
    orders: { text: string };
    order: { text: string };
  }
}

const Page = ({ params }: ScreenProps<{ text: string }>) => <Text>{params.text}</Text>;
addScreens({ orders: Page, order: Page });

const clock = Date.now;
let waited = 0;

const go = async (step: () => void) => {
  // Two taps on the same thing within half a second count as one.
  waited += 1000;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + waited);
  await act(async () => step());
};
const stack = () => screen.getAllByText(/^[a-z]$/, { ignore: false }).map((page) => page.textContent);

beforeEach(async () => {
  await startApp();
  await go(() => nav.push('orders', { text: 'a' }));
  await go(() => nav.push('order', { text: 'b' }));
  await go(() => nav.push('orders', { text: 'c' }));
  await see('c');
});

test('open returns to the screen of that name with the new parameters, push adds one', async () => {
  await go(() => nav.open('order', { text: 'd' }));
  await see('d');
  expect(stack()).toEqual(['a', 'd']);
});

test('back to a name that stands in the stack twice goes to the lower one', async () => {
  await go(() => nav.backTo('orders'));
  expect(stack()).toEqual(['a']);
});

test('back to a name that is not there is an ordinary step back', async () => {
  await go(() => nav.backTo('nowhere'));
  expect(stack()).toEqual(['a', 'b']);
});

test('the back key steps back through the stack, and changeRoute names what is on top', async () => {
  const seen: unknown[] = [];
  const stop = onEvent('changeRoute', (name) => seen.push(name));
  await go(() => nav.push('order', { text: 'd' }));
  await waitFor(() => expect(seen.at(-1)).toBe('order'));
  await pressBack();
  expect(nav.current()).toBe('orders');
  await waitFor(() => expect(seen.at(-1)).toBe('orders'));
  expect(stack()).toEqual(['a', 'b', 'c']);
  stop();
});

test('a second tap does not open the same screen twice, and an unknown module says so', async () => {
  await go(() => {
    nav.push('order', { text: 'e' });
    nav.push('order', { text: 'e' });
  });
  expect(stack()).toEqual(['a', 'b', 'c', 'e']);
  await go(() => nav.openModule('someLaterModule'));
  await see('模块暂未开放');
});
