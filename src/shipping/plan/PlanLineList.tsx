import { useCallback, useDeferredValue, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import { PlanLineDetailModal } from '../kit/PlanLineDetailModal';
import { SettlementPriceEditModal } from '../kit/SettlementPriceEditModal';
import { getFittingType, getStatusColor } from '../kit/statuses';
import type { DropOption, HeaderEntry, PlanDetailRecord, PlanLine } from '../records';
import { PlanLineRow } from './PlanLineRow';
import type { PlanLines } from './PlanLines';

interface PlanLineListProps {
  /** Whoever owns them redraws this with them. */
  orderData: PlanLines;
  /** They are only looked at. */
  disable?: boolean;
  /** Puts the number and the state of the plan above them. */
  showStatus?: boolean;
  statusData?: PlanDetailRecord;
  /** The columns of a line's attributes. Without any a line can't be opened. */
  attrHeader?: HeaderEntry[];
  /** The special requirements to choose from. */
  teshuyqData?: DropOption[];
}

const PlanStatus = ({ invoiceNum, isFitting, status, statusName }: PlanDetailRecord) => {
  const color = getStatusColor(status);
  return (
    <View style={styles.top}>
      <Text selectable style={styles.number}>
        {invoiceNum || '无'}
      </Text>
      <StateTag text={getFittingType(isFitting)} color="#08D1C3" />
      <Text style={[styles.status, { color, borderColor: color }]}>{statusName}</Text>
    </View>
  );
};

/** The product lines of a plan, to be looked at or to be edited. */
export function PlanLineList({
  orderData: lines,
  disable,
  showStatus,
  statusData = {},
  attrHeader = [],
  teshuyqData,
}: PlanLineListProps) {
  const details = useRef<PlanLineDetailModal>(null);
  const prices = useRef<SettlementPriceEditModal>(null);
  const show = useCallback(
    (line: PlanLine) => details.current?.showModal(line, attrHeader, line.amount),
    [attrHeader],
  );
  const editPrice = useCallback(
    (place: number) =>
      prices.current?.showLine(lines.rows[place]!, (price, remark) => lines.setPrice(place, price, remark)),
    [lines],
  );
  // A plan may have hundreds. The first ones fill the screen, the others follow.
  const drawn = useDeferredValue(lines.shown.length, 12);
  return (
    <View style={styles.card}>
      {showStatus && <PlanStatus {...statusData} />}
      {lines.shown.slice(0, drawn).map(({ place, line }) => (
        <PlanLineRow
          key={place}
          {...{ line, place, lines, disable, teshuyqData }}
          onShow={attrHeader.length ? show : undefined}
          onEditPrice={editPrice}
        />
      ))}
      <PlanLineDetailModal ref={details} />
      <SettlementPriceEditModal ref={prices} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginTop: 10, paddingHorizontal: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  number: { ...text.heading, flex: 1 },
  status: { ...text.note, paddingHorizontal: 6, borderWidth: 1, borderRadius: 3 },
});
