import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import type { SubAccount } from './accounts';

interface SubAccountRowProps {
  account: SubAccount;
  onDelete(): void;
  onEdit(): void;
}

export const SubAccountRow = ({ account, onDelete, onEdit }: SubAccountRowProps) => (
  <View style={styles.row}>
    <View style={styles.head}>
      <Text style={styles.name}>{account.customerName}</Text>
      <Text style={styles.phone}>{account.telephone}</Text>
      <Touch hitSlop={6} style={styles.button} onPress={onDelete}>
        <Text style={styles.buttonText}>删除</Text>
      </Touch>
      <Touch hitSlop={6} style={[styles.button, styles.edit]} onPress={onEdit}>
        <Text style={[styles.buttonText, styles.editText]}>修改</Text>
      </Touch>
    </View>
    <View style={styles.rights}>
      <Text style={styles.caption}>权限</Text>
      <View style={styles.chips}>
        {listOf(account.customerRole).map(({ id, roleName }) => (
          <View key={id} style={styles.chip}>
            <Text style={styles.chipText}>{roleName}</Text>
          </View>
        ))}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { marginBottom: 8, paddingHorizontal: 12, paddingBottom: 8, backgroundColor: colours.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  name: { flexGrow: 1, flexShrink: 1, color: '#000', fontSize: Size(13), lineHeight: Size(18) },
  phone: { flexGrow: 3, color: colours.ink, fontSize: Size(13) },
  button: {
    minWidth: 52,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  edit: { backgroundColor: '#4299FF' },
  buttonText: { color: '#666', fontSize: Size(12) },
  editText: { color: colours.white },
  rights: { flexDirection: 'row' },
  caption: { marginTop: 5, color: '#999', fontSize: Size(12), lineHeight: 20 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', marginLeft: 5 },
  chip: {
    minWidth: 55,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 5,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: '#F7F7F7',
  },
  chipText: { color: '#666', fontSize: Size(12) },
});
