import { nav } from '@/base/nav/nav';
import { Example, Press } from '../Example';
import { urls } from '../waybills/urls';

export default function WaybillsSection() {
  return (
    <Example title="ListScreen, SearchScreen, TableScreen, MenuScreen">
      <Press text="运单信息" onPress={() => nav.push('waybillList', { urls })} />
      <Press text="运单状态" onPress={() => nav.push('waybillTabs', { urls })} />
      <Press text="运费核对" onPress={() => nav.push('freightTable', { urls })} />
      <Press text="运单管理" onPress={() => nav.push('waybillMenu', { urls })} />
    </Example>
  );
}
