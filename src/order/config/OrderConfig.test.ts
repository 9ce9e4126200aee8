import { pending, success } from '@/base/outcome';
import { refuse } from '../../../backend/service';
import { backend, callsTo, replyWith, requests } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';
import type { ConfigMode, ConfiguredProduct } from '../records';
import { OrderConfig } from './OrderConfig';
import type { AttributeClass, ConfigParams } from './records';

interface Start extends Omit<ConfigParams, 'urls'> {
  doorType?: string;
  configMode?: ConfigMode;
  baseText?: string;
  /** What the user answers to questions. */
  agrees?: boolean;
}

/** Opens a configuration before a user who notes what he reads. */
async function open({
  doorType = 'M7',
  configMode = 1,
  baseText = '永康基地',
  agrees = true,
  ...params
}: Start = {}) {
  const said: string[] = [];
  const priced: ConfiguredProduct[] = [];
  const config = new OrderConfig(
    { doorType, configMode, baseText, params: { urls: await orderUrls('u2'), ...params } },
    {
      tell: (text) => void said.push(text),
      tip: async (text) => void said.push(text),
      ask: async (question) => {
        said.push(question);
        return agrees;
      },
      getPrcie: (product) => {
        priced.push(product);
        return pending(async () => success({ price: 100 * priced.length }));
      },
    },
  );
  await config.getLeftData();
  return { config, said, priced };
}

/** The classes from which values were asked for, each with what went along. */
const queries = () => callsTo('product_queryConfigAttri');
const askedFrom = () =>
  queries().map(({ method, url }) => `${method} ${new URL(url).searchParams.get('classID')}`);

/** Taps the value of that name, wherever it lies; typed values begin with "=". */
async function pick(config: OrderConfig, column: string, name: string) {
  const row = config.find(column)!;
  if (name.startsWith('=')) return config.onInputItem(name.slice(1), row);
  await config.searchFromServer(name, row);
  const value = config.find(column)!.filterData.find(({ attri_name }) => attri_name === name)!;
  await config.chooseFromMore(value, row);
}

test('a new door begins with the first values, asked for once more with picks before them', async () => {
  const { config, priced } = await open();
  expect(askedFrom()).toEqual(['GET 171', 'GET 175']);
  expect(Object.fromEntries(new URL(queries()[1]!.url).searchParams)).toEqual({
    classID: '175',
    menkuang: '174-1',
    menshan: '172-1',
    door_style: '173-1',
  });
  expect(config.getSelData()).toMatchObject({
    menkuang: '标准框',
    qmenbhd: '0.8',
    dang_ci: '丙级',
    amount: '1',
  });
  expect(priced).toHaveLength(1);
});

test.each<[string, [column: string, name: string][], asked: string[], ConfiguredProduct, told: string]>([
  ['what nothing hangs on changes nothing else', [['kaixiang', '右内开']], [], { kaixiang: '右内开' }, ''],
  [
    'picks that are still offered stay, the others move to the first value',
    [
      ['biaomcl', '喷涂'],
      ['menshan', '对开门'],
    ],
    ['POST 180'],
    { guige: '2050*960', biaomcl: '喷涂', chuanghua: '铁艺01' },
    '',
  ],
  [
    'so does one beyond the first page',
    [
      ['huase', '雕花16'],
      ['menshan', '对开门'],
    ],
    ['POST 180'],
    { huase: '雕花16' },
    '',
  ],
  [
    'and a typed one',
    [
      ['guige', '=2010*955'],
      ['menshan', '对开门'],
    ],
    ['POST 180'],
    { guige: '2010*955' },
    '',
  ],
  [
    'where later classes hang on a lost pick, they are asked for again from there',
    [
      ['banhou', '1.0/0.8'],
      ['suoju', '天地锁'],
      ['menkuang', '加厚框'],
    ],
    ['POST 175', 'POST 175'],
    { mkhoudu: '1.5', banhou: '1.0/0.8', suoju: '天地锁', dang_ci: '甲级' },
    '',
  ],
  [
    'the user hears of what he chose and lost',
    [
      ['huase', '雕花16'],
      ['door_style', '现代'],
    ],
    ['POST 182', 'POST 182'],
    { huase: '锦绣前程' },
    '未匹配到雕花16的花色,已设置为默认值',
  ],
  [
    'also where it was the first value',
    [
      ['mkhoudu', '1.2'],
      ['menkuang', '加厚框'],
    ],
    ['POST 175', 'POST 175', 'POST banhou'],
    { mkhoudu: '1.5' },
    '未匹配到1.2的门框厚度,已设置为默认值',
  ],
  [
    'and of one among several',
    [
      ['peijian', '闭门器'],
      ['menshan', '对开门'],
    ],
    ['POST 180'],
    { peijian: '猫眼+闭门器' },
    '配件：猫眼+闭门器中的闭门器已失效！',
  ],
])('%s', async (_, picks, asked, expected, told) => {
  const { config, said } = await open();
  for (const [column, name] of picks.slice(0, -1)) await pick(config, column, name);
  const before = askedFrom().length;
  const [column, name] = picks.at(-1)!;
  await pick(config, column, name);
  expect(askedFrom().slice(before)).toEqual(asked);
  expect(config.getSelData()).toMatchObject(expected);
  expect(said).toEqual(told ? [told] : []);
});

const stored = {
  menshan: '子母门',
  guige: '2200*1350',
  huase: '极简拉丝',
  biaomcl: '喷涂',
  kaixiang: '左内开',
  peijian: '门铃+闭门器',
  amount: 3,
};
const lost = '未匹配到极简拉丝的花色,已将相关属性均设置为默认值';
const lapsed = '配件：‘门铃+闭门器’ 中的‘闭门器’已失效，可能会导致下单失败,是否移除失效值？';

test.each<[string, Start, said: string[], asked: string[], ConfiguredProduct]>([
  [
    'from the cart it opens as it is stored, without a word',
    { setDefaultByEditData: true },
    [],
    ['POST 171'],
    { huase: '极简拉丝', biaomcl: '喷涂', peijian: '门铃+闭门器' },
  ],
  [
    'from an order the user hears what is gone',
    {},
    [lost, lapsed],
    ['POST 171', 'POST 182'],
    { huase: '锦绣前程', biaomcl: '转印', peijian: '门铃' },
  ],
  [
    'and may keep it',
    { agrees: false },
    [lost, lapsed],
    ['POST 171', 'POST 182'],
    { peijian: '门铃+闭门器' },
  ],
])('a stored door with values that are no longer offered: %s', async (_, start, told, asked, expected) => {
  const { config, said } = await open({ defaultData: stored, ...start });
  expect(said).toEqual(told);
  expect(askedFrom()).toEqual(asked);
  // What has nothing to do with them stays, also a size that was typed.
  const others = { menshan: '子母门', kaixiang: '左内开', guige: '2200*1350', amount: '3' };
  expect(config.getSelData()).toMatchObject({ ...others, ...expected });
});

test('lapsed picks can be taken out later; typed ones stay', async () => {
  const { config, said } = await open({ defaultData: stored, setDefaultByEditData: true });
  await config.clearMutilInvalid(config.find('peijian')!);
  expect(said).toEqual(['配件：闭门器 已失效,确定移除失效值？']);
  expect(config.getSelData().peijian).toBe('门铃');
});

test('a door of type M7 needs what its rule says, and all again without one', async () => {
  const { config } = await open();
  const off = () =>
    config.configAllData.flatMap((row) => (row.is_required === -1 ? [row.order_column_name] : []));
  await pick(config, 'menkuang', '加厚框');
  expect(config.getSelData().dang_ci).toBe('甲级');
  await pick(config, 'order_type', '单订门扇');
  expect(off()).toEqual(['menkuang', 'mkhoudu', 'jiaolian', 'chuanghua', 'qiangti']);
  expect(config.getSelData()).toMatchObject({ menkuang: '', mkhoudu: '', suoju: '霸王锁', dang_ci: '乙级' });
  expect(config.checkConfirm()).toBe(true);

  await pick(config, 'order_type', '成套门');
  expect(off()).toEqual([]);
  expect(config.getSelData()).toMatchObject({ menkuang: '标准框', mkhoudu: '1.2', banhou: '1.0/0.8' });
});

test('what a leaf alone can have does not depend on the frame that was chosen before', async () => {
  const offers = async (frame: string) => {
    const { config } = await open();
    await pick(config, 'menkuang', frame);
    await pick(config, 'order_type', '单订门扇');
    return config.find('banhou')!.data;
  };
  expect(await offers('加厚框')).toEqual(await offers('标准框'));
});

test('a leaf alone keeps the panel that is offered for it', async () => {
  const { config, said } = await open();
  await pick(config, 'menkuang', '加厚框');
  await pick(config, 'banhou', '1.2/1.0');
  await pick(config, 'order_type', '单订门扇');
  const defaultData = config.getSelData();
  expect(defaultData.banhou).toBe('1.2/1.0');
  expect(said).toEqual([]);
  const again = await open({ defaultData });
  expect(again.config.getSelData()).toEqual(defaultData);
});

test('there is no order without a grade', async () => {
  const { config, said } = await open();
  const release = backend.faults.hold('product_getDangci');
  const picking = pick(config, 'banhou', '1.0/0.8');
  while (!config.busy.loadingWait) await new Promise((done) => setTimeout(done));
  expect(config.checkConfirm()).toBe(false);
  release(refuse('查询超时'));
  backend.faults.answer('product_queryConfigAttri', refuse('服务器繁忙'));
  await picking;
  expect(config.checkConfirm()).toBe(false);
  expect(said).toEqual([
    '档次获取中，请稍等...',
    '没有查询到档次信息',
    '服务器繁忙',
    '无档次信息，请重新选择属性',
  ]);
});

test('a grade that comes late is not that of what was picked meanwhile', async () => {
  const { config } = await open();
  const release = backend.faults.hold('product_getDangci');
  const first = pick(config, 'menkuang', '加厚框');
  while (!config.busy.loadingWait) await new Promise((done) => setTimeout(done));
  await pick(config, 'menkuang', '标准框');
  release();
  await first;
  expect(config.getSelData()).toMatchObject({ menkuang: '标准框', dang_ci: '乙级' });
});

test('the same pick once more brings the grade that could not be had', async () => {
  const { config } = await open();
  backend.faults.answer('product_getDangci', refuse('查询超时'));
  await pick(config, 'menkuang', '加厚框');
  expect(config.checkConfirm()).toBe(false);
  await pick(config, 'menkuang', '加厚框');
  expect(config.checkConfirm()).toBe(true);
});

test('what a rule brings back can be asked for again as well', async () => {
  const { config } = await open();
  await pick(config, 'order_type', '单订门框');
  backend.faults.answer('product_queryConfigAttri', refuse('服务器繁忙'));
  await pick(config, 'order_type', '成套门');
  expect(config.find('banhou')!.fetchErr).toBe(true);
  await config.chooseItem(undefined, config.find('banhou')!);
  expect(config.checkConfirm()).toBe(true);
});

test('after a failed query the values can be asked for again, and what was picked is still picked', async () => {
  const { config, said } = await open();
  await pick(config, 'banhou', '1.0/0.8');
  await pick(config, 'suoju', '天地锁');
  await pick(config, 'peijian', '闭门器');
  await pick(config, 'peijian', '门铃');
  for (const [column, name] of [
    ['banhou', '1.2/1.0'],
    ['menshan', '对开门'],
  ] as const) {
    backend.faults.answer('product_queryConfigAttri', refuse('服务器繁忙'));
    await pick(config, column, name);
  }
  const empty = { chuanghua: '', suoju: '', peijian: '' };
  expect(config.getSelData()).toMatchObject({ menshan: '对开门', kaixiang: '左外开', ...empty });
  expect(config.checkConfirm()).toBe(false);
  await config.chooseItem(undefined, config.find('peijian')!);
  expect(config.getSelData()).toMatchObject({
    chuanghua: '铁艺01',
    suoju: '天地锁',
    peijian: '猫眼+闭门器+门铃',
  });
  expect(said).toEqual([
    '服务器繁忙',
    '服务器繁忙',
    '无档次信息，请重新选择属性',
    '配件：猫眼+闭门器+门铃中的闭门器已失效！',
  ]);
});

test('a stored door that could not be opened is not forgotten', async () => {
  backend.faults.answer('product_queryConfigAttri', refuse('服务器繁忙'));
  const { config } = await open({ defaultData: { menshan: '四开门', kaixiang: '右内开' } });
  await config.chooseItem(undefined, config.find('huase')!);
  expect(config.getSelData()).toMatchObject({ menshan: '四开门', kaixiang: '右内开', huase: '锦绣前程' });
});

test('the picks of another configuration are taken over, with a query only where others hang on them', async () => {
  const { config } = await open();
  const product = config.getSelData();
  await config.setDefaultData({ ...product, kaixiang: '右外开', remark: '加急', amount: '7' });
  expect(askedFrom()).toHaveLength(2);
  expect(config.getSelData()).toMatchObject({ kaixiang: '右外开', remark: '加急', amount: '7' });
  await config.setDefaultData({ ...product, menshan: '对开门', guige: '3000*2900', chuanghua: '铁艺03' });
  expect(askedFrom().slice(2)).toEqual(['POST 171']);
  expect(config.getSelData()).toMatchObject({ menshan: '对开门', guige: '3000*2900', chuanghua: '铁艺03' });
});

test('a typed size brings the pick back when it is cleared, and its price when it is wanted', async () => {
  const { config, priced } = await open();
  await pick(config, 'guige', '=2010*955');
  expect(priced).toHaveLength(1);
  expect(await config.getSettledPrice()).toMatchObject({ data: 200 });
  expect(priced[1]).toMatchObject({ guige: '2010*955' });
  await pick(config, 'guige', '= ');
  expect(config.getSelData().guige).toBe('2050*960');
});

test('filtering sizes picks the only one left', async () => {
  const { config, priced } = await open();
  const size = () => config.find('guige')!;
  config.filterItem('2100*8', size());
  expect(size()).toMatchObject({ count: 2, selData: [{ attri_name: '2050*960' }] });
  config.filterItem('2100*80', size());
  expect(config.getSelData().guige).toBe('2100*800');
  await config.getSettledPrice();
  expect(priced.at(-1)).toMatchObject({ guige: '2100*800' });
  config.filterItem('2400*10', size());
  expect(size()).toMatchObject({ selData: [], toastText: '点击搜索图标获取更多' });
  config.filterItem('', size());
  expect(config.getSelData().guige).toBe('2100*800');
  await config.searchFromServer('2400*1050', size());
  expect(config.getSelData().guige).toBe('2400*1050');
  await config.searchFromServer('9999', size());
  expect(size()).toMatchObject({ selData: [], toastText: '没有搜索到对应数据' });
});

test('names reach the server whole', async () => {
  const { config } = await open({ configMode: 2, baseText: '永康&1#50%' });
  const address = new URL(config.getUrl(config.find('suoju')!, 'order-u2.1'));
  expect(decodeURIComponent(address.pathname)).toMatch(
    '/appver/v2/configMode/2/base/永康&1#50%/doorType/M7/page/1/pageSize/20//token/order-u2.1',
  );
  expect(address.searchParams.get('qmenbhd')).toBe('q0.8');
  await pick(config, 'banhou', '1.0/0.8');
  const grade = requests.find(({ url }) => url.includes('product_getDangci'))!;
  expect(new URL(grade.url).searchParams.get('base')).toBe('永康&1#50%');
});

const typedClass = (class_id: string, order_column_name: string): AttributeClass => ({
  class_id,
  order_column_name,
  class_name: `属性${class_id}`,
  dependency_class: [],
  is_required: 1,
  is_input: 1,
});

test.each<[string, string, Record<string, string>, string]>([
  ['M3', 'a size', { guige: '2050x960' }, ''],
  ['M3', 'half a size', { guige: '2050*' }, '输入的属性guige格式不对'],
  ['M3', 'no size', { guige: '0*0' }, '输入的属性guige格式不对'],
  ['M3', 'a size with more behind it', { guige: '2050*960abc' }, '输入的属性guige格式不对'],
  ['M3', 'a wall', { 374: '240' }, ''],
  ['M3', 'a wall in words', { 374: '很厚' }, '输入的墙体格式不对'],
  ['M3', 'no wall', { 374: '0' }, '输入的墙体格式不对'],
  ['M3', "another type's wall", { 176: '很厚' }, ''],
  ['M7', 'a wall in words', { 176: '很厚' }, '输入的墙体格式不对'],
  ['M4', 'no glass', { 235: '无', 236: '', 237: '800', 238: '' }, ''],
  ['M4', 'glass', { 239: '2', 240: '300', 241: '800.5', 242: '8' }, ''],
  ['M4', 'no number of panes', { 235: '0', 236: '1' }, '属性235只能填无或大于0的整数'],
  ['M4', 'a measure in words', { 239: '2', 240: '宽' }, '输入的属性240格式不对'],
  ['M4', 'a missing value', { 176: '' }, '属性176必填'],
])('what is wrong with a door of type %s with %s', async (doorType, _, values, problem) => {
  const classes = Object.keys(values).map((id) => typedClass(id, id === 'guige' ? id : `column${id}`));
  backend.faults.answer('product_getConfigClass', replyWith(classes));
  backend.faults.answer('product_queryConfigAttri', replyWith({ data: [] }));
  const { config, said } = await open({ doorType });
  for (const row of config.configAllData) config.onInputItem(values[row.class_id]!, row);
  expect(config.checkConfirm()).toBe(!problem);
  expect(said).toEqual(problem ? [problem] : []);
  if (values[235] === '无') {
    expect(config.getSelData()).toMatchObject({ column236: '无', column237: '无', column238: '无' });
    // Nobody can make panes without their measures.
    config.onInputItem('2', config.find('column235')!);
    expect(config.checkConfirm()).toBe(false);
    expect(said).toEqual(['属性236必填']);
  }
});
