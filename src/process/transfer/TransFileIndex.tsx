import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import {
  FileListView,
  getVlaue,
  NodeLine,
  plainBadgeColors,
  RowCard,
  type Choice,
  type IndexListParams,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { PaymentCard } from './PaymentCard';
import { kinds, stateText, transfer, type Sale, type Transfer } from './transfer';
import { TransferIndex } from './TransferIndex';
import { TransferList } from './TransferList';

type Row = WorkflowInstanceRow<Transfer>;

class TransFileList extends TransferList<Transfer> {
  protected override templateOf({ type }: Row) {
    return String((type as Choice | undefined)?.id ?? this.params.templateId);
  }

  private renderPayments({ cashDetail }: Transfer, open: () => void) {
    const payments = cashDetail?.data ?? [];
    const cards = payments.map((payment, index) => (
      <PaymentCard
        key={index}
        payer={payment.fmPayer}
        date={payment.fmPayDate}
        account={payment.fmCollectionAccount}
        amount={payment.fmCollectionAmount}
        onPress={open}
        style={payments.length > 1 ? styles.oneOfSeveral : styles.single}
      />
    ));
    return payments.length > 1 ? (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {cards}
      </ScrollView>
    ) : (
      cards
    );
  }

  override renderRow = (row: Row) => {
    const { form = {} } = row;
    const open = () => this.toDetail(row);
    const entry: Sale | undefined = form.cashDetail?.data[0] ?? form.cashGoodsDetail?.data[0];
    const sale = form.cashGoodsDetail?.data[0];
    const customer = getVlaue(entry?.fmCustomerName ?? entry?.fmCashCustomerName);
    return (
      <RowCard
        status={{ text: stateText(form.status), colors: plainBadgeColors(form.status) }}
        title={entry ? `${customer}·${getVlaue(entry.fmRecoverDebt)}` : getVlaue(form.createUser)}
        fields={[
          ['申请时间', form.createTime],
          ['备注', form.picRemark || entry?.fmCashRemark],
        ]}
        onPress={open}
      >
        {form.uploadFile && (
          <FileListView
            content={form.uploadFile}
            folder={transfer.folder}
            showFrom="detail"
            hasBottomLine={false}
            style={styles.files}
          />
        )}
        {this.renderPayments(form, open)}
        {sale && <SaleView sale={sale} onPress={open} />}
        <NodeLine node={row.currentNode} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

/** What was sold, beside what came in for it. */
const SaleView = ({ sale, onPress }: { sale: Sale; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.sale}>
    <SaleSide
      title="收款"
      amount={sale.fmCollectionAmount}
      fields={[
        ['付款单位', getVlaue(sale.fmPayer)],
        ['收款账户', getVlaue(sale.fmCollectionAccount)],
      ]}
    />
    <SaleSide
      title="单价"
      amount={sale.fmUnitPrice}
      fields={[
        ['客户', getVlaue(sale.fmGoodsCustomerName)],
        ['商品', `${sale.fmOpenTo?.text || '无'}*${sale.fmAmount || '无'}`],
        ['拉手', sale.fmMatchingHandle || '无'],
        ['备注', sale.fmGoodsRemark],
      ]}
    />
  </Touch>
);

interface SaleSideProps {
  title: string;
  amount?: string | number;
  fields: Field[];
}

const SaleSide = ({ title, amount, fields }: SaleSideProps) => (
  <View style={styles.side}>
    <Text style={text.label}>
      {`${title}：`}
      <Text style={text.heading}>{getVlaue(amount)}</Text>
    </Text>
    <Fields fields={fields} />
  </View>
);

export class TransFileIndex extends TransferIndex {
  protected override process = transfer;
  protected override kinds = kinds;

  protected override renderKind(params: IndexListParams) {
    return this.renderPart(TransFileList, params);
  }
}

const styles = StyleSheet.create({
  strip: { gap: 10, paddingHorizontal: 12, paddingBottom: 10 },
  oneOfSeveral: { width: screenWidth - 60 },
  single: { marginHorizontal: 12, marginBottom: 10 },
  files: { paddingTop: 0, paddingHorizontal: 12 },
  sale: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingBottom: 10 },
  side: { flex: 1, gap: 4, padding: 8, borderRadius: 6, backgroundColor: colours.tint },
});
