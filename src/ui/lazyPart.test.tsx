import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { see, tap } from '../../tests/app';
import { lazyPart } from './lazyPart';

const file = { default: ({ name }: { name: string }) => <Text>{`chart of ${name}`}</Text> };

test('a file that did not arrive is asked for again, and what it had to show stays', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(file);
  const Chart = lazyPart<{ name: string }>(load);
  render(<Chart name="sales" />);
  await tap('点击刷新');
  await see('chart of sales');
  expect(load).toHaveBeenCalledTimes(2);
});

test('a row keeps its content while the file is away for good', async () => {
  const Row = lazyPart<{ name: string }>(() => Promise.reject(new Error('offline')));
  render(<Row name="row" waiting={<Text>a plain row</Text>} />);
  await see('a plain row');
  expect(screen.queryByText('点击刷新')).toBeNull();
});
