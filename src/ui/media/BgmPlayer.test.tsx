import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { see, seeNot, tap } from '../../../tests/app';
import { LayerHost } from '../overlay/LayerHost';
import { BgmPlayer } from './BgmPlayer';

const calls: string[] = [];
const sound = () => document.querySelector('audio');

beforeEach(() => {
  calls.length = 0;
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    calls.push(this.src);
  });
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(() => void calls.push('paused'));
});
afterEach(() => jest.restoreAllMocks());

const player = createRef<BgmPlayer>();
const music = (videoUri: string, backPlay?: boolean) => (
  <LayerHost>
    <BgmPlayer ref={player} videoUri={videoUri} backPlay={backPlay} />
  </LayerHost>
);
const a = 'https://files.test/a.mp3';
const b = 'https://files.test/b.mp3';

test('music is silent in the background and ends with another choice', async () => {
  const { rerender } = render(music(a));
  await tap('试听');
  expect(calls.at(-1)).toBe(a);
  const hidden = jest.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  fireEvent(document, new Event('visibilitychange'));
  expect(calls.at(-1)).toBe('paused');
  hidden.mockReturnValue(false);
  fireEvent(document, new Event('visibilitychange'));
  expect(calls.at(-1)).toBe(a);

  rerender(music(b));
  expect(player.current!.isPlaying()).toBe(false);
  expect(calls.at(-1)).toBe('paused');
  rerender(music(''));
  await tap('试听');
  expect(player.current!.isPlaying()).toBe(false);
});

test('who taps for broken music is told each time; its owner alone stays silent', async () => {
  const { rerender } = render(music(a));
  fireEvent.error(sound()!);
  await see('视频加载失败!');
  await seeNot('视频加载失败!');
  await tap('试听');
  fireEvent.error(sound()!);
  await see('视频加载失败!');
  expect(player.current!.isPlaying()).toBe(false);

  rerender(music(b, true));
  expect(screen.queryByText('试听')).toBeNull();
  fireEvent.error(sound()!);
  act(() => player.current!.play());
  expect([player.current!.isPlaying(), sound()]).toEqual([false, null]);
});
