import { StyleSheet, Text } from 'react-native';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { CounterpartRow } from './InvoicingTypeSearch';

interface CustomerSearchListParams {
  url: string;
  onPick(customer: CounterpartRow): void;
}

/** The customers page by page, with a search on the server. */
export class CustomerSearchList extends ListScreen<CounterpartRow, CustomerSearchListParams> {
  protected override searchBox = { placeholder: '输入客户姓名' };

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ searchKey, ...page }) =>
      this.api.get<any>(this.params.url, { ...page, uname: searchKey }, tokenInQuery),
    rows: (reply) => reply?.subitem,
    total: (reply) => reply?.count,
  });

  /** The present search again, as after a customer was added. */
  clickSearch = () => void this.list.reload();

  override renderRow = (customer: CounterpartRow) => (
    <Touch onPress={() => this.params.onPick(customer)} style={styles.row}>
      <Text style={[text.body, styles.name]}>{customer.name}</Text>
      <Text style={text.label}>{customer.phone}</Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    marginBottom: 8,
    paddingHorizontal: 12,
  },
  name: { flex: 1 },
});
