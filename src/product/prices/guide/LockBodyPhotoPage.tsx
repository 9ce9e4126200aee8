import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isIOS, screenHeight, screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { PicturePageParams } from './PriceRulePage';

interface Photo {
  image?: string;
  mainattr: string;
}

interface PhotoGroup {
  name: string;
  value?: Photo[];
}

/** The service encodes the addresses once too often for an iPhone. */
function readable(address?: string) {
  try {
    return isIOS && address ? decodeURIComponent(address) : address;
  } catch {
    return address;
  }
}

/** What the bodies of the locks look like. */
export class LockBodyPhotoPage extends Screen<PicturePageParams> {
  override title = this.params.navTitle || '锁体实物图';
  private readonly groups = this.loads<PhotoGroup[]>(() => this.api.get(this.params.url));
  private readonly viewer = createRef<ImageViewer>();

  private renderGroup = ({ name, value }: PhotoGroup) => {
    const photos = listOf(value).map((photo) => ({ ...photo, image: readable(photo.image) }));
    return (
      <View key={name}>
        <View style={styles.head}>
          <View style={styles.mark} />
          <Text style={styles.title}>{name}</Text>
        </View>
        <View style={styles.photos}>
          {photos.map(({ image, mainattr }, index) => (
            <Touch
              key={index}
              style={styles.photo}
              disabled={!image}
              onPress={() => this.viewer.current?.open(photos, index, name)}
            >
              <RemotePicture
                uri={image}
                resizeMode="contain"
                placeholder={<Picture name={TesmarImages.default_png} size={0.7 * width} />}
                style={styles.frame}
              />
              <Text style={styles.caption}>{mainattr}</Text>
            </Touch>
          ))}
        </View>
      </View>
    );
  };

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.groups, (groups) => (
          <ScrollView contentContainerStyle={styles.page}>{groups.map(this.renderGroup)}</ScrollView>
        ))}
        <ImageViewer ref={this.viewer} label="image" showIntro introLabel="mainattr" />
      </>
    );
  }
}

const width = screenWidth / 2.6;
/** Beside each of the two in a line. */
const gap = Math.floor((screenWidth - 2 * width) / 3);

const styles = StyleSheet.create({
  page: { gap: 10, paddingBottom: 20, backgroundColor: colours.white },
  head: { ...basestyle.horizontal, gap: 8, padding: 12 },
  mark: { width: 3, height: 14, borderRadius: 2, backgroundColor: colours.blue },
  title: { ...text.heading, color: colours.link },
  photos: { flexDirection: 'row', flexWrap: 'wrap', columnGap: gap, rowGap: 14, paddingHorizontal: gap },
  photo: { width, gap: 6 },
  frame: { height: screenHeight / 7.5, borderWidth: 1, borderColor: '#bfdbff' },
  caption: { ...text.value, textAlign: 'center' },
});
