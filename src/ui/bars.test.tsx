import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import type { Orientation } from '@/base/platform/orientation';
import { NavBar, type NavBarProps } from './NavBar';
import { NavBarSelBase } from './NavBarSelBase';

const mockListeners = new Set<(orientation: Orientation) => void>();
jest.mock('@/base/platform/orientation', () => ({
  getOrientation: async () => 'PORTRAIT',
  onOrientation: (listener: (orientation: Orientation) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));
jest.mock('@/base/constStr', () => ({
  ...jest.requireActual('@/base/constStr'),
  screenWidth: 360,
  screenHeight: 800,
  StatusBarHeight: 24,
  navTop: 24,
  navheight: 72,
}));

const draw = async (props: NavBarProps) => {
  const drawn = render(<NavBar {...props} />);
  await act(async () => {});
  return drawn;
};
const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;

test.each([
  ['#fff', undefined, 'rgb(0, 0, 0)'],
  ['white', '#FFFFFF', 'rgb(0, 0, 0)'],
  ['#fff', '#ff0000', 'rgb(255, 0, 0)'],
  ['#F5F5F5', undefined, 'rgb(255, 255, 255)'],
])('on %s a title in %s is drawn in %s', async (backgroundColor, titleColor, color) => {
  await draw({ title: '订单', backgroundColor, titleColor, rightButtonTitle: '详情' });
  expect(colorOf('订单')).toBe(color);
  if (!titleColor) expect(colorOf('详情')).toBe(color);
});

test('the newest actions count, also when nothing else has changed', async () => {
  const [older, newer] = [jest.fn(), jest.fn()];
  const props = (act: () => void): NavBarProps => ({
    title: '订单',
    leftIconName: 'return',
    onLeftButtonPress: () => act(),
    rightBtns: [{ buttonTitle: '筛选', onButtonPress: () => act() }],
  });
  const { rerender } = await draw(props(older));
  rerender(<NavBar {...props(newer)} />);
  fireEvent.click(screen.getByLabelText('返回'));
  fireEvent.click(screen.getByText('筛选'));
  expect([older.mock.calls.length, newer.mock.calls.length]).toEqual([0, 2]);
});

test('a right side of its own is drawn anew with the screen', async () => {
  let chosen = '全部';
  const props = { renderRight: () => <Text>{chosen}</Text> };
  const { rerender } = await draw(props);
  chosen = '二月';
  rerender(<NavBar {...props} />);
  expect(screen.queryByText('二月')).not.toBeNull();
});

test.each<[string, NavBarProps, string]>([
  ['the single button', { rightButtonTitle: '单' }, '单'],
  [
    'several buttons',
    { rightButtonTitle: '单', rightBtns: [{ buttonTitle: '甲' }, { buttonTitle: '乙' }] },
    '甲乙',
  ],
  ['a part of its own', { rightBtns: [{ buttonTitle: '甲' }], renderRight: () => <Text>自</Text> }, '自'],
  ['the single button beside an empty list', { rightButtonTitle: '单', rightBtns: [] }, '单'],
])('the right side shows %s', async (_, props, texts) => {
  const { container } = await draw(props);
  expect(container.textContent).toBe(texts);
});

test('a phone on its side has a lower bar and a wider title', async () => {
  const { container, unmount } = await draw({ title: '订单' });
  const bar = () => container.firstElementChild as HTMLElement;
  const turn = (orientation: Orientation) =>
    act(async () => mockListeners.forEach((tell) => tell(orientation)));
  const look = () => [bar().style.height, bar().style.paddingTop, screen.getByText('订单').style.maxWidth];
  expect(look()).toEqual(['72px', '24px', '216px']);
  await turn('LANDSCAPE');
  expect(look()).toEqual(['60px', '12px', '480px']);
  await turn('PORTRAIT');
  expect(look()).toEqual(['72px', '24px', '216px']);
  unmount();
  expect(mockListeners.size).toBe(0);
});

test.each([
  ['nothing chosen', { baseData: [{ dname: '永康' }] }, '选择基地'],
  ['the chosen base', { baseData: [{ dname: '永康' }], selBase: { dname: '永康' } }, '永康'],
  ['a text of the screen', { baseText: '三号楼' }, '三号楼'],
  ['no selector', {}, ''],
])('the base selector: %s', (_, props, text) => {
  const { container } = render(<NavBarSelBase {...props} />);
  expect(container.textContent!.replace(/[\uE000-\uF8FF]/g, '')).toBe(text);
});
