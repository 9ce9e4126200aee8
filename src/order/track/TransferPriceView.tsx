import { Fragment } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { VerticalDash } from '@/ui/marks/VerticalDash';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

export interface TransferPriceParams {
  urls: Urls;
  /** The line's `oeb03`, and its order's number. */
  itemId: number | string;
  orderNo: string;
  /** The phone of the user. */
  phoneNo: string;
}

interface TransferPriceRecord {
  orderNo?: string;
  item?: number | string;
  workOrderNo?: string;
  doorPrice?: number | string;
  customized?: number | string;
  microm?: number | string;
  sample?: number | string;
  /** What is charged on top for the chosen options, and their columns. */
  valueData?: Record<string, unknown>;
  columnData?: { class_name: string; order_column_name: string }[];
}

const figures = [
  { title: '门价格', field: 'doorPrice' },
  { title: '定制', field: 'customized' },
  { title: '小微', field: 'microm' },
  { title: '样品', field: 'sample' },
] as const;

/** For how much an order line changes hands within the company. */
abstract class TransferPriceView extends Screen<TransferPriceParams> {
  protected override backend = 'order' as const;
  protected abstract readonly type: 1 | 2;

  private readonly price = this.loads<TransferPriceRecord | null>(
    () => {
      const { itemId, orderNo, phoneNo } = this.params;
      const query = { type: this.type, itemId, orderNo, phoneNo };
      return this.api.get('getPriceList', query, tokenInQuery);
    },
    { isEmpty: () => false },
  );

  protected override renderContent() {
    return this.renderLoadable(this.price, () => {
      const price = this.price.data ?? {};
      return (
        <ScrollView contentContainerStyle={basestyle.bottomPadding0}>
          <ListRow title="订单号" content={price.orderNo} />
          <ListRow title="项次" content={price.item} />
          {this.type === 2 && <ListRow title="工单号" content={price.workOrderNo} />}
          <View style={[basestyle.horizontal, styles.figures]}>
            {figures.map(({ title, field }, index) => (
              <Fragment key={field}>
                {index > 0 && <VerticalDash length={10} />}
                <View style={styles.figure}>
                  {isDataValid(price[field]) ? (
                    <Text style={styles.amount}>{price[field]}</Text>
                  ) : (
                    <Text style={styles.open}>待定</Text>
                  )}
                  <Text style={styles.label}>{title}</Text>
                </View>
              </Fragment>
            ))}
          </View>
          <Text style={styles.section}>选配加价</Text>
          <View style={styles.options}>
            <AttrDetailTable
              header={listOf(price.columnData)}
              rowData={price.valueData ?? {}}
              label="order_column_name"
              titleLabel="class_name"
              width={screenWidth - 24}
            />
          </View>
        </ScrollView>
      );
    });
  }
}

export class ConfirmedTransferPriceView extends TransferPriceView {
  override title = '查看确定调拨价';
  protected override readonly type = 2;
}

export class ReferenceTransferPriceView extends TransferPriceView {
  override title = '查看参考调拨价';
  protected override readonly type = 1;
}

const styles = StyleSheet.create({
  figures: { marginTop: 10, paddingVertical: 16, backgroundColor: colours.white },
  figure: { flex: 1, gap: 6, alignItems: 'center', paddingHorizontal: 4 },
  amount: { ...text.heading, color: '#647199' },
  open: { ...text.body, color: 'rgb(162,168,191)' },
  label: text.note,
  section: { ...text.heading, padding: 12 },
  options: { alignItems: 'center', paddingBottom: 20 },
});
