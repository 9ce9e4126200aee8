import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { settings } from '@/base/settings';
import { isNewYear } from '@/base/theme';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { contentWidth, look } from '../look';

const { hotline } = settings;
const call = () => dial(hotline);

/** The maker's service hotline, large for users outside the company. */
export const Hotline = ({ outside }: { outside: boolean }) =>
  outside ? (
    <Touch onPress={call} aria-label={`拨打全国热线 ${hotline}`} style={look.part}>
      <Picture name={isNewYear ? 'home_hot_tel_newyear' : 'home_hot_tel'} width={contentWidth} height={60} />
      <View style={styles.words}>
        <Text style={styles.caption}>全国统一服务热线</Text>
        <Text style={styles.large}>{hotline}</Text>
      </View>
    </Touch>
  ) : (
    <View style={styles.line}>
      <Text style={styles.text}>点击拨打全国热线: </Text>
      <Touch onPress={call} hitSlop={8} style={styles.number}>
        <Text style={[styles.text, { color: isNewYear ? '#FF8484' : '#ffa067' }]}>{hotline}</Text>
      </Touch>
    </View>
  );

const styles = StyleSheet.create({
  words: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingLeft: 16, pointerEvents: 'none' },
  caption: { ...text.note, color: colours.white, opacity: 0.9 },
  large: { ...text.title, color: colours.white, lineHeight: Size(24) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 6 },
  number: { height: 24, justifyContent: 'center' },
  text: text.label,
});
