import { StyleSheet, Text, View } from 'react-native';
import { disk } from '@/base/files/disk';
import { screenWidth } from '@/base/constStr';
import { colours } from '../../colours';
import { RowButton } from '../../press/RowButton';
import { text } from '../../text';
import { Toast } from '../../Toast';
import { AttachmentPicker, type AttachmentPickerProps } from '../AttachmentPicker';
import type { MediaItem, MediaRecord } from '../mediaItem';
import { VideoPlayer } from './VideoPlayer';

export interface ChosenVideo {
  /** Empty without a video. */
  videoUri: string;
  videoWidth?: number;
  videoHeight?: number;
}

interface EvidenceVideoProps {
  title: string;
  note?: string;
  /** In megabytes. */
  limit: number;
  evidence: ChosenVideo;
  locked?: boolean;
  /** Of the player; the screen's, but for a margin, by default. */
  width?: number;
  /** How the cell is drawn that takes a video: like those of the pictures beside it. */
  cell?: Pick<AttachmentPickerProps, 'width' | 'column' | 'hideAddText'>;
  change(video: ChosenVideo): void;
}

const getFileSize = async ({ uri = '', fileSize }: MediaRecord): Promise<number> =>
  fileSize ?? (await disk.info(uri))?.size ?? 0;

/** Lets the user choose a video, or shows the chosen one. */
export function EvidenceVideo({
  title,
  note,
  limit,
  evidence,
  locked,
  width = screenWidth - 10,
  cell,
  change,
}: EvidenceVideoProps) {
  const selectVideo = async ([video]: MediaItem[]) => {
    const { uri = '', width: videoWidth, height: videoHeight, ...file } = video as MediaRecord;
    if ((await getFileSize({ uri, ...file })) > limit * 1024 * 1024) {
      return Toast.show(`请选择小于${limit}M的视频文件!`);
    }
    change({ videoUri: uri, videoWidth, videoHeight });
  };
  return (
    <View style={[styles.box, Boolean(evidence.videoUri) && styles.filled]}>
      <Text style={[text.body, styles.title]}>
        {title}
        {note && <Text style={[text.note, locked && styles.warning]}>{note}</Text>}
      </Text>
      {evidence.videoUri ? (
        <>
          <VideoPlayer
            videoUri={evidence.videoUri}
            videoWidth={evidence.videoWidth}
            videoHeight={evidence.videoHeight}
            width={width}
            style={styles.player}
          />
          {!locked && (
            <View style={styles.drop}>
              <RowButton filled text="放弃选择" onPress={() => change({ videoUri: '' })} />
            </View>
          )}
        </>
      ) : (
        <AttachmentPicker
          mideaType="video"
          maxLength={1}
          {...cell}
          disabled={locked}
          callback={(videos) => void selectVideo(videos)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, backgroundColor: colours.white },
  filled: { paddingBottom: 10 },
  title: { paddingHorizontal: 10, paddingTop: 10, color: colours.label },
  warning: { color: colours.red },
  player: { marginTop: 10, marginHorizontal: 5 },
  drop: { alignItems: 'center', marginTop: 10 },
});
