/*
 * Drives the whole app against a test backend and judges it mainly by the requests that arrive
 * there. The achievements are followed through region filter, further filters and export, the
 * agencies through their area selects and search text. Requests follow a tap with some delay, so
 * the checks for them wait, and the tests count bodies to show that a step asked nothing.
 */
import { waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { PluginList } from '@/base/native/PluginList';
import { getAsyncStorage } from '@/base/storage/store';
import { Toast } from '@/ui/Toast';
import { refuse } from '../../../backend/service';
import { choose, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo } from '../../../tests/backend';

const news = 'http://localhost/demo/platform/news';
/**
 * The body sent last to an endpoint, or undefined if there was none yet.
 */
const lastQuery = async (endpoint: string) => (await bodiesTo(endpoint)).at(-1);

describe('achievements', () => {
  // Waits for a row of the list, so the first load is over before a test starts to count.
  const open = async () => {
    await startApp({ as: 'u1' });
    await tap('资讯');
    await tap('公司业绩');
    await see('浙江省萧山区');
  };
  // Counts the list requests so far; tests compare it with an earlier count.
  const asked = async () => (await bodiesTo('getInfoList')).length;

  test('districts count once their list closes, and only where they changed', async () => {
    await open();
    // Without a city the districts are disabled, and pressing them tells what to choose first.
    await tap('区县');
    await see('请先选择具体的市');
    await choose('省', '浙江省');
    await choose('市', '杭州市');
    await waitFor(async () => expect(await lastQuery('getInfoList')).toMatchObject({ city: '杭州市' }));
    // Counted only after the request for the city has arrived, or that one would be taken for a
    // later step's.
    const before = await asked();

    // Ticked and unticked within one opening, 余杭区 leaves nothing to report on closing. In the
    // second opening two districts are ticked, which must not ask before the list closes either.
    await tap('区县');
    await tap('余杭区');
    await tap('余杭区');
    await pressBack();
    await tap('区县');
    await tap('余杭区');
    await tap('滨江区');
    expect(await asked()).toBe(before);
    await pressBack();
    await waitFor(async () => expect(await asked()).toBe(before + 1));
    expect(await lastQuery('getInfoList')).toMatchObject({
      province: '浙江省',
      city: '杭州市',
      districts: ['余杭区', '滨江区'],
    });

    // The select now shows the chosen names joined by a comma, so that is the text to tap.
    await tap('余杭区,滨江区');
    await tap('萧山区');
    await tap('萧山区');
    await pressBack();
    await choose('杭州市', '全部');
    // Just one request more: the tick of 萧山区 that was taken back asked nothing, and giving up the
    // city asked once, with the districts cleared along with it.
    await waitFor(async () => expect(await asked()).toBe(before + 2));
    expect(await lastQuery('getInfoList')).toMatchObject({ province: '浙江省', city: null, districts: null });
  });

  test('what is chosen among the further fields counts with 筛选', async () => {
    // The first load of the products fails, so the panel must show the reason and offer to load
    // again.
    backend.faults.answer('getProduct', refuse('产品加载失败'));
    await open();
    await tap('更多筛选');
    await see('产品加载失败');
    await tap('点击刷新');
    await tap('智能锁');
    await tap('100-500');
    await type('搜索合作方...', '中南');
    await tap('筛选');
    await waitFor(async () =>
      expect(await lastQuery('getInfoList')).toMatchObject({
        products: ['智能锁'],
        amount: '100-500',
        partner: '中南',
      }),
    );
    // A name never typed is undefined and drops out of the JSON body, where null or empty text
    // would be sent.
    expect(await lastQuery('getInfoList')).not.toHaveProperty('name');
  });

  test('an expired login leaves the table that was exported before', async () => {
    // Replaced so that no file is really opened, and so that the calls can be counted.
    const opened = jest.spyOn(PluginList, 'openFile').mockImplementation();
    await open();
    await tap('导出');
    await waitFor(() => expect(opened).toHaveBeenCalledTimes(1));
    const path = `${getDownloadPath()}柘岭门业业绩表.pdf`;
    expect(opened).toHaveBeenCalledWith(path);
    expect(await lastQuery('exportInfoList')).toEqual({ year: null, page: 1, pageSize: 20 });

    // The refusal's own text is not what the user sees; the next check expects the app's words for
    // an ended session.
    backend.faults.answer('exportInfoList', refuse('登录已过期', -2));
    const told = jest.spyOn(Toast, 'show');
    await tap('导出');
    // On a busy machine the text has gone by the time that everything is drawn for a guest.
    await waitFor(() => expect(told).toHaveBeenCalledWith('登录失效,请重新登录'));
    await seeNot('导出');
    expect(await getAsyncStorage('token')).toBeNull();
    // The failed second export must neither empty the file of the first nor open it again.
    expect((await disk.read(path)).size).toBeGreaterThan(0);
    expect(opened).toHaveBeenCalledTimes(1);
  });
});

test('agencies are found by area and text', async () => {
  // Starts right on the screen and passes the address that its entry needs.
  await startApp({ as: 'u1', at: 'AgencyInfoList', params: { url: `${news}/agencies` } });
  await see('杭州市余杭区建材市场 1 号');
  await tap('市');
  await see('请先选择省份');
  await choose('省', '四川省');
  await choose('市', '成都市');
  await waitFor(async () => expect(await lastQuery('/search')).toMatchObject({ city: '成都市' }));
  // Typed with spaces around it, the text must reach the service without them.
  await type('搜索品牌 / 客户名字..', ' 瑞安 ');
  await tapLabel('搜索');
  await waitFor(async () =>
    expect(await lastQuery('/search')).toEqual({
      page: 1,
      pageSize: 20,
      fuzzy: '瑞安',
      province: '四川省',
      city: '成都市',
      district: null,
    }),
  );
  // The select is found by its present choice. Opening the province up to 全部 must clear the city
  // as well.
  await choose('四川省', '全部');
  await waitFor(async () => expect(await lastQuery('/search')).toMatchObject({ province: null, city: null }));
});
