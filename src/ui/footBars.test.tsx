import { render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Choice } from '@/kit/Choice';
import { see, tap } from '../../tests/app';
import { ChoiceBar } from './ChoiceBar';
import { FootBar } from './FootBar';
import { FootButton } from './press/FootButton';
import { useModel } from './useModel';

const picked: Choice<string>[] = [];
const Doors = ({ rows }: { rows: string[] }) => {
  const choice = useModel(() => new Choice<string>((row) => row));
  picked[0] = choice;
  return <ChoiceBar choice={choice} rows={rows} />;
};

test('"全选" takes the rows that are shown, and leaves the others as they are', async () => {
  const { rerender } = render(<Doors rows={['防盗门', '防火门']} />);
  await tap('全选');
  await see('已选 2');
  rerender(<Doors rows={['木门']} />);
  const isAll = () => screen.getByRole('checkbox').getAttribute('aria-checked');
  expect(isAll()).toBe('false');
  await tap('全选');
  expect(isAll()).toBe('true');
  await tap('全选');
  expect(picked[0]!.rows).toEqual(['防盗门', '防火门']);
});

test('the foot of a screen follows the room that the phone needs for its keys', () => {
  const foot = (bottom: number) => (
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom }}>
      <FootBar>
        <FootButton text="保存" />
      </FootBar>
    </SafeAreaInsetsContext>
  );
  const { rerender } = render(foot(0));
  const room = () => getComputedStyle(screen.getByRole('button').parentElement!).paddingBottom;
  expect(room()).toBe('8px');
  rerender(foot(34));
  expect(room()).toBe('42px');
});
