import { ScrollView, StyleSheet, View } from 'react-native';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { mediaKeys } from '@/ui/media/mediaItem';
import { askUser } from '@/ui/overlay/questions';

/** Pictures in one line that scrolls sideways. What is added stands beside the add cell in front. */
export class DocumentImageStrip extends AttachmentPicker {
  override delImage(position: number) {
    const question = { text: '删除后点击提交按钮更新数据，是否确认删除?' };
    void askUser(question).answer.then((isSure) => isSure && super.delImage(position));
  }

  override renderContent(cellSize: number, iconColumns: number) {
    const { imageArray } = this.state;
    const keys = mediaKeys(imageArray, this.keys);
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
        {this.renderAddView(cellSize, iconColumns)}
        {imageArray.map((item, position) => (
          <View key={keys[position]}>{this.createImageRowList(item, position, cellSize, iconColumns)}</View>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  // The marks that delete stick out of the cells.
  line: { gap: 12, paddingTop: 12, paddingBottom: 4, paddingRight: 8 },
});
