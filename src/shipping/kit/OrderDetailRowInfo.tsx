import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { DropOption, PlanLine } from '../records';
import { LineProduct } from './LineProduct';
import { isKit, type PlanSelection } from './PlanSelection';
import { RemarkSelect } from './RemarkSelect';
import { SelectMark } from './SelectMark';

interface OrderDetailRowInfoProps {
  item: PlanLine;
  /** Holds what the user gives the line. Whoever owns it redraws this with it. */
  selection: PlanSelection;
  /** A part of a kit, drawn below it. */
  viewType?: 'child';
  /** The mark was pressed, if that does more than pick the line or take it out. */
  onChangeSelct?(line: PlanLine): void;
  onRowPress(line: PlanLine): void;
  onEditPrice(line: PlanLine): void;
  teshuyqData?: DropOption[];
  style?: StyleProp<ViewStyle>;
}

/** The colours of the quantity. */
const stepper = {
  borderColor: colours.blue,
  butTextColor: colours.blue,
  butBackColor: '#EEF5FF',
};

/** A product line to choose from, with its quantity, price and requirement, and with the parts of a kit. */
export function OrderDetailRowInfo({ item, viewType, style, ...rest }: OrderDetailRowInfoProps) {
  const { selection, teshuyqData, onRowPress, onEditPrice } = rest;
  const { onChangeSelct = selection.toggle } = rest;
  const [isChildOpen, setChildOpen] = useRowState(`parts of ${item.oebLot}`, false);
  const line = selection.edited(item);
  const isLocked = selection.isKept(line);
  return (
    <View style={[styles.line, viewType === 'child' && styles.child, style]}>
      <View style={styles.top}>
        <SelectMark name={line.oebLot} mark={selection.markOf(line)} onPress={() => onChangeSelct(line)} />
        <Touch onPress={() => onRowPress(line)} style={styles.product}>
          <LineProduct line={line} />
        </Touch>
      </View>
      <View style={styles.given}>
        <NumberStepper
          {...stepper}
          cishu={wholeNumber(line[selection.quantity])}
          minValue={1}
          maxValue={line.deliveryNumber}
          disable={isLocked}
          touchDisable={isLocked}
          changedText={(count) => selection.edit(line, { [selection.quantity]: count })}
        />
        <Text style={text.note}>可发货数:{wholeNumber(line.deliveryNumber)}</Text>
        <Touch
          aria-label="修改结算价"
          disabled={isLocked}
          hitSlop={8}
          onPress={() => onEditPrice(line)}
          style={styles.price}
        >
          <Text style={text.price}>￥{line.settlementPrice}</Text>
          {!isLocked && <IconFont name="bianji1" size={14} color={colours.blue} />}
        </Touch>
      </View>
      {isDataValid(line.settlementPriceRemark) && (
        <Text style={text.note}>结算价备注：{line.settlementPriceRemark}</Text>
      )}
      <View style={styles.given}>
        <Text style={text.label}>特殊要求:</Text>
        <RemarkSelect
          teshuyqData={teshuyqData}
          remark={line.remark}
          disabled={isLocked}
          onSelect={(remark) => selection.edit(line, { remark })}
        />
        {isKit(line) && (
          <Touch
            aria-expanded={isChildOpen}
            hitSlop={8}
            onPress={() => setChildOpen(!isChildOpen)}
            style={styles.toggle}
          >
            <Text style={styles.link}>
              {isChildOpen ? '收起' : '展开'}部件({line.doorKitList!.length})
            </Text>
            <IconFont
              name={isChildOpen ? 'liebiaoshouqi' : 'liebiaozhankai'}
              size={12}
              color={colours.blue}
            />
          </Touch>
        )}
      </View>
      {isKit(line) &&
        isChildOpen &&
        line.doorKitList!.map((part) => (
          <OrderDetailRowInfo key={part.oebLot} {...rest} item={part} viewType="child" />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { gap: 8, paddingVertical: 10 },
  child: {
    marginLeft: 26,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  product: { flex: 1 },
  given: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  link: { ...text.value, color: colours.link },
});
