import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { StateTag } from '@/ui/marks/StateTag';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { JoinDemand } from '../records';
import { getJoinStatusColor } from './statuses';

interface JoinPlanRowViewProps {
  /** As the user sees it, with the quantity and price that he gave it. */
  rowData: JoinDemand;
  /** It waits for its audit. */
  isCheckPage?: boolean;
  isSelected?: boolean;
  changeSelect?(): void;
  onChangeNum?(count: number): void;
  onEditPrice?(): void;
  onShowProInfo?(): void;
  onPress?(): void;
  btnViews?: ReactNode[];
}

const columns: AttrColumn<JoinDemand>[] = [
  { title: '拼借人', label: 'borrowUser' },
  { title: '基地', label: 'proBaseName' },
  { title: '订单号', label: 'orderNo' },
  { title: '订货部门', label: 'deptName' },
];

const joined = (...values: unknown[]) => values.filter(isDataValid).join(';');

const nameOf = ({ doorFrame, spec, designColor }: JoinDemand) =>
  joined(doorFrame, spec, designColor) || '无品名';

const specificationOf = (demand: JoinDemand) => {
  const { frontPlateThickness: front, rearPlateThickness: rear } = demand;
  return (
    joined(
      demand.surfaceRequirements || demand.surfaceRequirement,
      demand.openTo,
      demand.lockHandleInfo || demand.lockSet,
      isDataValid(front) && isDataValid(rear) ? `${front}x${rear}` : '',
    ) || '无规格'
  );
};

/** A demand for borrowed stock. Once it is allocated it can be picked for a plan, and priced. */
export function JoinPlanRowView({
  rowData: demand,
  isCheckPage = false,
  isSelected = false,
  btnViews,
  ...on
}: JoinPlanRowViewProps) {
  const [isOpen, setOpen] = useRowState('product', false);
  const status = Number(demand.status);
  const isAllocated = status === 4;
  const hasAmount = isAllocated || status === 2;
  const isInStock = Number(demand.balance) > 0;
  const amount = isCheckPage ? demand.borrowAmount : demand.deliveryNumber;
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        {isAllocated && (
          <Touch
            role="checkbox"
            aria-label={`选择${demand.oebLot ?? ''}`}
            aria-checked={isSelected}
            hitSlop={12}
            onPress={on.changeSelect}
          >
            <Tick
              isOn={isSelected}
              color={isInStock ? colours.blue : '#999'}
              emptyColor={isInStock ? colours.blue : '#999'}
            />
          </Touch>
        )}
        <StateTag text={demand.statusName} color={getJoinStatusColor(demand.status)} />
        <Text selectable style={styles.number}>
          {demand.oebLot}
        </Text>
        {isCheckPage && btnViews}
        {!isCheckPage && isAllocated && (
          <NumberStepper
            cishu={wholeNumber(demand.num)}
            minValue={0}
            maxValue={demand.deliveryNumber}
            changedText={on.onChangeNum}
          />
        )}
      </View>
      <Touch disabled={!on.onPress} onPress={on.onPress}>
        <ProductAttr header={columns} rowData={demand} defaultValue="" />
        <Text style={text.label}>
          {hasAmount ? '分配数量:' : '拼借数量:'}
          <Text style={[text.value, hasAmount && styles.allocated]}>
            {isDataValid(amount) ? amount : '0'}
          </Text>
        </Text>
      </Touch>
      {(isAllocated || isCheckPage) && (
        <>
          {isOpen && (
            <Touch holdsButtons onPress={on.onShowProInfo} style={styles.product}>
              <View style={basestyle.item_space_between_row}>
                <Text style={styles.name}>{nameOf(demand)}</Text>
                {isDataValid(demand.settlementPrice) && (
                  <Touch
                    aria-label="修改结算价"
                    disabled={!isAllocated || !isInStock}
                    hitSlop={10}
                    onPress={on.onEditPrice}
                    style={styles.price}
                  >
                    <Text style={styles.amount}>￥{demand.settlementPrice}</Text>
                    {isAllocated && isInStock && <IconFont name="bianji1" size={14} color={colours.blue} />}
                  </Touch>
                )}
              </View>
              <Text style={text.note}>{specificationOf(demand)}</Text>
            </Touch>
          )}
          <Touch aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.toggle}>
            <Text style={text.note}>{isOpen ? '收起' : '展开'}</Text>
            <IconFont name={isOpen ? 'liebiaoshouqi' : 'liebiaozhankai'} size={12} color={colours.faint} />
          </Touch>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flex: 1 },
  allocated: { color: '#35C1AA' },
  product: { gap: 4, padding: 10, borderRadius: 4, backgroundColor: colours.tint },
  name: { ...text.value, flex: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  amount: { ...text.value, color: '#F95A5A' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 36,
    marginBottom: -12,
  },
});
