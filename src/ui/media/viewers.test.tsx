import { act, render, screen, waitFor } from '@testing-library/react';
import { createRef, type ComponentProps } from 'react';
import * as constStr from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { pressBack, see, seeNot, tap, tapLabel } from '../../../tests/app';
import { requests } from '../../../tests/backend';
import { LayerHost } from '../overlay/LayerHost';
import { ImageViewer } from './ImageViewer';
import { SharePanel } from './SharePanel';

jest.mock('@/base/constStr', () => ({ __esModule: true, ...jest.requireActual('@/base/constStr') }));
afterEach(() => jest.restoreAllMocks());

describe('ImageViewer', () => {
  const door = 'https://files.test/door.jpg';
  const items = [{ picurl: door, name: '大门' }, { name: '无图' }, { picurl: 'file:///a.png', name: '小样' }];
  const mount = (props?: object) => {
    const viewer = createRef<ImageViewer>();
    render(
      <LayerHost>
        <ImageViewer ref={viewer} label="picurl" {...props} />
      </LayerHost>,
    );
    return viewer.current!;
  };

  test.each([
    [0, '大门', '1 / 2'],
    [2, '小样', '2 / 2'],
  ])('opened at item %p it shows its text, whatever has no picture before it', async (at, text, place) => {
    const renderOther = jest.fn();
    const viewer = mount({ showIntro: true, introLabel: 'name', renderOther });
    await act(async () => viewer.open(items, at));
    await see(text);
    await see(place);
    expect(renderOther).toHaveBeenLastCalledWith(items, at);
  });

  test('the back key closes the picture first, then it is the owner’s', async () => {
    const goback = jest.fn();
    const viewer = mount({ goback });
    await act(async () => viewer.open([door], 0, '照片'));
    await see('照片');
    await pressBack();
    await seeNot('照片');
    expect(goback).not.toHaveBeenCalled();
    await pressBack();
    expect(goback).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['data:image/jpeg;base64,AA==', 0],
    ['data:image/png;base64,AA==', 1],
    [door, 1],
  ])('%s can be saved and shared: %p', async (address, count) => {
    const viewer = mount();
    await act(async () => viewer.open([address], 0, '照片'));
    await see('照片');
    expect([screen.queryAllByLabelText('保存'), screen.queryAllByLabelText('分享')]).toMatchObject([
      { length: count },
      { length: count },
    ]);
  });

  test.each([
    [door, door, null],
    ['file:///data/a.png', null, '/data/a.png'],
  ])('shares %s as what it is', async (address, web, local) => {
    const share = jest.spyOn(PluginList, 'shareSNS').mockImplementation();
    const viewer = mount();
    await act(async () => viewer.open([address]));
    await tapLabel('分享');
    await tap('QQ空间');
    await waitFor(() => expect(share).toHaveBeenCalledWith('Qzone', '', '', web, local, ''));
  });
});

describe('SharePanel', () => {
  const mount = (props?: ComponentProps<typeof SharePanel>) => {
    const panel = createRef<SharePanel>();
    render(
      <LayerHost>
        <SharePanel ref={panel} {...props} />
      </LayerHost>,
    );
    return panel.current!;
  };
  let share: jest.SpyInstance;
  beforeEach(() => void (share = jest.spyOn(PluginList, 'shareSNS').mockImplementation()));
  const installed = (answer: string | number) =>
    jest
      .spyOn(PluginList, 'checkQQAndWechatInstalled')
      .mockImplementationOnce((callback) => callback(answer));

  test('a share without a link does not carry the one before it', async () => {
    const panel = mount();
    const sent = async () => {
      const count = share.mock.calls.length;
      await tap('QQ');
      await waitFor(() => expect(share.mock.calls.length).toBe(count + 1));
      return share.mock.lastCall!.slice(1, 3);
    };
    await act(() => panel.show({ title: '甲' }, null, 'https://a.test'));
    expect(await sent()).toEqual(['甲', 'https://a.test']);
    await act(() => panel.show({ title: '乙', operate: [{ label: 'share', url: 'https://b.test' }] }));
    expect(await sent()).toEqual(['乙', 'https://b.test']);
    await act(() => panel.show({ title: '丙' }));
    expect(await sent()).toEqual(['丙', '']);
  });

  test('without QQ nothing is shared there', async () => {
    const panel = mount();
    await act(() => panel.show({}));
    jest.spyOn(PluginList, 'checkQqInstalled').mockImplementationOnce((callback) => callback(-1));
    await tap('QQ空间');
    await see('请先安装QQ');
    expect(share).not.toHaveBeenCalled();
  });

  test('with actions it opens also where nothing is installed, and below a bar a share closes it', async () => {
    const copy = jest.fn();
    const actions: ComponentProps<typeof SharePanel>['actions'] = ({ address }) =>
      ['copy', 'like'].map((id) => ({
        id,
        title: id,
        glyph: 'heart',
        color: 'red',
        onPress: () => copy(address),
      }));
    const panel = mount({ actions, belowBar: true, titles: { wxline: '朋友圈' } });
    jest.replaceProperty(constStr, 'isIOS', true);
    installed('');
    await act(() => panel.show({}, null, 'https://a.test'));
    await tap('copy');
    expect(copy).toHaveBeenCalledWith('https://a.test');
    expect(screen.queryByText('朋友圈')).toBeNull();

    installed('Wechat');
    await act(() => panel.show({}, ['like', 'wxline']));
    await see('like');
    expect(screen.queryByText('copy')).toBeNull();
    await tap('朋友圈');
    await waitFor(() => expect(share).toHaveBeenCalledTimes(1));
    expect(panel.isOpen()).toBe(false);
  });

  test('without WeChat nothing is shared there', async () => {
    const panel = mount();
    const callback = jest.fn();
    await act(() => panel.show({}, ['wx'], '', callback));
    expect(screen.queryByText('QQ')).toBeNull();
    installed(-1);
    await tap('微信好友');
    await see('请先安装微信');
    expect([callback, share].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  });

  test.each([
    ['Wechat', ['微信好友', '微信朋友圈']],
    ['QQ,Wechat', ['QQ', 'QQ空间', '微信好友', '微信朋友圈']],
    ['', ['请先安装QQ或微信']],
  ])('an iPhone with "%s" offers %p', async (apps, texts) => {
    jest.replaceProperty(constStr, 'isIOS', true);
    installed(apps);
    const panel = mount();
    await act(() => panel.show({}));
    await see(texts[0]!);
    const known = ['QQ', 'QQ空间', '微信好友', '微信朋友圈', '请先安装QQ或微信'];
    expect(known.filter((text) => screen.queryByText(text))).toEqual(texts);
  });

  test('what the server does not tell is not shared', async () => {
    const panel = mount();
    await act(() => panel.showShare(undefined, [{ label: 'newshare', url: '' }]));
    await see('分享数据初始化失败');
    expect([panel.isOpen(), requests.length]).toEqual([false, 0]);
  });
});
