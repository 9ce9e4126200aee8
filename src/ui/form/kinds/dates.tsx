import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../../colours';
import { Touch } from '../../press/Touch';
import { text } from '../../text';
import { Toast } from '../../Toast';
import type { RowProps } from '../FormRow';
import { isRequired } from '../problems';
import { RowFace } from '../RowFace';
import { Emptiable } from './Emptiable';

export function DateRow({ row, values, host, change }: RowProps<'date'>) {
  const value = values[row.field];
  const pick = async () => {
    const picked = await host.pickDate(value, {
      mode: row.time ? 'datetime' : 'date',
      titleIOS: row.title?.replace(/[:：]$/, ''),
      minimumDate: row.earliest,
      maximumDate: row.latest,
    });
    if (picked) change(picked);
  };
  const canEmpty = isDataValid(value) && !isRequired(row);
  return (
    <Emptiable title={row.title} onEmpty={canEmpty && (() => change(''))}>
      <RowFace row={row} showType="onPress" isHasRightIcon={!canEmpty} content={value} onPress={pick} />
    </Emptiable>
  );
}

const titles = ['开始日期', '截止日期'];
const turned = '开始日期不能晚于截止日期';

export function PeriodRow({ row, values, host, sheet, changeFields }: RowProps<'period'>) {
  const { ends = titles, order = [turned, turned] } = row;
  const pick = async (end: number) => {
    const field = row.field[end]!;
    const picked = await host.pickDate(values[field], { titleIOS: titles[end] });
    if (!picked) return;
    const [start, until] = row.field.map((name) => (name === field ? picked : sheet.values[name]));
    if (order && start && until && start > until) return Toast.show(order[end]!);
    changeFields({ [field]: picked });
  };
  return (
    <RowFace row={row}>
      <View style={styles.ends}>
        {row.field.map((field, end) => (
          <Touch key={field} onPress={() => pick(end)} aria-label={titles[end]} style={styles.end}>
            <Text style={[text.body, !values[field] && styles.hint]}>
              {end > 0 && <Text style={styles.hint}>至　</Text>}
              {values[field] || ends[end]}
              {end > 0 && row.tail && <Text style={styles.hint}>　{row.tail}</Text>}
            </Text>
          </Touch>
        ))}
      </View>
    </RowFace>
  );
}

const styles = StyleSheet.create({
  // Where both don't fit beside the title they stand below each other.
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 12 },
  end: { minHeight: 44, justifyContent: 'center', marginRight: 10 },
  hint: { color: colours.hint },
});
