import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { mediaAddress } from '@/ui/media/mediaItem';
import { EvidenceVideo, type ChosenVideo } from '@/ui/media/video/EvidenceVideo';
import { fileKeys, keptFile, shownFiles } from './files';
import type { FormItem } from './FormItem';
import { ImageView } from './ImageView';

/** In megabytes. */
const limit = 50;

/** The video of a form. It is uploaded like its other files. */
function VideoField({ title = '', content, disabled, notRequired, onclick }: Partial<FormItem>) {
  const [video] = shownFiles(content);
  const { videoWidth, videoHeight } = typeof video === 'object' ? video : {};
  const change = ({ videoUri: uri, ...size }: ChosenVideo) =>
    onclick?.(uri ? [{ ...keptFile({ uri }), ...size }] : []);
  return (
    <View style={styles.field}>
      <EvidenceVideo
        title={title}
        note={notRequired ? '（选填）' : ' *'}
        limit={limit}
        evidence={{ videoUri: mediaAddress(video, fileKeys), videoWidth, videoHeight }}
        locked={Boolean(disabled)}
        width={screenWidth - 34}
        cell={{ column: 5, width: Math.min(screenWidth - 22, 370), hideAddText: true }}
        change={change}
      />
    </View>
  );
}

/** What is attached to a form. */
export const FilesField = (item: Partial<FormItem>) =>
  item.mideaType === 'video' && item.showContent !== 0 ? <VideoField {...item} /> : <ImageView {...item} />;

// Its title stands in line with those of other fields.
const styles = StyleSheet.create({ field: { marginHorizontal: -10 } });
