import { refuse } from '../../../../backend/service';
import { backend, callsTo } from '../../../../tests/backend';
import { enter } from '../../../../tests/systems';
import type { PrefabOrderRecord, ProjectOrderLine } from '../records';
import { ProjectConfig } from './ProjectConfig';

/** What the order begins with, and what its prefab order settles. */
async function open(defaultData: ProjectOrderLine, prefab: PrefabOrderRecord = defaultData) {
  const said: string[] = [];
  const urls = await enter('project', '/project/order_manager', 'u1');
  const config = new ProjectConfig(
    {
      configMode: 2,
      doorType: defaultData.door_type ?? 'M7',
      baseText: '永康基地',
      params: { urls, defaultData },
    },
    { tell: (text) => void said.push(text), tip: async () => {}, ask: async () => true },
    prefab,
    { guige: '2100*900' },
  );
  await config.getLeftData();
  const pick = (column: string, name: string) =>
    config.chooseItem({ attri_name: name }, config.find(column)!);
  const required = (...columns: string[]) => columns.map((column) => config.find(column)!.is_required);
  const problem = () => {
    config.checkConfirm();
    return said.splice(0).join();
  };
  return { config, said, pick, required, problem };
}

test('what the prefab order settles is hidden, and is ordered with the rest', async () => {
  const prefab = {
    door_type: 'M7',
    order_type: '成套门',
    menshan: '单门',
    banhou: '0.8/0.6',
    qmenbhd: '0.8',
  };
  const { config } = await open(
    { door_type: 'M7', menshan: '子母门', kaixiang: '左内开', amount: '3' },
    prefab,
  );
  const shown = config.rightData.map(({ order_column_name }) => order_column_name);
  expect(shown).not.toContain('order_type');
  expect(shown).toEqual(expect.arrayContaining(['guige', 'kaixiang', 'remark']));
  // A change keeps what it has, and nothing is picked that nobody has chosen.
  expect(config.getSelData()).toMatchObject({
    order_type: '成套门',
    menshan: '子母门',
    banhou: '0.8/0.6',
    qmenbhd: '0.8',
    kaixiang: '左内开',
    huase: '',
    suoju: '',
    amount: '3',
  });
  expect(callsTo('ConfigAttriurl')[0]!.url).toContain(
    'ConfigAttriurl/appver/v1//page/1/pagesize/20/token/project-u1',
  );
});

test('the rules of the door type follow the picks, and never those three that decide', async () => {
  const { required, pick, config } = await open({ door_type: 'M7' });
  const columns = ['order_type', 'menshan', 'door_style', 'suoju', 'qiangti', 'peijian', 'remark'];
  expect(required(...columns)).toEqual([1, 1, 1, 1, 1, 1, 0]);
  await pick('suoju', '霸王锁');
  await pick('menshan', '单门');
  await pick('door_style', '欧式');
  await pick('order_type', '单订门框');
  expect(required(...columns)).toEqual([1, 1, 1, -1, 1, 0, 0]);
  expect(config.getSelData()).toMatchObject({ order_type: '单订门框', menshan: '单门', suoju: '' });
  await pick('order_type', '成套门');
  expect(required(...columns)).toEqual([1, 1, 1, 1, 1, 0, 0]);
});

test('what is typed takes the place of the pick, which comes back, and the size stays within the contract', async () => {
  const { config, problem, pick } = await open({
    door_type: 'M4',
    guige: '2100*900',
    maxProductNum: '10',
    amount: 3,
  });
  expect(problem()).toBe('请将必选参数选择完整');
  for (const column of ['menshan', 'door_style', 'menkuang', 'huase', 'kaixiang', 'biaomcl', 'jiaolian']) {
    await pick(column, '任选');
  }
  for (const column of ['huoboli', 'lcboli']) config.onInputItem('无', config.find(column)!);
  const size = (text: string) => config.onInputItem(text, config.find('guige')!);
  size('2000*800');
  expect(problem()).toBe('');
  size('1999*900');
  expect(problem()).toBe('下单规格不在合同规格范围内！');
  size('2100x900');
  expect(problem()).toBe('输入的规格格式不对');
  size(' ');
  expect(config.getSelData().guige).toBe('2100*900');
  size('2050*850');
  size('');
  await pick('guige', '2100*900');
  expect(config.getSelData().guige).toBe('2100*900');

  config.changeNumPrice(50);
  expect(config.getSelData().amount).toBe('13');
  expect(problem()).toBe('最多可下单13樘');
});

test('a search or a refresh that fails costs no pick', async () => {
  const { config, pick, said } = await open({ door_type: 'M7' });
  const row = () => config.find('kaixiang')!;
  await pick('kaixiang', '左内开');
  backend.faults.answer('getConfigAttriurl', refuse('服务器繁忙'));
  await config.searchFromServer('右', row());
  backend.faults.answer('/ConfigAttriurl', new Response('<html>'));
  await config.chooseItem(undefined, row());
  expect(said).toEqual(['服务器繁忙', '服务器解析错误']);
  expect(row()).toMatchObject({ fetchErr: true, loaded: true, selData: [{ attri_name: '左内开' }] });
  await config.chooseItem(undefined, row());
  expect(row()).toMatchObject({ fetchErr: false, selData: [{ attri_name: '左内开' }] });
  expect(row().data.length).toBeGreaterThan(1);
});
