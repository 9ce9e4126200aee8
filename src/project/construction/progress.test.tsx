import { cleanup, screen, waitFor } from '@testing-library/react';
import { Format } from '@/base/constStr';
import { doorsIn } from '../../../backend/project/construction/doors';
import { refuse } from '../../../backend/service';
import { press, scrollToEnd, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const send = (text: string) => press(text);

const project = { pjId: 101, pjName: '金华万达广场二期' };

test('doors that are counted by hand stand in the chart of their building', async () => {
  const urls = await enter('project', '/project/building', 'u1');
  const floor = { id: 10102, building: '2号楼' };
  backend.faults.answer('listPersonnel', refuse('人员维护中'));
  await startApp({ as: 'u1', at: 'addProgress', params: { ...project, urls, floor } });
  await see('人员维护中');
  await tap('点击刷新');
  await see('赵铁柱/13900000001');
  await send('确定');
  await see('请录入完整信息');
  await tap('FM-2100');
  await type('搜索产品序号', '2050');
  await tap('RH-2050');
  await type('输入安装数量', '30');
  backend.faults.answer('addProgress', refuse('楼栋已锁定'));
  await send('确定');
  await see('楼栋已锁定');
  await send('确定');
  await see('提交成功');
  await see('FM-2100');
  const [, { data }] = await bodiesTo('addProgress');
  expect(data).toEqual({
    doortypeid: 'FDM',
    installer: '赵铁柱',
    installId: 1,
    installNum: '30',
    projectid: 101,
    install_time: Format(new Date(), 'yyyy-MM-dd'),
    buildId: 10102,
    yzorderid: 9002,
    projectXh: 'RH-2050',
  });

  cleanup();
  const charts = await enter('project', '/project/ProgressList', 'u1');
  await startApp({ as: 'u1', at: 'ProgressList', params: { ...project, urls: charts } });
  await tap('2号楼');
  await see('30');
  expect(screen.getAllByText('100')).toHaveLength(1);
  await scrollToEnd();
  await see('500');
  await tap('30');
  await see('合同数量(96)');
  await waitFor(() => expect(screen.getAllByText('30')).toHaveLength(1 + 5));
});

test('what was done at a door keeps its place among the steps', async () => {
  const urls = await enter('project', '/project/progressWhList', 'u1');
  const done = [{ processname: '五金安装', create_byname: '周敏' }];
  doorsIn(backend.world).set('1', { project: '101', building: '1', productXh: 'FM-2100', done });
  await startApp({ as: 'u1', at: 'progressWhList', params: { ...project, urls } });
  await tap('FM-2100');
  await see('长按并拖动');
  await send('确定');
  await see('提交成功');
  const [{ data }] = await bodiesTo('setprourl');
  expect(data).toMatchObject({ projectid: 101, productXh: 'FM-2100', template_id: 7, fix_mode: '1' });
  expect(data.process).toEqual([3, 1, 2, 4, 5].map((id) => expect.objectContaining({ id })));

  cleanup();
  const { setprourl: _, ...looks } = urls;
  await startApp({ as: 'u1', at: 'progressWhList', params: { ...project, urls: looks } });
  await tap('RH-2050');
  await see('自检');
  await seeNot('确定');
});
