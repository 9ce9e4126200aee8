import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { text } from '@/ui/text';
import { ReviewedList } from '../review/ReviewedList';
import { addressOf, signUps, type InvestSignUpRecord } from './signUps';

const Line = ({ glyph, words }: { glyph: GlyphName; words?: string }) =>
  words ? (
    <View style={styles.line}>
      <IconFont name={glyph} size={Size(14)} color={colours.faint} />
      <Text style={styles.words}>{words}</Text>
    </View>
  ) : null;

/** Sign-ups for the subsidy of shop fronts. */
export class MyInvestSignInfo extends ReviewedList<InvestSignUpRecord> {
  override title = this.params.pageTitle || '我的报名';
  protected override kind = signUps;

  protected override headingOf = ({ userName, userPhone }: InvestSignUpRecord) =>
    [userName, userPhone].filter(Boolean).join('  ');

  protected override renderBody = (signUp: InvestSignUpRecord) => (
    <>
      <Line glyph="address" words={addressOf(signUp)} />
      <Line glyph="jilu" words={signUp.createTime} />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { ...text.label, flex: 1 },
});
