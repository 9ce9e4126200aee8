import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/base/nav/nav';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import type { FireQualifyReport } from './fire/fireDoor';
import type { PriceFilter } from './guide/priceFilter';
import { areaAt } from './installation/areas';

const demo = 'http://localhost/demo/platform';
const lastCall = (part: string) => decodeURIComponent(callsTo(part).at(-1)?.url ?? '').split(part)[1];

describe('guide prices', () => {
  const open = () =>
    startApp({ as: 'u2', at: 'guidePriceList', params: { url: `${demo}/guidePrices/zones` } });
  const pricesAsked = () => lastCall('/guidePrices/prices')?.split('/pagesize')[0];

  const level = { daleilevel: 'b' };
  const base = { showtext: '成都基地', company: 'cd' };

  test.each<[string, PriceFilter, string]>([
    [
      'all that was chosen',
      { selJjq: { id: 2, areaname: '' }, selObj: { id: 11, name: '' }, selLevel: level, selJidi: base },
      '/daleiid/11/areaid/2/company/cd/level/b',
    ],
    [
      'the first class where the chosen one is gone',
      { selObj: { id: 99, name: '' }, selLevel: level, selJidi: base },
      '/daleiid/11/areaid/1/company/cd/level/b',
    ],
    ['a class without bases', { selObj: { id: 12, name: '' } }, '/daleiid/12/areaid/1/level/a'],
  ])('begin with %s', async (_, chosen, asked) => {
    await setRecord('guidePriceSelInfo_u2' as 'guidePriceSelInfo', chosen);
    await open();
    await see('瑞安 格栅极简木门');
    expect(pricesAsked()).toBe(asked);
  });

  test.each([
    ['once', 11, ['11']],
    ['in vain where its class is gone', 99, ['99', '11']],
  ])('the prices of the last choice are asked for at once, %s', async (_, id, asked) => {
    const selObj = { id, name: '', url: { gczfjurl: `${demo}/guidePrices/prices` } };
    const selJjq = { id: 2, areaname: '' };
    const chosen = { selJjq, selObj, selLevel: level, selJidi: base };
    await setRecord('guidePriceSelInfo_u2' as 'guidePriceSelInfo', chosen);
    await open();
    await see('瑞安 格栅极简木门');
    const calls = callsTo('/guidePrices/prices').map(({ url }) => /daleiid\/(\d+)/.exec(url)![1]);
    expect(calls).toEqual(asked);
  });

  test('begin in another zone where the one looked at last has no classes any more', async () => {
    const selJjq = { id: 2, areaname: '西南价区' };
    await setRecord('guidePriceSelInfo_u2' as 'guidePriceSelInfo', { selJjq });
    backend.faults.answer('/guidePrices/classes', replyWith({ dalei: [] }));
    await open();
    await see('瑞安 格栅极简木门');
    expect(pricesAsked()).toContain('/areaid/1/');
  });

  test('another class begins with its first level and base; another zone keeps them', async () => {
    await open();
    await tapLabel(/^客户/);
    await tap('b');
    await tapLabel(/^基地/);
    await tap('成都基地');
    await tap('华东价区');
    await tap('西南价区');
    await waitFor(() => expect(pricesAsked()).toBe('/daleiid/11/areaid/2/company/cd/level/b'));
    await tapLabel(/^门类/);
    await tap('智能锁门');
    await waitFor(() => expect(pricesAsked()).toBe('/daleiid/13/areaid/2/company/yk/level/b'));
  });

  test('a search is for what stands in the box, and ends with it', async () => {
    await open();
    await tap('搜索');
    await tap('搜索');
    await see('请输入搜索关键字');
    await type('请输入搜索关键字', ' 木门&锁 ');
    await tap('搜索');
    await waitFor(() => expect(pricesAsked()).toBe('/daleiid/11/search/木门&锁/areaid/1/company/yk/level/a'));
    await see('暂无数据');
    await tap('取消');
    await see('瑞安 甲级防盗门');
    expect(pricesAsked()).toBe('/daleiid/11/areaid/1/company/yk/level/a');
  });

  test('a notice closes by itself and does not come back with another class', async () => {
    const zones = {
      getdaleiurl: `${demo}/guidePrices/classes`,
      adinfo: { content: '今日调价', showtime: 1 },
    };
    backend.faults.answer('/guidePrices/zones', replyWith(zones));
    await open();
    await see('今日调价');
    await see('1s');
    expect(document.body.textContent).not.toContain('关闭');
    await seeNot('今日调价');
    await tapLabel(/^门类/);
    await tap('木门');
    await waitFor(() => expect(pricesAsked()).toBe('/daleiid/12/level/a'));
    await seeNot('今日调价');
  });

  test('what is followed stands in its own list, until it is taken out there', async () => {
    await open();
    backend.faults.answer('/guidePrices/followed', refuse('关注已满'));
    await tap('锦绣 智能指纹锁入户门');
    await tap('添加关注');
    await see('关注已满');
    await tap('锦绣 智能指纹锁入户门');
    await tap('添加关注');
    await see('已关注');
    await tap('我关注的');
    await seeNot('瑞安 甲级防盗门');
    await tap('锦绣 智能指纹锁入户门');
    await tap('取消关注');
    await seeNot('锦绣 智能指纹锁入户门');
    expect(await bodiesTo('/method/')).toEqual(
      Array.from({ length: 3 }, () => ({ data: { classid: 11, productid: 'p2' } })),
    );
  });
});

describe('freight prices', () => {
  const urls = Object.fromEntries(
    ['queryurl', 'optionurl', 'getcompanyurl'].map((name) => [name, `${demo}/freightPrices/${name}`]),
  );
  const open = () => startApp({ as: 'u2', at: 'ZdjCariage', params: { urls } });
  /** The table has columns of the same names. */
  const openPanel = async (name: string) => {
    const [button] = await screen.findAllByText(name);
    await act(async () => void fireEvent.click(button!));
  };
  const chooseBase = async (name: string) => {
    await tapLabel(/^起始基地/);
    await tap(name);
  };

  test('only those of the route that was chosen last show, and the former ones where they fail', async () => {
    await open();
    await waitFor(() => expect(document.body.textContent).toContain('西安基地'));
    const release = backend.faults.hold('/frompos/3');
    await chooseBase('成都基地');
    await chooseBase('武义基地');
    await waitFor(() => expect(document.body.textContent).not.toContain('永康基地四川省'));
    release();
    await waitFor(async () =>
      expect((await getRecord(await ownKey('zdj_carriage')))?.startPos).toMatchObject({ id: 2 }),
    );
    expect(document.body.textContent).not.toContain('成都基地四川省');

    backend.faults.answer('/frompos/4', refuse('服务升级中'));
    await chooseBase('西安基地');
    await see('服务升级中');
    expect(document.body.textContent).toContain('武义基地四川省');
    expect((await getRecord(await ownKey('zdj_carriage')))?.startPos).toMatchObject({ id: 2 });
  });

  test('begin with the last route; lengths count once they are confirmed', async () => {
    const startPos = { id: 3, text: '成都基地' };
    await setRecord('zdj_carriage_u2' as 'zdj_carriage', {
      endSheng: '四川省',
      endShi: '成都市',
      endXian: '',
      startPos,
    });
    await open();
    await see('成都市');
    await openPanel('车长');
    await tap('6.8米');
    await tap('9.6米');
    await pressBack();
    await openPanel('执行价');
    await waitFor(() =>
      expect(lastCall('/queryurl')).toMatch('/page/1/pagesize/20/order/2/frompos/3/destpos/四川省成都市/'),
    );
    await openPanel('车长');
    await tap('确认');
    await waitFor(() => expect(lastCall('/queryurl')).toMatch('/order/2/length/6.8米,9.6米/frompos/3/'));
  });
});

describe('the area of installation prices', () => {
  const chengdu = { cityname: '成都市', columnname: 'cd' };
  const provinces = [
    { cityname: '浙江省', subitem: [{ cityname: '杭州市', columnname: 'hz' }] },
    { cityname: '四川省', subitem: [{ cityname: '绵阳市', columnname: 'my' }, chengdu] },
    { cityname: '西藏自治区', columnname: 'xz' },
  ];

  test.each([
    ['is that of the phone', { province: '四川省', city: '成都市' }, '四川省 成都市 cd'],
    ['is the usual one where the phone knows none', { province: '浙江省' }, '四川省 成都市 cd'],
    ['is the first city of the province', { province: '四川省', city: '乐山市' }, '四川省 绵阳市 my'],
    ['is a province without cities', { province: '西藏自治区', city: '拉萨市' }, '西藏自治区  xz'],
    ['is the first one anywhere else', { province: '海南省', city: '海口市' }, '浙江省 杭州市 hz'],
  ])('%s', (_, place, area) => {
    expect(Object.values(areaAt(provinces, place)!).join(' ')).toBe(area);
  });
});

test('fire reports belong to the door that is chosen', async () => {
  const reports: FireQualifyReport[] = [
    { qualifyTypeNo: '无文件' },
    { qualifyTypeNo: '内网报告', url: 'http://localhost/demo/internal/pdf/report.pdf' },
  ];
  const choose = async (title: string, value: string) => {
    await tap(`请选择${title}`);
    await tap(value);
  };
  await startApp({ as: 'u2', at: 'fireQualifyMatch', params: { url: `${demo}/fireReports/entry` } });
  await tap('请选择材质');
  await see('请先选择门扇厚度');
  await choose('资质主体', '永康生产基地');
  await choose('门产品类型', '钢质隔热防火门');
  await choose('门扇厚度', '50mm');
  await choose('材质', '冷轧钢');
  await press('资质匹配');
  await see('请选择等级');
  await choose('等级', '甲级');
  await choose('门扇类型', '双扇');

  backend.faults.answer('/getFireQualilfyType', refuse('匹配服务忙'));
  await press('资质匹配');
  await see('匹配服务忙');
  backend.faults.answer('/getFireQualilfyType', replyWith({ list: reports, total: 2 }));
  await press('资质匹配');
  await tap('无文件');
  await see('暂无检验报告！');
  await tap('内网报告');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'PdfView',
    params: { fileName: '内网报告', filePath: 'http://localhost/demo/h5/file/id/report.pdf' },
  });
  await pressBack();

  await tap('冷轧钢');
  await tap('镀锌钢');
  await seeNot('内网报告');
  await see('50mm');
  await see('请选择等级');
});
