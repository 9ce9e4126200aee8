import type { ReactNode } from 'react';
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

export interface PendingAcceptRowProps {
  line: PendingAcceptItem;
  columns: { header: AttrColumn[]; headerAll: AttrColumn[] };
  isPicked: boolean;
  /** Missing where goods are not picked one by one. */
  onPick?(): void;
  /** Missing where nothing but the quantity can be changed. */
  onEdit?(): void;
  onSplit(): void;
  /** Stands below the attributes. */
  below?(isOpen: boolean): ReactNode;
}

/** Goods that wait for acceptance, with what is filled in for them. */
export function PendingAcceptRow({
  line,
  columns,
  isPicked,
  onPick,
  onEdit,
  onSplit,
  below,
}: PendingAcceptRowProps) {
  const card = (
    <ProductCard
      {...columns}
      product={line}
      mark={onPick && <Tick isOn={isPicked} />}
      figure={`数量:${line.amount ?? ''}`}
      above={!isDataValid(line.zhizaobm) && <Text style={styles.notice}>工单没有对应到订单信息!</Text>}
      below={below}
      onSplitNum={onSplit}
      buttons={onEdit && <RowButton text="编辑" onPress={onEdit} />}
    />
  );
  if (!onPick) return card;
  return (
    <Touch holdsButtons role="checkbox" aria-checked={isPicked} onPress={onPick}>
      {card}
    </Touch>
  );
}

const styles = StyleSheet.create({ notice: { ...text.note, color: colours.warning } });
