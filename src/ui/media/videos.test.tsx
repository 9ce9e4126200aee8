import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { disk } from '@/base/files/disk';
import { rememberSource } from '@/base/files/sources';
import { nav } from '@/base/nav/nav';
import { setStorage } from '@/base/storage/store';
import { see } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';
import { LayerHost } from '../overlay/LayerHost';
import { ImagePager } from './ImagePager';
import { MediaSwiper } from './MediaSwiper';
import { timeText } from './video/timeText';
import { VideoPlayer } from './video/VideoPlayer';

const service = 'http://localhost/demo/file/api/file/view?fileId=';
const videos = () => [...document.querySelectorAll('video')].map((video) => video.getAttribute('src'));

beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [0, '00:00'],
  [9.4, '00:09'],
  [59.5, '01:00'],
  [3600, '60:00'],
  [7500, '125:00'],
])('%p seconds are %p', (seconds, text) => expect(timeText(seconds)).toBe(text));

describe('VideoPlayer', () => {
  test('two videos of one name play each its own copy, which is fetched once', async () => {
    const players = ['video', 'installation', 'video'].map((fileId, index) => (
      <VideoPlayer key={index} videoUri={service + fileId} originalFilename="现场.mp4" />
    ));
    render(<>{players}</>);
    await waitFor(() => expect(videos()).toHaveLength(3));
    const [first, second, third] = videos() as string[];
    expect(third).toBe(first);
    expect(requests).toHaveLength(2);
    const sizes = [first, second].map(async (path) => (await disk.info(path!))?.size);
    expect(await Promise.all(sizes)).toEqual([11200, 86937]);
  });

  test('a video that can’t be fetched plays from where it is; another address replaces it', async () => {
    const { rerender } = render(<VideoPlayer videoUri={`${service}missing`} />);
    await waitFor(() => expect(videos()).toEqual([`${service}missing`]));
    rerender(<VideoPlayer videoUri="https://files.test/b.mp4" />);
    await waitFor(() => expect(videos()).toEqual(['https://files.test/b.mp4']));
    rerender(<VideoPlayer videoUri="" />);
    expect(videos()).toEqual([]);
  });

  test('a video that just went up is not fetched back', async () => {
    const own = 'blob:http://localhost/1#/a.mp4';
    rememberSource(own, [`${service}video`]);
    render(<VideoPlayer videoUri={`${service}video`} />);
    await waitFor(() => expect(videos()).toEqual([own]));
    expect(requests).toEqual([]);
    fireEvent.error(document.querySelector('video')!);
    await waitFor(() => expect(videos()).toEqual([`${service}video`]));
  });

  test('a broken video says so, and again when it shall play', async () => {
    render(
      <LayerHost>
        <VideoPlayer videoUri="https://files.test/a.mp4" />
      </LayerHost>,
    );
    await waitFor(() => expect(videos()).toHaveLength(1));
    fireEvent.error(document.querySelector('video')!);
    await see('视频加载失败');
    fireEvent.click(screen.getByLabelText('播放'));
    await see('视频加载失败,无法播放');
  });
});

test('where a page goes, a pager stays as near as it can', () => {
  jest.useFakeTimers();
  const turned = jest.fn();
  const pagerOf = (...pages: string[]) => (
    <ImagePager height={9} autoplay onPageChanged={turned}>
      {pages.map((page) => (
        <Text key={page}>{page}</Text>
      ))}
    </ImagePager>
  );
  const { rerender } = render(pagerOf('甲', '乙', '丙', '丁'));
  const wait = () => act(() => jest.advanceTimersByTime(4000));
  wait();
  wait();
  rerender(pagerOf('甲', '乙', '丙'));
  rerender(pagerOf('甲', '乙'));
  jest.useRealTimers();
  expect(turned.mock.calls).toEqual([[1], [2], [1]]);
});

test('a pager is turned to a page, where pages repeat by the shorter way', async () => {
  const pager = createRef<ImagePager>();
  const turned = jest.fn();
  render(
    <ImagePager ref={pager} height={9} loop onPageChanged={turned}>
      {['甲', '乙', '丙', '丁', '戊'].map((page) => (
        <Text key={page}>{page}</Text>
      ))}
    </ImagePager>,
  );
  act(() => pager.current!.scrollToPage(4));
  await see('戊');
  expect(screen.queryByText('丙')).toBeNull();
  act(() => pager.current!.snapToItem(1));
  expect(turned.mock.calls).toEqual([[4], [1]]);
});

describe('MediaSwiper', () => {
  const pictures = () => [...document.querySelectorAll('img')].map((picture) => picture.getAttribute('src'));
  const door = 'https://files.test/door.JPG';

  test('tells pictures from videos, and leaves out what has only the address of a route', async () => {
    const data = [
      { img: door },
      { url: 'https://files.test/x.jpg' },
      'https://files.test/a.MP4',
      '',
      null as never,
    ];
    render(<MediaSwiper data={data} />);
    await waitFor(() => expect(videos()).toEqual(['https://files.test/a.MP4']));
    expect(pictures()).toEqual([door]);
  });

  test.each([
    ['as a guest', 'guest', 1, 'login'],
    ['as a guest, where none is needed', 'guest', '0', 'orderList'],
    ['logged in', 'u1', 1, 'orderList'],
  ])('a tap %s', async (_, uid, needlogin, opened) => {
    const person = backend.world.people.find((someone) => someone.uid === uid);
    if (person) await setStorage('token', backend.world.login(person));
    const open = jest.spyOn(nav, 'openModule').mockImplementation();
    const item = { img: door, pageid: 'orderList', newjumpurl: 'https://p.test', needlogin };
    render(<MediaSwiper data={[item]} navigation={{}} />);
    fireEvent.click(document.querySelector('img')!);
    const param = { ...item, url: 'https://p.test' };
    const wanted = opened === 'login' ? { routeObj: { name: 'orderList', param } } : param;
    await waitFor(() => expect(open).toHaveBeenCalledWith(opened, wanted));
  });
});
