import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { dial } from '@/kit/dial';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { DashLine } from '@/ui/marks/DashLine';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Role } from '../records';

interface CheckFailedReasonViewProps {
  /** The order line. */
  rowData?: Record<string, any>;
  handlerinfo?: { handler?: string; mobile_phone?: string } | null;
  roleType?: Role;
}

const call = (phone?: string) => () => void (phone && dial(phone));

/** Why the audit of a line failed, and whom to ask. */
export function CheckFailedReasonView({ rowData = {}, handlerinfo, roleType }: CheckFailedReasonViewProps) {
  const { qxremarks, no_pass_operate_man: man, no_pass_operate_phone: phone } = rowData;
  if (!isDataValid(qxremarks)) return null;
  if (roleType === 'in') {
    return (
      <View style={styles.note}>
        <Text style={styles.grey}>未通过审核原因：{qxremarks}</Text>
        <DashLine width={screenWidth - 24} style={styles.rule} />
        <View style={basestyle.item_space_between_row}>
          <Text style={[styles.grey, styles.checker]}>
            审核人: {man || '无'} {phone}
          </Text>
          <Touch hitSlop={10} style={basestyle.horizontal} onPress={call(phone)}>
            <IconFont name="phone-call-outline" size={14} color={colours.blue} />
            <Text style={styles.link}>{'\u00a0'}拨打电话</Text>
          </Touch>
        </View>
      </View>
    );
  }
  const { handler, mobile_phone } = handlerinfo ?? {};
  return (
    <View style={styles.card}>
      <Picture name="order_icon_failed" size={62} style={styles.badge} />
      <Text style={styles.reason}>{qxremarks}</Text>
      <View style={basestyle.item_space_between_row}>
        <IconFont name="geren" size={14} color={colours.faint} />
        <Text style={[styles.grey, styles.person]}>
          经手人:{handler || '无'}
          {mobile_phone ? `/${mobile_phone}` : ''}
        </Text>
        <Touch hitSlop={8} style={styles.call} onPress={call(mobile_phone)}>
          <Picture name="order_icon_call" size={86} style={styles.callGround} />
          <IconFont name="dianhua1" size={13} color={colours.white} />
          <Text style={styles.callText}>拨打电话</Text>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 12, paddingVertical: 10, backgroundColor: colours.white },
  grey: text.label,
  rule: { marginVertical: 8 },
  checker: { flex: 1 },
  person: { flex: 1, marginHorizontal: 4 },
  link: { ...text.value, color: colours.link },
  card: {
    ...basestyle.card,
    gap: 10,
    marginBottom: 10,
    padding: 12,
    paddingTop: 34,
  },
  badge: { position: 'absolute', top: 0, left: 0 },
  reason: text.body,
  call: {
    flexDirection: 'row',
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    width: 86,
    height: 28,
  },
  callGround: { position: 'absolute' },
  callText: { ...text.note, color: colours.white },
});
