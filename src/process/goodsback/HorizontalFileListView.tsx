import { ScrollView, StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { FileListView } from '@/workflow/parts';

const single = { width: screenWidth - 60 };
const oneOfMany = { width: 0.6 * screenWidth };

/** Stored files side by side. */
export class HorizontalFileListView extends FileListView {
  override renderContent() {
    const look = this.state.imageArray.length > 1 ? oneOfMany : single;
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {this.renderImageArrayMap(look, { numberOfLines: 3 })}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ strip: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 } });
