import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { ListRow, type ListRowProps } from './ListRow';
import { shownContent } from './shownContent';

interface IDListRowProps extends ListRowProps {
  isMust?: boolean;
}

const star = () => <Text style={styles.star}>*</Text>;

/** The row of the project and contract forms. */
export const IDListRow = ({ isMust, ...row }: IDListRowProps) => (
  <ListRow
    subTitle={isMust ? star : undefined}
    titleStyle={styles.title}
    contentStyle={isDataValid(row.content) ? styles.content : styles.hint}
    placeholderTextColor="#CACACA"
    modalStyle={styles.menu}
    {...row}
    content={shownContent(row)}
  />
);

const styles = StyleSheet.create({
  star: { marginLeft: 3, color: 'red', fontSize: Size(14) },
  title: { color: '#333333' },
  content: { marginRight: 10, color: '#333' },
  hint: { marginRight: 10, color: '#CACACA' },
  menu: { left: 10, right: 10 },
});
