import { fireEvent, render, screen } from '@testing-library/react-native';
import { requireNativeModule } from 'expo';
import { BgmPlayer } from '@/ui/media/BgmPlayer';

test('music repeats on a phone until it is stopped', async () => {
  const { prototype } = requireNativeModule('ExpoAudio').AudioPlayer;
  const play = jest.spyOn(prototype, 'play');
  await render(<BgmPlayer videoUri="https://files.test/a.mp3" />);
  expect(play).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('试听'));
  expect(play.mock.contexts).toMatchObject([{ loop: true }]);
  const pause = jest.spyOn(prototype, 'pause');
  await fireEvent.press(screen.getByText('试听'));
  expect(pause).toHaveBeenCalled();
});
