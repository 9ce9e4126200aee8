import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { RowSearchBox, type SearchResult } from '@/ui/rows/RowSearchBox';
import { ListScreen } from '@/ui/screen/ListScreen';
import { orderEntry } from '../entry';
import type { OrderRouteTable, ReceiptAddress } from '../records';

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
  private readonly picks = this.params.coFrom === 'firmOrder';
  private readonly from = this.params.urls ?? this.params.url;
  private readonly tokenUrl = typeof this.from === 'string' ? this.from : this.from?.getordertoken;
  protected override readonly entry = this.tokenUrl ? this.enters(orderEntry(this.tokenUrl)) : undefined;

  list = this.paged({
    query: { searchKey: '' },
    load: (page) => this.api.get('address_list', page),
  });

  private search = ({ key }: SearchResult) => {
    if (key || this.list.query.searchKey) {
      void this.busy.during(this.list.search({ searchKey: key }), '查询中…');
    }
  };

  private pick = (address: ReceiptAddress) => {
    this.params.reBack?.(address);
    this.back();
  };

  private edit = (rowData: ReceiptAddress) =>
    this.push('receiptAddrEdit', {
      urls: this.endpoints as OrderRouteTable,
      rowData,
      callback: this.refreshData,
    });

  private add = () =>
    this.push('receiptAddrEdit', {
      urls: this.endpoints as OrderRouteTable,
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
        <IconFont name="bianji3" size={18} color="#9FB1C4" />
      </Touch>
    </Touch>
  );

  protected override renderHeader() {
    return (
      <RowSearchBox placeholder="姓名、电话、地址" doSearch={this.search} style={basestyle.pageSearch} />
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="新增收货地址" onClick={this.add} />;
  }
}

const styles = StyleSheet.create({
  row: { gap: 12, marginBottom: 8, padding: 14, backgroundColor: '#fff' },
  texts: { flex: 1, gap: 4 },
  person: { color: '#28314E', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  phone: { color: '#5A6984', fontWeight: 'normal' },
  address: { color: '#798AA5', fontSize: Size(13), lineHeight: Size(19) },
});
