import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface SignUpButtonProps {
  /** Then it takes the sign-up back. */
  isSignedUp: boolean;
  ground: [string, string];
  onPress(): void;
}

/** Fills the foot of a project's page. */
export const SignUpButton = ({ isSignedUp, ground, onPress }: SignUpButtonProps) => (
  <View style={[styles.foot, basestyle.bottomPadding0]}>
    <Touch onPress={onPress} style={styles.button}>
      {!isSignedUp && <LinearGradient colors={ground} {...across} style={StyleSheet.absoluteFill} />}
      <Text style={[styles.text, isSignedUp && styles.cancel]}>{isSignedUp ? '取消报名' : '报名'}</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  foot: { backgroundColor: colours.white },
  button: { alignItems: 'center', justifyContent: 'center', height: 45 },
  text: { ...text.heading, color: colours.white },
  cancel: { color: '#FFAE57' },
});
