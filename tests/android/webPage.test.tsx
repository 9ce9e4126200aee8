import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebPage } from '@/ui/web/WebPage';

test('a page that the phone has ended begins anew, unless it ends at once', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  const begins = jest.fn();
  await render(<WebPage testID="page" source={{ html: '' }} ref={(page) => void (page && begins())} />);
  const end = () => fireEvent(screen.getByTestId('page'), 'renderProcessGone', { nativeEvent: {} });
  await end();
  expect(begins).toHaveBeenCalledTimes(1);
  clock.mockReturnValue(60_000);
  await end();
  expect(begins).toHaveBeenCalledTimes(2);
});
