import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { text } from '@/ui/text';
import { TrackingTag } from './marks';

const labels = {
  productType: '产品类型',
  productionDept: '生产部门',
  orderDept: '订货部门',
  businessMan: '业务经手人',
  orderCategory: '订单类别',
  dangci: '档次',
  guige: '规格',
  huase: '花色',
  deliveryDate: '最新出库日期',
  deliveryNum: '累计出库量',
} as const;

type ProductField = keyof typeof labels;

export interface SampleProductInfo extends Partial<Record<ProductField, string>> {
  trackingState?: string;
  abnormalWarning?: string;
}

/** What kind of door a sample is, and whether anything is the matter with it. */
export const SampleProduct = ({ product }: { product: SampleProductInfo }) => {
  const { trackingState, abnormalWarning } = product;
  return (
    <>
      {(trackingState || abnormalWarning) && (
        <View style={[basestyle.horizontal, styles.state]}>
          <TrackingTag state={trackingState} />
          <Text style={styles.warning}>{abnormalWarning}</Text>
        </View>
      )}
      <View style={styles.card}>
        <Text style={text.heading}>产品信息</Text>
        <Fields
          columns={2}
          fields={Object.entries(labels).map(([field, label]) => [label, product[field as ProductField]])}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  state: { gap: 8, paddingTop: 10, paddingHorizontal: 12 },
  warning: { ...text.value, flex: 1, color: colours.warning },
  card: { ...basestyle.card, gap: 10, marginTop: 10, padding: 12 },
});
