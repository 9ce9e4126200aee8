import { act, screen } from '@testing-library/react';
import type { Urls } from '@/base/records';
import { seloption } from '../../../backend/project/orders';
import { prefabsOf } from '../../../backend/project/orders/prefabs';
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
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

/** Opens the orders of a project, with changes to the endpoint table. */
async function open(pjId = 101, changes: Partial<Urls> = {}) {
  const table = await enter('project', '/project/order_manager', 'u1');
  const urls = { ...table, getordertoken: backend.world.at('/order/token'), ...changes } as Urls;
  await startApp({ as: 'u1', at: 'order_manager', params: { pjId, pjName: '金华万达广场二期', urls } });
  await see('1号楼');
}

const submit = () => press('确定');

/** Taps the way to order the doors of a waiting line. */
const orderLine = async (place: number) => {
  const ways = await screen.findAllByText('添加订单');
  await act(async () => ways[place]!.click());
};

test('doors are ordered from the contract, once, whatever the server says at first', async () => {
  await open(102);
  await tap('2号楼');
  await see('暂无数据');
  await tap('未下单');
  backend.faults.answer('getyuzhiorderByct', refuse('预制订单已锁定'));
  await orderLine(0);
  await see('预制订单已锁定');
  await orderLine(0);
  await tap('下一步');
  await tap('确定');
  await see('请将必选参数选择完整');
  await tap('锦绣前程');
  await tap('霸王锁');
  await type('手动输入墙体厚度', '240');
  await tapLabel('加');
  await tap('确定');
  await see('确认订单信息');
  await tap('确认');

  // The only business manager is chosen already.
  await see('周敏');
  await submit();
  await see('请选择收货地址');
  await tap('请选择收货地址');
  await tap(/陈国强/);
  await tap('正常订单');
  await tap('补单');
  await submit();
  await see('请输入补单的备注说明');
  await type('请输入备注说明', "O'Neil & 周");
  backend.faults.answer('addOrderUrl', new Response('<html>'));
  await submit();
  await see(/网络中断/);

  // What he has configured is still there, one step back.
  await pressBack();
  await tap('确定');
  await tap('确定');
  await tap('确认');
  await see('周敏');
  await tap('请选择收货地址');
  await tap(/陈国强/);
  await tap('正常订单');
  await tap('补单');
  await type('请输入备注说明', "O'Neil & 周");
  const release = backend.faults.hold('addOrderUrl');
  await submit();
  await see(/没有收到答复/);
  await tapTwice('确定');
  await pressBack();
  release();
  await see('下单成功');
  await see('订单管理');

  const [, sent, ...more] = await bodiesTo('addOrderUrl');
  expect(more).toEqual([]);
  expect(sent).toMatchObject({
    id: 1020200,
    yzordercode: 'YZ102001',
    order_info: {
      delivery_address_id: 1,
      delivery_type_id: 1,
      order_nature: '补单',
      order_used: '3',
      order_nature_remark: "O'Neil & 周",
      handlerVos: { handler: '周敏' },
      oea01: '',
    },
    order_product: [{ amount: '2', huase: '锦绣前程', menshan: '单门', progect_id: 102, qiangti: '240' }],
  });
  await tap('2号楼');
  await see('2/2');
  expect(await screen.findByText('锦绣前程/右外开')).toBeTruthy();
});

test('every building and every waiting line can be reached, and missing rights are told as such', async () => {
  await open(101, { createorderurl: '' });
  await scrollToEnd();
  await see('25号楼');
  await tap('1号楼');
  await tap('未下单');
  await see('GJ-2000');
  await orderLine(0);
  await see('暂无添加订单的权限');
  expect(callsTo('getyuzhiorderByct')).toEqual([]);
  await orderLine(3);
  await see('当前预制订单还未录入，请联系相应人员处理！');
});

test('a changed line shows in its order, and the last one that is deleted takes the order along', async () => {
  await open();
  await tap('1号楼');
  await tap('GD2027030001');
  await tap('编号: 2');
  await see('项次详情');
  backend.faults.answer('yzorderqueryurl', refuse('查询超时'));
  await tap('编辑');
  await see('查询超时');
  await tap('点击刷新');
  await tap('福满堂');
  await tap('确定');
  await tap('确认');
  await see('确认订单');
  // The order as it was would look as if nothing had changed, and could be changed once more.
  backend.faults.answer('orderdetailurl', refuse('查询超时'));
  await submit();
  await see('修改成功');
  await see('查询超时');
  expect(screen.queryByText('编辑')).toBeNull();
  await tap('点击刷新');
  await see('福满堂');
  expect(callsTo('modifyurl')[0]!.url).toMatch(/\/contractid\/1010100\?token=/);
  const [{ data }] = await bodiesTo('modifyurl');
  expect(data.order_product).toMatchObject([{ oeb03: 2, amount: '5', menshan: '单门', huase: '福满堂' }]);

  const remove = async (line: string) => {
    await tap(line);
    await see('项次详情');
    await tap('删除');
    await see('是否确定删除？');
    await tap('确定');
    await see('删除成功');
    await seeNot('项次详情');
  };
  backend.faults.answer('delorder', refuse('订单已锁定'));
  await tap('删除');
  await tap('确定');
  await see('订单已锁定');
  await remove('编号: 2');
  await seeNot('编号: 2');
  await remove('编号: 1');
  await see('订单管理');
  await tap('1号楼');
  await see('GD2027030002');
  expect(screen.queryByText('GD2027030001')).toBeNull();
});

test('a change leaves the terms as they are where the service offers none', async () => {
  await open();
  await tap('1号楼');
  await tap('GD2027030001');
  await tap('编辑');
  const { delivery_type, delivery_way, ordernature } = seloption;
  backend.faults.answer(
    'getconfirminfo',
    replyWith({ seloption: { delivery_type, delivery_way, ordernature, business_type: [] } }),
  );
  await tap('确定');
  await tap('确认');
  await see('订单用途');
  // The order below shows it as well.
  expect(screen.getAllByText('工程安装')).toHaveLength(2);
  await submit();
  await see('修改成功');
  const [{ data }] = await bodiesTo('modifyurl');
  const terms = { order_catergery: '工程订单', business_type: '工程业务', order_used: '3' };
  expect(data.order_info).toMatchObject(terms);
});

test('an order shows a change that nobody has answered', async () => {
  await open();
  await tap('1号楼');
  await tap('GD2027030001');
  await tap('编辑');
  await tap('福满堂');
  await tap('确定');
  await tap('确认');
  await see('确认订单');
  loseReplyTo('modifyurl');
  await submit();
  await see(/网络中断/);
  await pressBack();
  await see('产品配置');
  await pressBack();
  await seeNot('产品配置');
  await see('福满堂');
});

test('a review says what was sent, and its order can be placed at once', async () => {
  await open();
  await tap('2号楼');
  await tap('未下单');
  await orderLine(2);
  await tap('查看详情');
  await see('复审结果：');
  expect(callsTo('yzorderqueryurl')[0]!.url).toContain('searchkey=MM-2001');
  await tap('复审');
  await see('请先选择订单');
  await tapLabel(/^选择MM-2001/);
  const review = async (result: string) => {
    await screen.findAllByText('复审');
    await tap('复审');
    await tap(result);
  };
  await review('不通过');
  await submit();
  await see('请输入审核意见！');
  await type('请输入审核意见…', '规格有误');
  await submit();
  await see('预制订单复审 1条 审核不通过！');
  await tap('确定');
  await see('规格有误');
  expect((await bodiesTo('managerRecheck'))[0].data).toEqual({
    id: [10102],
    manager_check_state: '11',
    manager_check_remark: '规格有误',
  });
  await tapLabel(/^选择MM-2001/);
  await review('通过');
  await submit();
  await see('预制订单复审 1条 审核通过！');
  await tap('确定');
  await seeNot('预制订单复审');
  await pressBack();
  await orderLine(2);
  await see('下一步');
});

test('a door that somebody else has reviewed meanwhile is ordered at the next tap', async () => {
  await open();
  await tap('2号楼');
  await tap('未下单');
  await see('MM-2001');
  const prefab = prefabsOf(backend.world, '101').find(({ productXh }) => productXh === 'MM-2001')!;
  prefab.manager_check_state = '10';
  await orderLine(2);
  await see(/^当前预制订单未完成审核/);
  await tap('关闭');
  await orderLine(2);
  await see('下一步');
});
