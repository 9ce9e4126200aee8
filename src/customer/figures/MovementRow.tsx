/*
 * Draws one line of a balance's history: the amount moved, its date and the balance after it. The
 * colour and sign of the amount are worked out from the figure the server sent, whose digits are
 * shown as they came.
 */
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { leadingNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { DashLine } from '@/ui/marks/DashLine';
import { text } from '@/ui/text';

/** Something that changed a balance. */
export interface Movement {
  jine?: number | string;
  date?: string;
  /** The balance after it. */
  yue?: number | string;
}

/** The sign stands apart from its figure. Nothing moved has none. */
function signed(jine: Movement['jine']) {
  if (!isDataValid(jine)) return { amount: '-', color: colours.ink };
  // Cuts the sign off the text instead of formatting the number, so that decimals stay: "-12.50"
  // leaves "12.50" and is shown as "- 12.50".
  const figure = String(jine).replace(/^\s*[+-]\s*/, '');
  // The number only decides the sign. Text without a leading number counts as 0, so it is shown
  // plainly, without sign, as "0.00" is.
  const number = leadingNumber(jine) ?? 0;
  if (number > 0) return { amount: `+ ${figure}`, color: colours.link };
  if (number < 0) return { amount: `- ${figure}`, color: colours.red };
  return { amount: figure, color: colours.ink };
}

export const MovementRow = ({ jine, date, yue }: Movement) => {
  const { amount, color } = signed(jine);
  return (
    <View style={styles.row}>
      <DashLine width={screenWidth - 44} />
      <View style={basestyle.item_space_between_row}>
        <View style={styles.movement}>
          <Text selectable style={[text.heading, { color }]}>
            {amount}
          </Text>
          <Text style={text.note}>{date}</Text>
        </View>
        <Text selectable style={text.label}>
          余额：{yue}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 12, paddingBottom: 10 },
  movement: { flexShrink: 1, gap: 2 },
});
