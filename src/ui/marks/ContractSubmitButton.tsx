import { StyleSheet, Text, View } from 'react-native';
import { isIphoneX, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { Touch } from '../press/Touch';

interface ContractSubmitButtonProps {
  buttonText?: string;
  onPress?(): void;
}

/** The bar at the foot of a contract form. */
export const ContractSubmitButton = ({ buttonText = '提交', onPress }: ContractSubmitButtonProps) => (
  <View style={[styles.bar, isIphoneX ? styles.raised : basestyle.bottomPadding0]}>
    <Touch
      activeOpacity={0.8}
      onPress={() => onPress?.()}
      style={[styles.button, { backgroundColor: AppColor }]}
    >
      <Text style={styles.text}>{buttonText}</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'center', backgroundColor: colours.white },
  raised: { paddingBottom: 14 },
  button: {
    width: '60%',
    height: 40,
    marginVertical: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
  },
  text: { color: colours.white, fontSize: Size(16) },
});
