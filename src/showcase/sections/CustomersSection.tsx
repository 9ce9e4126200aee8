import { demoOrigin } from '@/base/demoOrigin';
import { nav } from '@/base/nav/nav';
import type { RouteName } from '@/base/nav/routes';
import { enterBackend } from '@/kit/enterBackend';
import { Toast } from '@/ui/Toast';
import { Press } from '../Example';

/** Opens a screen with the endpoint table of the customers and the token that its calls need. */
async function open(route: RouteName, params: object) {
  const entry = await enterBackend('customer', {
    tokenUrl: `${demoOrigin}/demo/order/token`,
    table: () => `${demoOrigin}/demo/customer/files/routes`,
    tableBy: 'headers',
  });
  if (entry.ok) nav.openModule(route, { ...params, urls: entry.data.urls });
  else Toast.show(entry.text);
}

const trip = {
  visitDate: '2026-12-28',
  cooperationMethod: '专卖店合作',
  wayCommunication: '上门拜访',
  customerName: '杭州余杭旗舰店',
  cooperationIntention: '强烈',
  laterPlanning: '下月签订年度协议',
  travelerName: '周敏、刘芳',
  communicationContent: '介绍云境系列与年度返利政策',
  communicateResults: '客户同意先上样三樘',
  auditStatus: '1',
  auditStatusName: '已审核',
};

/** Screens of a customer that no other screen opens. They need a login. */
export default function CustomersSection() {
  const defaultData = { id: 'k1', customerName: '杭州余杭旗舰店' };
  return (
    <>
      <Press
        text="客户详情，逐项列出"
        onPress={() => void open('customerDetails', { customerId: 'k1', defaultData })}
      />
      <Press text="出差详情" onPress={() => nav.push('businessTripList', { rowData: trip })} />
    </>
  );
}
