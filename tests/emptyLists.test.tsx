import { screen } from '@testing-library/react';
import { paymentTabs } from '../backend/project/finance/payments';
import { enterAfterSale, openAfterSale } from './aftersale';
import { press, see, seeNot, startApp, tap, type } from './app';
import { backend } from './backend';
import { openContract } from './contracts';
import { openFinance } from './finance';
import { orderUrls } from './orderSystem';
import { enter } from './systems';

/**
 * A server that has nothing for these lists sends an empty text in their place, or a record where the list is all of its
 * reply. Tells how many it has sent.
 */
function emptyLists(part: string, names: string[]) {
  const reach = globalThis.fetch;
  const sent = { count: 0 };
  const read = (name: string, value: unknown) => {
    if (!names.includes(name) || !Array.isArray(value)) return value;
    sent.count += 1;
    return name === 'data' ? {} : '';
  };
  globalThis.fetch = async (address, init) => {
    const reply = await reach(address, init);
    return String(address).includes(part) ? Response.json(JSON.parse(await reply.text(), read)) : reply;
  };
  return sent;
}

test.each<[string, string, string[], () => Promise<unknown>]>([
  [
    'the home opens its modules',
    '/Home/index',
    ['cg_module_recently', 'cg_module_tag', 'tags', 'search_word', 'templateId'],
    async () => {
      await startApp({ as: 'u1' });
      await tap('仓储管理');
      await see('查看全部记录');
    },
  ],
  [
    'projects are listed',
    '/project/list',
    ['h5Modules', 'project_type'],
    async () => {
      const urls = {
        tokenurl: backend.world.at('/project/token'),
        getlisturl: backend.world.at('/project/list'),
      };
      await startApp({ as: 'u1', at: 'projectList', params: { urls } });
      await see('金华万达广场二期');
    },
  ],
  [
    'the stock has its menu',
    'get_usertracelist_url',
    ['item'],
    async () => {
      const seltypeurl = backend.world.at('/stock/menu');
      await startApp({ as: 'u1', at: 'invoicingMain', params: { seltypeurl } });
      await see('查看全部记录');
    },
  ],
  [
    'an order is placed',
    'order_getConfirmInfo',
    ['proInfoInputs', 'second_customer', 'business_type'],
    async () => {
      const oeaInfo = {
        base: '永康基地',
        door_type: 'P2',
        address_info: { id: 7, address_detail: '浙江省杭州市余杭区仓前街道' },
        handlerinfo: { dept_name: '成都办事处', dept_id: 201, handler: '何志远' },
        delivery_way: '客户自提',
        delivery_type: { delivery_type: '零担配货' },
        pre_payment_type: '定金',
        pre_payment_amount: '.5',
        order_nature: '展厅订单',
        order_catergery: '零售订单',
      };
      const orderData = [{ amount: 3, guige: '2050*960', ywy_endprice: '1200' }];
      const urls = await orderUrls('u1');
      await startApp({ as: 'u1', at: 'selfHelpFirmOrder', params: { urls, oeaInfo, orderData } });
      await see('业务经理');
      await seeNot('价格计算中');
      await press('提交订单');
      await see('下单成功');
    },
  ],
  ['a contract is begun', '/ourBody', ['data'], () => openContract(23, 'add')],
  [
    'a payment record is saved',
    'detailUrl',
    ['fileList', 'settlementFileList'],
    async () => {
      const urls = await enter('project', '/project/paymentManagement', 'u1');
      await openFinance('PaymentManageDetail', { urls, rowData: { id: 1 } });
      await tap('编辑');
      await type('请输入签字金额(元)', '12.5');
      await tap('保存');
      await seeNot('保存');
    },
  ],
  [
    'a table may have no columns',
    'pageUrl',
    ['header'],
    async () => {
      await openFinance('paymentManagement', { submenus: paymentTabs, pjXh: 'XH1' });
      await screen.findAllByText('暂无数据');
    },
  ],
  [
    'a case opens without its problems',
    '/getListOut',
    ['classInfo', 'problemAndOrder', 'second'],
    async () => {
      const urls = await enterAfterSale('u2');
      await startApp({ as: 'u2', at: 'ProgressQuery', params: { urls, doortype: 1 } });
      await tap('申报人：');
      await see('质量问题描述：');
    },
  ],
  [
    'a batch case opens without its problems',
    '/aftersale/doors/get',
    ['class_info', 'detailsOfQualityProblems', 'order_info', 'log', 'cc_user', 'second_class_info'],
    async () => {
      await openAfterSale('u1');
      await tap('SH20270301');
      await see('期望现场处理方式：');
    },
  ],
])('%s where lists come as texts', async (_, part, lists, works) => {
  const sent = emptyLists(part, lists);
  await works();
  expect(sent.count).toBeGreaterThan(0);
});
