import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { PlanRow } from '../records';
import { getFittingType, getStatusColor } from './statuses';

interface PlanRowViewProps {
  rowData: PlanRow;
  /** The body was pressed. */
  onPress?(): void;
  /** What can be done with the plan. */
  btnViews?: ReactNode[];
}

const withUnit = (unit: string) => (value: string) => value && `${value}${unit}`;
const price = (value: string) => value && `￥${value}`;
const wide = { width: '100%' } as const;

const planColumns: AttrColumn<PlanRow>[] = [
  { title: '客户', label: 'customerName', style: wide },
  { title: '经营部', label: 'deptName' },
  { title: '装货日期', label: 'loadDate' },
  { title: '数量', label: 'totalAmount' },
  { title: '方量', label: 'totalCube', format: withUnit('m³') },
  { title: '货款', label: 'totalGoodsFee', format: price, color: colours.red },
  { title: '发货车辆', label: 'trunkType' },
];

const moneyColumns: AttrColumn<PlanRow>[] = [
  { title: '客户', label: 'customerName', style: wide },
  { title: '货款', label: 'totalGoodsFee', format: price, color: colours.red },
  { title: '账户余额', label: 'balance', format: price },
  { title: '有效余额', label: 'availableBalance', format: price },
  { title: '经营部', label: 'deptName' },
  { title: '装货日期', label: 'loadDate' },
];

interface PlanCardProps extends PlanRowViewProps {
  columns: AttrColumn<PlanRow>[];
  buttonsBelow?: boolean;
}

function PlanCard({ rowData: plan, onPress, btnViews = [], columns, buttonsBelow }: PlanCardProps) {
  const isLight = Number(plan.status) === 6;
  const isFollowed = plan.isCarFollowing === '是';
  const fittings = getFittingType(plan.isFitting);
  const buttons = btnViews.length > 0 && (
    <View style={[styles.buttons, buttonsBelow && styles.below]}>{btnViews}</View>
  );
  return (
    <View style={[styles.card, isLight && styles.light]}>
      <View style={styles.top}>
        <StateTag text={plan.state} color={getStatusColor(plan.status)} />
        <PressText selectable onPress={onPress} style={[styles.number, isLight && styles.lightNumber]}>
          {plan.invoiceNum}
        </PressText>
        {!buttonsBelow && buttons}
      </View>
      {(isFollowed || fittings !== '') && (
        <View style={styles.tags}>
          <StateTag text={isFollowed ? '跟车' : ''} color="#37C6F1" />
          <StateTag text={fittings} color="#08D1C3" />
        </View>
      )}
      <Touch onPress={onPress}>
        <ProductAttr
          header={isLight ? columns.map(({ color: _, ...column }) => column) : columns}
          rowData={plan}
          defaultValue=""
          numberOfLines={3}
          titleColor={isLight ? '#68D0F2' : undefined}
          valueColor={isLight ? lightInk : undefined}
        />
      </Touch>
      {buttonsBelow && buttons}
    </View>
  );
}

/** A plan in a list. More than two buttons stand below it. */
export const PlanRowView = (props: PlanRowViewProps) => (
  <PlanCard {...props} columns={planColumns} buttonsBelow={(props.btnViews?.length ?? 0) > 2} />
);

/** A plan whose money is to be checked. */
export const PlanMoneyCheckRowView = (props: PlanRowViewProps) => (
  <PlanCard {...props} columns={moneyColumns} />
);

const lightInk = '#43A5C5';

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  light: { backgroundColor: '#D1F1FB' },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flexGrow: 1, flexShrink: 1, color: '#323C4D' },
  lightNumber: { color: lightInk },
  tags: { flexDirection: 'row', gap: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginLeft: 'auto' },
  below: { justifyContent: 'flex-end' },
});
