import { StyleSheet, Text, View } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import type { FileRef } from '@/base/records';
import { LocalFiles } from '@/kit/LocalFiles';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { FileTiles } from '@/ui/media/FileTiles';
import type { MediaItem } from '@/ui/media/mediaItem';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';

const copies = new LocalFiles('合同申请');

/** Asks as the grid of a form does, but every time for new files, and keeps none. */
class LetterPicker extends AttachmentPicker {
  override handleResult(picked: MediaItem[]) {
    this.props.callback?.(picked);
  }

  override renderContent() {
    return <RowButton text="上传" onPress={() => this.showTips()} />;
  }
}

interface SignedLetterProps {
  files?: FileRef[] | null;
  onPick(files: MediaItem[]): void;
}

/** The signed copy of a finished promise. */
export const SignedLetter = ({ files, onPick }: SignedLetterProps) => (
  <View style={styles.box}>
    <View style={styles.head}>
      <IconFont name="folder" size={18} color={colours.blue} />
      <Text style={styles.hint}>请上传 完成签字 的交底承诺书..</Text>
      <LetterPicker fileType="all" callback={onPick} />
    </View>
    {Boolean(files?.length) && (
      <FileTiles
        copies={copies}
        files={files!.map((file) => ({ ...file, url: getfileManagerUrl().imgview + file.fileId }))}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 10, padding: 10, borderRadius: 6, backgroundColor: colours.tint },
  head: { ...basestyle.horizontal, gap: 8 },
  hint: { ...text.note, flex: 1 },
});
