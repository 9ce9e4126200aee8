import { act, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { press, scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';

// Its page needs a real browser.
jest.mock('@/ui/web/AutoResizeHeightWebView', () => ({ AutoResizeHeightWebView: () => null }));

const urls = () => backend.world.urls('/cooperation');

const pathsTo = (name: string) =>
  callsTo(`/cooperation/${name}`).map(({ url }) =>
    decodeURIComponent(url)
      .split(name)[1]!
      .replace(/\/token\/[^/]+/, ''),
  );

/** With the home below, whose menu says that points are taken off. */
const open = async () => {
  await startApp({ as: 'u1', at: 'fjDataList', params: { urls: urls() }, overHome: true });
  await screen.findAllByText('滨江花园三期4');
};

const submit = () => press('提交');

test('a building is inspected, and the list shows it in place', async () => {
  await open();
  await scrollToEnd(0);
  await waitFor(() => expect(pathsTo('getFjList')).toHaveLength(3));
  await tapLabel('新增飞检');
  await submit();
  await see('请录入完整信息');
  await tap('项目名称');
  await type('搜索项目名称', '医院23');
  await tapLabel('搜索');
  await tap('宁波东部新城医院23');
  for (const [hint, text] of [
    ['请输入楼栋', "1号楼 & O'N"],
    ['请输入楼层', '-1'],
    ['请输入陪检人员', '李工'],
  ] as const) {
    await type(hint, text);
  }
  await tap('检测日期');
  await tap('确定');
  backend.faults.answer('/add_editFeijian', refuse('请勿重复提交'));
  await submit();
  await see('请勿重复提交');
  expect(screen.getByDisplayValue("1号楼 & O'N")).toBeTruthy();
  await submit();
  await see('提交成功');
  await waitFor(() => expect(pathsTo('getFjList')).toContain('/isMine/1/page/1/pagesize/40'));

  const sent = await bodiesTo('/add_editFeijian');
  expect(sent).toHaveLength(2);
  expect(sent[1].data).toMatchObject({
    projectId: 2024,
    biduserphone: '13800000002',
    projectName: '宁波东部新城医院23',
    build: "1号楼 & O'N",
    floor: '-1',
    pjPerson: '李工',
    remark: '',
    img: [],
  });
  // The last item always costs a point.
  expect(sent[1].data.scoreItem[0].items.map((item: { getScore: number }) => item.getScore)).toEqual([
    0, 0, 1,
  ]);
});

test.each([
  ['取消', '飞检详情', '/answer/0/id/f5/appver/v2'],
  ['确定', '编辑飞检', '/operate/edit/answer/1/id/f5/appver/v2'],
])('a changed template: %s leads to %s', async (answer, title, path) => {
  await open();
  await act(async () => screen.getAllByText('滨江花园三期4')[0]!.click());
  await see(/评分项发生变动/);
  await tap(answer);
  await see('得分:7 / 剩余可扣:');
  await see(title);
  expect(pathsTo('getFjDetail')).toEqual(['/operate/edit/id/f5/appver/v2', path]);
  expect(screen.queryAllByText('提交')).toHaveLength(answer === '确定' ? 1 : 0);
});

test('a project shows its inspections', async () => {
  await startApp({ as: 'u1', at: 'fjDetail', params: { urls: urls(), id: 'f1', state: '已飞检' } });
  await see('飞检详情');
  await see('飞检信息');
  await tap('详情');
  await see('门框垂直度');
});

test('a subcontractor sees his own rating and projects alone', async () => {
  await startApp({ as: 'u2', at: 'fbsList', params: { urls: urls(), role: '1' }, overHome: true });
  await see('陈国强');
  await see('91.5分');
  await tap('上季度统计');
  await see('90分');
  expect(pathsTo('getFjProjectsList')).toEqual(['/customerphone/13800000002/page/1/pagesize/20']);
  await tap(/^1 滨江花园三期/);
  await see('滨江花园三期 / 14.5');
  await see('安装质量【10分】');
  await see('-2');
});

test('without a phone the projects of nobody are asked for', async () => {
  await startApp({ as: 'u1', at: 'fbsList', params: { urls: urls(), rowData: { fbsName: '王师傅' } } });
  await see(/暂无/);
  expect(pathsTo('getFjProjectsList')).toEqual(['/customerphone/null/page/1/pagesize/20']);
});

test('a notice is praised once', async () => {
  await startApp({ as: 'u1', at: 'projectYwInfoList', params: { urls: urls() } });
  await tap('关于滨江花园三期入户门安装中标结果的公示');
  await see('产品检测报告.pdf');
  expect(screen.queryByText('空.pdf')).toBeNull();
  backend.faults.answer('/praise', refuse('，请稍后再试'));
  await tapLabel('点赞');
  await see('点赞失败，请稍后再试');
  await tapLabel('点赞');
  await see('点赞成功！');
  await tapLabel('点赞');
  await see('您已经点过赞了！');
  expect(callsTo('/praise')).toHaveLength(2);
  await tapLabel('返回');
  await seeNot('产品检测报告.pdf');
});
