import { ScrollView, StyleSheet } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { ScrollTable } from '@/ui/table/ScrollTable';

/** A `ScrollTable` for dialogs: all of its rows below each other, as wide as their columns say. */
export class ModalTable extends ScrollTable {
  // Only a table of the whole screen follows how the phone is held.
  override componentDidMount() {}

  override render() {
    const { header, data = [] } = this.props;
    return (
      <ScrollView horizontal>
        <ScrollView
          nestedScrollEnabled
          stickyHeaderIndices={[0]}
          showsVerticalScrollIndicator={false}
          style={styles.rows}
        >
          {this.renderHeader(header)}
          {data.map((row, position) => this.renderItem(row, position))}
        </ScrollView>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ rows: { minHeight: 200, maxHeight: 0.35 * screenHeight } });
