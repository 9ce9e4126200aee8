import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { listOf } from '@/kit/listOf';
import { LocalFiles } from '@/kit/LocalFiles';
import { colours } from '@/ui/colours';
import { FileTiles } from '@/ui/media/FileTiles';
import { PictureGrid } from '@/ui/media/PictureGrid';
import { SharePanel } from '@/ui/media/SharePanel';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { MaterialParams, PublicityItem } from './materials';
import { MaterialTitle } from './MaterialTitle';

const copies = new LocalFiles('宣传资料');

export class PublicityDetail extends Screen<MaterialParams> {
  override title = this.params.rowData?.title || '宣传资料详情';
  private readonly sharePanel = createRef<SharePanel>();
  private readonly material = this.loads<PublicityItem>(() =>
    this.api.get('getPublicizeDetail', { id: this.params.rowData?.id }),
  );

  private share = () => {
    const { urls, rowData } = this.params;
    if (!urls?.publicizeShareUrl) return this.tell('暂时无法分享！');
    const [imageurl] = listOf(this.material.data?.piclist);
    const link = withQuery(urls.publicizeShareUrl, { id: rowData?.id });
    void this.sharePanel.current?.show({ title: this.title, imageurl }, null, link);
  };

  protected override navBar() {
    return { rightIconName: 'share' as const, onRightButtonPress: this.share };
  }

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.material, (material) => this.renderMaterial(material))}
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }

  private renderMaterial(material: PublicityItem) {
    const { created_by, created_time, content } = material;
    const pictures = listOf(material.piclist);
    const files = listOf(material.attachment_list).filter(({ url }) => url);
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <MaterialTitle material={material} />
        <Text style={text.note}>{`${created_by || '无'} | 创建于 ${created_time ?? ''}`}</Text>
        <Text selectable style={text.body}>
          {content || '暂无'}
        </Text>
        {files.length > 0 && (
          <View style={styles.part}>
            <Text style={text.heading}>附件</Text>
            <FileTiles
              copies={copies}
              files={files.map(({ id, name, url }) => ({
                fileId: String(id ?? ''),
                originalFilename: name,
                url,
              }))}
            />
          </View>
        )}
        {pictures.length > 0 && (
          <View style={styles.part}>
            <Text style={text.heading}>图片</Text>
            <PictureGrid pictures={pictures} column={4} width={screenWidth - 2 * padding} />
          </View>
        )}
      </ScrollView>
    );
  }
}

const padding = 15;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colours.white },
  content: { gap: 10, padding },
  part: { gap: 10, marginTop: 6 },
});
