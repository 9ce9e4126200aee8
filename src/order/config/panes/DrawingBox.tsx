import { Image, StyleSheet, View } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import type { FileRef } from '@/base/records';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { ClassPickers } from './ClassBlock';

interface DrawingBoxProps {
  file?: FileRef;
  pickers: Pick<ClassPickers, 'chooseImg' | 'showDrawing'>;
  onRemove(): void;
}

/** The drawing of a door that is made by one. */
export const DrawingBox = ({ file, pickers, onRemove }: DrawingBoxProps) =>
  file ? (
    <View style={styles.box}>
      <Touch
        aria-label="查看图纸"
        onPress={() => pickers.showDrawing(file)}
        style={[styles.frame, styles.fill]}
      >
        <Image
          source={{ uri: getfileManagerUrl().imgview + file.fileId }}
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
      </Touch>
      <IconFont
        name="close-circle-fill"
        size={20}
        color={colours.faint}
        aria-label="删除图纸"
        onPress={onRemove}
        style={styles.remove}
      />
    </View>
  ) : (
    <Touch aria-label="上传图纸" onPress={pickers.chooseImg} style={[styles.box, styles.frame, styles.empty]}>
      <IconFont name="add-to" size={26} color={colours.faint} />
    </Touch>
  );

const styles = StyleSheet.create({
  box: { width: 90, height: 90 },
  fill: { flex: 1 },
  frame: { borderWidth: 1, borderColor: colours.outline, borderRadius: 4, overflow: 'hidden' },
  empty: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed' },
  remove: { position: 'absolute', top: -8, right: -8 },
});
