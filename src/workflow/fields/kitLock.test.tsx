import { fireEvent, render, screen } from '@testing-library/react';
import { CusAddButton } from './CusAddButton';
import { CusBottomButton } from './CusBottomButton';
import { kitLock } from './kitLock';

test('the buttons of the kit share a lock, which holds as long as the one that took it says', () => {
  let now = 10_000;
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  const heard: string[] = [];
  render(
    <>
      <CusBottomButton onClick={() => heard.push('确认')} />
      <CusBottomButton text="停用" disabled onClick={() => heard.push('停用')} />
      <CusAddButton onClick={() => heard.push('添加')} />
    </>,
  );
  const press = (button: HTMLElement, after: number) => {
    now += after;
    fireEvent.click(button);
  };
  const [confirm, disabled, add] = [
    screen.getByText('确认'),
    screen.getByText('停用'),
    screen.getByLabelText('添加'),
  ];
  press(disabled, 0);
  press(confirm, 0);
  press(add, 2000);
  press(add, 1000);
  press(confirm, 900);
  press(confirm, 100);
  expect(heard).toEqual(['确认', '添加', '确认']);
  kitLock.free();
  jest.restoreAllMocks();
});
