import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { ListRow, type ListRowProps } from './ListRow';
import { shownContent } from './shownContent';

interface ASListRowProps extends ListRowProps {
  /** Leaves a gap below. */
  isHasBottom?: boolean;
}

/** As wide as an arrow, so that the values of all rows end at one line. */
const spacer = () => <View style={styles.spacer} />;

/** The row of the after-sales forms. */
export const ASListRow = ({
  isHasBottom,
  style,
  titleStyle,
  modalStyle,
  renderRightIcon = spacer,
  ...row
}: ASListRowProps) => (
  <ListRow
    contentStyle={isDataValid(row.content) ? styles.content : styles.hint}
    placeholderTextColor="#CAD6E1"
    {...row}
    content={shownContent(row)}
    renderRightIcon={renderRightIcon}
    style={[styles.row, isHasBottom && styles.gap, style]}
    titleStyle={[styles.title, titleStyle]}
    modalStyle={[styles.menu, modalStyle]}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 50 },
  gap: { marginBottom: 5 },
  title: { color: '#5A6984' },
  content: { marginRight: 10, color: '#000' },
  hint: { marginRight: 10, color: '#CAD6E1' },
  menu: { left: 10, right: 10 },
  spacer: { width: Size(14) },
});
