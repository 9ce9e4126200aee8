import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { nav, navigationRef } from '@/base/nav/nav';
import { success } from '@/base/outcome';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { Screen } from '@/ui/screen/Screen';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  logInAs,
  press,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { scan as enterAgain, stockMenu } from '../../../tests/stock';
import { scanDatabases } from '../cache/database';
import { ScanCache } from '../cache/ScanCache';
import type { HQtrunkData, StockTypeSelection } from '../types';
import type { ScanIndexParams } from './ScanIndex';

const line = '请扫描条码...';
const scan = (...codes: string[]) => type(line, codes.map((code) => `${code}\n`).join(''));

/** Opens the scan entry as the menu does, and confirms what it books the goods under. */
async function open(selection: StockTypeSelection = {}, params: ScanIndexParams = {}) {
  const { subitem, suburl } = await stockMenu();
  const planInfo = { classId: 0, typeName: '调拨收入', oper_type: '1', ...selection };
  await startApp({
    as: 'u1',
    at: 'invoicingindex',
    params: { mainData: { subitem, suburl }, urls: suburl, planInfo, ...params },
  });
  if (!params.HQtrunkData) await tap('确定');
  await see(params.HQtrunkData ? '清除' : '完成');
}

test('a keeper scans, and what he submits leaves the phone alone', async () => {
  const said = jest.spyOn(PluginList, 'speak').mockImplementation();
  await open({ customer_name: '杭州经营部', dept_id: '103' });
  await scan('M10010001', '', '  ', 'M10010002', 'X20010001', 'M10010001');
  await see('匹配成功/2');
  await see('匹配失败/1');
  expect(said.mock.calls.flat().sort()).toEqual(['匹配失败', '已经录入过']);

  const release = backend.faults.hold('scan_save_url');
  await tapTwice('完成');
  await see('提交中...');
  await scan('M10010003');
  await see('匹配成功/3');
  release();
  await see('提交完成');
  await see('匹配成功/1');
  await see('匹配失败/1');
  const [body, ...others] = await bodiesTo('scan_save_url');
  expect(others).toEqual([]);
  expect(body).toMatchObject({ oper_type: '1', type: 1, customer_name: '杭州经营部' });
  expect(Object.keys(body)).not.toEqual(expect.arrayContaining(['typeName']));
  expect(body.data).toMatchObject([{ amount: 2, product_code: 'PM1001', owe_fee: '0' }]);
  expect(body.data[0].detail.scan.sort()).toEqual(['M10010001', 'M10010002']);
  said.mockRestore();
});

test('a login that has ended is offered over the scans, which are looked up after it unless they were taken off', async () => {
  await open();
  backend.world.logout((await getAsyncStorage('token'))!);
  await scan('M10010001', 'M20010001');
  await see('新用户请选择验证码登录');
  await pressBack();
  await seeNot('新用户请选择验证码登录');
  // He may go on without one.
  await tapLabel('录入');
  await scan('M20010001');
  await see('匹配失败/1');
  await press('完成');
  await logInAs('13800000001');
  await see('匹配成功/1');
  await see('匹配失败/0');
});

describe('a submission', () => {
  const trip = { car_number_add: '是', vehicle: '浙G12345', car_number: 3, driver: '王海' };

  /** Chooses the first part that is offered. */
  const addPart = async () => {
    await tap('添加配件');
    const [first] = await screen.findAllByRole('checkbox');
    await act(async () => first!.click());
    await tap('提交');
    await see('配件信息(共1条)');
  };

  test('takes its parts along, on the same trip, and the next one needs a trip of its own', async () => {
    await open(trip);
    await scan('M10010001');
    await addPart();
    backend.faults.answer('save_manual_url', refuse('库存不足'));
    await tap('完成');
    await tap(/^扫码数据已提交，配件提交失败：库存不足$/);
    await tap('确定');
    await see('匹配成功/0');
    await tap('添加配件(1)');
    await see('请先提交或移除剩余配件');

    // The goods of the next trip wait for their vehicle, and the parts still have theirs.
    await scan('M10010002');
    await see('匹配成功/1');
    await tap('完成');
    await see('请填写车辆信息');
    expect(callsTo('scan_save_url')).toHaveLength(1);
    await tap('送货收回');
    await tap('确定');
    await tap('完成');
    await see('提交成功');
    const first = { ...trip, oper_type: '1' };
    expect(await bodiesTo('scan_save_url')).toMatchObject([first, { oper_type: '2', vehicle: '' }]);
    expect(await bodiesTo('save_manual_url')).toMatchObject([first, first]);
  });

  test('of parts alone that was refused can be corrected', async () => {
    await open(trip);
    await addPart();
    backend.faults.answer('save_manual_url', refuse('车辆不存在'));
    await tap('完成');
    await see('车辆不存在');
    await tap('调拨收入');
    await tap('销售');
    await tap('直销直卖');
    await tap('现款销售');
    await type('输入经手人', '周敏');
    await tap('确定');
    await tap('完成');
    await see('提交成功');
    const [refused, sale] = await bodiesTo('save_manual_url');
    expect(refused).toMatchObject({ ...trip, data: [{ sales_mode: '' }] });
    // Their prices are those of the sale, though they were added to an income.
    const priced = { sales_mode: '直销直卖', is_invoice: '现款销售', allot_fee: '35' };
    expect(sale).toMatchObject({ oper_type: 11, data: [priced] });
    expect(sale.vehicle).toBeUndefined();
  });

  const scrap = { typeName: '报废支出', oper_type: '12', customer_name: '运输损坏', handle_income: '100' };
  const incomesOf = async (address: string) =>
    (await bodiesTo(address)).map(({ handle_income }) => handle_income);

  test.each([
    ['finds them booked and clears them', '清除数据', '匹配成功/0', '不再记入', ''],
    ['finds them missing and clears them', '清除数据', '匹配成功/0', '再次记入', '100'],
    ['sends them again', '完成', '条码已提交过', '不再记入', ''],
    ['sends them again, with the next income entered', '完成', '条码已提交过', '', '200'],
  ])('without an answer has its income once, where a keeper %s', async (_, button, outcome, answer, next) => {
    await open(scrap);
    await scan('M10019999');
    await see('匹配成功/1');
    await tap('完成');
    await see('条码已作废');
    await pressBack();
    await tap('确定返回');
    await scan('M10010001');
    await see('匹配成功/1');
    loseReplyTo('scan_save_url');
    await tap('完成');
    await see(/网络中断/);
    if (!answer) {
      await tap('报废支出');
      await type('输入处理收入', next);
      await tap('确定');
    }
    await tap(button);
    await tap('确定');
    await see(outcome);
    if (outcome === '条码已提交过') {
      await pressBack();
      await tap('确定返回');
    }
    await scan('M10010002');
    await see('匹配成功/1');
    await tap('完成');
    if (answer) {
      await see('此前的提交没有收到答复，处理收入100可能已记入。是否再次记入？');
      await tap(answer);
    }
    await see('提交完成');
    const incomes = await incomesOf('scan_save_url');
    expect([incomes[0], incomes[1], incomes.at(-1)]).toEqual(['100', '100', next]);
  });

  test('that is answered once its page is gone takes nothing from the next one, and no parts along', async () => {
    await open(scrap);
    await scan('M10010001');
    await addPart();
    const release = backend.faults.hold('scan_save_url');
    await tap('完成');
    await waitFor(() => expect(callsTo('scan_save_url')).toHaveLength(1));
    cleanup();

    await open({ ...scrap, handle_income: '200' });
    release();
    const scans = () => scanDatabases.stock.query('SELECT scan FROM Invoic_scan');
    await waitFor(async () => expect(await scans()).toEqual([]));
    await scan('M10010002', 'M10010003');
    await see('匹配成功/2');
    await tap('完成');
    await see('提交完成');
    expect(await incomesOf('scan_save_url')).toEqual(['100', '200']);
    expect(callsTo('save_manual_url')).toEqual([]);
  });

  test('of goods that are all refused leaves its income to the parts', async () => {
    await open(scrap);
    await scan('M10019999');
    await addPart();
    backend.faults.answer('save_manual_url', refuse('库存不足'));
    await tap('完成');
    await tap('配件提交失败：库存不足');
    await tap('确定');
    await see('条码已作废');
    await pressBack();
    await tap('确定返回');
    await tap('完成');
    await see('提交成功');
    await scan('M10010001');
    await see('匹配成功/1');
    await tap('完成');
    await see('提交完成');
    expect(await incomesOf('save_manual_url')).toEqual(['100', '100']);
    expect(await incomesOf('scan_save_url')).toEqual(['100', '']);
  });

  test.each([
    ['再次记入', '100'],
    ['不再记入', ''],
  ])(
    'of goods that are refused after a lost answer asks for the income of their parts: %s',
    async (answer, income) => {
      await open(scrap);
      await scan('M10019999');
      await addPart();
      loseReplyTo('scan_save_url');
      await tap('完成');
      await see(/网络中断/);
      await tap('完成');
      await tap('确定');
      await see('此前的提交没有收到答复，处理收入100可能已记入。是否再次记入？');
      await tap(answer);
      await see('条码已作废');
      expect(await incomesOf('save_manual_url')).toEqual([income]);
    },
  );

  test('of some of the goods that nobody answered settles their income', async () => {
    await open(scrap);
    await scan('M10010001', 'M10010002');
    await see('匹配成功/2');
    backend.faults.answer('scan_save_url', new Response('<html>'));
    await tap('完成');
    await see(/网络中断/);
    await tapLabel('录入');
    await scan('M10010002');
    await see('匹配成功/1');
    await tapLabel('录入');
    await tap('完成');
    await tap('确定');
    await see('提交完成');
    await tap('报废支出');
    await type('输入处理收入', '100');
    await tap('确定');
    await scan('M10010003');
    await see('匹配成功/1');
    await tap('完成');
    await see('提交完成');
    expect(await incomesOf('scan_save_url')).toEqual(['100', '100', '100']);
  });

  test('has no parts of the other half of the stock', async () => {
    await open();
    await addPart();
    await tap('调拨收入');
    await tap('无效数据');
    await tap('确定');
    await see('数据有效性已更换，请重新添加配件');
    await seeNot('配件信息(共1条)');
  });

  test('of parts alone is sent once', async () => {
    await open();
    await tap('完成');
    await see('暂无可提交的数据');
    await addPart();
    await tapTwice('完成');
    await see('提交成功');
    await seeNot('配件信息(共1条)');
    const [body, ...others] = await bodiesTo('save_manual_url');
    expect(others).toEqual([]);
    expect(body).toMatchObject({ type: 1, effectiveType: 1, data: [{ amount: '1', sale_price: '0' }] });
  });

  test('that differs from its shipping plan is the decision of the user', async () => {
    await open({ planNumber: 'JH1', customer_name: '杭州经营部', dept_id: '103' });
    await scan('M10010001');
    await see('匹配成功/1');
    await tap('完成');
    await see('有差异!');
    await see('差: 2');
    await tap('取消');
    await seeNot('有差异!');
    backend.faults.answer('difference_url', new Response('<html>', { status: 502 }));
    await tap('完成');
    await see('该计划单差异鉴定失败，是否仍然提交数据！');
    await tap('取消');
    expect(callsTo('scan_save_url')).toEqual([]);
    await see('匹配成功/1');
    await tap('完成');
    await see('有差异!');
    await tap('确定');
    await see('提交完成');
    expect(callsTo('scan_save_url')).toHaveLength(1);
  });

  test('of parts that nobody answered is told so, and not repeated unasked', async () => {
    await open();
    await scan('M10010001');
    await addPart();
    backend.faults.answer('save_manual_url', new Response('<html>'));
    await tap('完成');
    await tap(/配件没有收到答复，可能已提交，请先核对$/);
    await tap('确定');
    await scan('M10010002');
    await see('匹配成功/1');
    backend.faults.answer('scan_save_url', refuse('库存服务繁忙'));
    await tap('完成');
    await tap('确定');
    await see('库存服务繁忙');
    await tap('完成');
    await see(/^这些商品此前的提交没有收到答复/);

    // The app was closed, and the parts are gone with it.
    cleanup();
    await open();
    await see('匹配成功/1');
    await tap('完成');
    await see('提交完成');
    await addPart();
    await tap('完成');
    await see(/^这些商品此前的提交没有收到答复/);
    expect(callsTo('save_manual_url')).toHaveLength(1);
  });

  test('that fails keeps everything for another try', async () => {
    await open();
    await scan('M10010001');
    await see('匹配成功/1');
    for (const [answer, text] of [
      [refuse('库存服务繁忙'), '库存服务繁忙'],
      [new Response('<html>'), /网络中断/],
    ] as const) {
      backend.faults.answer('scan_save_url', answer);
      await tap('完成');
      await see(text);
      await see('匹配成功/1');
    }
    await tap('完成');
    await see(/^这些商品此前的提交没有收到答复/);
    await tap('确定');
    await see('提交完成');
    await see('匹配成功/0');
  });

  test('that nobody answered is not repeated unasked, wherever the user has looked meanwhile', async () => {
    await open();
    await tap('手输');
    await screen.findAllByRole('checkbox');
    await tap('扫码');
    await scan('M10010001');
    await see('匹配成功/1');
    backend.faults.answer('scan_save_url', new Response('<html>'));
    await tap('完成');
    await see(/网络中断/);
    // The phone's own records hold only what was booked for sure.
    await tap('查看记录');
    await see('操作记录');
    await pressBack();
    await tap('手输');
    await tap('扫码');
    await tap('完成');
    await see(/^这些商品此前的提交没有收到答复/);
    cleanup();

    await open();
    await see('匹配成功/1');
    await tap('完成');
    await see(/^这些商品此前的提交没有收到答复/);
    await tap('取消');
    await tap('清除数据');
    await tap('确定');
    await see('匹配成功/0');
    await scan('M10010002');
    await see('匹配成功/1');
    await tap('完成');
    await see('提交完成');
    expect(callsTo('scan_save_url')).toHaveLength(2);
  });

  test('gives refused barcodes back, also where the app was closed over them, unless the user lets them go', async () => {
    await open();
    await scan('M10019999', 'M10010001');
    await see('匹配成功/2');
    await tap('完成');
    await see('条码已作废');
    cleanup();
    await open();
    await see('匹配成功/1');
    await tap('完成');
    await see('条码已作废');
    // An iPhone's swipe would ask nobody.
    expect(navigationRef.getCurrentOptions()).toMatchObject({ gestureEnabled: false });
    await pressBack();
    await tap('重新录入');
    await see('匹配成功/1');
    await scan('M10010001');
    await see('匹配成功/2');
    await tap('完成');
    await see('条码已提交过');
    await tap('重新录入');
    await seeNot('M10010001');
    await see('M10019999');
    await pressBack();
    await tap('确定返回');
    await see('匹配成功/1');
  });

  test('shows refused barcodes until they are scanned again, since the user may take one out at once', async () => {
    await open();
    await scan('M10019999');
    await see('匹配成功/1');
    await tap('完成');
    await see('条码已作废');
    const removing = jest.spyOn(ScanCache.prototype, 'deleteSubmitted');
    let removed = () => {};
    removing.mockReturnValueOnce(new Promise((done) => (removed = () => done(success(null)))));
    await tap('全部重新录入');
    await waitFor(() => expect(removing).toHaveBeenCalled());
    await act(async () => void (await new Promise((done) => setTimeout(done, 50))));
    expect(nav.current()).toBe('submitFailData');
    removed();
    await waitFor(() => expect(nav.current()).toBe('invoicingindex'));
  });
});

test('a stocktaking has a period, and no entry by hand', async () => {
  await open({ classId: 2, typeName: '库存盘点', oper_type: '13' });
  expect(screen.queryByText('手输')).toBeNull();
  await scan('M10010001');
  await see('匹配成功/1');
  await tap('完成');
  await see('请设置开始盘点的时间');
  await tap('请选择');
  await tap('确定');
  await tap('请选择仓位');
  await tap('A02');
  await tap('完成');
  await see('提交完成');
  const [{ data, ...body }] = await bodiesTo('inventory_url');
  expect(body).toEqual({ sdate: expect.stringMatching(/^\d{4}-/), edate: expect.any(String), type: 1 });
  expect(data).toMatchObject([{ product_code: 'M1001', barcode: ['M10010001'], position_code: 'A02' }]);
});

test('scans of the last month are cleared before anything is submitted', async () => {
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'],
    now: new Date(2027, 4, 20),
  });
  await open();
  await scan('M10010001');
  await see('匹配成功/1');
  await scanDatabases.stock.handle("UPDATE Invoic_scan SET time = '2027-04-30 10:00:00'");
  await tap('完成');
  await tap('确定清除');
  await see('匹配成功/0');
  expect(callsTo('scan_save_url')).toEqual([]);
  jest.useRealTimers();
});

test('without the kinds of business the usual ones are offered, and the others can be asked for again', async () => {
  backend.faults.answer('/stock/menu', refuse('网络超时'));
  await startApp({
    as: 'u1',
    at: 'invoicingindex',
    params: { seltypeurl: backend.world.at('/stock/menu') },
  });
  await see('网络超时');
  await tap('送货收回');
  await tap('确定');
  await tap('送货收回');
  await see('新增车次');
  await pressBack();
  await scan('M10010001');
  await see('匹配成功/1');
});

test('valid and invalid goods have lists of their own', async () => {
  await open();
  await scan('M10010001');
  await see('匹配成功/1');
  await tap('调拨收入');
  await tap('无效数据');
  await tap('确定');
  await see('匹配成功/0');
  await scan('M10010001', 'M10010002');
  await see('匹配成功/2');
  await tap('清除数据');
  await tap('确定');
  await see('匹配成功/0');
  await tap('调拨收入');
  await tap('有效数据');
  await tap('确定');
  await see('匹配成功/1');
});

test('a price is changed for all pieces of a product, and goes out with them', async () => {
  await open({
    classId: 1,
    typeName: '销售支出',
    classType: '销售',
    oper_type: '11',
    is_invoice: '现款销售',
  });
  const release = backend.faults.hold('query_url');
  await scan('M10010001');
  await see(/查询中/);
  await enterAgain(['M10010001']);
  await scan('M10010002');
  await see('匹配成功/2');
  await tapLabel('编辑价格');
  const price = await screen.findByLabelText('销售价格');
  await act(async () => void fireEvent.change(price, { target: { value: '999' } }));
  await tap('确定');
  await see('999');
  // The first lookup ends late, and the price that comes with it is not his.
  release();
  await seeNot(/查询中/);
  await tap('完成');
  await see('提交完成');
  expect((await bodiesTo('scan_save_url'))[0].data).toMatchObject([{ amount: 2, sale_price: '999' }]);
});

test('nothing goes out for the price of another way of selling, or for one that nobody has seen', async () => {
  const sale = { classId: 1, typeName: '销售支出', oper_type: '11', handled_by: '周敏' };
  await open({ ...sale, sales_mode: '直销直卖', is_invoice: '现款销售' });
  const release = backend.faults.hold('query_url');
  await scan('M10010001');
  await see(/查询中/);
  await tap('销售支出');
  await tap('半销半卖');
  await tap('代销');
  await tap('确定');
  release();
  await see('匹配成功/1');
  backend.faults.answer('query_url', refuse('超时'));
  await tap('完成');
  await see(/^象牙白.+的价格更新失败，请重试或移除$/);
  await tap('完成');
  await see('商品价格已更新，请核对后提交');
  expect(callsTo('scan_save_url')).toEqual([]);
  await tap('完成');
  await see('提交完成');
});

test('what is scanned while a window is open is refused aloud, and changes nothing in it', async () => {
  const said = jest.spyOn(PluginList, 'speak').mockImplementation();
  await open();
  await scan('M10010001');
  await see('匹配成功/1');
  await tapLabel('编辑价格');
  const price = await screen.findByLabelText<HTMLInputElement>('期初价格');
  const before = price.value;
  await act(async () => void fireEvent.change(price, { target: { value: `${before}M10010002` } }));
  await act(async () => void fireEvent.keyDown(price, { key: 'Enter' }));
  expect(price.value).toBe(before);
  await scan('M10010003');
  await tap('确定');
  await tap('调拨收入');
  await tap('销售');
  await waitFor(() => expect(document.activeElement?.tagName).toBe('TEXTAREA'));
  const focused = document.activeElement!;
  await act(async () => void fireEvent.change(focused, { target: { value: 'M10010004\n' } }));
  expect(said.mock.calls.flat()).toEqual(Array(3).fill('这里不能扫码，请先回到扫码页面'));
  await pressBack();
  await see('匹配成功/1');
  said.mockRestore();
});

describe('a truck', () => {
  const booked = () => replyWith({ errnum: 0 });
  const truckOf = (train_number: string, dept: string): HQtrunkData => ({
    operate_id: '6',
    operate_name: '总部装车',
    plate_number: '浙G12345',
    train_number,
    dept,
    dept_name: `部门${dept}`,
    delivery_mode: '配送车',
  });
  const next = truckOf('T2', '102');

  addScreens({
    entruckChoice: class extends Screen<{ callback(truck: HQtrunkData): void }> {
      protected override renderContent() {
        const choose = () => {
          this.params.callback(next);
          this.back();
        };
        return <Text onPress={choose}>换成T2</Text>;
      }
    },
  });

  test('that took the place of another gets what either page sends', async () => {
    const { suburl: subUrls } = await stockMenu();
    await open({}, { HQtrunkData: { ...truckOf('T1', '101'), subUrls } });
    await scan('M10010001');
    await see('匹配成功/1');
    await tapLabel('更换车次');
    await tap('换成T2');
    expect(await screen.findAllByText('部门102')).toHaveLength(2);
    backend.faults.answer('load_save_url', booked());
    await tap('扫码装车');
    await see('提交完成');
    await tap('手输');
    const [first] = await screen.findAllByRole('checkbox');
    await act(async () => first!.click());
    await tap('装车');
    await see('提交成功');
    const sent = { train_number: 'T2', dept_id: '102', customer_name: '部门102', oper_type: '6' };
    expect(await bodiesTo('load_save_url')).toMatchObject([sent]);
    expect(await bodiesTo('load_manual_url')).toMatchObject([sent]);
  });

  test('gets what was scanned for another one, or by somebody else, only where the user says so', async () => {
    const { suburl: subUrls } = await stockMenu();
    const openFor = (train: string) =>
      act(async () =>
        nav.openModule('invoicingindex', {
          HQtrunkData: { ...truckOf(train, '101'), subUrls },
          urls: subUrls,
        }),
      );
    await open({}, { HQtrunkData: { ...truckOf('T1', '101'), subUrls } });
    await scan('M10010001', 'X10010001');
    await see('匹配成功/1');
    await pressBack();

    // Another tab of the browser has them.
    jest.spyOn(scanDatabases.stock, 'query').mockResolvedValueOnce([]);
    await openFor('T2');
    await see('清除');
    await pressBack();
    await openFor('T2');
    await see('还有1项商品未提交（车次T1），将计入本次操作，确定继续吗？');
    await tap('取消');
    await openFor('T1');
    await see('匹配成功/1');
    await pressBack();

    await setStorage('phone', '13800000002');
    await openFor('T1');
    await see('还有1项商品未提交（账号13800000001），将计入本次操作，确定继续吗？');
    await tap('确定');
    await see('匹配成功/1');
    await pressBack();
    await openFor('T1');
    await see('匹配成功/1');
  });

  test('that is unloaded knows no other business', async () => {
    const { suburl: subUrls } = await stockMenu();
    await open({}, { HQtrunkData: { ...truckOf('T1', '101'), subUrls, unload: true } });
    await tap('总部装车');
    await tap('部门101');
    expect(screen.queryByText('手输')).toBeNull();
    await scan('M10010001');
    await see('匹配成功/1');
    backend.faults.answer('unload_save_url', booked());
    await tap('扫码卸车');
    await see('提交完成');
    expect(callsTo('unload_save_url')).toHaveLength(1);
  });
});
