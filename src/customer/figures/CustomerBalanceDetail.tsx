/*
 * Lists the cash journal of one customer under a head with his balance. There is no separate call
 * for the balance: it is read from the first row of the same list that fills the card, so head and
 * rows change together.
 */
import { StyleSheet, Text } from 'react-native';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { loginInQuery } from '../calls';
import { BalanceCard, BalanceHead } from './BalanceHead';
import { MovementRow, type Movement } from './MovementRow';

interface CustomerBalanceParams {
  customer?: string;
  handler?: string;
}

/** The cash journal of a customer. */
export class CustomerBalanceDetail extends ListScreen<Movement, CustomerBalanceParams> {
  override title = '余额明细';
  protected override backend = loginInQuery;

  list = this.paged({
    size: 20,
    // The list counts with pagesize, this endpoint is asked with pageSize; hence the renaming.
    load: ({ page, pagesize: pageSize }) =>
      this.api.get('xsrbCashJournalUrl', { username: this.params.customer ?? '', page, pageSize }),
  });

  protected override renderNavBar() {
    const { customer, handler = '' } = this.params;
    const { phase, rows } = this.list;
    // While the list is in another phase, the balance stays undefined and the head shows no sum.
    // An empty journal counts as known and gives "0.00".
    const isKnown = phase === 'ready' || phase === 'empty';
    return (
      <BalanceHead
        title={this.title}
        goBack={this.leave}
        customer={customer}
        balance={isKnown ? (rows[0]?.yue ?? '0.00') : undefined}
        handler={handler}
      />
    );
  }

  protected override renderHeader() {
    return <Text style={styles.caption}>余额明细</Text>;
  }

  protected override renderContent() {
    return <BalanceCard>{super.renderContent()}</BalanceCard>;
  }

  override renderRow = (movement: Movement) => <MovementRow {...movement} />;
}

const styles = StyleSheet.create({ caption: { ...text.heading, padding: 12 } });
