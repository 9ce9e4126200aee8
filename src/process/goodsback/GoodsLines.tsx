import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { useRowState } from '@/ui/list/rowState';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { linesOf, type GoodsReturn } from './goodsReturn';

/** The goods of an application in its list: how many, and on a tap which. */
export function GoodsLines({ form }: { form: GoodsReturn }) {
  const [isOpen, setOpen] = useRowState('goods', false);
  const lines = linesOf(form);
  if (!lines.length) return null;
  return (
    <View style={styles.goods}>
      {isOpen &&
        lines.map((line, index) => (
          <View key={index} style={styles.line}>
            <Text style={text.heading}>商品{index + 1}</Text>
            <ProductAttr header={form.lbReturnDetails?.header} rowData={line} defaultValue="-" />
          </View>
        ))}
      <View style={styles.foot}>
        <Text style={text.label}>共计({lines.length})项商品</Text>
        <FoldToggle isOpen={isOpen} more="展开" onPress={() => setOpen(!isOpen)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  goods: { paddingHorizontal: 12, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  line: {
    gap: 4,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
