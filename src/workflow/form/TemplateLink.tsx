import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

/** Brings the file that the user has to fill in. */
export const TemplateLink = ({ onPress }: { onPress(): void }) => (
  <Touch onPress={onPress} style={styles.link}>
    <IconFont name="mobanxiazai" size={Size(14)} color="#58A0FF" />
    <Text style={styles.text}>模板下载</Text>
  </Touch>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, paddingLeft: 12 },
  text: { color: '#58A0FF', fontSize: Size(13) },
});
