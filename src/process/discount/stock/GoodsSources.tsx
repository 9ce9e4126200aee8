import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { cardStyles } from '@/workflow/parts';
import type { ScrapEvents } from '../scrap';

export interface GoodsSource {
  /** The name of its address. */
  key: string;
  title: string;
  icon: GlyphName;
}

const sources: GoodsSource[] = [
  { key: 'getCacheAcceptance', title: '缓存验收', icon: 'caozuojilu' },
  { key: 'getManualDetail', title: '手动填写', icon: 'edit' },
  { key: 'getScanProductDetail', title: '扫码录入', icon: 'scan' },
  { key: 'getSalesProduct', title: '已销售报废', icon: 'xiaoshoutongji' },
  { key: 'getSentProduct', title: '发出商品报废', icon: 'receipt-of-goods' },
];

interface GoodsSourcesProps {
  /** The template names those that its users have. */
  events: ScrapEvents;
  onOpen(source: GoodsSource): void;
}

/** Where the goods of an application can come from. */
export const GoodsSources = ({ events, onOpen }: GoodsSourcesProps) => (
  <View style={[cardStyles.card, styles.card]}>
    <Text style={text.heading}>折价报废明细</Text>
    <View style={styles.sources}>
      {sources
        .filter(({ key }) => events[key])
        .map((source) => (
          <Touch key={source.key} onPress={() => onOpen(source)} style={styles.source}>
            <IconFont name={source.icon} size={Size(16)} color={linkColor()} />
            <Text style={[text.value, { color: linkColor() }]}>{source.title}</Text>
          </Touch>
        ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, paddingVertical: 12 },
  sources: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  source: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colours.lightBlue,
  },
});
