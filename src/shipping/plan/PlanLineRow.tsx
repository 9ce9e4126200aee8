import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { BaseSelModal } from '../kit/BaseSelModal';
import { LineProduct } from '../kit/LineProduct';
import { RemarkSelect } from '../kit/RemarkSelect';
import type { DropOption, PlanLine } from '../records';
import type { PlanLines } from './PlanLines';

interface PlanLineRowProps {
  line: PlanLine;
  place: number;
  lines: PlanLines;
  disable?: boolean;
  teshuyqData?: DropOption[];
  /** Without it the attributes of the line can't be seen. */
  onShow?(line: PlanLine): void;
  onEditPrice(place: number): void;
}

const loadingOrders = ['1', '2', '3', '4'];

const Given = ({ line }: { line: PlanLine }) => (
  <>
    {(isDataValid(line.remark) || isDataValid(line.deliveryOrder)) && (
      <View style={styles.line}>
        {isDataValid(line.remark) && <Text style={text.value}>特殊要求：{line.remark}</Text>}
        {isDataValid(line.deliveryOrder) && <Text style={text.value}>装序：{line.deliveryOrder}</Text>}
      </View>
    )}
  </>
);

const Choices = ({ line, place, lines, teshuyqData }: PlanLineRowProps) => (
  <View style={styles.line}>
    <Text style={text.label}>特殊要求:</Text>
    <RemarkSelect
      teshuyqData={teshuyqData}
      remark={line.remark}
      onSelect={(remark) => lines.change(place, { remark })}
    />
    {isDataValid(line.projectName) && (
      <>
        <Text style={text.label}>装序:</Text>
        <BaseSelModal
          data={loadingOrders}
          currentValue={line.deliveryOrder}
          placeholder="装序"
          onSelect={(deliveryOrder: string) => lines.change(place, { deliveryOrder })}
          rightIcon={{ name: 'sanjiaoxingxia' }}
          ContextMenuStyle={styles.menu}
        />
      </>
    )}
    <Text style={text.label}>总装:{line.assemblyDateAll || line.assemblyDate}</Text>
  </View>
);

/** A line of a plan. It is drawn anew only when it has changed. */
export const PlanLineRow = memo((props: PlanLineRowProps) => {
  const { line, place, lines, disable, onShow, onEditPrice } = props;
  const isNew = Boolean(line.isNewAdd) && !disable;
  const price = <Text style={styles.price}>￥{line.settlementPrice}</Text>;
  return (
    <View style={styles.row}>
      <View style={styles.top}>
        <Touch disabled={disable || !onShow} onPress={() => onShow?.(line)} style={styles.product}>
          <LineProduct line={line} />
        </Touch>
        {isNew && (
          <Touch
            aria-label={`移除${line.oebLot ?? ''}`}
            hitSlop={12}
            delayPressOut={500}
            onPressOut={() => lines.remove(place)}
          >
            <IconFont name="fork" size={16} color={colours.faint} />
          </Touch>
        )}
      </View>
      {disable && <Given line={line} />}
      <View style={styles.line}>
        {disable ? (
          <Text style={text.value}>数量 {line.amount}</Text>
        ) : (
          <NumberStepper
            cishu={wholeNumber(line.amount)}
            minValue={1}
            maxValue={line.deliveryNumber}
            changedText={(count) => lines.setAmount(place, count)}
          />
        )}
        <Text style={text.label}>
          {disable ? '可发货数' : '可发货数:'}
          {line.deliveryNumber || '0'}
        </Text>
        <Text style={text.label}>
          {disable ? '差缺数 ' : '差缺数:'}
          {line.deficiency || '0'}
        </Text>
        {isNew ? (
          <Touch aria-label="修改结算价" hitSlop={10} onPress={() => onEditPrice(place)} style={styles.edit}>
            {price}
            <IconFont name="bianji1" size={14} color={colours.blue} />
          </Touch>
        ) : (
          <View style={styles.edit}>{price}</View>
        )}
      </View>
      {isDataValid(line.settlementPriceRemark) && (
        <Text style={isNew ? text.value : text.note} onPress={isNew ? () => onEditPrice(place) : undefined}>
          结算价备注：{line.settlementPriceRemark}
        </Text>
      )}
      {!disable && <Choices {...props} />}
    </View>
  );
});
PlanLineRow.displayName = 'PlanLineRow';

const styles = StyleSheet.create({
  row: { gap: 6, paddingVertical: 10, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  product: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, rowGap: 4 },
  edit: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  price: { ...text.price, color: '#F01313' },
  menu: { width: '30%' },
});
