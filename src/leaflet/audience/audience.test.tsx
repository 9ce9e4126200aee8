import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { LeafletAssignEntry } from './records';

const openAssignment = async () =>
  startApp({
    as: 'u1',
    at: 'MicroLeafletAppoint',
    params: { id: 2, urls: await enter('microLeaflet', '/leaflets/people', 'u1') },
  });

/** Ticks one of the departments at the top of the tree. */
const tickDepartment = async (which: number) => {
  await tap('部门');
  const boxes = await screen.findAllByRole('checkbox', { hidden: true });
  await act(async () => boxes[which]!.click());
  await pressBack();
};

const isTicked = (name: string) =>
  screen.getByRole('checkbox', { name, hidden: true }).getAttribute('aria-checked') === 'true';

const lastAssigned = async () => (await bodiesTo('/assignLeaflet')).at(-1) as LeafletAssignEntry[];

const staffAsked = () =>
  callsTo('/getUserBydept').map(({ url }) => Object.fromEntries(new URL(url).searchParams));

describe('the list of the staff', () => {
  test('ticks "全选" only for exactly those that are found, and replaces the choice by them', async () => {
    await openAssignment();
    await tap('姓名');
    await see('请先选择部门！');
    expect(callsTo('/getUserBydept')).toHaveLength(0);
    await tickDepartment(0);
    await tap('姓名');
    for (const person of [/^ZL0001-周敏/, /^ZL0002-/, /^ZL0003-/]) await tap(person);
    await type('搜索关键字', '1010');
    await tapLabel('搜索');
    await seeNot(/^ZL0004-/);
    await see('显示(已选3)');
    expect(isTicked('全选')).toBe(false);
    await tap('全选');
    expect(isTicked('全选')).toBe(true);
    await seeNot(/周敏,/);
    await tap('全选');
    await see('显示(已选0)');
  });

  test('follows the post that is chosen in it, and ends its search', async () => {
    await openAssignment();
    await tickDepartment(0);
    await tap('姓名');
    await type('搜索关键字', '周敏');
    await tapLabel('搜索');
    await seeNot(/^ZL0002-/);
    await tap('岗位');
    await type('搜索岗位', '客户');
    await seeNot('内勤');
    await tap('大客户经理');
    await see(/^ZL0003-/);
    expect(staffAsked().at(-1)).toMatchObject({ searchKey: '', dutyGradeName: '大客户经理', pageSize: '40' });
    await tap('岗位');
    await tap('全部');
    await see(/^ZL0002-/);
    expect(staffAsked().at(-1)).not.toHaveProperty('dutyGradeName');
  });
});

test('who is removed with his department is not assigned, and namesakes are told apart', async () => {
  await openAssignment();
  await tickDepartment(0);
  await tickDepartment(2);
  await tap('姓名');
  await tap(/^ZL00099-周敏/);
  await type('搜索关键字', 'ZL10104');
  await tapLabel('搜索');
  await tap(/^ZL10104-/);
  await pressBack();
  await tickDepartment(2);
  await tap('不限制');
  await press('提交');
  await see('提交成功');
  const sent = await lastAssigned();
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({
    userNo: 'ZL00099',
    userPhone: '13900000099',
    sharePeriodType: 1,
    leafletId: 2,
    firstDeptName: '华东大区',
  });
  // The list of the leaflet's people takes the place of the form.
  expect(nav.current()).toBe('MicroLeafletAppointList');
});

test('an assignment becomes a group, whose people bring nothing of it along', async () => {
  await openAssignment();
  await tickDepartment(0);
  await tap('姓名');
  await tap(/^ZL0002-陈国强/);
  await pressBack();
  await tap('选择分享时段');
  await press('提交');
  await see('请选择分享开始时间');
  for (const end of ['开始日期', '截止日期']) {
    await tapLabel(end);
    await tap('确定');
  }
  await press('提交');
  await see('提交成功');
  expect((await lastAssigned())[0]).toMatchObject({ sharePeriodType: 2, shareEndDate: expect.any(String) });

  await tapLabel('指派');
  await tap('添加到分组');
  await see('新建分组');
  await type('请输入分组名称', '县级代理');
  backend.faults.answer('/addLeafletGroup', refuse('分组名称重复'));
  await press('提交');
  await see('分组名称重复');
  await press('提交');
  await see('添加成功');
  expect((await bodiesTo('/addLeafletGroup')).at(-1)).not.toHaveProperty('id');
  await pressBack();

  await tap('分组');
  await tap('县级代理');
  await tap('不限制');
  await press('提交');
  // The list that led to the form shows what is new.
  await waitFor(() => expect(screen.getAllByText('无限制')).toHaveLength(2));
  const [entry] = await lastAssigned();
  expect(entry).toMatchObject({ userName: '陈国强', leafletId: 2, sharePeriodType: 1 });
  expect(entry).not.toHaveProperty('shareStartDate');
  expect(entry).not.toHaveProperty('shareEndDate');
});

test('a group is changed, and the list of the groups shows it', async () => {
  await startApp({
    as: 'u1',
    at: 'MicroLeafletAppointGroupList',
    params: { urls: await enter('microLeaflet', '/leaflets/people', 'u1') },
  });
  await tap('华东骨干');
  await see('编辑分组');
  await type('请输入分组名称', '华东精英');
  await press('提交');
  await see('修改成功');
  await see('华东精英');
  const [body] = await bodiesTo('/updateLeafletGroup');
  expect(body).toMatchObject({ id: 1, deptId: '11,12,12-销售部' });
});

test('an assignment is withdrawn, and the rest of the list stays as it was narrowed', async () => {
  const callback = jest.fn();
  await startApp({
    as: 'u1',
    at: 'MicroLeafletAppointList',
    params: { id: 2, callback, urls: await enter('microLeaflet', '/leaflets/people', 'u1') },
  });
  await tap('取消');
  await see('取消成功');
  await see('已取消');
  expect(callback).toHaveBeenCalledTimes(1);
  await tap('全部');
  await tap('未分享');
  await see('暂无数据');
  expect((await bodiesTo('/assignDetailList')).at(-1)).toMatchObject({ leafletId: 2, state: '0' });
});
