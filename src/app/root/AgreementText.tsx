import { StyleSheet, Text } from 'react-native';
import { settings } from '@/base/settings';
import { colours } from '@/ui/colours';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';

interface AgreementTextProps {
  open(title: string, url: string): void;
}

/** What the user agrees to when he starts the app for the first time. */
export const AgreementText = ({ open }: AgreementTextProps) => (
  <Text style={[text.body, styles.text]}>
    欢迎使用柘岭掌册。请您在使用前阅读并同意
    <PressText role="link" style={styles.link} onPress={() => open('用户协议', settings.agreementUrl)}>
      《服务协议》
    </PressText>
    和
    <PressText role="link" style={styles.link} onPress={() => open('隐私保护协议', settings.privacyUrl)}>
      《隐私政策》
    </PressText>
    。我们会按其中的说明使用您的设备信息、位置、相机和存储，用于登录验证、下单、扫码和上传图片；您可以在系统设置中随时关闭这些权限。不同意则无法使用本应用。
  </Text>
);

const styles = StyleSheet.create({
  text: { flexGrow: 1, marginLeft: 3, paddingHorizontal: 14, lineHeight: 24 },
  link: { color: colours.link },
});
