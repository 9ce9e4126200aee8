/*
 * Shows a balance split by type, with a tab for each type and its movements inside. It serves two
 * cases, told apart by fromCus: a customer's balance, asked for by his phone, and the user's own,
 * which goes by the token. The screen enters with the matching endpoint table, loads the balance,
 * and from that reply builds the tabs; each tab then loads its movements from the address the
 * reply carries. The chosen tab is kept in the state because the head names its handler.
 */
import { StyleSheet, Text } from 'react-native';
import { AppColor } from '@/base/theme';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import type { TabBarProps } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { orderInQuery } from '../calls';
import type { Id } from '../records';
import { BalanceCard, BalanceHead } from './BalanceHead';
import { BalanceTypeTab } from './BalanceTypeTab';

interface NewBalanceParams {
  /** The balance of a customer, and not the user's own. */
  fromCus?: boolean;
  /** The endpoint table: of the customers, or of the user's own entry. */
  urls?: Urls;
  url?: Urls;
  customer?: string;
  handler?: string;
  phone?: string;
}

interface BalanceType {
  title?: string;
  money?: number | string;
  typeId?: Id;
  deptId?: Id;
  handler?: string;
}

interface Balance {
  data?: BalanceType[];
  customerName?: string;
  balance?: number | string;
  /** Has the movements of each type. */
  url?: string;
}

/** What a dealer has with the maker, by type, and what made it. */
export class NewBalanceDetail extends Screen<NewBalanceParams, { chosen: number }> {
  override state = { chosen: 0 };
  protected override backend = orderInQuery;
  /**
   * The two ways in hand over their table under different names. It stands above entry, which
   * reads it at once while the fields are being set.
   */
  private readonly table: Urls = (this.params.fromCus ? this.params.urls : this.params.url) ?? {};
  protected override entry = this.enters({
    tokenUrl: this.table.tokenurl ?? '',
    table: () => this.table,
  });

  private readonly balance = this.loads<Balance | null>(
    () => this.api.get('yueCount', { phone: this.phone }),
    {
      // A reply without types counts as empty, though it may still carry a sum, which the head
      // then shows.
      isEmpty: (balance) => !balance?.data?.length,
    },
  );

  /** His own balance the server knows by his token. */
  private get phone() {
    return this.params.fromCus ? this.params.phone : undefined;
  }

  private get types() {
    return listOf(this.balance.data?.data);
  }

  protected override renderNavBar() {
    const { fromCus, customer, handler } = this.params;
    const { data, phase } = this.balance;
    // Before the reply is there the sum stays undefined, not "0.00", which would say that nothing
    // is left. Once it is known, a missing balance becomes "0.00".
    const isKnown = phase === 'ready' || phase === 'empty';
    return (
      <BalanceHead
        title={(fromCus ? customer : data?.customerName) || '余额明细'}
        goBack={this.leave}
        balance={isKnown ? (data?.balance ?? '0.00') : undefined}
        handler={(fromCus ? handler : this.types[this.state.chosen]?.handler) || undefined}
      />
    );
  }

  private renderType(type: BalanceType) {
    const { typeId, deptId } = type;
    // A customer's movements are asked for by type and phone, the user's own by department alone.
    const of = this.params.fromCus ? { typeId, phone: this.phone } : { deptId };
    return this.renderPart(BalanceTypeTab, { url: this.balance.data?.url ?? '', of });
  }

  /**
   * The pager knows only titles, so the sum is looked up by index. That works because the pages
   * are made from types in the same order.
   */
  private renderTab: TabBarProps['renderTab'] = (title, index, isActive, onPress, onLayout) => {
    const color = isActive ? AppColor : colours.label;
    return (
      <Touch onLayout={onLayout} onPress={() => onPress(index)} style={styles.tab}>
        <Text style={[text.heading, { color }]}>{this.types[index]?.money}</Text>
        <Text style={[text.label, { color }]}>{title}</Text>
      </Touch>
    );
  };

  protected override renderContent() {
    const renderTypes = () => (
      <TabPages
        pages={this.types.map((type) => ({ title: type.title ?? '', render: () => this.renderType(type) }))}
        onChangeTab={(chosen) => this.setState({ chosen })}
        renderTabBar={(pager) => (
          <CusScrollableTabBar
            {...pager}
            renderTab={this.renderTab}
            style={styles.tabs}
            underlineCusStyle={styles.underline}
          />
        )}
      />
    );
    return <BalanceCard>{this.renderLoadable(this.balance, renderTypes, '暂无数据')}</BalanceCard>;
  }
}

const styles = StyleSheet.create({
  tabs: { height: 58, marginBottom: 6, borderBottomWidth: 0 },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14 },
  underline: { width: 24 },
});
