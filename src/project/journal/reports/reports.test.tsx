import { screen } from '@testing-library/react';
import { refuse } from '../../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../../tests/backend';
import { enter } from '../../../../tests/systems';

async function openReports(params: object = {}) {
  const urls = await enter('project', '/project/IDIndex', 'u1');
  await startApp({ as: 'u1', at: 'IDIndex', params: { urls, pjId: 101, pjName: '万达', ...params } });
  await see('RB20270002');
}

test('a report from the basement is opened again as it was sent', async () => {
  await openReports();
  await tapLabel('添加');
  await tap('请选择安装姓名');
  await tap('张师傅');
  await pressBack();
  await see('请选择安装姓名');
  await tap('请选择安装姓名');
  for (const name of ['李师傅', '王师傅']) await tap(name);
  await tap('确定');
  await see('王师傅');

  await tap('楼栋-单元-楼层');
  await tap('1幢-1单元-2层');
  await tap('请选择安装日期');
  await tap('确定');
  await tap('请选择产品类别');
  await tap('入户门');
  await tap('请选择工序名称');
  await tap('安装');
  await tap('请选择工序细分');
  await tap('搬运上楼');
  await type('请输入安装序号', 'AZ1');
  await tap('正常费用');
  await type('起始楼层', '-1');
  const submit = async () => {
    await press('确定');
  };
  await submit();
  await see('距离单位/起止楼层/小时/天不符合规范!');
  await type('终止楼层', '3');
  await type('请输入 (正整数) 安装数量', '1.5');
  await submit();
  await see(/必须为正整数/);
  await type('请输入 (正整数) 安装数量', '5');
  await tapLabel('添加');
  await see(/请输入具体规格/);
  await submit();
  await see('提交成功');
  const [{ data }] = await bodiesTo('daylogadd');
  expect(data).toMatchObject({
    measurement_value: '-1-3',
    dealer: ['李师傅', '王师傅'],
    project_id: 101,
    unit_price: '2',
    specList: [{ guige: '', num: '5', avg_num: '2.50' }],
  });
  expect(data).not.toHaveProperty('startFloor');

  await tapLabel('修改', 0);
  const floors = ['起始楼层', '终止楼层'].map(
    async (hint) => (await screen.findByPlaceholderText<HTMLInputElement>(hint)).value,
  );
  expect(await Promise.all(floors)).toEqual(['-1', '3']);
});

test('a report that does not arrive can not be changed', async () => {
  await openReports();
  backend.faults.answer('daylogdetail', replyWith(null));
  await tapLabel('修改', 0);
  await see(/该日报不存在/);
  expect(screen.queryByText('安装序号')).toBeNull();
});

test('one tick stands for all rows of a report', async () => {
  await openReports();
  await tapLabel('选择', 0);
  await see('已选(1)');
  expect(screen.getAllByRole('checkbox', { name: '选择', checked: true })).toHaveLength(2);
  await tap('项目经理审核');
  await tap('确认');
  await seeNot(/^已选/);
  expect(await bodiesTo('daylogcheck')).toEqual([
    { data: { list: ['RB20270001'], result: 1, remark: '', type: '1' } },
  ]);
});

test('who is refused since a colleague was quicker audits the rest with the same remark', async () => {
  await openReports();
  for (const row of [0, 2]) await tapLabel('选择', row);
  await see('已选(2)');
  await tap('项目经理审核');
  await type(/^请输入审核意见/, '数量相符');
  const { data } = await (await fetch(callsTo('dayloglist')[0]!.url)).json();
  for (const row of data.list) row.check_flag &&= row.batch !== 'RB20270001';
  backend.faults.answer('dayloglist', replyWith(data));
  backend.faults.answer('daylogcheck', refuse('RB20270001已审核'));
  await tap('确认');
  await see('已选(1)');
  await tap('确认');
  await seeNot(/^已选/);
  const [, second] = await bodiesTo('daylogcheck');
  expect(second.data).toMatchObject({ list: ['RB20270002'], remark: '数量相符' });
});

test('who takes "全选" back under a filter has ticked nothing behind it', async () => {
  await openReports();
  await tap('全选');
  const { data } = await (await fetch(callsTo('dayloglist')[0]!.url)).json();
  backend.faults.answer('dayloglist', replyWith({ ...data, list: data.list.slice(-3) }));
  await tapLabel('筛选');
  await tap('金华基地');
  await tap('筛选');
  await seeNot('RB20270002');
  await tap('取消全选');
  await seeNot(/^已选/);
});

test('what is ticked can be dropped where a filter finds nothing', async () => {
  await openReports();
  await tapLabel('选择', 0);
  const { data } = await (await fetch(callsTo('dayloglist')[0]!.url)).json();
  backend.faults.answer('dayloglist', replyWith({ ...data, list: [] }));
  await tapLabel('筛选');
  await tap('金华基地');
  await tap('筛选');
  await seeNot('RB20270002');
  await tap('清空选择');
  await tap('项目经理审核');
  await see('请选择待审核的记录！');
});

test('the filter opens as it was confirmed, and emptying it alone changes nothing', async () => {
  await openReports();
  const lastQuery = () => Object.fromEntries(new URL(callsTo('dayloglist').at(-1)!.url).searchParams);
  await tapLabel('筛选');
  await tap('金华基地');
  await tap('筛选');
  await seeNot('RB20270002');
  expect(lastQuery()).toMatchObject({ base_name: '金华基地' });

  await tapLabel('筛选');
  await tap('筛选');
  expect(lastQuery()).toMatchObject({ base_name: '金华基地' });

  const count = callsTo('dayloglist').length;
  await tapLabel('筛选');
  await tap('重置');
  await pressBack();
  expect(callsTo('dayloglist')).toHaveLength(count);
  await tapLabel('筛选');
  await tap('重置');
  await tap('筛选');
  await see('RB20270002');
  expect(lastQuery()).not.toHaveProperty('base_name');
});

test('a message leads to its report', async () => {
  await openReports({ batch: 'RB20270002' });
  expect(screen.queryByText('RB20270003')).toBeNull();
});
