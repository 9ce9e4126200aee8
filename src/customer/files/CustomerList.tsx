import { tokenInBody } from '@/kit/Api';
import type { NavBarProps } from '@/ui/NavBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { enterCustomers, orderInQuery } from '../calls';
import type { CustomerFile } from '../records';
import type { FileSection } from './completion';
import { CustomerFileRow } from './CustomerFileRow';

/** The customers of the user, with how complete their files are. */
export class CustomerList extends ListScreen<CustomerFile> {
  override title = this.params.pageTitle || '客户管理';
  protected override backend = orderInQuery;
  protected override entry = this.loads(() => enterCustomers(this.params.urls));
  protected override searchBox = { placeholder: '搜索客户名称...' };

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ searchKey, page, pagesize }) =>
      this.api.get('getCustomerList', { page, pagesize, queryKey: searchKey || undefined }),
  });

  protected override opened() {
    this.listen('updataCustomerList', this.refreshData);
  }

  protected override navBar(): NavBarProps {
    if (!this.endpoints) return {};
    return { rightBtns: [{ buttonTitle: '新增', iconName: 'jiahao', onButtonPress: () => this.change({}) }] };
  }

  private change = (defaultData: CustomerFile) =>
    this.push('customerInfo', { defaultData, callback: this.refreshData });

  private openDetails = (customer: CustomerFile) =>
    this.push('newCusDetails', {
      customerId: customer.id ?? '',
      defaultData: customer,
      callback: this.refreshData,
    });

  private openSection = (customer: CustomerFile, { route }: FileSection) =>
    this.push(route, {
      fromPage: 'customerList',
      defaultData: customer,
      callback: this.refreshData,
    });

  private deleteItem = ({ id }: CustomerFile) =>
    this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      send: () => this.api.post('deleteCustomerUrl', { id }, tokenInBody),
      then: this.refreshData,
    });

  override renderRow = (customer: CustomerFile) => (
    <CustomerFileRow
      customer={customer}
      onPress={() => this.openDetails(customer)}
      onEdit={() => void this.ifUnchanged(customer, this.change)}
      onDelete={() => void this.deleteItem(customer)}
      onSection={(section) => this.openSection(customer, section)}
    />
  );
}
