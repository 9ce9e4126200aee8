import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { NumberStepper, type NumberStepperProps } from './NumberStepper';

const input = () => screen.getByRole<HTMLInputElement>('textbox');
const press = (label: string) => fireEvent.click(screen.getByLabelText(label));
const typed = (text: string) => {
  fireEvent.focus(input());
  fireEvent.change(input(), { target: { value: text } });
};

const told = jest.fn();
beforeEach(() => told.mockClear());

type Rules = Partial<Extract<NumberStepperProps, { plus?: undefined }>>;

/** An owner that keeps what it is told, but for a 0: that it turns into 1. */
function Owner(rules: Rules) {
  const [{ count }, redraw] = useState({ count: rules.cishu });
  const changed = (next: number) => {
    told(next);
    redraw({ count: next || 1 });
  };
  return <NumberStepper {...rules} cishu={count} changedText={changed} />;
}

test.each<[string, Rules, () => void, number[], string]>([
  ['stays below the upper bound', { cishu: 11, maxValue: 12 }, () => ['加', '加'].forEach(press), [12], '12'],
  ['knows no empty bound', { cishu: 11, maxValue: '' }, () => ['加', '加'].forEach(press), [12, 13], '13'],
  ['moves in steps', { cishu: 300, minValue: 250, step: 100 }, () => press('减'), [250], '250'],
  ['counts from nothing', { minValue: 1 }, () => press('加'), [1], '1'],
  ['cuts a typed count', { cishu: 1, maxValue: 12 }, () => typed('15'), [12], '12'],
  ['lets a longer count begin small', { cishu: 20, minValue: 10 }, () => typed('1'), [10], '1'],
  ['takes digits alone', { cishu: 1 }, () => typed('-2a'), [2], '2'],
  ['is whole', { cishu: 1 }, () => ['2.', '2.5'].forEach(typed), [2], '2.5'],
  ['waits for the end of typing', { cishu: 1, onBlurChangeText: true }, () => typed('7'), [], '7'],
])('%s', (_, rules, act, calls, shown) => {
  render(<Owner {...rules} />);
  act();
  expect(told.mock.calls.flat()).toEqual(calls);
  expect(input().value).toBe(shown);
});

test.each<[string, Rules, string, number[], string]>([
  ['too small', { cishu: 20, minValue: 10 }, '1', [10], '10'],
  ['no whole one', { cishu: 1 }, '2.5', [2], '2'],
  ['told late', { cishu: 1, onBlurChangeText: true }, '7', [7], '7'],
  ['nothing', { cishu: 5 }, '', [], '5'],
  ['changed by the owner', { cishu: 1, minValue: 0 }, '0', [0], '1'],
])('leaving the input with a count that is %s', (_, rules, text, calls, shown) => {
  render(<Owner {...rules} />);
  typed(text);
  fireEvent.blur(input());
  expect(told.mock.calls.flat()).toEqual(calls);
  expect(input().value).toBe(shown);
});

test('an owner that counts gets every tap and every text, and its count shows', () => {
  const owner = { plus: jest.fn(), minus: jest.fn(), changedText: jest.fn() };
  render(<NumberStepper cishu="0" {...owner} />);
  press('加');
  press('减');
  typed('1.');
  expect(owner.plus).toHaveBeenCalledTimes(1);
  expect(owner.minus).toHaveBeenCalledTimes(1);
  expect(owner.changedText).toHaveBeenCalledWith('1.');
  expect(input().value).toBe('0');
});

test('where nothing can be typed a tap on the count goes to the owner', () => {
  render(<NumberStepper cishu={3} disable onPress={told} />);
  fireEvent.click(screen.getByText('3'));
  expect(told).toHaveBeenCalledTimes(1);
});
