import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS, navTop, screenHeight, screenWidth } from '@/base/constStr';
import { captureView } from '@/base/files/captureView';
import { failure, success } from '@/base/outcome';
import { saveImgToCamera } from '@/base/tools/files';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { SharePanel } from '@/ui/media/SharePanel';
import { BarButton } from '@/ui/NavBarButton';
import { Picture } from '@/ui/pictures/Picture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { CooperationBid } from './bid';

export interface BidShareParams {
  shareArray?: CooperationBid[];
}

/** Draws bids as one picture and offers it to be shared. */
export class BidShareScreen extends Screen<BidShareParams> {
  private readonly picture = createRef<View>();
  private readonly panel = createRef<SharePanel>();

  protected override opened() {
    this.listen('changeRoute', (route) => void (route === 'projectYwShare' && this.share()));
  }

  private share = () =>
    this.run({
      reads: true,
      wait: '',
      send: this.draw,
      then: (imagePath) => this.panel.current?.show({ title: '', imagePath }),
    });

  private draw = async () => {
    try {
      const file = await captureView(this.picture, { format: 'jpg', quality: 0.9 });
      const saved = new Promise<string>((done, fail) => saveImgToCamera(file, '工程合作项目', done, fail));
      if (!isIOS) return success(await saved);
      // An iPhone shares the file itself, whatever becomes of the copy in the album.
      saved.catch(() => undefined);
      return success(file);
    } catch {
      return failure('分享失败');
    }
  };

  protected override renderNavBar() {
    return null;
  }

  protected override renderContent() {
    return (
      <>
        <View ref={this.picture} collapsable={false} style={styles.picture}>
          <Picture name={TesmarImages.ywprojectshare} width={screenWidth} />
          {(this.params.shareArray ?? []).map((bid, index) => (
            <SharedBid key={bid.id} bid={bid} isFirst={index === 0} />
          ))}
        </View>
        <View style={styles.controls}>
          <BarButton iconName="return" buttonTitle="返回" onButtonPress={this.leave} />
          <BarButton iconName="share" onButtonPress={this.share} />
        </View>
        <SharePanel ref={this.panel} />
      </>
    );
  }
}

const SharedBid = ({ bid, isFirst }: { bid: CooperationBid; isFirst: boolean }) => (
  <View style={[styles.bid, !isFirst && styles.rule]}>
    <View style={styles.head}>
      <Text style={styles.name}>{bid.projectName}</Text>
      <Text style={styles.price}>￥{bid.projectMoney}</Text>
    </View>
    <View style={styles.place}>
      <IconFont name="receipt-address" size={14} color={colours.faint} />
      <Text style={styles.placeText}>{bid.projectPlace}</Text>
    </View>
    <Text style={styles.type}>{bid.productType}</Text>
  </View>
);

const styles = StyleSheet.create({
  picture: { minHeight: screenHeight, backgroundColor: colours.white },
  controls: {
    ...basestyle.item_space_between_row,
    position: 'absolute',
    top: navTop,
    left: 0,
    right: 0,
  },
  bid: { gap: 6, padding: 16 },
  rule: { borderTopWidth: 3, borderColor: '#faf7f7' },
  head: { flexDirection: 'row', gap: 10 },
  name: { ...text.heading, flex: 1 },
  price: { ...text.price, color: '#FF5500' },
  place: { ...basestyle.horizontal, gap: 4 },
  placeText: { ...text.label, flexShrink: 1 },
  type: { ...text.value, color: colours.blue },
});
