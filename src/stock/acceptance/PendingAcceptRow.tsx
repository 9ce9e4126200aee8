import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { ProductCard } from '../product/ProductCard';
import type { PendingAcceptItem } from './acceptedLine';

interface PendingAcceptRowProps {
  line: PendingAcceptItem;
  columns: { header: AttrColumn[]; headerAll: AttrColumn[] };
  isPicked: boolean;
  /** Missing where goods are not picked one by one. */
  onPick?(): void;
  onEdit(): void;
  onSplit(): void;
}

/** Goods that wait for acceptance, with what is filled in for them. */
export function PendingAcceptRow({
  line,
  columns,
  isPicked,
  onPick,
  onEdit,
  onSplit,
}: PendingAcceptRowProps) {
  const card = (
    <ProductCard
      {...columns}
      product={line}
      mark={onPick && <Tick isOn={isPicked} />}
      figure={`数量:${line.amount}`}
      above={!isDataValid(line.zhizaobm) && <Text style={styles.notice}>工单没有对应到订单信息!</Text>}
      onSplitNum={onSplit}
      buttons={<RowButton text="编辑" onPress={onEdit} />}
    />
  );
  if (!onPick) return card;
  return (
    <Touch holdsButtons role="checkbox" aria-checked={isPicked} onPress={onPick}>
      {card}
    </Touch>
  );
}

const styles = StyleSheet.create({ notice: { ...text.note, color: colours.orange } });
