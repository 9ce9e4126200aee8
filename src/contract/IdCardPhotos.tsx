import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { storeFile } from '@/base/tools/uploads';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { requiredMark } from '@/ui/marks/requiredMark';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';
import { text } from '@/ui/text';

/** An identity card as the service knows it, or has read it from photos. */
export interface IdCardInfo {
  frontImgUrl?: string;
  idCardNo?: string;
  name?: string;
  backImgUrl?: string;
  validStartDate?: string;
  validEndDate?: string;
}

type Side = 'front' | 'back';

/** What each side tells; first of all where its photo lies. */
const told = {
  front: ['frontImgUrl', 'idCardNo', 'name'],
  back: ['backImgUrl', 'validStartDate', 'validEndDate'],
} as const;

const titles = { front: '身份证-人像面', back: '身份证-国徽面' };

interface IdCardPhotosProps {
  urls: Urls;
  /** Empty until it can be one. */
  number: string;
  /** As the form has it by now: several replies may be on their way. */
  card(): IdCardInfo;
  readOnly: boolean;
  /** The user took a photo, or took one away. */
  onTaken(card: IdCardInfo): void;
  /** The number brought another card, or none. */
  onFound(card: IdCardInfo): void;
}

/** Photos that were picked and are not read yet, or could not be. */
type IdCardPhotosState = Partial<Record<Side, MediaItem>>;

/** The photos of an identity card. A card that is on file brings its own; new ones are read by the service. */
export class IdCardPhotos extends Holder<IdCardPhotosProps, IdCardPhotosState> {
  override state: IdCardPhotosState = {};
  protected override backend = 'sale' as const;

  protected override opened() {
    void this.lookUp();
  }

  override componentDidUpdate({ number }: IdCardPhotosProps) {
    if (number !== this.props.number) void this.lookUp();
  }

  private async lookUp() {
    const { number, card, onFound } = this.props;
    const { idCardNo, frontImgUrl, backImgUrl } = card();
    if (!number || (number === idCardNo && frontImgUrl && backImgUrl)) return;
    const photos = this.state;
    const request = this.api.get<IdCardInfo | null>('getIdCardInfo', { cardNo: number });
    const found = await this.busy.during(request, '查询身份证信息中');
    // He has typed another number or taken photos meanwhile.
    if (number !== this.props.number || photos !== this.state) return;
    if (found.ok && found.data) {
      this.setState({ front: undefined, back: undefined });
      return onFound(found.data);
    }
    this.tell(found.ok ? '未找到身份证信息' : `未找到身份证信息：${found.text}`);
    // Photos belong to a number.
    if (!card().idCardNo || card().idCardNo === number) return;
    this.setState({ front: undefined, back: undefined });
    onFound({});
  }

  private async take(side: Side, photo?: MediaItem) {
    const { card, onTaken, urls } = this.props;
    Keyboard.dismiss();
    this.setState({ [side]: photo });
    onTaken({ ...card(), [told[side][0]]: '' });
    if (!photo) return;

    const upload = storeFile(urls.uploadUrl ?? '', mediaAddress(photo));
    const storing = this.busy.until(upload, '图片上传中');
    this.busy.endsBy(() => {
      upload.abort();
      this.setState({ [side]: undefined });
    });
    const stored = await storing;
    if (!stored.ok) return this.tell(`图片上传失败${stored.text}`);
    const request = this.api.get<IdCardInfo | null>('ocrUrl', { imageUrl: stored.data, idCardSide: side });
    const read = await this.busy.during(request, '验证身份证中');
    if (this.state[side] !== photo) return;
    if (!read.ok || !read.data) return this.tell(read.ok ? '身份证验证错误' : `身份证验证错误：${read.text}`);

    this.setState({ [side]: undefined });
    onTaken(withSide(card(), side, read.data));
  }

  private renderSide(side: Side) {
    const { card, readOnly } = this.props;
    const photo = this.state[side] ?? card()[told[side][0]];
    return (
      <View style={styles.side}>
        <Text style={styles.title}>
          {titles[side]}
          {!readOnly && requiredMark()}
        </Text>
        <AttachmentPicker
          imageArray={photo ? [photo] : []}
          callback={([picked]) => void this.take(side, picked)}
          maxLength={1}
          width={screenWidth - 10}
          returnType="str"
          disabled={readOnly}
        />
      </View>
    );
  }

  override render() {
    const { loadingWait, loadingWaitText } = this.busy;
    return (
      <>
        {this.renderSide('front')}
        {this.renderSide('back')}
        <LoadingOverlay nativemodal loading={loadingWait} text={loadingWaitText} />
      </>
    );
  }
}

/** The card with what was read from one side. Another person's portrait begins another card. */
function withSide(card: IdCardInfo, side: Side, read: IdCardInfo): IdCardInfo {
  const isOther = side === 'front' && card.idCardNo && card.idCardNo !== read.idCardNo;
  const isFirst = !Object.values(card).some(Boolean);
  if (isOther || isFirst) return read;
  return { ...card, ...Object.fromEntries(told[side].map((name) => [name, read[name]])) };
}

const styles = StyleSheet.create({
  side: { marginBottom: 1, backgroundColor: colours.white },
  title: { ...text.body, paddingHorizontal: 10, paddingTop: 10, color: colours.label },
});
