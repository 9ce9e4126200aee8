import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface CartFloatButtonProps {
  onPress?(): void;
  butViewStyle?: StyleProp<ViewStyle>;
}

/** The way to the cart, floating over the screen. */
export const CartFloatButton = ({ onPress, butViewStyle }: CartFloatButtonProps) => (
  <Touch aria-label="购物车" hitSlop={6} onPress={() => onPress?.()} style={[styles.button, butViewStyle]}>
    <IconFont name="gouwucheman" size={20} color={colours.white} />
  </Touch>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 10,
    bottom: 70,
    alignItems: 'center',
    justifyContent: 'center',
    width: 35,
    height: 35,
    borderRadius: 17.5,
    backgroundColor: '#00000070',
  },
});
