import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { ProAttrTable, ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { PlanSelection } from '../kit/PlanSelection';
import { RemarkSelect } from '../kit/RemarkSelect';
import { SelectMark } from '../kit/SelectMark';
import type { DropOption, PlanLine } from '../records';
import { header, headerAll } from './attributes';

interface StockLineRowProps {
  line: PlanLine;
  selection: PlanSelection;
  remarks?: DropOption[];
  onEditPrice(line: PlanLine): void;
}

/** Stock of a base's warehouse, with what the user gives it for his plan. */
export function StockLineRow({ line: row, selection, remarks, onEditPrice }: StockLineRowProps) {
  const [isOpen, setOpen] = useRowState('attributes', false);
  const line = selection.edited(row);
  const turn = () => setOpen(!isOpen);
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <SelectMark name={line.oebLot} mark={selection.markOf(line)} onPress={() => selection.toggle(line)} />
        <Touch aria-expanded={isOpen} onPress={turn} style={styles.head}>
          <Text style={styles.name}>{line.designColor}</Text>
          <Text style={text.label}>基地：{line.productBaseName}</Text>
          <Text style={styles.turn}>{isOpen ? '收起' : '展开'}</Text>
          <IconFont
            name="sanjiaoxingxia"
            size={10}
            color={colours.link}
            style={isOpen && { transform: [{ rotate: '180deg' }] }}
          />
        </Touch>
      </View>
      {isOpen ? (
        <View style={styles.origin}>
          <Text selectable style={text.heading}>
            {line.orderNo}
          </Text>
          <Fields
            columns={2}
            empty=""
            fields={[
              ['项次', line.orderItem],
              ['工单号', line.oebLot],
              ['基地', line.productBaseName],
              ['订货部门', line.orderDeptName],
              ['业务员', line.salesMan],
            ]}
          />
          {isDataValid(line.productTypeName) && <Text style={styles.type}>{line.productTypeName}</Text>}
        </View>
      ) : (
        <Touch onPress={turn}>
          <ProductAttr header={header} rowData={line} numberOfLines={2} />
        </Touch>
      )}
      <View style={styles.line}>
        <Text style={text.label}>特殊要求：</Text>
        <RemarkSelect
          teshuyqData={remarks}
          remark={line.remark}
          onSelect={(remark) => selection.edit(line, { remark })}
        />
        <Text style={styles.right}>总装：{line.assemblyDateAll || line.assemblyDate}</Text>
      </View>
      <View style={styles.line}>
        <Touch aria-label="修改结算价" hitSlop={8} onPress={() => onEditPrice(line)} style={styles.price}>
          <Text style={text.label}>结算价：</Text>
          <Text style={text.price}>￥{line.settlementPrice}</Text>
          <IconFont name="bianji1" size={14} color={colours.blue} />
        </Touch>
        <Text style={text.label}>库存：{line.balance}</Text>
        <NumberStepper
          cishu={wholeNumber(line.num)}
          minValue={1}
          maxValue={line.deliveryNumber}
          changedText={(num) => selection.edit(line, { num })}
          style={styles.count}
        />
      </View>
      {isOpen && <ProAttrTable header={headerAll} rowData={line} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...text.heading, flex: 1 },
  turn: { ...text.value, color: colours.link },
  origin: { gap: 6, padding: 10, borderRadius: 4, backgroundColor: colours.tint },
  type: { ...text.value, color: colours.warning },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  right: { ...text.label, marginLeft: 'auto' },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { marginLeft: 'auto' },
});
