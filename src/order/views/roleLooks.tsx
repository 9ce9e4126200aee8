import { StyleSheet, View, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import type { Role } from '../records';
import { OrderCusBgHeight } from './progress';

interface RoleLook {
  /** The colour of the bar; read it while drawing. */
  barColor(): string;
  /** The top of the page lies on a picture. */
  onPicture: boolean;
  /** A block of the page: a strip for the staff, a card for dealers. */
  block: ViewStyle;
}

/** How the order screens look to the two roles. */
export const roleLooks: Record<Role, RoleLook> = {
  in: {
    barColor: () => AppColor,
    onPicture: false,
    block: { marginBottom: 8, backgroundColor: colours.white },
  },
  out: {
    barColor: () => 'transparent',
    onPicture: true,
    block: { ...basestyle.card, marginBottom: 10 },
  },
};

/**
 * What lies behind the top of an order screen. It stands in front of the bar, so that everything is drawn over it:
 *
 *     renderNavBar() { return <><RoleBackdrop roleType={role} />{super.renderNavBar()}</>; }
 */
export const RoleBackdrop = ({ roleType }: { roleType: Role }) =>
  roleLooks[roleType].onPicture ? (
    <View style={styles.backdrop}>
      <Picture name="order_cus_bg" width={screenWidth} height={OrderCusBgHeight} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
