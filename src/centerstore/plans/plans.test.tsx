import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { emitEvent } from '@/base/events';
import type { ScreenProps } from '@/base/nav/routes';
import { setRecord } from '@/base/storage/store';
import { plansOf } from '../../../backend/centerstore/plans';
import { refuse } from '../../../backend/service';
import { pickPhotos } from '../../../tests/album';
import {
  addScreens,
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
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { openCenterStore } from '../../../tests/centerStore';
import { shorten } from '../../../tests/shorten';

jest.mock('expo-image-picker');

let scan: Record<string, any>;
addScreens({
  invoicingindex: ({ params }: ScreenProps) => {
    scan = params;
    return <Text>扫码页面</Text>;
  },
});

const title = '发货需求计划单';
const first = 'XQ20270101045';

/** What the list has asked for, without what never changes. */
const asked = () =>
  callsTo('/getplanlist_url').map(({ url }) => {
    const { page, pagesize, base, office_id, searchkey, state } = Object.fromEntries(
      new URL(url).searchParams,
    );
    return [page, pagesize, base, office_id, state, searchkey].join(' ').trim();
  });

/** The button of a plan in the list. */
const tapOn = async (planno: string, button: string) => {
  const card = (await see(planno)).parentElement!.parentElement!;
  const found = [...card.querySelectorAll('*')].filter((part) => part.textContent === button).at(-1)!;
  await act(async () => void fireEvent.click(found));
};

describe('whose plans', () => {
  test('an office begins with its own first base, and the next time with the last one', async () => {
    await openCenterStore(title);
    await see(first);
    await tap('永康基地');
    await tap('成都基地');
    await waitFor(() => expect(asked()).toEqual(['1 20 201 101', '1 20 202 101']));
    await tap('切换办事处:');
    await tap('温州办事处');
    await waitFor(() => expect(asked().at(-1)).toBe('1 20 201 103'));
  });

  test.each([
    ['a stored choice', { deptid: '202', ownOfficeId: '102' }, '202 102'],
    ['a base that the office has no more', { deptid: '201', ownOfficeId: '102' }, '201 101'],
  ])('%s', async (_, stored, begins) => {
    await setRecord('OpenCenterStorageHistorySelBase_office_u1', stored);
    await openCenterStore(title);
    await waitFor(() => expect(asked()).toEqual([`1 20 ${begins}`]));
  });

  test('a message leads to its plan, in the base that ships it', async () => {
    const url = 'http://localhost/demo/centerstore/setup';
    const params = { url, planNo: 'XQ20270101043', deptId: '202' };
    await startApp({ as: 'u1', at: 'CenterStorageIndex', params });
    await see('XQ20270101043');
    expect(asked()).toEqual(['1 20 202 101  XQ20270101043']);
    await pressBack();
    await seeNot(title);
  });

  test('a base narrows them to an office', async () => {
    await openCenterStore(title, 'u4');
    await see(first);
    await tapLabel('办事处');
    await tap('全部');
    await tapLabel('办事处');
    await tap('宁波办事处');
    await waitFor(() => expect(asked()).toEqual(['1 20 201', '1 20 201 102']));
  });

  test('without a base nothing is asked for', async () => {
    await startApp({ as: 'u1', at: 'CenterStoragePlan', params: { urls: {}, usertype: 'base', base: [] } });
    await see(/^需选择基地！/);
    expect(asked()).toEqual([]);
  });
});

test('a change elsewhere brings back all rows that were shown, and scrolling goes on behind them', async () => {
  await openCenterStore(title);
  await see(first);
  await scrollToEnd();
  await waitFor(() => expect(asked()).toHaveLength(2));
  await type('请输入搜索关键字', '未发送');
  await act(async () => emitEvent('refreshCenterStorageList'));
  await waitFor(() => expect(asked()[2]).toBe('1 40 201 101'));
  await tapLabel('清空');
  expect(asked()).toHaveLength(3);
});

describe('what can be done with a plan', () => {
  test('an audit is refused, passes, and is taken back with a reason that stays until it has served', async () => {
    await openCenterStore(title, 'u4');
    await tapOn(first, '审核');
    backend.faults.answer('/check_plan_url', refuse('库存不足'));
    await type(/审核意见/, '同意');
    await tap('确定');
    await see('操作失败：库存不足');
    await tap('确定');
    await see('操作成功');
    expect((await bodiesTo('/check_plan_url'))[1]).toEqual({
      id: 2,
      checked_state: '1',
      checked_reason: '同意',
    });

    await tapOn(first, '取消审核');
    await tap('确定');
    await see('请输入取消审核的原因！');
    await type('请输入取消审核原因', '数量有误');
    backend.faults.answer('/cancelCheck_url', refuse('该计划单已经装车不能取消审核'));
    await press('确定');
    await see('该计划单已经装车不能取消审核');
    await tap('确定');
    await tapLabel('关闭');
    await tapOn(first, '取消审核');
    await press('确定');
    await waitFor(() => expect(callsTo('/cancelCheck_url')).toHaveLength(2));
    expect((await bodiesTo('/cancelCheck_url'))[1]).toEqual({ id: 2, cancel_check_reason: '数量有误' });
    await waitFor(() => expect(screen.queryByText('取消审核原因')).toBeNull());
  });

  test('an audit does not bring back what its office has deleted meanwhile', async () => {
    await openCenterStore(title, 'u4');
    await see(first);
    const plan = plansOf(backend.world)
      .all()
      .find(({ planno }) => planno === first)!;
    plan.state = 2;
    await tapOn(first, '审核');
    await type(/审核意见/, '同意');
    await tap('确定');
    await see('操作失败：该计划单不是待审核状态');
    expect(plan.state).toBe(2);
  });

  test('a base cancels it and gets it back', async () => {
    await openCenterStore(title, 'u4');
    await tapOn(first, '取消');
    await see('是否确定取消该发货计划单?');
    await tap('确定');
    await see('操作成功');
    await tapOn(first, '恢复');
    await tap('确定恢复');
    await waitFor(() => expect(callsTo('/delete_plan_url')).toHaveLength(2));
    expect(callsTo('/delete_plan_url')[1]!.url).toContain('base=201&recovery=1');
  });

  test('is not done where the server names no address for it', async () => {
    const [{ app, world }, url] = [backend, 'http://localhost/demo/centerstore/setup'];
    const keeper = world.people.find(({ uid }) => uid === 'u4')!;
    const reply = await app.fetch(new Request(`${url}?token=${world.login(keeper)}`));
    const { baseData, usertype } = (await reply.json()).data;
    const urls = { getplanlist_url: baseData.url.getplanlist_url };
    await startApp({ as: 'u4', at: 'CenterStoragePlan', params: { urls, usertype, base: baseData.base } });
    for (const button of ['取消', '审核']) {
      await tapOn(first, button);
      await see('暂无权限操作');
    }
  });

  test('an office neither audits it nor ships it', async () => {
    await openCenterStore(title);
    await see(first);
    for (const button of ['审核', '取消审核', '扫码发货']) expect(screen.queryByText(button)).toBeNull();
  });

  test('its goods are scanned once it is audited, with the plan as a preset', async () => {
    await openCenterStore(title, 'u4');
    await tapOn(first, '审核');
    await type(/审核意见/, '同意');
    const shipped = screen.getAllByText('扫码发货').length;
    await tap('确定');
    await waitFor(() => expect(screen.getAllByText('扫码发货')).toHaveLength(shipped + 1));
    await tapOn(first, '扫码发货');
    await see('扫码页面');
    expect(scan.planInfo).toMatchObject({
      planNumber: first,
      dept_id: '101',
      customer_name: '杭州办事处',
      delivery_mode: '自提车',
      incomeExpendCustomer: '恒泰门业',
      typeName: '调拨支出',
      oper_type: '6',
      classId: 0,
    });
    await act(async () => scan.refreshCallback());
    await waitFor(() => expect(asked()).toHaveLength(3));
  });
});

test('shipping tickets stay in the dialog until all of them have arrived', async () => {
  await openCenterStore(title, 'u4');
  await tapOn(first, '上传单据');
  await tap('确定');
  await see('请选择文件！');
  await pickPhotos('1.jpg', '2.jpg', '3.jpg');
  await tap('相册');
  await see('选择图片');
  await waitFor(() => expect(screen.getAllByLabelText('删除')).toHaveLength(3));

  backend.faults.answer('/file/upload', refuse('文件过大'));
  await press('确定');
  await see('1个文件上传失败，请重试！');
  expect((await bodiesTo('/saveplanfiles'))[0].data).toHaveLength(2);
  backend.faults.answer('/saveplanfiles', refuse('服务器繁忙'));
  await press('确定');
  await see('上传失败！服务器繁忙');
  expect(callsTo('/file/upload')).toHaveLength(4);
  await press('确定');
  await see('上传成功');
  await seeNot('选择图片');
  expect(callsTo('/file/upload')).toHaveLength(4);
  const [, , { data }] = await bodiesTo('/saveplanfiles');
  expect(data).toEqual(Array(3).fill(expect.objectContaining({ fileId: expect.any(String), uri: null })));

  // Another one comes from a colleague while the dialog is open. What has been kept is no change of the plan.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  await tapOn(first, '上传单据');
  await see('选择图片');
  clock.mockRestore();
  const plan = plansOf(backend.world)
    .all()
    .find(({ planno }) => planno === first)!;
  plan.files = [...plan.files!, { fileId: 'theirs', originalFilename: '4.jpg' }];
  backend.faults.answer('/getplanlist', refuse('列表暂不可用'));
  await press('确定');
  await see('上传失败！列表暂不可用');
  // He has audited it, too, so that it has left the plans of the chosen state.
  backend.faults.answer('/getplanlist', replyWith({ list: [], total: 0 }));
  await press('确定');
  await seeNot('选择图片');
  await tapOn(first, '查看单据');
  await see('1 / 4');
});

test('tickets that arrive after the user has left them go to no other plan', async () => {
  const restore = shorten(20_000, 300);
  await openCenterStore(title, 'u4');
  await tapOn(first, '上传单据');
  await pickPhotos('1.jpg');
  await tap('相册');
  await screen.findByLabelText('删除');
  const release = backend.faults.hold('/file/upload');
  await press('确定');
  const { parentElement: overlay } = await see('图片上传中');
  await waitFor(() => expect(overlay!.parentElement!.textContent).toContain('取消'));
  await tap('取消');
  await seeNot('选择图片');
  await tapOn('XQ20270101044', '上传单据');
  await see('选择图片');
  await act(async () => release());
  await press('确定');
  await see('上传成功');
  const [{ data }, ...more] = await bodiesTo('/saveplanfiles');
  expect(more).toEqual([]);
  expect(data).toMatchObject([{ fileId: 'door' }, { fileId: 'prices' }]);
  restore();
});
