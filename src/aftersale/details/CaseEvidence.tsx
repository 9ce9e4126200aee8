import { StyleSheet, Text, View } from 'react-native';
import { Format, isIOS, screenWidth } from '@/base/constStr';
import { getSuffix } from '@/base/files/localPath';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';
import { CasePhotos } from './CasePhotos';

interface CaseEvidenceProps {
  images?: string[] | null;
  videos?: string | null;
  /** What the photos and the video are called. */
  titles?: [photos: string, video: string];
}

/** Addresses of a file service end in an id and no name. */
const suffixOf = (url: string) => (/^[a-z0-9]{1,5}$/i.test(getSuffix(url)) ? getSuffix(url) : 'mp4');

/** What a case was declared with: its photos, and a video that the user can take along. */
export class CaseEvidence extends Holder<CaseEvidenceProps> {
  private downLoadVideo = () => {
    const url = this.props.videos?.trim();
    if (!url) return;
    const name = `video_${Format(new Date(), 'yyyyMMdd_hhmmss')}.${suffixOf(url)}`;
    const onProgress = (part: number) => this.busy.show(`${Math.round(10000 * part) / 100}%`);
    return this.run({
      reads: true,
      wait: '下载中',
      send: () => this.api.download(url, name, undefined, { token: 'none', onProgress }),
      then: (path) => this.inform(`下载成功，您可以到'${path}'目录中查看!`),
    });
  };

  override render() {
    const { images, videos, titles = ['举证图片', '举证视频'] } = this.props;
    return (
      <View style={styles.evidence}>
        <CasePhotos title={titles[0]} photos={images} />
        <Text style={text.label}>{titles[1]}</Text>
        <VideoPlayer videoUri={videos ?? ''} width={screenWidth - 60} height={160} />
        {!isIOS && (
          <PressText onPress={this.downLoadVideo} style={styles.link}>
            下载视频
          </PressText>
        )}
        <LoadingOverlay nativemodal loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  evidence: { gap: 8 },
  link: {
    ...text.value,
    paddingVertical: 8,
    color: colours.blue,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
});
