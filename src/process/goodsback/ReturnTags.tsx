import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { across } from '@/ui/gradients';
import { text } from '@/ui/text';
import { getVlaue } from '@/workflow/parts';
import type { GoodsReturn } from './goodsReturn';
import { tagLook } from './statusLooks';

/** Where the goods go, and how the user tells which they are. */
export const ReturnTags = ({ form }: { form: GoodsReturn }) => {
  const { linearBg, linearBgRight, border, bg, houseColor, wayColor } = tagLook(form.status);
  return (
    <View style={styles.tags}>
      <View style={[styles.tag, { backgroundColor: bg }]}>
        <LinearGradient {...across} colors={linearBg} style={styles.part}>
          <Text style={text.tag}>退回库房</Text>
        </LinearGradient>
        <LinearGradient {...across} colors={linearBgRight} style={[styles.part, styles.value]}>
          <Text numberOfLines={1} style={[text.tag, { color: houseColor }]}>
            {getVlaue(form.wfReturnWarehouse)}
          </Text>
        </LinearGradient>
      </View>
      <View style={[styles.tag, styles.framed, { borderColor: border }]}>
        <View style={[styles.part, { backgroundColor: bg }]}>
          <Text style={[text.tag, { color: wayColor }]}>退回方式</Text>
        </View>
        <View style={styles.part}>
          <Text style={[text.tag, { color: wayColor }]}>{getVlaue(form.wfReturnMethod)}</Text>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  tag: { flexDirection: 'row', maxWidth: '100%', borderRadius: 4, overflow: 'hidden' },
  framed: { borderWidth: StyleSheet.hairlineWidth },
  part: { justifyContent: 'center', minHeight: 22, paddingHorizontal: 6 },
  value: { flexShrink: 1 },
});
