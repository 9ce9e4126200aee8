import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Chip } from '@/ui/pickers/Chip';
import { DropDownTrigger } from '@/ui/popups/DropDownTrigger';
import { text } from '@/ui/text';
import type { InstallerRecord, InstallerRole } from './installer';

interface RolePickProps {
  roles: InstallerRole[];
  role: InstallerRecord['role'];
  onPick(role: InstallerRole['roleId']): void;
}

/** What somebody does in the project: two roles stand side by side, more of them in a menu. */
export function RolePick({ roles, role, onPick }: RolePickProps) {
  const isHis = ({ roleId }: InstallerRole) => String(roleId) === String(role);
  const his = roles.find(isHis)?.role ?? '请选择';
  return (
    <View style={[basestyle.horizontal, styles.line]}>
      <Text style={text.label}>角色：</Text>
      {roles.length > 2 ? (
        <DropDownTrigger
          menuList={roles}
          label="role"
          content={his}
          onPress={({ roleId }: InstallerRole) => onPick(roleId)}
          containerStyle={[basestyle.horizontal, styles.trigger]}
        >
          <Text style={text.value}>{his}</Text>
          <IconFont name="paixuxia" size={12} color={colours.faint} />
        </DropDownTrigger>
      ) : (
        roles.map((one) => (
          <Chip key={one.roleId} text={one.role} chosen={isHis(one)} onPress={() => onPick(one.roleId)} />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, gap: 6 },
  trigger: { gap: 4, minHeight: 40, paddingHorizontal: 8 },
});
