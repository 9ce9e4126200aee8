import { defaultH5Url } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { FilterRow } from '@/ui/FilterRow';
import type { NavBarProps } from '@/ui/NavBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { enterCustomers } from '../calls';
import type { CustomerDefaults, CustomerRecord, Id, NamedOption } from '../records';
import { ManagedCustomerRow } from './ManagedCustomerRow';

declare module '@/base/events' {
  interface AppEvents {
    /** A customer was changed, and so waits for his audit. */
    refreshUnCheck: void;
  }
}

const allStates: NamedOption = { id: 4, name: '全部' };
/** What the sections of a customer are saved with from here. */
const auditStatus = 1;

/** The customers of the user with the state of their audit. */
export class CustomerManageList extends ListScreen<CustomerRecord> {
  override title = '客户管理';
  protected override backend = 'customer' as const;
  protected override entry = this.loads(() => enterCustomers(this.params.urls));

  // Without these the list works as well, so nobody is told why they are missing.
  private readonly defaults = this.uses(
    new Content<CustomerDefaults | null>(() => this.api.get('costomerdefault')),
  );

  list = this.paged<{ searchKey: string; dataState: Id }>({
    size: 20,
    query: { searchKey: '', dataState: allStates.id },
    load: ({ searchKey, dataState, page, pagesize }) =>
      this.api.get('getCustomerList', { dataState, page, pagesize, queryKey: searchKey || undefined }),
  });

  protected override opened() {
    void this.defaults.reload();
  }

  protected override navBar(): NavBarProps {
    if (!this.endpoints?.addCustomerUrl) return {};
    return {
      rightBtns: [
        { buttonTitle: '移交', iconName: 'daohang', onButtonPress: this.handOver },
        { buttonTitle: '|', style: { minWidth: 0, paddingHorizontal: 0 } },
        { buttonTitle: '新增', iconName: 'jiahao', onButtonPress: this.add },
      ],
    };
  }

  private handOver = () =>
    this.visit('commonWebPage', {
      url: `${defaultH5Url}/app/customerNew/transfer/index`,
      pageTitle: '客户移交',
      noNav: true,
    });

  private add = () => this.push('newCustomerAdd', { callback: this.refreshData });

  private change = (rowData: CustomerRecord) =>
    this.push('newCustomerAdd', {
      rowData,
      callback: () => {
        emitEvent('refreshUnCheck');
        void this.refreshData();
      },
    });

  private openDetails = (customer: CustomerRecord) =>
    this.push('newCustomerDetails', {
      defaultData: customer,
      auditStatus,
      customerId: customer.id,
      callback: this.refreshData,
    });

  protected override renderHeader() {
    const { list } = this;
    const sent = listOf(this.defaults.data?.dataState);
    const states = sent.length ? sent : [allStates];
    return (
      <FilterRow
        needsKey
        list={list}
        placeholder="搜索客户名称..."
        options={states}
        field="dataState"
        keeps="id"
      />
    );
  }

  override renderRow = (customer: CustomerRecord) => (
    <ManagedCustomerRow
      customer={customer}
      onPress={() => this.openDetails(customer)}
      onEdit={() => void this.ifUnchanged(customer, this.change)}
    />
  );
}
