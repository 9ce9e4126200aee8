import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import {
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
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { isSameCompany } from './commonRows';
import type { ProjectReportRecord } from './filing';

const open = async (as = 'u1') => {
  await startApp({ as, at: 'projectReport', params: { url: 'http://localhost/demo/filing/entry' } });
  await see('金华万达广场二期');
};

const searches = () => callsTo('getReportList').map(({ url }) => new URL(url).searchParams);
const lastSearch = () => searches().at(-1)!;

/** Taps the first button of this name, or another one. */
const tapButton = async (text: string, which = 0) => {
  const target = (await screen.findAllByText(text, { selector: '[role=button] *, [role=radio] *' }))[which]!;
  await act(async () => void fireEvent.click(target));
};

const choose = async (...chips: string[]) => {
  for (const chip of chips) await tap(chip);
};

const chooseMenus = async () => {
  for (const text of ['报备人级别', '分公司', '业务类型', '直营', '开发类型', '自主开发']) await tap(text);
};

test('a deleted filing brings all shown pages in one request, and scrolling goes on behind them', async () => {
  await open();
  await scrollToEnd();
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(2));
  await see(/广场二期 17 标/);
  await tapButton('删除');
  await tap('关闭');
  expect(callsTo('delReportUrl')).toEqual([]);
  await tapButton('删除');
  await see('即将删除该报备，是否确定？');
  await tap('确定');
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(3));
  expect(await bodiesTo('delReportUrl')).toEqual([{ data: { report_id: 301 } }]);
  expect([lastSearch().get('page'), lastSearch().get('pagesize')]).toEqual(['1', '40']);
  await seeNot('金华万达广场二期');
  await scrollToEnd();
  await waitFor(() => expect(lastSearch().get('page')).toBe('3'));
  expect(lastSearch().get('pagesize')).toBe('20');
});

test('every filter searches once, and a typed text only when it is searched for', async () => {
  await open();
  await type('搜索关键字', ' 酒店 & ');
  await tap('开票需求');
  await tap('提前开票');
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(2));
  expect(Object.fromEntries(lastSearch())).toMatchObject({ querykey: '酒店 &', invoicingDemand: '2' });
  expect(lastSearch().has('state')).toBe(false);
  await tap('提前开票');
  await tap('全部');
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(3));
  expect(lastSearch().has('invoicingDemand')).toBe(false);
  await type('搜索关键字', '');
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(4));
  await type('搜索关键字', '医院');
  await type('搜索关键字', '');
  expect(callsTo('getReportList')).toHaveLength(4);
});

test('a renewal waits for the progress, and its dialog stays after a refusal', async () => {
  await open();
  await tapButton('续期');
  await tap('确定续期');
  expect(screen.queryByText('是否确认续期？')).toBeNull();
  await choose('招投标');
  await tap('确定续期');
  await see('是否确认续期？');
  await tap('取消');
  backend.faults.answer('renewalUrl', refuse('已过期'));
  for (let tries = 0; tries < 2; tries += 1) {
    await tap('确定续期');
    await see('是否确认续期？');
    await tap('确定');
    if (!tries) await see('已过期');
  }
  await seeNot('确定续期');
  expect(await bodiesTo('renewalUrl')).toEqual(Array(2).fill({ data: { id: 304, project_progress: 3 } }));
});

test('a conflict is looked for only with a region and a keyword, and half of an address is told', async () => {
  await open();
  await tap('冲突查询');
  const hint = '请选择省市区后输入关键字查询';
  await see(hint);
  await type('搜索关键字', '万达');
  await tapLabel('搜索');
  await tap('省市区/县');
  expect(callsTo('getReportList')).toHaveLength(1);
  for (const region of ['浙江省', '金华市', '金东区']) await tap(region);
  await waitFor(() => expect(screen.getAllByText('东市南街....')).toHaveLength(16));
  expect(Object.fromEntries(lastSearch())).toMatchObject({ address: '浙江省金华市金东区', query_all: '1' });
  await type('搜索关键字', '没有的工程');
  await tapLabel('搜索');
  await see('初步判断无冲突');
  // Nobody has searched for this one.
  await type('搜索关键字', '没有的工程二期');
  await see(hint);
  await seeNot('初步判断无冲突');
  for (const data of [null, { count: 3, list: [] }]) {
    backend.faults.answer('getReportList', replyWith(data));
    await tapLabel('搜索');
    await see('数据获取失败');
  }
  backend.faults.answer('getReportList', replyWith({ count: 0, list: null }));
  await tapLabel('搜索');
  await see('初步判断无冲突');
  await type('搜索关键字', '');
  await see(hint);
});

test('a filing is checked from top to bottom, and sent again once the user has confirmed', async () => {
  await open();
  await tap('新增');
  await type('请输入工程名称', '金华万达广场二期');
  await press('提交');
  await see('请选择工程地址的省市县！');
  await tap('工程地址');
  for (const region of ['浙江省', '金华市', '金东区']) await tap(region);
  await type('请输入详细地址', '东市南街1号，2号');
  await choose('其他', '个人', '招投标', '分批开票');
  await press('提交');
  await see('请输入其他建筑分类');
  await type('请输入其他建筑分类', '冷库');
  await press('提交');
  await see('请输入分批开票原因');
  await type('请输入分批开票原因', "甲方's");
  await choose('进户门', '人防门');
  await type('请输入承接楼栋范围', '1；2');
  await type('请输入建设单位', '万达');
  await type('请输入总包单位', '万达 ');
  await tap('项目负责人');
  await tap('刘经理2-11002');
  await chooseMenus();
  await press('提交');
  await see('建设单位不能与总包单位相同！');
  await type('请输入总包单位', '中天');
  await press('提交');
  await see('配套产品中防火窗选项未选择');
  await tapButton('不开发');
  await press('提交');
  await see('请输入配套产品中防火窗不开发的原因');
  await type(/^\(必填\)/, '已有');
  expect(callsTo('editReportUrl')).toEqual([]);

  backend.faults.answer('editReportUrl', refuse('该工程已有报备', -3));
  await press('提交');
  await see('该工程已有报备');
  backend.faults.answer('editReportUrl', refuse('仍有冲突', -3));
  await tap('确定提交');
  await see('仍有冲突');
  expect(screen.queryByText('确定提交')).toBeNull();
  await press('提交');
  await tap('确定提交');
  await see('操作成功');

  const [first, second, , last] = (await bodiesTo('editReportUrl')).map(({ data }) => data);
  expect(first).toMatchObject({
    is_confirm: 1,
    build_class: '其他',
    build_type: '其他-冷库',
    invoicing_demand: 3,
    manager: '刘经理2',
    project_content: '进户门；人防门',
    building_range: '1;2',
    project_address: '东市南街1号,2号',
    country: '金东区',
    reporter_level: { id: 2, name: '分公司' },
  });
  expect(first.supporting_product[0]).toMatchObject({ value: '不开发', reason: '已有' });
  expect([second, last]).toEqual(Array(2).fill({ ...first, is_confirm: 0 }));
});

test('an edited filing keeps what nobody changed, and drops a reason that is not needed any more', async () => {
  await open();
  await tapButton('编辑', 1);
  expect(await screen.findByDisplayValue('甲方要求')).toBeTruthy();
  await choose('无需提前开票');
  // This one was filed without them.
  await type('请输入承接楼栋范围', '7 号楼');
  await tapButton('开发');
  await chooseMenus();
  backend.faults.answer('editReportUrl', replyWith(null));
  await tap('提交');
  await see('修改成功');
  const [{ data }] = await bodiesTo('editReportUrl');
  expect(data).toMatchObject({
    report_id: 302,
    build_type: '住宅-高层',
    project_content: '进户门；防火门',
    invoicing_demand: 1,
    invoicing_remark: '',
    building_range: '7 号楼',
  });
  expect(data.supporting_product[0]).toMatchObject({ value: '开发' });
  expect(data.supporting_product[0]).not.toHaveProperty('reason');
});

test('an edited filing keeps what no menu offers', async () => {
  const withoutMenus = { urls: backend.world.urls('/filing'), user_info: { is_show: 1 } };
  backend.faults.answer('/filing/entry', replyWith(withoutMenus));
  await open();
  await tapButton('编辑');
  await see('报备人级别');
  await press('提交');
  await waitFor(() => expect(callsTo('editReportUrl')).toHaveLength(1));
  expect(await bodiesTo('editReportUrl')).toMatchObject([
    {
      data: {
        reporter_level: { id: 2, name: '分公司' },
        business_type: { id: 1, name: '直营' },
        developType: { id: 1, name: '自主开发' },
      },
    },
  ]);
});

test('a company is the same in both spellings', () =>
  expect(isSameCompany('万达，置业', '万达,置业 ')).toBe(true));

test('a project is filed again with fresh answers, and what its filing lacks is asked for', async () => {
  await open();
  await tapButton('再次提交');
  await press('再次报备');
  await see('请选择工程进度！');
  await choose('招投标', '提前开票', '住宅', '个人');
  await press('再次报备');
  await see('请输入提前开票原因');
  await type('请输入提前开票原因', '急');
  await press('再次报备');
  await see('请选择具体的建筑分类！');
  await choose('别墅', '公共建筑');
  await press('再次报备');
  await see('请选择具体的建筑分类！');
  await choose('医院', '无需提前开票');
  await press('再次报备');
  await see('请确认是否再次报备？');
  await tap('确定');
  await see('提交成功');
  const [{ data }] = await bodiesTo('editReportUrl');
  expect(data).toMatchObject({
    again_report: '1',
    report_id: null,
    project_progress: 3,
    build_type: '公共建筑-医院',
    invoicing_remark: '',
    customer_type: '个人',
    main_contractors: '中天建设集团',
  });
});

test('after a lost answer a project is filed again only after a question, also after a restart', async () => {
  const fileAgain = async () => {
    await open();
    await tapButton('再次提交');
    await choose('招投标', '无需提前开票', '住宅', '个人', '高层');
    await press('再次报备');
  };
  loseReplyTo('editReportUrl');
  await fileAgain();
  await tap('确定');
  await see(/网络中断/);
  cleanup();
  await fileAgain();
  await see(/没有收到答复/);
});

test('a conflict audit that passes names the next auditor, and one that refuses does not', async () => {
  await open('u4');
  await tapButton('开票审核');
  await screen.findByText('通过', { selector: '[aria-checked=true] *' });
  expect(screen.queryByText('开票审核人')).toBeNull();
  await pressBack();
  // It was refused before, and wants invoices.
  await tapButton('冲突审核', 1);
  await screen.findByDisplayValue('与已有报备重复');
  await type('请输入审核意见...', '');
  await press('确定');
  await see('请输入审核意见');
  await choose('通过');
  await press('确定');
  await see('请选择开票审核人');
  await tap('开票审核人');
  await tap('何勇');
  await choose('不通过');
  await type('请输入审核意见...', '重复');
  backend.faults.answer('checkReportUrl', refuse('服务器繁忙'));
  await press('确定');
  await see('服务器繁忙');
  await choose('通过');
  await see('何勇');
  await press('确定');
  await waitFor(() => expect(callsTo('getReportList')).toHaveLength(2));
  const decision = { id: 303, reporter_remark: '重复' };
  const next = { check_user_name: '何勇', check_user_phone: '13800000005' };
  expect(await bodiesTo('checkReportUrl')).toEqual([
    { data: { ...decision, report_state: '2' } },
    { data: { ...decision, report_state: '1', ...next } },
  ]);
});

test('a filing that was corrected passes without the reason for which it was refused before', async () => {
  const corrected = { report_id: 301, report_state_value: 0, checked_remark: '与已有报备重复' };
  await startApp({
    as: 'u4',
    at: 'approvalProjectReport',
    params: {
      urls: backend.world.urls('/filing'),
      rowData: { ...corrected, invoicing_demand: 1 } as ProjectReportRecord,
      callback: () => {},
    },
  });
  await tap('通过');
  await press('确定');
  await waitFor(async () =>
    expect(await bodiesTo('checkReportUrl')).toMatchObject([{ data: { reporter_remark: '' } }]),
  );
});

test('a filing that is known by its id alone is fetched, and can only be looked at', async () => {
  const url = 'http://localhost/demo/filing/getReport';
  backend.faults.answer('getReport', refuse('服务器繁忙'));
  await startApp({ as: 'u1', at: 'reportDetail', params: { url, id: 302, reportAgain: true } });
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('BB2027101');
  expect(screen.queryByText('再次报备')).toBeNull();
});
