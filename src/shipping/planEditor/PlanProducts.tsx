import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { PlanLineList } from '../plan/PlanLineList';
import type { PlanLines } from '../plan/PlanLines';
import type { DropOption, HeaderEntry } from '../records';
import type { GivenTotals } from './openPlan';

interface PlanProductsProps {
  lines: PlanLines;
  totals: GivenTotals;
  attrHeader?: HeaderEntry[];
  teshuyqData: DropOption[];
  onAdd(): void;
}

/** The products of a plan that is edited, with what they come to. */
export function PlanProducts({ lines, totals, onAdd, ...list }: PlanProductsProps) {
  const { totalCube, mustFlSum, totalAmount, mustNumSum, totalDeficiency, totalGoodsFee } = totals;
  return (
    <>
      <View style={styles.head}>
        <Text style={text.heading}>产品</Text>
        <RowButton text="添加产品" onPress={onAdd} />
      </View>
      <View style={styles.search}>
        <TextInput
          value={lines.key}
          onChangeText={(key) => lines.doFilter(key)}
          placeholder="请输入关键字筛选"
          placeholderTextColor={colours.hint}
          underlineColorAndroid="transparent"
          style={styles.input}
        />
        <Touch
          aria-label="筛选"
          delayPressOut={300}
          onPressOut={() => lines.doFilter(lines.key)}
          style={styles.mark}
        >
          <IconFont name="sousuo1" size={Size(18)} color={colours.blue} />
        </Touch>
      </View>
      <Fields
        columns={2}
        fields={[
          ['方量', `${totalCube || 0}m³`],
          ['数量', totalAmount || 0],
          ['必装方量', `${mustFlSum || 0}m³`],
          ['必装数量', mustNumSum || 0],
          ['差缺', totalDeficiency || 0],
          ['货款', `￥${totalGoodsFee || 0}`],
        ]}
        style={styles.totals}
      />
      <PlanLineList orderData={lines} {...list} />
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    ...basestyle.item_space_between_row,
    paddingHorizontal: 10,
    paddingTop: 16,
  },
  search: { ...basestyle.pageSearch, flexDirection: 'row', alignItems: 'center' },
  input: { ...text.input, flex: 1, minWidth: 0, height: 40, paddingHorizontal: 12, paddingVertical: 0 },
  mark: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  totals: { ...basestyle.card, padding: 12 },
});
