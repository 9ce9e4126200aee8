import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { UnreadDot } from '../UnreadDot';
import type { SystemMessage } from './message';

const looks: Record<string, { color: string; glyph: GlyphName }> = {
  notice: { color: '#FF88AA', glyph: 'xitongtongzhi' },
  invoice: { color: '#9388FF', glyph: 'huowufahuo' },
  order: { color: '#58A0FF', glyph: 'dingdanxiadan' },
  progdoor_daylog: { color: '#58A0FF', glyph: 'az' },
  taxApply: { color: '#EF61E7', glyph: 'hanshuiyewushenqing' },
};
const unknown = { color: '#EDEDED', glyph: 'dingdanxiadan' } as const;

export const MessageRow = ({ message, onPress }: { message: SystemMessage; onPress(): void }) => {
  const { type = '', state, title, intro, createtime } = message;
  const { color, glyph } = looks[type] ?? unknown;
  return (
    <Touch onPress={onPress} style={styles.row}>
      <View style={[styles.icon, { backgroundColor: color }]}>
        <IconFont name={glyph} size={22} color={colours.white} />
        {String(state) === '0' && <UnreadDot style={styles.dot} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text style={text.note}>{createtime}</Text>
        </View>
        <Text numberOfLines={2} style={text.label}>
          {intro}
        </Text>
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: { ...basestyle.card, flexDirection: 'row', gap: 12, marginBottom: 10, padding: 12 },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  dot: { top: -1, left: -1 },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...text.heading, flex: 1 },
});
