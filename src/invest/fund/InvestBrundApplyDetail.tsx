import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { Fields } from '@/ui/Fields';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { text } from '@/ui/text';
import { Block } from '../review/Block';
import { ReviewedDetail } from '../review/ReviewedDetail';
import { funds, photoGroups, type BrandFundApplication } from './funds';
import { peopleOf } from './peopleOf';
import { Photo, type OpenPhotos } from './Photo';

/** An application for money from a brand's fund, with its photos and how far it has come. */
export class InvestBrundApplyDetail extends ReviewedDetail<BrandFundApplication> {
  protected override kind = funds;
  private readonly viewer = createRef<ImageViewer>();

  private openPhotos: OpenPhotos = (photos, position) => this.viewer.current?.open(photos, position);

  protected override renderHead = (application: BrandFundApplication) => (
    <View style={styles.head}>
      <Text style={text.heading}>{application.applyTime}</Text>
      <Fields fields={peopleOf(application)} />
    </View>
  );

  protected override renderBody = (application: BrandFundApplication) => (
    <>
      {photoGroups.map(({ field, title }) => {
        const photos = listOf(application[field]);
        return (
          <Block key={field} title={title}>
            <View style={styles.photos}>
              {!photos.length && <Text style={text.label}>暂无照片</Text>}
              {photos.map((_, position) => (
                <Photo
                  key={position}
                  {...{ photos, position }}
                  label={title}
                  size={(screenWidth - 100) / 5}
                  onOpen={this.openPhotos}
                />
              ))}
            </View>
          </Block>
        );
      })}
      <ImageViewer ref={this.viewer} coverScreen />
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
