import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getRecord, ownKey, setStorage } from '@/base/storage/store';
import { plansOf } from '../../../backend/centerstore/plans';
import { refuse } from '../../../backend/service';
import {
  press,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { openCenterStore } from '../../../tests/centerStore';

const title = '发货需求计划单';
const first = 'XQ20270101045';

const submit = () => press('提交');
const boxes = () => screen.getAllByRole('checkbox');

/** The tips of the day come once, and then close by themselves. */
const noTips = () => setStorage('centerStorageTipsTime_u1' as 'centerStorageTipsTime', String(Date.now()));

const openPicker = async () => {
  await noTips();
  await openCenterStore(title);
  await see(first);
  await tapLabel('添加');
  await see('新增发货需求计划单');
};

test('what was chosen outlives a search, and the plan that is made of it shows at once', async () => {
  await openPicker();
  await see('已选(0)');
  await act(async () => void fireEvent.click(boxes()[1]!));
  const [count] = screen.getAllByDisplayValue('1') as HTMLInputElement[];
  await act(async () => void fireEvent.change(count!, { target: { value: '3' } }));
  await type('请输入搜索关键字', '没有这种门');
  await tapLabel('搜索');
  await see('暂无数据');
  await see('已选(1)');
  await type('请输入搜索关键字', '');
  await waitFor(() => expect(screen.getAllByDisplayValue('3')).toBeTruthy());

  await tap('提交');
  await see('请选择计价方式');
  await tap('库房备货', 0);
  await tap('提交');
  await see('确认发货需求计划单');
  await submit();
  await see('请选择发货方式！');
  await tap('托运');
  await type('请输入货运部', '永康货运部');
  await submit();
  await see('请输入货运部电话');
  await type('请输入货运部电话', '12345');
  await tap('次日达');
  await tap('请选择客户');
  await tap(/^余杭旗舰店 1380/);
  await submit();
  await see('请输入收货人姓名！');
  await type('请输入收货人姓名', "O'Neil & 李");
  await submit();
  await see('货运部电话格式不对');
  await type('请输入货运部电话', '0579-87654321');
  backend.faults.answer('/add_plan_url', refuse('库存不足'));
  await submit();
  await see('库存不足');
  const release = backend.faults.hold('/add_plan_url');
  await tapTwice('提交');
  await pressBack();
  release();
  await see('新增成功');
  await waitFor(() => expect(nav.current()).toBe('CenterStoragePlan'));
  await see(/^XQ202701011/);
  const bodies = await bodiesTo('/add_plan_url');
  expect(bodies).toHaveLength(2);
  expect(bodies[1]).toMatchObject({
    base: '201',
    office_id: '101',
    operateFrom: 'officeAdd',
    delivery_mode: '托运',
    urgency: '次日达',
    customer_name: '余杭旗舰店',
    receiver: "O'Neil & 李",
    delivery_address: '浙江省-杭州市-余杭区',
    product: [{ num: 3, delivery_type: '库房备货', changeData: null }],
  });
  expect(await getRecord(await ownKey('openCenterStorageHistoryReceiver'))).toMatchObject([
    { receiver: "O'Neil & 李" },
  ]);
});

test('a plan that is edited keeps its products, takes more, and brings back the list as it was', async () => {
  await noTips();
  await openCenterStore(title);
  await see(first);
  await scrollToEnd();
  await waitFor(() => expect(callsTo('/getplanlist_url')).toHaveLength(2));
  await tap('编辑', 0);
  await see('产品（共6件）');
  await tap('添加产品');
  await see('已选(3)');
  await tap('提交');
  await see('产品（共6件）');
  await tap('删除');
  await see('产品（共3件）');

  await tap('不改配');
  await tap('按产品改配');
  await submit();
  const [change] = await screen.findAllByRole('radio', { name: '改配' });
  await act(async () => void fireEvent.click(change!));
  await tap('确定修改');
  await see(/^第\d项产品的锁把新配件不能为空$/);
  await tap('选择新锁把', 0);
  await tap('黑金把手');
  await tap('确定修改');
  await see('修改成功');
  await seeNot('添加产品');
  const [body] = await bodiesTo('/updatePlanInfo');
  expect(body).toMatchObject({ id: 2, operateFrom: 'office', deliveryAddressValue: '浙江省-宁波市-鄞州区' });
  expect(body.product).toHaveLength(2);
  expect(JSON.stringify(body.product)).toContain('黑金把手');
  await waitFor(() => expect(callsTo('/getplanlist_url')[2]!.url).toContain('page=1&pagesize=40'));
});

test('a base changes quantities, not customers, and a plan without products is a question', async () => {
  await openCenterStore(title, 'u4');
  await see(first);
  await tap('变更', 0);
  await see('产品（共6件）');
  expect(screen.queryByPlaceholderText('请输入收货人姓名')).toBeNull();
  for (const left of [2, 1, 0]) {
    await tap('删除');
    await waitFor(() => expect(screen.queryAllByText('删除')).toHaveLength(left));
  }
  await see('产品（共0件）');
  await submit();
  await see('该计划单未选择任何产品，是否继续提交！');
  await tap('否');
  expect(callsTo('/updatePlanInfo')).toEqual([]);
  await submit();
  await tap('是');
  await see('变更成功');
  expect((await bodiesTo('/updatePlanInfo'))[0]).toMatchObject({ operateFrom: 'base', product: [] });
});

test('a base adds products without a price, and changes none', async () => {
  // What it can't give isn't asked of it either.
  for (const { product } of plansOf(backend.world).all()) product![0]!.component_price = '';
  await openCenterStore(title, 'u4');
  await see(first);
  await tap('变更', 0);
  await tap('添加产品');
  await tap('象牙白/右内开/2350*1200', 0);
  await see('已选(4)');
  const price = '成品销售单价(元/樘)';
  expect(screen.queryByLabelText(price)).toBeNull();
  await tap('已选(4)');
  await tap('修改');
  expect(screen.queryByLabelText(price)).toBeNull();
  await tap('确定修改');
  await tap('提交');
  await see('产品（共7件）');
  await submit();
  await see('变更成功');
  const [{ product }] = await bodiesTo('/updatePlanInfo');
  expect(product).toHaveLength(4);
  expect(product[3]).toMatchObject({ deliveryType: '库房备货', salePrice: 0 });
});

test('the tips of the day show once', async () => {
  await openCenterStore(title);
  await see(first);
  await tapLabel('添加');
  await see('已选(0)');
  await tap('提交');
  await see('5秒后自动关闭');
  await see('仅供中转需求时选择');
  await tapLabel('关闭');
  await type('请输入收货人姓名', '李秀英');
  // He goes back for another product, and finds what he has filled in.
  await pressBack();
  await see('已选(0)');
  await tap('提交');
  expect(await screen.findByDisplayValue('李秀英')).toBeTruthy();
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(screen.queryByText('仅供中转需求时选择')).toBeNull();
});

test('who goes back to the products after a lost answer is asked before the same plan goes out again', async () => {
  await openPicker();
  await see('已选(0)');
  await act(async () => void fireEvent.click(boxes()[1]!));
  await tap('库房备货', 0);
  await tap('提交');
  await tap('自提');
  await tap('次日达');
  await tap('请选择客户');
  await tap(/^余杭旗舰店 1380/);
  await type('请输入收货人姓名', '李秀英');
  loseReplyTo('/add_plan_url');
  await submit();
  await see(/网络中断/);
  await pressBack();
  await see('已选(1)');
  await tap('提交');
  await see('确认发货需求计划单');
  await submit();
  await see(/没有收到答复/);
  expect(callsTo('/add_plan_url')).toHaveLength(1);
});
