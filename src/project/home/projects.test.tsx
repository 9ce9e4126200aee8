import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  freeButtons,
  lookAround,
  press,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

const first = '金华万达广场二期';

const open = async (login: { as?: string } = { as: 'u1' }) => {
  const urls = {
    tokenurl: backend.world.at('/project/token'),
    getlisturl: backend.world.at('/project/list'),
  };
  await startApp({ ...login, at: 'projectList', params: { urls } });
  await see(first);
};

const choose = async (role: 'menuitem' | 'checkbox', name: string) => {
  const option = await screen.findByRole(role, { name });
  await act(async () => option.click());
};

/** What each request to a list asked for. */
const lists = () =>
  callsTo('/project/list').map(({ url }) =>
    decodeURIComponent(url).replace(/.*\/list\/|\/pagesize\/20|\/token\/.*/g, ''),
  );

test('the list brings its own token, narrows down, and pages without a gap', async () => {
  await open();
  expect(callsTo('/project/token')).toHaveLength(1);
  expect(callsTo('/project/list')[0]!.url).toContain('/token/project-u1');
  await type('请输入搜索关键字', '酒店/A');
  await scrollToEnd();
  await see('永康城东安置房 20 标');
  await tapLabel('搜索');
  await see('暂无数据');
  await type('请输入搜索关键字', '');
  await see(first);
  await tap('全部项目');
  await choose('menuitem', '医院');
  await see('武义县人民医院');
  await seeNot(first);
  expect(lists()).toEqual(['page/1', 'page/2', 'searchkey/酒店/A/page/1', 'page/1', 'project_type/4/page/1']);
  await pressBack();
  await open({});
  expect(callsTo('/project/token')).toHaveLength(1);
});

test('the menus of a project open what they know, with all that its screens need', async () => {
  addScreens({ loudongSgList: ({ params }) => <Text>{JSON.stringify(params)}</Text> });
  const building = { label: 'loudongSgList', menuname: '楼栋', url: { listurl: '/buildings' } };
  const data = [
    { label: 'shigong_manager', menuname: '施工', submenus: [building, { label: 'shigong_manager' }] },
    { label: 'orderList', menuname: '别的系统' },
  ];
  await open();
  backend.faults.answer('/project/menu', refuse('菜单维护中'));
  await tap(first);
  await see('菜单维护中');
  backend.faults.answer('/project/menu', replyWith(data));
  await tap('点击刷新');
  await tap('施工');
  expect(screen.queryByText('别的系统')).toBeNull();
  await tap('楼栋');
  const params = JSON.parse((await see(/pjId/)).textContent!);
  expect(params).toEqual({
    pjId: 101,
    pjName: first,
    pjXh: 'XH1',
    title: '楼栋',
    fromPage: 'sgGuanliIndex',
    urls: building.url,
    submenus: building,
  });
});

test('projects go to another manager, those of every search that were ticked', async () => {
  await open();
  await tap('项目移交');
  await tap('业务经理移交');
  await tap('确认');
  await tap('确认');
  await see('请至少选择一个项目');

  await tap('请选择待移交项目');
  await choose('checkbox', '全选');
  await see('已选择20个项目');
  await type('搜索待移交项目', '万达');
  await tapLabel('搜索');
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(2));
  await choose('checkbox', '全选');
  await see('已选择19个项目');
  await pressBack();

  await press('确认');
  await see('请选择新业务经理');
  await tap('新业务经理');
  await choose('menuitem', '陈晓东');
  await tap('业务科室');
  await choose('menuitem', '工程2科');
  backend.faults.answer('businessHandoverUrl', refuse('项目已锁定'));
  await press('确认');
  await see('项目已锁定');
  freeButtons();
  const release = backend.faults.hold('businessHandoverUrl');
  await tapTwice('确认');
  release();
  await see('项目移交成功');
  await see('项目列表');
  const [, body, ...more] = await bodiesTo('businessHandoverUrl');
  expect(more).toEqual([]);
  expect(body.data).toMatchObject({
    type: 'isBusinessHandover',
    name: '陈晓东',
    dept_name: '工程2科',
    domain_id: 2,
    projects: Array.from({ length: 19 }, (_, index) => 102 + index),
  });
  expect(await screen.findAllByText('陈晓东')).not.toHaveLength(0);
});

test.each([
  [{ inventorydetailurl: 'x' }, 1],
  [{}, 0],
])('the journal opens with %j, with or without a stock', async (urls, buttons) => {
  const list = [{ projectid: 1, project_name: first, project_type: '' }];
  backend.faults.answer('/project/list', replyWith({ list, urls, jouralurls: { getListUrl: 'x' } }));
  await open();
  expect(screen.queryAllByText('施工日记账')).toHaveLength(buttons);
  expect(screen.queryByText('基地库存结存汇总')).toBeNull();
  await see('未知项目类型');
});

test('the stock table leads to a department, and a refused export is no success', async () => {
  const opened = jest.spyOn(PluginList, 'openFile').mockImplementation();
  await open();
  await tap('基地库存结存汇总');
  await tap('导出');
  await tap('导出');
  await see('请选择日期');
  await tap('选择日期');
  await tap('确定');
  backend.faults.answer('inventoryExcelOut_url', refuse('导出失败，登录已过期'));
  await tap('导出');
  await see('导出失败，登录已过期');
  expect(opened).not.toHaveBeenCalled();
  await tap('导出');
  await tap('导出');
  await see('导出成功');
  expect(opened).toHaveBeenCalledWith(expect.stringMatching(/基地结存汇总\d{4}-\d\d-\d\d\.xls$/));
  opened.mockRestore();

  lookAround();
  await tap('工程/三科');
  await see('科室库存明细');
  expect(callsTo('inventorydetailurl')[0]!.url).toContain(encodeURIComponent('工程/三科'));
});
