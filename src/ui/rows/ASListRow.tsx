import { StyleSheet } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../colours';
import { ListRow, type ListRowProps } from './ListRow';
import { shownContent } from './shownContent';

interface ASListRowProps extends ListRowProps {
  /** Leaves a gap below. */
  isHasBottom?: boolean;
}

/** The row of the after-sales forms. */
export const ASListRow = ({ isHasBottom, style, titleStyle, modalStyle, ...row }: ASListRowProps) => (
  <ListRow
    contentStyle={isDataValid(row.content) ? styles.content : styles.hint}
    placeholderTextColor="#CAD6E1"
    {...row}
    content={shownContent(row)}
    style={[styles.row, isHasBottom && styles.gap, style]}
    titleStyle={[styles.title, titleStyle]}
    modalStyle={[styles.menu, modalStyle]}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 50 },
  gap: { marginBottom: 5 },
  // Texts of several lines keep clear of the edges.
  title: { paddingVertical: 6, color: colours.label },
  // A padding would show the beginning of a line that is cut off.
  content: { marginRight: 10, marginVertical: 6, color: '#000' },
  hint: { marginRight: 10, color: '#CAD6E1' },
  menu: { left: 10, right: 10 },
});
