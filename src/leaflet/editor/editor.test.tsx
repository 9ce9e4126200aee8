import { cleanup, screen, waitFor } from '@testing-library/react';
import { leafletsOf, type Leaflet } from '../../../backend/leaflet/store';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { choose, press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const storedLeaflet = (id: number) =>
  leafletsOf(backend.world)
    .all()
    .find((leaflet) => leaflet.id === id)!;

const openEditor = async (changes?: Partial<Leaflet>, isCopy = false) => {
  const urls = {
    ...(await enter('microLeaflet', '/leaflets', 'u4')),
    ...backend.world.urls('/leaflets/making'),
    ...backend.world.urls('/leaflets/people'),
  };
  if (changes) Object.assign(storedLeaflet(1), changes);
  const callback = jest.fn();
  const userInfo = { phone: '13800000004', userName: '孙丽' };
  // The row of a list: it is old, and lacks most of the leaflet.
  const rowData = changes && { id: 1, name: '旧名称', imgList: [] };
  await startApp({ as: 'u4', at: 'MicroLeafletAdd', params: { urls, userInfo, rowData, isCopy, callback } });
  return callback;
};

const namesakes = [
  { userNo: 'ZL0001', userName: '周敏', userPhone: '13800000001' },
  { userNo: 'ZL00099', userName: '周敏', userPhone: '13900000099' },
];
const areaList = [
  { province: '广东省', city: '', area: '' },
  { province: '浙江省', city: '金华市', area: '永康市' },
];

describe('a stored leaflet', () => {
  test.each([
    ['two namesakes', { releaseScopeType: 2, chooseUserList: namesakes, areaList: undefined }],
    ['areas', { releaseScopeType: 3, areaList, chooseUserList: undefined }],
  ])('with %s stays as it was when it is saved unchanged', async (_, changes) => {
    const callback = await openEditor(changes);
    const before = structuredClone(storedLeaflet(1));
    await screen.findByDisplayValue(before.name!);
    await see(before.bgmName!);
    await press('提交');
    await waitFor(() => expect(callback).toHaveBeenCalled());
    expect(storedLeaflet(1)).toEqual({ ...before, openedBy: expect.anything() });
  });

  test('is not overwritten where it could not be loaded', async () => {
    const load = (reply: Response) => backend.faults.answer('/getLeafletDetal', reply);
    load(replyWith(null));
    await openEditor({});
    await see(/获取传单数据失败！/);
    expect(screen.queryByText('提交')).toBeNull();
  });

  test('begins a new one, whose form is then empty for the next', async () => {
    const callback = await openEditor({ releaseScopeType: 3, areaList }, true);
    await type('请输入名称', '第二季');
    await press('提交');
    await see('提交成功,待审核');
    expect(callback).toHaveBeenCalledTimes(1);
    expect((await bodiesTo('/addLeaflet'))[0]).toMatchObject({ id: null, name: '第二季', areaList });
    await tap('按区域选择');
    await see('请选择区域');
  });

  test('begins the same one again only after a question where nobody has answered', async () => {
    const copy = async () => {
      await openEditor({}, true);
      await see(storedLeaflet(1).bgmName!);
      await press('提交');
    };
    loseReplyTo('/addLeaflet');
    await copy();
    await see(/网络中断/);
    cleanup();
    await copy();
    await see(/没有收到答复/);
  });

  test('keeps its music where there is none to choose from', async () => {
    backend.faults.answer('/getBgMusic', replyWith(null));
    await openEditor({ bgmUrl: 'http://localhost/old', bgmName: '旧版音乐' });
    await see('旧版音乐');
    await press('提交');
    await see('修改成功');
    expect(storedLeaflet(1).bgmUrl).toBe('http://localhost/old');
  });

  test('loses only music of which a list says that it is no longer offered', async () => {
    backend.faults.answer('/getBgMusic', refuse('服务器繁忙'));
    await openEditor({ bgmUrl: 'http://localhost/old', bgmName: '旧版音乐' });
    await see('旧版音乐');
    await tap('旧版音乐');
    await see('请选择背景音乐');
  });
});

describe('a new leaflet', () => {
  test('gets the pictures of a product, which its preview sorts', async () => {
    await openEditor();
    await tap('预览');
    await see('请先选择图片！');
    await tap('从产品中选择');
    await tap('瑞安 甲级防盗门');
    await tap('翻页式');
    await tap('预览');
    await see('1 / 2');
    await tap('移到最后');
    await tapLabel('移除');
    await see('1 / 1');
    expect(screen.getByText('移到最前').closest('[role=button]')?.getAttribute('aria-disabled')).toBe('true');
    await tap('保存');
    await waitFor(() => expect(screen.getAllByLabelText('删除')).toHaveLength(1));
  });

  test('is silent on the way to the others, which have music of their own', async () => {
    await openEditor();
    await choose('请选择背景音乐', '晨光');
    await tap('试听');
    const isHeard = () => screen.getByText('试听').closest('[aria-pressed]')!.getAttribute('aria-pressed');
    expect(isHeard()).toBe('true');
    await tap('我的制作');
    await see('重置筛选');
    expect(isHeard()).toBe('false');
  });

  test('for chosen areas is for none any more once they are taken back', async () => {
    await openEditor();
    await tap('按区域选择');
    await tap('请选择区域');
    await tap('广东省');
    await tap('中山市');
    await see('广东省-中山市');
    await tap('中山市');
    await pressBack();
    await tap('请选择区域');
    await pressBack();
    await see('请选择区域');
  });
});

describe('a shared leaflet', () => {
  const open = async () => {
    const urls = await enter('microLeaflet', '/leaflets', 'u4');
    const userInfo = { phone: '13800000004', userName: '孙丽' };
    await startApp({ as: 'u4', at: 'MicroLeafletMy', params: { urls, userInfo, pageType: 'myLeaflet' } });
  };
  const shareFromPreview = async (name: string) => {
    await tap(name);
    await see('预览');
    await tap('分享');
    const link = (await see(/leaflets\/page/)).textContent;
    await tap('取消');
    await pressBack();
    await seeNot('预览');
    return link;
  };

  test('tells where its watermark stands, as the last one of the same layout had it', async () => {
    await setStorage('microLeafletWaterX_1_u4', '0.50');
    await setStorage('microLeafletWaterY_1_u4', '0.25');
    // Half a place is none.
    await setStorage('microLeafletWaterX_2_u4', '0.50');
    await open();
    expect(await shareFromPreview('诚邀县级加盟 第1期')).toMatch(/\?id=5&from=u4&x=0.50&y=0.25$/);
    expect(await shareFromPreview('焕新季 进店有礼 第1期')).toMatch(/\?id=2&from=u4$/);
  });

  test('does not go out without a link', async () => {
    await open();
    await tap('诚邀县级加盟 第1期');
    backend.faults.answer('/getShareInfo', refuse('服务器繁忙'));
    await see('预览');
    await tap('分享');
    await see('分享失败！服务器繁忙');
    backend.faults.answer('/getShareInfo', replyWith({ title: '加盟' }));
    await tap('分享');
    await see('无分享链接！');
    expect(screen.queryByText('复制链接')).toBeNull();
  });
});
