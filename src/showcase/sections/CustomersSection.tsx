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

/** Screens of a customer that no other screen opens. They need a login. */
export default function CustomersSection() {
  const defaultData = { id: 'k1', customerName: '杭州余杭旗舰店' };
  return (
    <Press
      text="客户详情，逐项列出"
      onPress={() => void open('customerDetails', { customerId: 'k1', defaultData })}
    />
  );
}
