import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { endSession } from '@/base/net/session';
import { failure } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { getAsyncStorage } from '@/base/storage/store';
import { doorsIn } from '../../../backend/project/construction/doors';
import { notesIn } from '../../../backend/project/deliveries';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const [batch, single] = [0, 1];

/** Scans on a page of the screen on top. */
const scan = async (page: number, ...codes: string[]) => {
  const lines = (await screen.findAllByPlaceholderText('手动输入条码 / 扫码')).slice(-2);
  const value = codes.map((code) => `${code}\n`).join('');
  await act(async () => void fireEvent.change(lines.at(page)!, { target: { value } }));
};

/** A building of the same name in another project. */
const elsewhere = { pjId: 102, floorData: { id: 10203, building: '3号楼' } };

const open = async () => {
  const urls = await enter('project', '/project/loudongSgList', 'u1');
  await startApp({ as: 'u1', at: 'loudongSgList', params: { pjId: 101, pjName: '金华万达广场二期', urls } });
  await tap('3号楼');
};

const doors = () => notesIn(backend.world).flatMap(({ lines }) => lines[0]!.barcodes);

/** Presses a button that stands in several places, counting those that can be pressed. */
const press = async (name: string, place: number) => {
  const all = await screen.findAllByRole('button', { name });
  const buttons = all.filter((button) => !button.hasAttribute('disabled'));
  await act(async () => void fireEvent.click(buttons[place]!));
};

/** The steps that are ticked and not sent, by the order in which they stand. */
const ticked = () =>
  screen
    .getAllByRole('checkbox')
    .filter((box) => box.getAttribute('aria-checked') === 'true' && !box.hasAttribute('disabled'))
    .map((box) => box.getAttribute('aria-label') ?? box.textContent);

test('the steps of a door are ticked in their order, and sent once', async () => {
  await open();
  const [door, other] = doors();
  await tap('单个扫码');
  await scan(single, '  ');
  await see('请输入或扫码录入条码');
  expect(callsTo('searchCodeOne')).toEqual([]);
  await scan(single, door!);
  await see('扫码结果');
  await tapLabel('五金安装');
  await tapLabel('门扇安装');
  expect(ticked()).toEqual(['门框安装']);

  backend.faults.answer('submitUrl', refuse('楼栋已锁定'));
  await tap('提交');
  await see('楼栋已锁定');
  // Had somebody else entered a step, it would show now.
  await waitFor(() => expect(callsTo('searchCodeOne')).toHaveLength(2));
  await tap('提交');
  await see('提交成功');
  await waitFor(() => expect(callsTo('searchCodeOne')).toHaveLength(3));
  const [, { data }] = await bodiesTo('submitUrl');
  expect(data).toMatchObject({ barcodes: [door], productXh: 'FM-2100', yzorderid: 101 });
  expect(data.process).toEqual([expect.objectContaining({ processname: '门框安装', isSel: true })]);

  await tapLabel('自检');
  await scan(single, other!);
  await waitFor(() => expect(ticked()).toEqual([]));
  backend.faults.answer('searchCodeOne', new Response('<html>', { status: 502 }));
  await scan(single, door!);
  await see('点击刷新');
  await seeNot('扫码结果');
  // The way on is the line above, not out of the page.
  backend.faults.answer('searchCodeOne', refuse('条码不存在'));
  await tap('点击刷新');
  await see('条码不存在');
  await see('点击刷新');
});

test('a door that was looked up shows its steps as they are where nobody has answered', async () => {
  await open();
  await tap('单个扫码');
  await scan(single, doors()[0]!);
  await tapLabel('门框安装');
  // Nothing has reached the server.
  backend.faults.answer('submitUrl', refuse('not for anybody'));
  loseReplyTo('submitUrl');
  await tap('提交');
  await waitFor(() => expect(callsTo('searchCodeOne')).toHaveLength(2));
  expect(ticked()).toEqual(['门框安装']);
  loseReplyTo('submitUrl');
  await tap('提交');
  await waitFor(() => expect(screen.getByLabelText('门框安装').getAttribute('aria-disabled')).toBe('true'));
});

test('collected doors are matched and sent group by group, and what was ticked elsewhere stays', async () => {
  await open();
  const [one, two, , , , third] = doors();
  await scan(batch, one!, ` ${two} `, one!, third!, '999');
  await see('条码已存在');
  await tapLabel('修改999');
  await type(/^输入条码/, two!);
  await tapLabel('保存999');
  await tap('确定');
  await see('请确认修改条码');
  expect(callsTo('searchCodeTwo')).toEqual([]);
  await tapLabel('取消修改999');
  await tap('确定');
  await see('匹配成功：3 条 / 匹配失败：1 条');

  await tapLabel('门扇安装', 0);
  await tap(one!);
  await tapLabel('自检', 1);
  await tap(third!);
  backend.faults.answer('submitUrl', refuse('楼栋已锁定'));
  await press('提交', 0);
  await see('楼栋已锁定');
  expect(ticked()).toHaveLength(10);
  const release = backend.faults.hold('searchCodeTwo');
  await press('提交', 0);
  await see('提交成功');
  // What was sent can't be sent again, whatever becomes of the next match.
  expect(ticked()).toHaveLength(7);
  release(refuse('匹配超时'));
  await see('进度已提交，匹配结果未能刷新：匹配超时');
  await see('匹配成功：3 条 / 匹配失败：1 条');
  await tap('点击刷新');
  await waitFor(() => expect(screen.getAllByText('全选')).toHaveLength(3));
  await press('提交', 0);
  await waitFor(() => expect(callsTo('submitUrl')).toHaveLength(3));
  const [, first, second] = await bodiesTo('submitUrl');
  expect([first.data.barcodes, second.data.barcodes]).toEqual([[one], [third]]);
  expect(first.data.process).toEqual([
    { id: 1, processname: '门框安装', create_byname: '' },
    { id: 2, processname: '门扇安装', create_byname: '' },
  ]);

  await tap('详情 >>');
  await see('该条码不属于本项目');
  await pressBack();
  await pressBack();
  // Of two doors nothing is known yet.
  await tapLabel('修改999');
  await type(/^输入条码/, '99');
  await tapLabel(`修改${two}`);
  await see('请确认修改条码');
  await pressBack();
  await tap('确定保存');
  await tapLabel('取消修改999');
  await pressBack();
  await tap('确定保存');
  await tap('3号楼');
  await tap('离线扫码');
  await tapLabel(/^选择20/);
  await tap('导入');
  await see('导入成功');
  await tap('不删除');
  await see(two!);
  await see('999');
  await seeNot(one!);
});

test('a door whose progress was sent without an answer shows how far it is, and nothing goes out again', async () => {
  await open();
  const [one] = doors();
  await scan(batch, one!);
  await tap('确定');
  await tapLabel('门框安装', 0);
  await tap(one!);
  loseReplyTo('submitUrl');
  await press('提交', 0);
  await see(/网络中断/);
  await waitFor(() => expect(callsTo('searchCodeTwo')).toHaveLength(2));
  await tapLabel('门扇安装', 0);
  await press('提交', 0);
  await see('提交成功');
  const sent = await bodiesTo('submitUrl');
  expect(sent.map(({ data }) => data.process.map(({ id }: { id: number }) => id))).toEqual([[1], [2]]);
});

test('a tick belongs to its step, also after somebody else has entered that', async () => {
  await open();
  const [one, , , , , other] = doors();
  await scan(batch, one!, other!);
  await tap('确定');
  await tapLabel('门框安装', 0);
  await tap(one!);
  await tapLabel('自检', 1);
  await tap(other!);
  // Another phone is quicker at the first door.
  const done = [{ processname: '门框安装', create_byname: '王师傅' }];
  doorsIn(backend.world).set(one!, { project: '101', building: '10103', productXh: 'FM-2100', done });
  await press('提交', 1);
  await waitFor(() => expect(callsTo('searchCodeTwo')).toHaveLength(2));
  await waitFor(() =>
    expect(screen.getAllByLabelText('门扇安装')[0]!.getAttribute('aria-checked')).toBe('false'),
  );
});

test('collected doors are there again after the app was closed, until they were sent or dropped', async () => {
  await open();
  const [one, two] = doors();
  await scan(batch, one!, two!);
  cleanup();
  await open();
  await see('已录入 2');
  await tap('确定');
  await tapLabel('门框安装', 0);
  await tap(one!);
  await press('提交', 0);
  await see('提交成功');
  cleanup();
  await open();
  await see('已录入 1');
  await pressBack();
  await tap('直接返回');
  cleanup();
  await open();
  await seeNot(/^已录入/);
});

test('a door whose next step was refused is not done with', async () => {
  await open();
  const [one] = doors();
  await scan(batch, one!);
  await tap('确定');
  for (const [index, step] of ['门框安装', '门扇安装'].entries()) {
    await tapLabel(step, 0);
    await tap(one!);
    if (step === '门扇安装') backend.faults.answer('submitUrl', refuse('楼栋已锁定'));
    await press('提交', 0);
    await see(step === '门扇安装' ? '楼栋已锁定' : '提交成功');
    await waitFor(() => expect(callsTo('searchCodeTwo')).toHaveLength(index + 2));
  }
  await pressBack();
  await pressBack();
  await see(/^有未保存的扫码数据/);
});

const cache = new SqlCache({ name: 'projectShiGong', version: '1.0', tables: {} });
const waiting = async () => {
  const rows = await cache.find('SELECT floorId, code FROM offlineCode ORDER BY ID');
  return rows.map(({ floorId, code }) => `${floorId} ${code}`);
};

test('what is scanned once the login has ended waits for its user', async () => {
  await open();
  await act(() => endSession(getAsyncStorage('token')));
  await tap('离线扫码');
  await scan(0, 'A1');
  await press('保存', 0);
  await waitFor(async () => expect(await waiting()).toEqual(['101/3号楼_u1 A1']));

  // An earlier version forgot whose it was.
  await cache.run(
    "INSERT INTO offlineCode(floorId, createTime, code) VALUES ('101/3号楼_', '2020-01-01 08:00:00', 'B1')",
  );
  cleanup();
  await open();
  await tap('离线扫码');
  await see(/登录失效后保存/);
  expect(await waiting()).toContain('101/3号楼_ B1');
  await tap('确定');
  await see('2020-01-01 08:00:00');
  expect(await waiting()).toEqual(['101/3号楼_u1 A1', '101/3号楼_u1 B1']);
});

test('codes wait on the phone for their building, and only what was taken over goes', async () => {
  await open();
  await tap('离线扫码');
  await scan(0, 'A1', 'A2', "A'3");
  await scan(1, 'A1', 'B2');
  const full = jest.spyOn(SqlCache.prototype, 'together').mockResolvedValueOnce(failure('disk full'));
  await pressBack();
  await tap('确定保存');
  await see('保存失败');
  full.mockRestore();
  await see('已录入 3');
  await tapLabel('修改A2');
  await pressBack();
  await tap('确定保存');
  await see('请确认修改条码');
  expect(await waiting()).toEqual([]);
  await tapLabel('取消修改A2');
  await pressBack();
  await tap('确定保存');
  await waitFor(async () => expect(await waiting()).toHaveLength(5));
  // An older app knew the building by its name alone.
  await cache.run(
    "INSERT INTO offlineCode(floorId, createTime, code) VALUES ('3号楼', '2020-01-01 08:00:00', 'C1')",
  );

  await tap('离线扫码');
  await tap('2020-01-01 08:00:00');
  await tap('C1');
  const [file] = screen.getAllByText(/^202[^0]/);
  await act(async () => file!.click());
  await tap('A1');
  // A closed file shows no tick of its codes.
  await act(async () => file!.click());
  await see('已选(2)');
  await tap('导入');
  await tap('删除');
  await see('删除成功');
  await see('已录入 2');
  expect(await waiting()).toEqual(['101/3号楼_u1 A2', "101/3号楼_u1 A'3", '无_u1 A1', '无_u1 B2']);

  await pressBack();
  await tap('直接返回');
  await startApp({ as: 'u1', at: 'oneFloorCz', params: { ...elsewhere, urls: {}, scantitle: [] } });
  await tap('离线扫码');
  await see('无项目信息');
  expect(screen.getAllByLabelText(/^选择20/)).toHaveLength(1);
});
