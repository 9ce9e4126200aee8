import { StyleSheet, Text, View } from 'react-native';
import { isIOS, screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';
import { CasePhotos } from './CasePhotos';

interface CaseEvidenceProps {
  images?: string[] | null;
  videos?: string | null;
  /** What the photos and the video are called. */
  titles?: [photos: string, video: string];
  downLoadVideo(address?: string | null): void;
}

/** What a case was declared with: its photos, and a video. */
export const CaseEvidence = ({
  images,
  videos,
  titles = ['举证图片', '举证视频'],
  downLoadVideo,
}: CaseEvidenceProps) => (
  <View style={styles.evidence}>
    <CasePhotos title={titles[0]} photos={images} />
    <Text style={text.label}>{titles[1]}</Text>
    {videos?.trim() ? (
      <>
        <VideoPlayer videoUri={videos} width={screenWidth - 60} height={160} />
        {!isIOS && (
          <PressText onPress={() => downLoadVideo(videos)} style={styles.link}>
            下载视频
          </PressText>
        )}
      </>
    ) : (
      <Text style={text.value}>无</Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  evidence: { gap: 8 },
  link: {
    ...text.value,
    paddingVertical: 8,
    color: colours.link,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
});
