import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { withShippingDate, type AfterSaleOrderLine, type WorkOrderEntry } from '../orders/orderLine';
import type { WorkOrderColumn } from '../orders/workOrderColumns';
import { WorkOrderDetailView } from '../orders/WorkOrderDetailView';
import { WorkOrders } from '../orders/WorkOrders';

const heading = { orderNum: '订单号', order_date: '下单日期', order_count: '数量', outstoreDate: '出货日期' };

interface OrderNumRowProps {
  line: AfterSaleOrderLine;
  isHeading?: boolean;
  /** There is no more to see of it. */
  isClosed?: boolean;
  isOpen?: boolean;
}

const OrderNumRow = ({ line, isHeading, isClosed = isHeading, isOpen }: OrderNumRowProps) => {
  const look = [text.note, !isHeading && styles.value];
  return (
    <View style={[styles.row, !isHeading && styles.ruled]}>
      <Text style={[look, styles.order]}>{line.orderNum}</Text>
      <Text style={[look, styles.date]}>{line.order_date}</Text>
      <Text style={[look, styles.count]}>{line.order_count}</Text>
      <Text style={[look, styles.date]}>{line.outstoreDate}</Text>
      <View style={[styles.arrow, isOpen && styles.turned]}>
        {!isClosed && (
          <IconFont name="sanjiaoxingxia" size={12} color={isOpen ? colours.blue : colours.faint} />
        )}
      </View>
    </View>
  );
};

interface OrderProps {
  line: AfterSaleOrderLine;
  load?(line: AfterSaleOrderLine): void;
  showDetail(workOrder: WorkOrderEntry): void;
}

/** One order, with its work orders on request. */
function Order({ line, load, showDetail }: OrderProps) {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    setOpen(!isOpen);
    if (!isOpen && !line.gdh_detail?.length) load?.(line);
  };
  return (
    <>
      <Touch aria-expanded={isOpen} onPress={toggle}>
        <OrderNumRow line={line} isOpen={isOpen} />
      </Touch>
      {isOpen && <WorkOrders workOrders={line.gdh_detail} showDetail={showDetail} />}
    </>
  );
}

interface CaseOrdersProps {
  lines: AfterSaleOrderLine[];
  /** Nobody can look at their work orders. */
  isClosed?: boolean;
  /** Brings the work orders of a line that came without, once it is opened. */
  load?(line: AfterSaleOrderLine): void;
  /** What is known of a work order. */
  columns?: WorkOrderColumn[];
}

/** The orders that a case is about. */
export function CaseOrders({ lines, isClosed, load, columns }: CaseOrdersProps) {
  const orderinfoModal = useRef<WorkOrderDetailView>(null);
  return (
    <View style={styles.table}>
      <OrderNumRow isHeading line={heading} />
      {lines
        .map(withShippingDate)
        .map((line, index) =>
          isClosed ? (
            <OrderNumRow key={index} line={line} isClosed />
          ) : (
            <Order
              key={index}
              line={line}
              load={load}
              showDetail={(workOrder) => orderinfoModal.current?.show(columns, workOrder)}
            />
          ),
        )}
      <WorkOrderDetailView ref={orderinfoModal} />
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the card that it stands on.
  table: { marginHorizontal: -12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 40,
    paddingLeft: 12,
    paddingRight: 4,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  value: { color: colours.ink },
  // In a browser a long number would push the others out.
  order: { flex: 1, minWidth: 0 },
  date: { minWidth: Size(70), textAlign: 'center' },
  count: { minWidth: Size(28), textAlign: 'center' },
  arrow: { width: 18, alignItems: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
