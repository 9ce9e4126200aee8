import { act, fireEvent, render, screen } from '@testing-library/react';
import { bottomLock, CusBottomButton } from './CusBottomButton';
import { OnOffSwitch } from './press/OnOffSwitch';
import { PressText } from './press/PressText';
import { SubmitButton } from './SubmitButton';

beforeEach(() => {
  jest.useFakeTimers();
  bottomLock.free();
});
afterEach(() => jest.useRealTimers());

const press = (text: string) => fireEvent.click(screen.getByText(text));
const after = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));

test('a submit button ignores a second press for a second, also when it is redrawn', async () => {
  const send = jest.fn();
  const draw = () => (
    <>
      <SubmitButton onClick={() => send('确认')} />
      <SubmitButton text={0} onClick={() => send('0')} />
    </>
  );
  const { rerender } = render(draw());
  press('确认');
  rerender(draw());
  press('确认');
  press('0');
  expect(send.mock.calls).toEqual([['确认'], ['0']]);
  await after(1100);
  press('确认');
  expect(send).toHaveBeenCalledTimes(3);
});

test('a double tap on a switch turns it once', () => {
  const turn = jest.fn();
  render(<OnOffSwitch value={false} onValueChange={turn} />);
  const tap = () => {
    const box = screen.getByRole('switch');
    const finger = { identifier: 0, target: box, pageX: 100, pageY: 100, clientX: 100, clientY: 100 };
    fireEvent.touchStart(box, { touches: [finger], changedTouches: [finger] });
    fireEvent.touchEnd(box, { touches: [], changedTouches: [finger] });
    fireEvent.click(box);
  };
  tap();
  tap();
  expect(turn.mock.calls).toEqual([[true]]);
});

test('a scroll that begins on the button does not press it', async () => {
  const send = jest.fn();
  render(<SubmitButton onClick={send} />);
  const button = screen.getByText('确认');
  fireEvent.mouseDown(button, { buttons: 1 });
  await after(1500);
  fireEvent.mouseUp(document.body);
  expect(send).not.toHaveBeenCalled();
});

test('one lock holds for the bottom buttons of every screen', async () => {
  const send = jest.fn();
  const first = render(<CusBottomButton text="提交" onClick={() => send(1)} />);
  press('提交');
  first.unmount();
  render(<CusBottomButton text="保存" onClick={() => send(2)} />);
  press('保存');
  expect(send.mock.calls).toEqual([[1]]);
  await after(3000);
  press('保存');
  expect(send.mock.calls).toEqual([[1], [2]]);
});

test('what came to nothing can be tried again at once', async () => {
  const send = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  render(<CusBottomButton text="提交" onClick={send} />);
  press('提交');
  await after(0);
  press('提交');
  await after(0);
  press('提交');
  expect(send).toHaveBeenCalledTimes(2);
});

test('a release acts once after its delay, and not when the screen was left', async () => {
  const act1 = jest.fn();
  const onPress = jest.fn();
  const { unmount } = render(<SubmitButton delayPressOut={500} onPress={onPress} onPressOut={act1} />);
  press('确认');
  press('确认');
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(act1).not.toHaveBeenCalled();
  await after(600);
  expect(act1).toHaveBeenCalledTimes(1);
  press('确认');
  unmount();
  await after(600);
  expect(act1).toHaveBeenCalledTimes(1);
});

test('a double tap on a text does not press what takes its place', async () => {
  const buy = jest.fn();
  const place = { clientX: 100, clientY: 100 };
  const { rerender } = render(<PressText onPress={() => {}}>刷新</PressText>);
  fireEvent.click(screen.getByText('刷新'), place);
  await after(100);
  rerender(<SubmitButton text="下单" onClick={buy} />);
  fireEvent.click(screen.getByText('下单'), place);
  expect(buy).not.toHaveBeenCalled();
  await after(500);
  fireEvent.click(screen.getByText('下单'), place);
  expect(buy).toHaveBeenCalledTimes(1);
});
