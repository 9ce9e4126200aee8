/*
 * Drives the album screens through the whole app against a test backend, and `AlbumProducts` once
 * without a screen. A test first fills the user's list or sets a fault, then starts the app, taps
 * through it and checks both what is seen and what was sent. The backend's world and its record of
 * calls are the shared state, so the order of these steps matters: a fault counts only for
 * requests made after it. Checks that something did not happen come after a visible sign that the
 * step before them is over.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { PluginList } from '@/base/native/PluginList';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { Api } from '@/kit/Api';
import { refuse } from '../../../backend/service';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import {
  choose,
  press,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../tests/app';
import { logIn } from '../../../tests/systems';
import { AlbumProducts } from './AlbumProducts';

/**
 * Both tables in one; where a name stands in both, the one of `/album` wins because it is spread
 * last.
 */
const urls = () => ({ ...backend.world.urls('/platform/products'), ...backend.world.urls('/album') });

/** The user's list for the next album. */
const gather = (...ids: string[]) => {
  // Has to run before the app or an `AlbumProducts` loads, as both take their first products from
  // this shelf.
  backend.world.shelf('album list of u1', () => ids);
};

/**
 * The callback goes in with the route's params and is what the maker tells of changes; tests that
 * leave it out don't look at that.
 */
const openMaker = async (callback?: jest.Mock) => {
  await startApp({ as: 'u1', at: 'tempStorageAlbum', params: { urls: urls(), callback } });
};

/**
 * Gives each call as page and page size, so that "1/60" is the first page of sixty rows.
 */
const pagesOf = (name: string) =>
  callsTo(name).map(({ url }) => {
    const { searchParams } = new URL(url);
    return `${searchParams.get('page')}/${searchParams.get('pagesize')}`;
  });

describe('the maker', () => {
  test('a hit is removed and the whole list saved; the opener hears the number of all', async () => {
    gather('p1', 'p2', 'p3', 'p4');
    const callback = jest.fn();
    await openMaker(callback);
    await see('已选4个产品');
    // The search leaves only p3 on the screen, so the one mark to tap is its own. The save has to
    // send p1, p2 and p4 all the same, though the search hides them.
    await type('搜索关键字 ...', '玻璃');
    await seeNot('瑞安 甲级防盗门');
    await tapLabel('移除');
    await see('移除成功！');
    await tap('保存排序');
    await see('保存成功！');
    expect(await bodiesTo('/sortTempShare')).toEqual([{ data: ['p1', 'p2', 'p4'] }]);
    await pressBack();
    // Four less the removed one makes 3. Comparing all calls at once also shows that the opener is
    // told a single time.
    await waitFor(() => expect(callback.mock.calls).toEqual([['refreshData', { count: 3 }]]));
  });

  test('a list that never came is neither saved nor told of', async () => {
    gather('p1');
    const callback = jest.fn();
    // Has to stand before the maker opens, since the first load is the one to be refused.
    backend.faults.answer('/getTempShareList', refuse('服务器繁忙'));
    await openMaker(callback);
    await see('点击刷新');
    await tap('保存排序');
    await tap('制作电子图册');
    await see('暂无产品可制作');
    await pressBack();
    // Waits until the maker is gone; checked earlier, the two counts below could pass just because
    // nothing had been sent yet.
    await seeNot('保存排序');
    expect(callsTo('/sortTempShare')).toHaveLength(0);
    expect(callback).not.toHaveBeenCalled();
  });

  test('follows the detail of a product, also where that got no answer', async () => {
    gather('p1', 'p2');
    await openMaker();
    await tap('瑞安 甲级防盗门');
    // The request goes out but its answer is lost. The page still turns to 加入图册, and the maker
    // behind it has to count one product instead of two.
    loseReplyTo('/addOrCancelToTempShare');
    await tap('移除图册');
    await see('加入图册');
    await pressBack();
    await see('已选1个产品');
  });

  test('who has no products yet is led to the library, in place of the maker', async () => {
    gather();
    await startApp({ as: 'u1', at: 'albumProCombined', params: { urls: urls() } });
    await tap('添加产品');
    await see('瑞安 甲级防盗门');
    // A single step back has to leave the library and the maker alike. Had the library been put on
    // top of the maker, 制作电子图册 would show now.
    await pressBack();
    await seeNot('瑞安 甲级防盗门');
    await seeNot('制作电子图册');
  });

  // Builds the list without a screen, so that the test itself decides when a reload begins and
  // ends. The urls are taken once, so the Api is given the same table whenever it asks.
  const loadProducts = async (...ids: string[]) => {
    gather(...ids);
    await logIn();
    const table = urls();
    const products = new AlbumProducts(new Api('platform', () => table), jest.fn());
    await products.reload();
    return products;
  };

  test('a reload keeps an order that is not saved, with new products behind', async () => {
    const products = await loadProducts('p1', 'p2', 'p3');
    // Reversed, the list is p3, p2, p1, and without p2 it is p3, p1. The service then answers p1,
    // p3, p2, p4: the two known ones keep their order here, and p2 counts as new and goes behind
    // them with p4.
    products.sort([...products.rows].reverse());
    products.drop('p2');
    // The shelf was filled by gather(), so this gives the same list and not the empty one;
    // splicing it changes what the service answers next.
    const list = backend.world.shelf<string[]>('album list of u1', () => []);
    list.splice(0, 3, 'p1', 'p3', 'p2', 'p4');
    await products.reload();
    expect(products.ids).toEqual(['p3', 'p1', 'p2', 'p4']);
    expect(products.isUnsent).toBe(true);
    // Now the service has the very order that is kept here, so nothing is left to save.
    list.splice(0, 4, 'p3', 'p1', 'p2', 'p4');
    await products.reload();
    expect(products.isUnsent).toBe(false);
  });

  test('a reply from before the list was cleared brings nothing back', async () => {
    const products = await loadProducts('p1');
    // Holds back the answer to the next reload. That reload must not be awaited before release()
    // is called, or the test would wait for itself.
    const release = backend.faults.hold('/getTempShareList');
    const late = products.reload();
    await products.clearing.send();
    // The test runs the follow-up of the clearing by hand, while the older reload is still waiting
    // for its answer.
    products.clearing.then!(null, undefined);
    release(replyWith({ list: [{ productid: 'p1' }] }));
    await late;
    // The three are the first load, the held reload and one more after it. Only then is it certain
    // that the late p1 had its chance to come back.
    await waitFor(() => expect(callsTo('/getTempShareList')).toHaveLength(3));
    expect(products.ids).toEqual([]);
  });
});

describe('the save form', () => {
  // Each value tests one rule: the empty phone gives way to a default number, `recommends: false`
  // is sent as 2, and the music is one that the list of the service doesn't offer.
  const stored = {
    share_type: 'vertical',
    share_man: '周敏',
    addr_province: '浙江省',
    link_phone: '',
    recommends: false,
    music: { url: 'http://localhost/old', file_name: '旧版音乐' },
  };
  const openForm = async () => {
    gather('p1', 'p2');
    // Stored before the app starts, under a key that ends with the user's id, so that the form
    // finds it when it opens.
    await setStorage('tempStorageUserInput_u1' as never, JSON.stringify(stored));
    await openMaker();
    await see('已选2个产品');
    await press('制作电子图册');
    await see('保存并分享');
  };

  test('begins with the last album, without music that is no longer offered', async () => {
    await openForm();
    await press('保存');
    await see('保存成功！');
    const [{ data }] = await bodiesTo('/saveShareData');
    expect(data).toMatchObject({
      productids: ['p1', 'p2'],
      share_type: 'vertical',
      share_man: '周敏',
      link_phone: '400-300-8866',
      is_recommend: 2,
      bgm_url: '',
    });
    // An album that isn't recommended must go out without the class, not with an empty one.
    expect(data).not.toHaveProperty('class_info');
  });

  test('keeps its music where the list does not come, and asks before it saves twice', async () => {
    // A refused list says nothing about which music is still offered, so the stored one has to
    // stay; compare the test above, where the list comes and the music is dropped.
    backend.faults.answer('/getBgmList', refuse('服务器繁忙'));
    await openForm();
    await see('旧版音乐');
    await type('请输入分享人姓名', '陈国强');
    loseReplyTo('/saveShareData');
    await press('保存并分享');
    await see(/网络中断/);
    // The first save may have reached the service, so this press has to bring a question instead
    // of a second request. It is answered with 取消, which is why one call is counted below.
    await press('保存并分享');
    await see(/没有收到答复/);
    await tap('取消');
    expect(screen.getByDisplayValue('陈国强')).toBeTruthy();
    const [{ data }] = await bodiesTo('/saveShareData');
    expect(data.bgm_name).toBe('旧版音乐');
    expect(callsTo('/saveShareData')).toHaveLength(1);
    // The input is kept for the next album even though no answer ever confirmed the save.
    expect(await getAsyncStorage('tempStorageUserInput_u1' as never)).toContain('陈国强');
  });

  test('tells that a saved album has no link to share', async () => {
    await openForm();
    // The save itself succeeds here; only the addresses are missing from its answer.
    backend.faults.answer('/saveShareData', replyWith({ shareUrls: null }));
    await press('保存并分享');
    await see('暂无可分享的地址！');
  });

  test('wants class and scope only for an album that is recommended', async () => {
    await openForm();
    // The async act also lets the updates that follow the click settle, so the next press meets
    // the form with the switch turned on.
    await act(async () => void fireEvent.click(screen.getByRole('switch')));
    await press('保存');
    await see('请选择图册分类！');
    await choose('请选择图册分类', '庭院门');
    await press('保存');
    // The form names one missing choice at a time, the class before the scope, and sends nothing
    // while either is missing.
    await see('请选择查看范围!');
    expect(callsTo('/saveShareData')).toHaveLength(0);
  });
});

describe('saved albums', () => {
  test('after a deletion all rows come back at once, and the next page follows them', async () => {
    await startApp({ as: 'u1', at: 'albumShareList', params: { urls: urls() } });
    // Scrolls until three pages of 20 rows have been asked for, waiting for each call so that no
    // scroll is lost.
    for (const pages of [2, 3]) {
      await see('回收站');
      await scrollToEnd();
      await waitFor(() => expect(pagesOf('/getShareDataList')).toHaveLength(pages));
    }
    // Rows that slide take no tap right after they were redrawn.
    await waitFor(async () => {
      await tap('删除', 0);
      expect(screen.queryByText('确定')).not.toBeNull();
    });
    await tap('确定');
    await see('删除成功');
    // Three pages of 20 come back as one page of 60. The page after them is then 4 of 20, neither
    // 2 of 60 nor 2 of 20.
    await waitFor(() => expect(pagesOf('/getShareDataList').at(-1)).toBe('1/60'));
    await scrollToEnd();
    await waitFor(() => expect(pagesOf('/getShareDataList').at(-1)).toBe('4/20'));
  });

  // The two lists write the day differently, with and without dashes. The number after it stands
  // for the sender, and the last column is the id expected in the link.
  test.each([
    ['albumShareList', /^\d{8} 0001 滨江花园样板间$/, 200],
    ['albumRecommendList', /^\d{4}-\d\d-\d\d 0001 春季新品推荐$/, 198],
  ] as const)('%s tells the receiver who sends the album', async (at, words, id) => {
    // The empty implementation stands in for the native call, so only its arguments are checked.
    const share = jest.spyOn(PluginList, 'shareSNS').mockImplementation();
    await startApp({ as: 'u1', at, params: { urls: urls() } });
    await tap('分享', 0);
    await tap('长图式');
    await tap('微信好友');
    await waitFor(() =>
      expect(share).toHaveBeenLastCalledWith(
        'WechatSession',
        '柘岭门业产品电子图册',
        `http://localhost/demo/h5/album/longPic?id=${id}`,
        expect.stringContaining('/door/1.jpg'),
        null,
        expect.stringMatching(words),
      ),
    );
  });

  test('a restored album is on the list again', async () => {
    await startApp({ as: 'u1', at: 'albumShareList', params: { urls: urls() } });
    await see('200');
    await tap('回收站');
    await see('188');
    await tap('还原', 0);
    // The second call has to come while the recycle bin is still open, before the way back.
    await waitFor(() => expect(callsTo('/getShareDataList')).toHaveLength(2));
    await pressBack();
    await seeNot('电子图册回收站');
    await see('188');
  });

  test('a remark can be emptied, and changes in place', async () => {
    await startApp({ as: 'u1', at: 'albumShareList', params: { urls: urls() } });
    await see('200');
    // Other rows may bear the same remark, so they are counted first and exactly one has to
    // disappear.
    const named = screen.getAllByText('滨江花园样板间').length;
    await tapLabel('修改备注', 0);
    await type('请输入备注信息', '');
    await tap('保存');
    await see('修改成功！');
    // The empty text has to be sent as such; left out, it couldn't tell the service to clear the
    // remark.
    expect(await bodiesTo('/updRemark')).toEqual([{ data: { remark: '' } }]);
    expect(screen.getAllByText('滨江花园样板间')).toHaveLength(named - 1);
    // Still the first load alone: the row was changed on the screen without asking for the list
    // again.
    expect(callsTo('/getShareDataList')).toHaveLength(1);
  });
});
