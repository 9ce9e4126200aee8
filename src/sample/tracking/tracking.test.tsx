import { act, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { SampleDropDownData } from './sample';

const project = '杭州云栖花园1期';

const openProjects = async () => {
  const urls = await enter('yp', '/samples', 'u1');
  await startApp({ as: 'u1', at: 'SampleManageIndex', params: { urls } });
  await see(project);
};

const openProject = async (dropDownData?: SampleDropDownData) => {
  const urls = await enter('yp', '/samples', 'u1');
  const params = { urls, rowData: { project_name: project }, dropDownData };
  await startApp({ as: 'u1', at: 'sampleProjectList', params });
  await see('YP270001');
};

/** What the newest call for these rows was narrowed to. */
const narrowedTo = (list: string, ...names: string[]) => {
  const { searchParams } = new URL(callsTo(`/${list}`).at(-1)!.url);
  return names.map((name) => searchParams.get(name));
};

const openSample = async (number: string) => {
  await tap(number);
  await see('产品信息');
};

test('only samples to be tracked can be overdue, and the switch keeps its place meanwhile', async () => {
  await openProjects();
  const asked = () => narrowedTo('getProjectName', 'trackStatus', 'expire');
  expect(asked()).toEqual(['请持续跟踪', '0']);
  await tap('超期');
  await seeNot('金华锦绣江南2期');
  expect(asked()).toEqual(['请持续跟踪', '1']);
  await choose('请持续跟踪', '不用跟踪');
  await see('南京星河湾6期');
  expect(asked()).toEqual(['不用跟踪', null]);
  await seeNot('超期');
  await choose('不用跟踪', '请持续跟踪');
  await see(project);
  expect(asked()).toEqual(['请持续跟踪', '1']);
});

test('statuses that failed to load come with a tap on the menu', async () => {
  backend.faults.answer('/getDropDown', refuse('服务器繁忙'));
  await openProjects();
  expect(narrowedTo('getProjectName', 'trackStatus', 'expire')).toEqual(['请持续跟踪', '0']);
  await choose('请持续跟踪', '不用跟踪');
  await see('南京星河湾6期');
});

test('a server without statuses is asked for none', async () => {
  backend.faults.answer('/getDropDown', replyWith({ trackStatusList: [] }));
  await openProjects();
  await see('选择跟踪状态');
  expect(narrowedTo('getProjectName', 'trackStatus', 'expire', 'projectName')).toEqual([null, null, null]);
});

test('the filter takes what is known already, and loads what is missing when it opens', async () => {
  backend.faults.answer('/getDropDown', refuse('服务器繁忙'));
  await openProject({ orderAgencyList: [] });
  await see('获取筛选数据失败：服务器繁忙');
  await tapLabel('筛选');
  await type('请输入订货部门', ' 二部 ');
  await type('请输入客户名称', ' 金华城投 ');
  await tapLabel('超期');
  await tap('确定');
  await seeNot('YP270001');
  await see('YP270002');
  const names = ['trackStatus', 'expire', 'orderAgency', 'orderDept', 'clientName'];
  expect(narrowedTo('getSample', ...names)).toEqual(['请持续跟踪', '1', '', '二部', '金华城投']);
  // What was not confirmed is gone.
  await tapLabel('筛选');
  await tap('不用跟踪');
  await pressBack();
  await tapLabel('筛选');
  await screen.findByDisplayValue('二部');
  await tap('确定');
  expect(narrowedTo('getSample', 'trackStatus')).toEqual(['请持续跟踪']);
  expect(callsTo('/getDropDown')).toHaveLength(2);
});

test('a won tender is pasted into another sample, whose ordered doors stay its own', async () => {
  await openProject({ orderAgencyList: [{ name: '杭州经营部' }] });
  const stored = backend.world.shelf<{ handleInfo: object }[]>('samples', () => []);
  Object.assign(stored[2]!.handleInfo, { signAmount: '129.5000' });
  await openSample('YP270002');
  await tap('粘贴');
  await see('没有复制的商务结果信息');
  await pressBack();
  await openSample('YP270003');
  await tap('复制');
  await see('复制成功');
  await pressBack();
  await openSample('YP270002');
  await tap('粘贴');
  await see('是否粘贴 YP270003 的商务结果信息？');
  await tap('确认粘贴');
  await see('已粘贴');
  await tapLabel('清空中标日期');
  await type('输入中标金额(万元)', '');
  await press('确定');
  await see('提交成功！');
  const [{ data }] = await bodiesTo('/updateSample');
  expect(data).toEqual({
    id: 2,
    deliveryDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    isSample: '是',
    noSampleResult: null,
    isTender: '是',
    usageType: '投标样品',
    result: '已中标',
    failureReason: null,
    winningDate: null,
    winningNum: '860',
    winningAmount: null,
    isSign: '是',
    signDate: expect.any(String),
    signNum: '860',
    signAmount: '129.5000',
    isCompleteBatch: '否',
    orderPlaced: '0',
    noOrder: '540',
    isCompleteOrder: '否',
  });
  // The list is in front again and shows what was saved.
  await see('YP270004');
  expect(callsTo('/getSample')).toHaveLength(2);
});

test('another answer asks for use and result anew, and nothing that it hides is sent', async () => {
  const sayNo = (question: number) => act(async () => screen.getAllByText('否')[question]!.click());
  await openProject();
  await openSample('YP270003');
  await tap('编辑');
  await sayNo(1);
  await seeNot('中标情况');
  await press('确定');
  await see('选择用途分类');
  await sayNo(0);
  await type('请输入不是样品的原因描述…', '客户已付款');
  await press('确定');
  await see('提交成功！');
  const [{ data }] = await bodiesTo('/updateSample');
  expect(Object.entries(data).filter(([, value]) => value !== null)).toEqual([
    ['isSample', '否'],
    ['noSampleResult', '客户已付款'],
    ['id', 3],
    ['deliveryDate', expect.any(String)],
  ]);
});

test.each([
  ['YP270001', '提交成功！'],
  ['YP270002', '请输入原因…'],
])('whoever waits for the result of %s is told: %s', async (number, answer) => {
  await openProject();
  await openSample(number);
  await tap('编辑');
  await press('确定');
  await see('请选择是否是样品');
  await tap('是');
  await tap('是');
  await choose('用途分类', '封样');
  await choose('结果', '等待中');
  await press('确定');
  await see(answer);
});
