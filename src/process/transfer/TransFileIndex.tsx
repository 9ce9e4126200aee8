import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { text } from '@/ui/text';
import { FileListView, getVlaue, type Card, type Choice, type WorkflowInstanceRow } from '@/workflow/parts';
import { PaymentCard } from './PaymentCard';
import { kinds, transfer, type Payment, type Sale, type Transfer } from './transfer';
import { TransferIndex } from './TransferIndex';
import { TransferList } from './TransferList';

type Row = WorkflowInstanceRow<Transfer>;

class TransFileList extends TransferList<Transfer> {
  protected override templateOf({ type }: Row) {
    return String((type as Choice | undefined)?.id ?? this.params.templateId);
  }

  private renderPayments(payments: Payment[]) {
    const cards = payments.map((payment, index) => (
      <PaymentCard
        key={index}
        payer={payment.fmPayer}
        date={payment.fmPayDate}
        account={payment.fmCollectionAccount}
        amount={payment.fmCollectionAmount}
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

  protected override card({ cashDetail, cashGoodsDetail, ...form }: Transfer): Card {
    const entry: Sale | undefined = cashDetail?.data[0] ?? cashGoodsDetail?.data[0];
    const customer = getVlaue(entry?.fmCustomerName ?? entry?.fmCashCustomerName);
    return {
      title: entry ? `${customer}·${getVlaue(entry.fmRecoverDebt)}` : getVlaue(form.createUser),
      aside: null,
      fields: [
        ['申请时间', form.createTime],
        ['备注', form.picRemark || entry?.fmCashRemark],
      ],
    };
  }

  protected override below(row: Row) {
    const { uploadFile, cashDetail, cashGoodsDetail } = row.form ?? {};
    const sale = cashGoodsDetail?.data[0];
    return (
      <>
        {uploadFile && (
          <FileListView
            content={uploadFile}
            folder={transfer.folder}
            showFrom="detail"
            hasBottomLine={false}
            style={styles.files}
          />
        )}
        {this.renderPayments(listOf(cashDetail?.data))}
        {sale && <SaleView sale={sale} />}
        {super.below(row)}
      </>
    );
  }
}

/** What was sold, beside what came in for it. */
const SaleView = ({ sale }: { sale: Sale }) => (
  <View style={styles.sale}>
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
  </View>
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
  protected override list = TransFileList;
  protected override kinds = kinds;
}

const styles = StyleSheet.create({
  strip: { gap: 10, paddingHorizontal: 12, paddingBottom: 10 },
  oneOfSeveral: { width: screenWidth - 60 },
  single: { marginHorizontal: 12, marginBottom: 10 },
  files: { paddingTop: 0, paddingHorizontal: 12 },
  sale: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingBottom: 10 },
  side: { flex: 1, gap: 4, padding: 8, borderRadius: 6, backgroundColor: colours.tint },
});
