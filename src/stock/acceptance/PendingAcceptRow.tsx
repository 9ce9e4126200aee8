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
export const PendingAcceptRow = ({
  line,
  columns,
  isPicked,
  onPick,
  onEdit,
  onSplit,
}: PendingAcceptRowProps) => (
  <Touch holdsButtons role={onPick && 'checkbox'} aria-checked={isPicked} disabled={!onPick} onPress={onPick}>
    <FoldCard buttons={<RowButton text="编辑" onPress={onEdit} />}>
      {(isOpen) => (
        <>
          <View style={styles.head}>
            {onPick && <Tick isOn={Boolean(isPicked)} />}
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
  </Touch>
);

const styles = StyleSheet.create({
  head: { ...basestyle.row, alignItems: 'flex-start', gap: 8, marginBottom: 6 },
  title: { ...text.heading, flex: 1 },
  notice: { ...text.note, marginBottom: 4, color: colours.orange },
});
