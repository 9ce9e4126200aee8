/*
 * Draws icons in three groups: pairs side by side, special uses of IconFont, and the whole glyph
 * table with its names. The last group and the count in its title come from the keys of the JSON
 * table, so a glyph added there shows up without a change here. The pairs are listed by hand and
 * have to be kept in step with the table.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Toast } from '@/ui/Toast';
import { IconFont } from '@/ui/IconFont';
import glyphs from '@/ui/icons/glyphs.json';
import { glyphOf, type GlyphName } from '@/ui/icons/glyphs';
import { text } from '@/ui/text';
import { Example } from '../Example';

/**
 * Object.keys gives plain strings, so the cast is what lets them pass as glyph names. The list is
 * read once, when the module loads.
 */
const names = Object.keys(glyphs) as GlyphName[];

/** Pairs between which screens switch. */
const pairs: GlyphName[][] = [
  ['duoxuanxuanzhong', 'duoxuandaixuan'],
  ['check-square-fill', 'border'],
  ['square', 'border'],
  ['check-circle-fill', 'xuankuang'],
  ['choosed', 'choose'],
  ['paixushang', 'paixuxia'],
  ['liebiaoshouqi', 'liebiaozhankai'],
  ['shouqi', 'zhankai'],
  ['plus-circle', 'minus-circle'],
  ['heart-fill', 'heart'],
  ['zhengyan', 'biyan'],
  ['zanting', 'bofang'],
  ['zanting1', 'shiting'],
  ['manyi', 'bumanyi'],
  ['fanyeshi', 'changtushi'],
];

export default function GlyphsSection() {
  // A pair is keyed by both its names, because border stands in two pairs:
  // "check-square-fill,border" and "square,border" stay distinct where the second name alone would
  // not.
  return (
    <>
      <Example title="In pairs">
        <View style={styles.wrap}>
          {pairs.map((pair) => (
            <View key={pair.join()} style={styles.pair}>
              {pair.map((name) => (
                <IconFont key={name} name={name} size={18} color={colours.blue} />
              ))}
            </View>
          ))}
        </View>
      </Example>
      <Example title="Without colour and size, with an action, a name that the app lacks">
        <View style={styles.wrap}>
          <IconFont name="saoma" />
          <IconFont name="guanbi" onPress={() => Toast.show('guanbi')} style={styles.apart} />
          <IconFont name={glyphOf('something-new')} />
        </View>
      </Example>
      <Example title={`${names.length} glyphs`}>
        <View style={styles.wrap}>
          {names.map((name) => (
            <View key={name} style={styles.cell}>
              <IconFont name={name} size={24} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      </Example>
    </>
  );
}

/**
 * A cell takes a quarter of the wrapping row, so the glyph table runs four to a line.
 */
const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  pair: { flexDirection: 'row', gap: 6, marginRight: 20, marginBottom: 12 },
  apart: { marginHorizontal: 30 },
  cell: { width: '25%', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 2 },
  name: { ...text.note, marginTop: 6, textAlign: 'center' },
});
