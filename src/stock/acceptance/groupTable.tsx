import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ExpandableText } from '@/ui/marks/ExpandableText';
import { Touch } from '@/ui/press/Touch';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { text } from '@/ui/text';
import type { PendingAcceptGroup } from '../types';

/** Where the goods of a list come from: straight from the factory, from headquarters, from another department. */
export type GroupOrigin = 'direct' | 'HQ' | 'local';

const trip: TableColumn[] = [
  { headerName: '车次', field: 'invoice_number' },
  { headerName: '源部门', field: 'source_dept_name' },
  { headerName: '订单客户', field: 'dingdan_customer' },
  { headerName: '次客户', field: 'second_customer' },
  { headerName: '备注', field: 'remark' },
];

export const groupColumns: Record<GroupOrigin, TableColumn[]> = {
  direct: [
    ...trip,
    { headerName: '总数', field: 'total_amount' },
    { headerName: '编辑客户', field: 'customer_name' },
  ],
  HQ: [
    ...trip,
    { headerName: '待验收/总数', field: 'total_amount' },
    { headerName: '日期', field: 'loading_date' },
  ],
  local: [
    { headerName: '源部门', field: 'source_dept_name' },
    { headerName: '客户姓名', field: 'income_expend_customer' },
    { headerName: '待验收/总数', field: 'total_amount' },
    { headerName: '日期', field: 'create_date' },
  ],
};

export const groupWidths = { invoice_number: 100, remark: 110, customer_name: 110, total_amount: 80 };

const Remark = ({ children }: { children?: string }) => (
  <ExpandableText content={children} style={styles.remark}>
    {children}
  </ExpandableText>
);

interface CustomerCellProps {
  name?: string;
  onPress(): void;
}

const CustomerCell = ({ name, onPress }: CustomerCellProps) => (
  <Touch aria-label="编辑客户" onPress={onPress} style={styles.customer}>
    <Text style={[text.note, { flexShrink: 1 }]}>
      {name || '——'}
      <Text style={{ color: colours.red }}> *</Text>
    </Text>
    <IconFont name="xiepinglun" size={Size(14)} color={colours.blue} />
  </Touch>
);

interface GroupCustomers<Row> {
  /** The group with the customer that the user has given it. */
  edited(group: Row): Row;
  edit(group: Row): void;
}

/** The cells of a group that show more than their value. */
export const groupCells = <Row extends TableRow & PendingAcceptGroup>(
  origin: GroupOrigin,
  customers: GroupCustomers<Row>,
): Record<string, (group: Row) => ReactNode> => ({
  remark: ({ remark }) => <Remark>{remark}</Remark>,
  ...(origin === 'direct'
    ? {
        customer_name: (group: Row) => (
          <CustomerCell name={customers.edited(group).customer_name} onPress={() => customers.edit(group)} />
        ),
      }
    : { total_amount: (group: Row) => `${group.unchecked_amount ?? ''}/${group.total_amount ?? ''}` }),
});

const styles = StyleSheet.create({
  remark: text.note,
  customer: {
    ...basestyle.horizontal,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: 4,
    minHeight: 38,
  },
});
