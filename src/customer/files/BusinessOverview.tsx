import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { DashLine } from '@/ui/marks/DashLine';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { BusinessDetail } from './FileScreen';
import { NameTags, SectionCard, type SectionWay } from './SectionCard';

const Glyph = ({ name }: { name: GlyphName }) => <IconFont name={name} size={Size(18)} color={AppColor} />;
const Rule = () => <DashLine width={screenWidth - 48} />;

/** The photo of the business licence. A tap opens it. */
function Licence({ address }: { address?: string }) {
  const viewer = useRef<ImageViewer>(null);
  return (
    <>
      <Touch disabled={!address} aria-label="查看营业执照" onPress={() => viewer.current?.open([address!])}>
        <RemotePicture
          uri={address}
          placeholder={<Picture name={TesmarImages.default_png} width={photoSize} height={photoSize} />}
          style={styles.photo}
        />
      </Touch>
      <ImageViewer ref={viewer} coverScreen />
    </>
  );
}

interface BusinessOverviewProps extends SectionWay {
  business: BusinessDetail;
  /** Its pictures lie below this address. */
  pictureBase?: string;
}

/** How a customer does his business. */
export const BusinessOverview = ({ business, pictureBase, ...way }: BusinessOverviewProps) => (
  <SectionCard {...way}>
    {(isOpen) => (
      <>
        <View style={styles.line}>
          <Glyph name="building" />
          <Licence
            address={pictureBase && business.attachUrl ? `${pictureBase}/${business.attachUrl}` : undefined}
          />
          <View style={styles.texts}>
            <Text style={text.body}>{business.businessName || '无证照名称'}</Text>
            <Text style={text.label}>
              {business.businessNature || '无经营性质'} / 经营人员：{business.businessPersonNum || '0'}
            </Text>
            <Text style={text.label}>银行账户名：{business.accountbBankPerson || '无'}</Text>
          </View>
        </View>
        {isOpen && (
          <>
            <View style={styles.line}>
              <Glyph name="car" />
              <Text style={text.value}>
                {business.businessCar || '无'} / {business.businessCarNum || '0'}辆
              </Text>
            </View>
            <Rule />
            <NameTags
              title="在售产品："
              names={listOf(business.businessProductList).map(({ productName }) => productName)}
            />
            <Text style={text.value}>
              <Text style={text.label}>在售品牌：</Text>
              {listOf(business.businessBrandName).join(' / ') || '无'}
            </Text>
            <View style={styles.line}>
              <Glyph name="zijinguanli" />
              <Text style={text.label}>
                我司销售占比：
                <Text style={styles.amount}>￥{business.businessRatio || '0.00'}</Text>
              </Text>
            </View>
            <Rule />
          </>
        )}
      </>
    )}
  </SectionCard>
);

const photoSize = 64;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  photo: { width: photoSize, height: photoSize, borderRadius: 4, backgroundColor: colours.tint },
  texts: { flex: 1, gap: 4 },
  amount: { color: colours.red },
});
