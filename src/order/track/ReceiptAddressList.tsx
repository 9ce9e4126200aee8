import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { orderEntry } from '../entry';
import type { ReceiptAddress } from '../records';

export interface AddressListParams {
  url?: string;
  urls?: Urls;
  /** "firmOrder" picks one for an order. */
  coFrom?: 'firmOrder';
  reBack?(address: ReceiptAddress): void;
}

/**
 * Where the user's doors can go. Who has no endpoint table of the order system names its token address, alone or in
 * a table of his own.
 */
export class ReceiptAddressList extends ListScreen<ReceiptAddress, AddressListParams> {
  override title = '收货地址';
  protected override backend = 'order' as const;
  protected override searchBox = { placeholder: '姓名、电话、地址' };
  private readonly picks = this.params.coFrom === 'firmOrder';
  private readonly from = this.params.urls ?? this.params.url;
  private readonly tokenUrl = typeof this.from === 'string' ? this.from : this.from?.getordertoken;
  protected override readonly entry = this.tokenUrl ? this.enters(orderEntry(this.tokenUrl)) : undefined;

  list = this.paged({
    query: { searchKey: '' },
    load: (page) => this.api.get('address_list', page),
  });

  private pick = (address: ReceiptAddress) => {
    this.params.reBack?.(address);
    this.back();
  };

  private edit = (rowData: ReceiptAddress) =>
    this.push('receiptAddrEdit', {
      rowData,
      callback: this.refreshData,
    });

  private add = () =>
    this.push('receiptAddrEdit', {
      isAdd: true,
      callback: this.refreshData,
    });

  override renderRow = (address: ReceiptAddress) => (
    <Touch
      holdsButtons
      style={[basestyle.horizontal, styles.row]}
      onPress={() => (this.picks ? this.pick(address) : this.edit(address))}
    >
      <View style={styles.texts}>
        <Text style={styles.person}>
          {address.linkman}　<Text style={styles.phone}>{address.telphone}</Text>
        </Text>
        <Text style={styles.address}>{address.address_detail}</Text>
      </View>
      <Touch aria-label="编辑" hitSlop={14} onPress={() => this.edit(address)}>
        <IconFont name="bianji3" size={18} color={colours.faint} />
      </Touch>
    </Touch>
  );

  protected override renderFooter() {
    return <CusBottomButton text="新增收货地址" onClick={this.add} />;
  }
}

const styles = StyleSheet.create({
  row: { ...basestyle.card, gap: 12, marginBottom: 10, padding: 12 },
  texts: { flex: 1, gap: 4 },
  person: text.heading,
  phone: { color: colours.label, fontWeight: 'normal' },
  address: text.label,
});
