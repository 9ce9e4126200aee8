import { Countdown } from './Countdown';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('it ends a second after it has shown 0, also on a phone that slept meanwhile', () => {
  const countdown = new Countdown();
  const now = () => countdown.isShowTime && countdown.timeOut;
  countdown.start(60);
  expect(now()).toBe(60);
  jest.advanceTimersByTime(1000);
  expect(now()).toBe(59);
  // Nobody's timers run while the phone sleeps.
  jest.setSystemTime(Date.now() + 58000);
  jest.advanceTimersByTime(1000);
  expect(now()).toBe(0);
  jest.advanceTimersByTime(1000);
  expect(now()).toBe(false);
  expect(jest.getTimerCount()).toBe(0);
});

test('a new start and the end of its screen leave no timer behind', () => {
  const countdown = new Countdown();
  countdown.start(60);
  countdown.start(60);
  expect(jest.getTimerCount()).toBe(1);
  countdown.dispose();
  expect(jest.getTimerCount()).toBe(0);
});
