/*
 * Draws a round gradient button and leaves its presses to `GuardedButton`, which gets the caller's
 * `onClick` and a lock. The lock is made once, when the module loads, so all instances of the
 * button share it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { GuardedButton } from '@/ui/press/GuardedButton';
import { kitLockFor } from './kitLock';

interface CusAddButtonProps {
  onClick?(): void;
  /** From top to bottom. */
  colors?: readonly [string, string];
}

/**
 * Feeds both the lock and `delayPressOut`, which keeps the two equal.
 */
const locked = 1000;
const lock = kitLockFor(locked);
/**
 * Button and face both take half of it as corner radius: 52 gives 26, a full circle.
 */
const side = 52;

/** The round button that begins something new. */
export const CusAddButton = ({ onClick, colors = ['#FFBA7C', '#FC734D'] }: CusAddButtonProps) => (
  <GuardedButton
    {...{ lock, onClick }}
    delayPressOut={locked}
    aria-label="添加"
    style={[styles.button, basestyle.bottomMargin]}
  >
    <LinearGradient colors={colors} style={styles.face}>
      <IconFont name="add-to" size={22} color="#fff" />
    </LinearGradient>
  </GuardedButton>
);

const styles = StyleSheet.create({
  button: {
    marginTop: 8,
    width: side,
    height: side,
    paddingHorizontal: 0,
    borderRadius: side / 2,
    backgroundColor: 'transparent',
    boxShadow: '0 3px 8px rgba(40, 49, 78, 0.25)',
  },
  face: { width: side, height: side, alignItems: 'center', justifyContent: 'center', borderRadius: side / 2 },
});
