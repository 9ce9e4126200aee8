import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { see, tap } from '../../../tests/app';
import { DatePickerModal } from './DatePickerModal';
import { SimpleDatePicker } from './SimpleDatePicker';
import { YearMonthPicker } from './YearMonthPicker';

const rowHeight = 40;

/** Lets time pass as on a phone: `act` would hold back what the wheels report. */
function pass(milliseconds: number) {
  const end = Date.now() + milliseconds;
  return waitFor(() => expect(Date.now()).toBeGreaterThan(end));
}

/** Turns the wheel that shows `text` by some rows, and lets it come to rest. */
async function turn(text: string, rows: number) {
  let box = screen.getByText(text) as HTMLElement;
  while (box.style.overflowY !== 'scroll') box = box.parentElement!;
  box.scrollTop += rows * rowHeight;
  fireEvent.scroll(box);
  await pass(300);
}

function openPicker(props: object = {}) {
  const picker = createRef<DatePickerModal>();
  render(<DatePickerModal ref={picker} {...props} />);
  return (step: (picker: DatePickerModal) => void) => act(async () => step(picker.current!));
}

describe('DatePickerModal', () => {
  const noon = new Date(2021, 2, 4, 12);
  test.each([
    ['2021-03-04 08:30:00', undefined, '2021-03-04'],
    ['2021-03-04', undefined, '2021-03-04'],
    ['2021-03-04 14:05:09', { mode: 'datetime' }, '2021-03-04 14:05:09'],
    [noon, { mode: 'datetime' }, '2021-03-04 12:00:00'],
    ['2021-03-04', { minimumDate: new Date(2022, 10, 30) }, '2022-11-30'],
  ] as const)('opened at %s with %j it answers %s', async (date, settings, text) => {
    const picker = openPicker();
    const onConfirm = jest.fn();
    await picker((it) => it.open(date, onConfirm, settings));
    await tap('确定');
    expect(onConfirm).toHaveBeenCalledWith(text, expect.any(Date));
  });

  test('29 February falls back to the 28th in a year without it', async () => {
    const onConfirm = jest.fn();
    const picker = openPicker({ onConfirm });
    await picker((it) => it.show('2024-02-29'));
    await turn('2024年', 1);
    expect(screen.queryByText('29日')).toBeNull();
    await tap('确定');
    expect(onConfirm).toHaveBeenCalledWith('2025-02-28', expect.any(Date));
  });

  test('what a limit has moved counts at once, also while a wheel is still turning', async () => {
    const onConfirm = jest.fn();
    const picker = openPicker({ onConfirm, minimumDate: new Date(2021, 2, 4) });
    await picker((it) => it.show('2022-01-10'));
    await turn('2022年', -1);
    await see('03月');
    const resting = turn('2021年', 1);
    await tap('确定');
    expect(onConfirm).toHaveBeenCalledWith('2022-03-10', expect.any(Date));
    await resting;
  });

  test('settings and cancel callback outlive a later `show`; the callback may open the picker again', async () => {
    const [first, cancelled] = [jest.fn(), jest.fn()];
    const picker = openPicker();
    await picker((it) => {
      first.mockImplementation(() => it.show('2021-03-05 10:00:00', first));
      it.open('2021-03-04 08:30:00', first, { mode: 'datetime', titleIOS: '开始时间' }, cancelled);
    });
    await turn('08时', 1);
    await tap('确定');
    expect(first).toHaveBeenCalledWith('2021-03-04 09:30:00', expect.any(Date));
    await see('开始时间');
    await tap('取消');
    expect(first).toHaveBeenCalledTimes(1);
    expect(cancelled).toHaveBeenCalledTimes(1);
  });
});

test('SimpleDatePicker offers no day after its limit', async () => {
  const picker = createRef<SimpleDatePicker>();
  render(<SimpleDatePicker ref={picker} maximumDate={new Date(2023, 5, 15, 9)} />);
  const onConfirm = jest.fn();
  await act(async () => picker.current!.show(new Date(2023, 5, 14), onConfirm));
  expect(screen.queryByText('16日')).toBeNull();
  await turn('14日', 1);
  await tap('确定');
  expect(onConfirm).toHaveBeenCalledWith('2023-06-15', expect.any(Date));
});

test.each([
  ['2023-07-15', '2023-07'],
  ['1999-05', '1999-05'],
])('YearMonthPicker shown with %s answers %s', async (text, answer) => {
  const picker = createRef<YearMonthPicker>();
  const doSelOne = jest.fn();
  render(<YearMonthPicker ref={picker} doSelOne={doSelOne} />);
  await act(async () => picker.current!.show(text));
  await see(answer.slice(0, 4));
  await tap('确定');
  await waitFor(() => expect(doSelOne).toHaveBeenCalledWith(answer));
});
