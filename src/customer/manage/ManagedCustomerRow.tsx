import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { FoldToggle } from '@/ui/FoldCard';
import { useRowState } from '@/ui/list/rowState';
import { DashLine } from '@/ui/marks/DashLine';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CustomerRowHead, RowIcon } from '../kit/CustomerRowHead';
import type { CustomerRecord, DeptBalance } from '../records';

const otherState = '#85A8CD';
/** By the state of the audit. */
const stateColours: Record<string, string> = { 0: '#C49F9F', 1: '#08CFD1', 2: otherState, 3: '#FFA74A' };

/** What the customer owes each department: the first of them, and the others on demand. */
function Balances({ balances }: { balances: DeptBalance[] }) {
  const [isOpen, setOpen] = useRowState('balances', false);
  const hasMore = balances.length > 1;
  return (isOpen ? balances : balances.slice(0, 1)).map(({ deptname, balance }, index) => (
    <View key={index} style={styles.balance}>
      {isOpen && <DashLine width={screenWidth - 44} color="#D1DFEC" />}
      <View style={basestyle.item_space_between_row}>
        <Fields
          columns={2}
          style={[styles.fields, hasMore && styles.besideToggle]}
          fields={[
            ['部门', deptname],
            ['余额', <Text style={styles.amount}>￥{balance}</Text>],
          ]}
        />
        {index === 0 && hasMore && (
          <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} style={styles.toggle} />
        )}
      </View>
    </View>
  ));
}

interface ManagedCustomerRowProps {
  customer: CustomerRecord;
  onPress(): void;
  onEdit(): void;
}

/** A customer in the list, with the state of his audit. */
export function ManagedCustomerRow({ customer, onPress, onEdit }: ManagedCustomerRowProps) {
  const { customerName, typeName, status, auditStatusName, auditMemo, balace } = customer;
  return (
    <Touch holdsButtons onPress={onPress} style={styles.card}>
      <CustomerRowHead
        name={customerName}
        type={typeName}
        tags={<StateTag outlined text={auditStatusName} color={stateColours[status ?? ''] ?? otherState} />}
      >
        <RowIcon name="icon-edit" label={`修改${customerName}`} onPress={onEdit} />
      </CustomerRowHead>
      <Fields fields={[['地址', customer.address]]} />
      <Fields
        columns={2}
        fields={[
          ['电话', customer.telephone],
          ['微信号', customer.wechatId || '未填写'],
        ]}
      />
      <Fields fields={[auditMemo && ['审核备注', <Text style={styles.memo}>{auditMemo}</Text>]]} />
      {Array.isArray(balace) && <Balances balances={balace} />}
    </Touch>
  );
}

const toggleWidth = Size(56);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 4, marginBottom: 10, padding: 12 },
  memo: { ...text.value, flexShrink: 1, color: '#FFA74A' },
  balance: { gap: 4 },
  fields: { flex: 1 },
  // So that the columns of all balances stand below each other.
  besideToggle: { marginRight: toggleWidth },
  toggle: { position: 'absolute', right: 0, width: toggleWidth, minHeight: 28, justifyContent: 'flex-end' },
  amount: { ...text.value, color: '#FF797E' },
});
