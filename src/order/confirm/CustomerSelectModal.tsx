import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { Holder } from '@/ui/Holder';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderRouteTable } from '../records';
import { keepsFocus } from './keepsFocus';

export interface Customer {
  mobilephone: string;
  customer_name?: string;
}

interface CustomerSelectModalProps {
  urls: OrderRouteTable;
  onSelOne(customer: Customer): void;
  /** Told when the list opens or closes. */
  onToggle?(isShown: boolean): void;
}

interface CustomerSelectState {
  isShown: boolean;
  /** What is typed narrows the list. */
  text: string;
}

/**
 * The customers whose phone begins like the one that is typed. The list stands below the input, in the page: the
 * input must keep the focus.
 */
export class CustomerSelectModal extends Holder<CustomerSelectModalProps, CustomerSelectState> {
  override state: CustomerSelectState = { isShown: false, text: '' };
  protected override backend = 'order' as const;
  private phone = '';
  private readonly customers = this.loads<Customer[] | null>(
    () => this.api.get('customer_list', { searchKey: this.phone }),
    { later: true },
  );

  show = (phone: string) => {
    if (this.state.isShown) return;
    this.setState({ isShown: true });
    this.props.onToggle?.(true);
    this.search(phone);
  };

  close = () => {
    if (!this.state.isShown) return;
    this.setState({ isShown: false });
    this.props.onToggle?.(false);
  };

  toggle = (phone: string) => (this.state.isShown ? this.close() : this.show(phone));

  /** Asks the service; without a phone for all customers. */
  search = (phone: string) => {
    this.phone = phone;
    this.setState({ text: '' });
    void this.customers.reload();
  };

  filter = (text: string) => {
    // Only those were asked for whose phone begins with the earlier text.
    if (!text.startsWith(this.phone)) this.search('');
    this.setState({ text });
  };

  private renderList = () => {
    const { text } = this.state;
    const found = (this.customers.data ?? []).filter(({ mobilephone, customer_name }) =>
      [mobilephone, customer_name].join(' ').includes(text),
    );
    const isAsked = !text || text === this.phone;
    if (!found.length) {
      return <Text style={styles.none}>{isAsked ? '没有找到客户' : '没有找到客户，可点放大镜查询'}</Text>;
    }
    return (
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
        {found.map((customer) => (
          <Touch key={customer.mobilephone} onPress={() => this.props.onSelOne(customer)} style={styles.row}>
            <Text numberOfLines={1} style={styles.name}>
              {customer.customer_name}
            </Text>
            <Text style={styles.phone}>{customer.mobilephone}</Text>
          </Touch>
        ))}
      </ScrollView>
    );
  };

  override render() {
    return (
      this.state.isShown && (
        <View {...keepsFocus} style={styles.box}>
          {drawLoadable(this.customers, this.renderList)}
        </View>
      )
    );
  }
}

const styles = StyleSheet.create({
  box: { minHeight: 84, marginBottom: 1, paddingHorizontal: 10, backgroundColor: colours.lightBlue },
  list: { maxHeight: 210 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 42,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.outline,
  },
  name: { ...text.body, flex: 1 },
  phone: { ...text.body, color: colours.link },
  none: { ...text.label, paddingVertical: 30, textAlign: 'center' },
});
