/*
 * Checks how long toasts stay, how one replaces another, and which layer shows them. Fake timers
 * drive the clock, so each test moves time by hand and looks at the text just before and at the
 * edge.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { LayerToast, Toast, ToastView } from './Toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Wrapped in `act` so that state changes set off by the timers are drawn before the next
 * expectation.
 */
const pass = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds));
const shown = (text: string) => screen.queryAllByText(text).length;

/**
 * Five characters 220 times make 1100; at 150 ms each that would be 165 seconds, far above the cap
 * of 15.
 */
const endless = '库存不足，'.repeat(220);

// Four characters would give 600 ms, so the lower bounds of 1000 and 3000 apply.
test.each<[string, () => void, number, string?]>([
  ['a short text', () => Toast.show('保存成功'), 1000],
  ['a text for a given time', () => Toast.show('保存成功', 2000), 2000],
  ['a refusal', () => Toast.showLong('保存成功'), 3000],
  ['a refusal that nobody can read', () => Toast.showLong(endless), 15_000, endless],
])('%s goes when its time is over', (_, show, time, text = '保存成功') => {
  render(<LayerToast />);
  act(show);
  pass(time - 1);
  expect(shown(text)).toBe(1);
  pass(1);
  expect(shown(text)).toBe(0);
});

// At 1800 ms the first timer, due at 1000, would have cleared the text; the second is due at 1900.
test('a newer text replaces the older one and has its full time', () => {
  render(<LayerToast />);
  act(() => Toast.show('请选择日期', 'bottom'));
  pass(900);
  act(() => Toast.show('请输入原密码'));
  pass(900);
  expect([shown('请选择日期'), shown('请输入原密码')]).toEqual([0, 1]);
});

// Only a `LayerToast` joins the stack, so the modal's own `ToastView` does not count as the
// topmost layer.
test('the topmost layer tells; when it closes the one below goes on', () => {
  const modal = createRef<ToastView>();
  const below = render(<LayerToast />);
  const above = render(
    <>
      <ToastView ref={modal} />
      <LayerToast />
    </>,
  );
  act(() => Toast.show('网络异常'));
  act(() => modal.current!.show('已复制'));
  expect([below.container.textContent, above.container.textContent]).toEqual(['', '已复制网络异常']);
  // No time has passed since the text was shown, so it is still within the 500 ms in which it is
  // handed down.
  above.unmount();
  expect(below.container.textContent).toBe('网络异常');
});
