import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../colours';
import { requiredMark } from '../marks/requiredMark';
import { ASListRow } from '../rows/ASListRow';
import type { ListRowProps } from '../rows/ListRow';
import { text } from '../text';
import { Toast } from '../Toast';
import type { RowProps } from './FormRow';
import { isRequired } from './problems';
import type { ValueRow } from './rows';
import { hintOf, isTyped, textOf } from './texts';

/** What stands behind the title of a row. */
const TitleEnd = ({ row }: { row: ValueRow }) => (
  <Text style={text.note}>
    {isRequired(row) && requiredMark()}
    {row.note}
  </Text>
);

/** The title of a row whose value stands below it. */
export const BoxTitle = ({ row }: { row: ValueRow }) => (
  <Text style={[text.body, styles.title, row.marked && styles.marked]}>
    {row.title}
    <TitleEnd row={row} />
  </Text>
);

/** A row with its value beside the title; without a title, the value begins at the left. */
export const RowFace = ({ row, ...face }: ListRowProps & { row: ValueRow }) => {
  const untitled = { contentStyle: [styles.untitled, !isDataValid(face.content) && styles.hint] };
  return (
    <ASListRow
      title={row.title}
      subTitle={row.title ? () => <TitleEnd row={row} /> : undefined}
      titleStyle={row.marked && styles.marked}
      placeholder={hintOf(row)}
      {...(!row.title && untitled)}
      {...face}
    />
  );
};

/** A row that can't be changed. One that is locked says why. */
export const FixedRow = ({ row, values, host }: RowProps<ValueRow['kind']>) => {
  if (host.readOnly) return <ASListRow title={row.title} content={textOf(row, values)} />;
  const { locked } = row;
  const reason = typeof locked === 'string' ? locked : '';
  return (
    <RowFace
      row={row}
      content={textOf(row, values)}
      showType="onPress"
      disabled
      disOnPress={() => reason && Toast.show(reason)}
      isHasRightIcon={Boolean(reason) && !isTyped(row)}
    />
  );
};

const styles = StyleSheet.create({
  marked: { color: colours.red },
  title: { marginBottom: 8, color: colours.label },
  // It begins where the titles of other rows do.
  untitled: { marginLeft: -10, color: colours.ink, textAlign: 'left' },
  hint: { color: colours.hint },
});
