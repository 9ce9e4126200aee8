import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Brings the file that the user has to fill in. */
export const TemplateLink = ({ onPress }: { onPress(): void }) => (
  <Touch onPress={onPress} style={styles.link}>
    <IconFont name="mobanxiazai" size={Size(14)} color={colours.blue} />
    <Text style={[text.value, styles.text]}>模板下载</Text>
  </Touch>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, paddingLeft: 12 },
  text: { color: colours.link },
});
