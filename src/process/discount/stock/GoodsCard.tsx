import { StyleSheet, Text, View } from 'react-native';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { NumberStepper } from '@/ui/NumberStepper';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { BoxCard } from '@/workflow/parts';
import type { ProductInfo } from '../ScrapCostTools';
import type { ScrapDetailRow } from './stockScrap';

interface GoodsCardProps {
  line: ScrapDetailRow;
  index: number;
  /** The columns of the template. */
  header: AttrColumn[];
  /** All attributes of the product, while they are open. */
  info?: ProductInfo;
  onToggle(): void;
  onDelete(): void;
  onChangeNum(quantity: number): void;
}

const shownElsewhere = ['dataId', 'quantity', 'barCode'];

/** One product of an application, and how many pieces of it are scrapped. Scanned ones are counted already. */
export const GoodsCard = ({ line, index, header, info, ...on }: GoodsCardProps) => (
  <BoxCard title="产品" index={index} onDelete={on.onDelete}>
    <ProductAttr
      header={info?.header ?? header}
      rowData={info?.data ?? line}
      excludeHeaders={shownElsewhere}
      defaultValue="-"
    />
    {info &&
      line.barCode?.map((code) => (
        <View key={code} style={styles.code}>
          <View style={styles.mark} />
          <Text selectable style={text.value}>
            {code}
          </Text>
        </View>
      ))}
    <View style={styles.foot}>
      <Text style={text.label}>折价报废数量：</Text>
      {line.barCode ? (
        <Text style={[text.body, styles.count]}>{line.quantity}</Text>
      ) : (
        <View style={styles.count}>
          <NumberStepper
            cishu={line.quantity}
            minValue={1}
            maxValue={wholeNumber(line.balance)}
            changedText={on.onChangeNum}
          />
        </View>
      )}
      <FoldToggle isOpen={Boolean(info)} more="展开详情" less="收起详情" onPress={on.onToggle} />
    </View>
  </BoxCard>
);

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: 6 },
  mark: { width: 3, height: 12, borderRadius: 2, backgroundColor: colours.orange },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingVertical: 10 },
  count: { flexGrow: 1 },
});
