import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { requiredMark } from '@/ui/marks/requiredMark';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import type { CenterStorageCustomer } from '../records';

interface CustomerSelectMenuProps {
  /** Where the customers come from, page by page. */
  url?: string;
  /** The name of the chosen one. */
  currentValue: string;
  placeholder?: string;
  required?: boolean;
  disabled?: boolean;
  onSelect(customer: CenterStorageCustomer): void;
}

/** Chooses the customer whom a plan is for. */
export const CustomerSelectMenu = ({
  currentValue,
  placeholder = '请选择客户',
  required,
  ...menu
}: CustomerSelectMenuProps) => (
  <MenuTriggerView
    {...menu}
    currentValue={currentValue}
    label="customerName"
    retDataKey={{ list: 'list', total: 'count' }}
    ContextMenuStyle={styles.menu}
    renderOptionRow={(customer: CenterStorageCustomer, _, isCurrent) => (
      <View>
        <Text style={[text.body, isCurrent && styles.current]}>
          {`${customer.customerName ?? ''}\u2003${customer.telephone ?? ''}`}
        </Text>
        <Text style={[text.note, isCurrent && styles.current]}>
          {[customer.province, customer.city, customer.county, customer.addressDetail].join('')}
        </Text>
      </View>
    )}
  >
    <ASListRow
      title="客户"
      subTitle={required ? requiredMark : undefined}
      content={currentValue}
      placeholder={placeholder}
      isHasRightIcon={!menu.disabled}
    />
  </MenuTriggerView>
);

const styles = StyleSheet.create({
  menu: { marginLeft: 0.05 * screenWidth, width: 0.9 * screenWidth },
  current: { color: colours.blue },
});
