/*
 * Wraps `ListRow` with a look of its own and an optional star for required fields. Props of the
 * caller replace these styles entirely, but `content` is set last, so what `shownContent` makes of
 * the row is shown.
 */
import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../colours';
import { text } from '../text';
import { ListRow, type ListRowProps } from './ListRow';
import { shownContent } from './shownContent';

interface IDListRowProps extends ListRowProps {
  isMust?: boolean;
}

/**
 * Handed over as a function, so `ListRow` decides where to draw it.
 */
const star = () => <Text style={styles.star}>*</Text>;

/** The row of the project and contract forms. */
export const IDListRow = ({ isMust, ...row }: IDListRowProps) => (
  <ListRow
    subTitle={isMust ? star : undefined}
    titleStyle={styles.title}
    contentStyle={isDataValid(row.content) ? styles.content : styles.hint}
    placeholderTextColor={colours.hint}
    modalStyle={styles.menu}
    {...row}
    content={shownContent(row)}
  />
);

const styles = StyleSheet.create({
  star: { ...text.body, marginLeft: 3, color: colours.red },
  title: { color: colours.ink },
  content: { marginRight: 10, color: colours.ink },
  hint: { marginRight: 10, color: colours.hint },
  menu: { left: 10, right: 10 },
});
