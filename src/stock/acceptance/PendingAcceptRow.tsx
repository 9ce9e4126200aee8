import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { Tick } from '@/ui/marks/Tick';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { formatProInfoTitle } from '../product/formatProInfoTitle';
import type { PendingAcceptItem } from './acceptedLine';

interface PendingAcceptRowProps {
  line: PendingAcceptItem;
  /** What the row shows at first, and all that is known. */
  columns: { header: AttrColumn[]; headerAll: AttrColumn[] };
  /** Missing where goods are not picked one by one. */
  isPicked?: boolean;
  onPick?(): void;
  onEdit(): void;
  onSplit(): void;
}

/** Goods that wait for acceptance, with what is filled in for them. */
export function PendingAcceptRow({ isPicked = false, onPick, ...goods }: PendingAcceptRowProps) {
  if (!onPick) return <GoodsCard {...goods} />;
  return (
    <Touch holdsButtons role="checkbox" aria-checked={isPicked} onPress={onPick}>
      <GoodsCard {...goods} tick={<Tick isOn={isPicked} />} />
    </Touch>
  );
}

interface GoodsCardProps extends Omit<PendingAcceptRowProps, 'isPicked' | 'onPick'> {
  tick?: ReactNode;
}

const GoodsCard = ({ line, columns, tick, onEdit, onSplit }: GoodsCardProps) => (
  <FoldCard buttons={<RowButton text="编辑" onPress={onEdit} />}>
    {(isOpen) => (
      <>
        <View style={styles.head}>
          {tick}
          <Text style={styles.title}>{formatProInfoTitle(line)}</Text>
          <Text style={text.label}>数量:{line.amount}</Text>
        </View>
        {!isDataValid(line.zhizaobm) && <Text style={styles.notice}>工单没有对应到订单信息!</Text>}
        <ProductAttr
          header={isOpen ? columns.headerAll : columns.header}
          rowData={line}
          onSplitNum={onSplit}
        />
      </>
    )}
  </FoldCard>
);

const styles = StyleSheet.create({
  head: { ...basestyle.row, alignItems: 'flex-start', gap: 8, marginBottom: 6 },
  title: { ...text.heading, flex: 1 },
  notice: { ...text.note, marginBottom: 4, color: colours.orange },
});
