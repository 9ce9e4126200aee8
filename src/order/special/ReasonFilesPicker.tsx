import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { mediaKeys } from '@/ui/media/mediaItem';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { ReasonFileRow } from './ReasonFileRow';
import { fileKeys } from './reasonFiles';

/** The reason files of an order line while they are collected. */
export class ReasonFilesPicker extends AttachmentPicker {
  protected override readonly label = fileKeys.label;
  protected override readonly fileNameLable = fileKeys.fileNameLable;

  override renderContent() {
    const { imageArray } = this.state;
    const keys = mediaKeys(imageArray, this.keys);
    return (
      <View style={styles.block}>
        <View style={styles.header}>
          <Text style={styles.title}>原因资料上传:</Text>
          <Touch onPress={() => this.showTips()} style={styles.upload}>
            <IconFont name="upload" size={Size(14)} color={colours.blue} />
            <Text style={styles.uploadText}>上传</Text>
          </Touch>
        </View>
        {imageArray.map((file, index) => (
          <ReasonFileRow
            key={keys[index]}
            file={file}
            nameLines={3}
            onView={() => this.clickImg(file, index)}
          >
            <Touch onPress={() => this.delImage(index)} style={styles.remove} aria-label="删除">
              <IconFont name="close-circle-fill" size={Size(18)} color={colours.faint} />
            </Touch>
          </ReasonFileRow>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginBottom: 1, backgroundColor: colours.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 10 },
  title: { ...text.body, color: colours.label },
  upload: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 48, paddingHorizontal: 14 },
  uploadText: { ...text.body, color: colours.link },
  remove: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
