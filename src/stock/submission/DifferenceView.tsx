import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { leadingNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { PlanDifference } from '../types';

type Quantities = NonNullable<PlanDifference['numDiffData']>[number];

const counted = (value: unknown) => (isDataValid(value) ? Math.trunc(leadingNumber(value) ?? NaN) : 0);

/** How many pieces there are more or fewer than planned. */
export function differenceOf({ num, real_num }: Quantities) {
  const difference = counted(real_num) - counted(num);
  if (Number.isNaN(difference)) return { words: '', color: colours.faint };
  return difference < 0
    ? { words: `差: ${-difference}`, color: '#FF9494' }
    : { words: `多: ${difference}`, color: '#FCAB52' };
}

interface DifferenceViewProps {
  data?: PlanDifference | null;
  /** No lines between the figures of a product. */
  hideNumLine?: boolean;
  /** Its lists stand close, as in a dialog. */
  isModal?: boolean;
  productItemStyle?: StyleProp<ViewStyle>;
  delDataTextStyle?: StyleProp<TextStyle>;
  newDataTextStyle?: StyleProp<TextStyle>;
  delBlockTitleStyle?: StyleProp<TextStyle>;
  newBlockTitleStyle?: StyleProp<TextStyle>;
}

/** How goods differ from their shipping plan: other quantities, what they lack, what the plan doesn't know. */
export function DifferenceView({
  data,
  hideNumLine,
  isModal,
  productItemStyle,
  delDataTextStyle,
  newDataTextStyle,
  delBlockTitleStyle,
  newBlockTitleStyle,
}: DifferenceViewProps) {
  const { numDiffData, delData, newData } = data ?? {};
  const line = !hideNumLine && styles.line;
  return (
    <>
      {listOf(numDiffData).map((product, index) => {
        const { words, color } = differenceOf(product);
        return (
          <View key={index} style={styles.product}>
            <Text style={[text.body, styles.name]}>{product.productName}</Text>
            <View style={basestyle.item_space_between_row}>
              <Text style={text.note}>
                原计划数量{'\u00a0'}
                {product.num}
              </Text>
              <Text style={[text.note, line]}>
                实际错发{'\u00a0'}
                {product.real_num}
              </Text>
              <Text style={[text.note, line]}>
                差异{'\u00a0'}
                <Text style={{ color }}>{words}</Text>
              </Text>
            </View>
          </View>
        );
      })}
      <Products
        title="差缺"
        products={delData}
        titleStyle={delBlockTitleStyle}
        textStyle={[styles.missing, delDataTextStyle]}
        itemStyle={productItemStyle}
      />
      <Products
        title="多出产品"
        products={newData}
        titleStyle={newBlockTitleStyle}
        textStyle={[styles.extra, newDataTextStyle]}
        itemStyle={(isModal || productItemStyle) && styles.close}
      />
    </>
  );
}

interface ProductsProps {
  title: string;
  products?: string[] | null;
  titleStyle?: StyleProp<TextStyle>;
  textStyle: StyleProp<TextStyle>;
  itemStyle?: StyleProp<ViewStyle>;
}

const Products = ({ title, products, titleStyle, textStyle, itemStyle }: ProductsProps) =>
  products?.length ? (
    <View style={styles.block}>
      <Text style={[text.body, titleStyle]}>{title}</Text>
      {products.map((product, index) => (
        <View key={index} style={[styles.item, itemStyle]}>
          <Text style={textStyle}>{product}</Text>
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  product: { marginBottom: 8, padding: 10, borderRadius: 5, backgroundColor: colours.tint },
  name: { marginBottom: 4, fontWeight: '500' },
  line: { paddingLeft: 8, borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colours.faint },
  block: { marginTop: 8 },
  item: { paddingVertical: 6 },
  close: { paddingVertical: 2 },
  missing: { ...text.value, color: '#C45F5F' },
  extra: { ...text.value, color: '#6F86A3' },
});
