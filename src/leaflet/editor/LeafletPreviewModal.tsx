import { createRef, type RefObject } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { gestureComponent } from '@/ui/gestureComponent';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { BgmPlayer } from '@/ui/media/BgmPlayer';
import { ImagePager } from '@/ui/media/ImagePager';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { mediaAddress, mediaKeys, type MediaItem } from '@/ui/media/mediaItem';
import { NavBar } from '@/ui/NavBar';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import { isCode, type MicroLeafletRecord, type MicroLeafletUserInfo } from '../kit/records';
import { MoveButtons } from '../kit/MoveButtons';
import { LeafletPicture, NoPicture, pictureWidth } from './LeafletPicture';
import { LeafletShareModal } from './LeafletShareModal';
import { Watermark, type WatermarkPlace } from './Watermark';
import { rememberedPlace, rememberPlace } from './watermarkPlaces';

const SortableTiles = gestureComponent('SortableTiles');

/** A stored leaflet, or one in the making, with the name and phone for its watermark. */
export interface ShownLeaflet extends Partial<Omit<MicroLeafletRecord, 'imgList'>>, MicroLeafletUserInfo {
  imgList?: MediaItem[];
}

interface Preview extends ShownLeaflet {
  /** As they are shown now. */
  imgList: MediaItem[];
  /** "add" sorts the pictures of one in the making, "view" shares a stored one. */
  mode: 'add' | 'view';
  callback(pictures?: MediaItem[]): void;
  page: number;
  /** Where the watermark stands, if not in its corner. */
  place?: WatermarkPlace;
  /** The user holds the watermark. */
  isHeld?: boolean;
  isPlaying?: boolean;
}

interface ShareInfo {
  url?: string;
  title?: string;
  typeName?: string;
  detail?: string;
  image?: string;
}

const keys = { label: 'picurl' };
const layoutOf = ({ pageMode }: ShownLeaflet) => pageMode || '1';
const watermarkOf = ({ userName = '', phone }: ShownLeaflet) =>
  phone ? `${userName} ${phone.slice(-4)}` : userName;

/** Shows a leaflet as its readers will see it. */
export class LeafletPreviewModal extends OpenedByRef<{ urls?: Urls }, Preview> {
  protected override backend = 'microLeaflet' as const;
  private player: BgmPlayer | null = null;
  private readonly viewer = createRef<ImageViewer>();
  private readonly sharePanel = createRef<LeafletShareModal>();
  /** For who shares without a preview: a window can't open over one that is closed. */
  private readonly sharePanelAlone = createRef<LeafletShareModal>();

  /** `callback` gets the sorted pictures of a leaflet in the making, or hears that a stored one is being shared. */
  override async open(
    leaflet: ShownLeaflet,
    mode: Preview['mode'] = 'view',
    callback: Preview['callback'] = () => undefined,
  ) {
    const place = await rememberedPlace(layoutOf(leaflet));
    super.open({ ...leaflet, imgList: [...listOf(leaflet.imgList)], mode, callback, page: 0, place });
  }

  /** Shares a stored leaflet, with its watermark where the last one of this layout had it. */
  share = async (leaflet: ShownLeaflet, callback: () => void) =>
    this.shareFrom(this.sharePanelAlone, {
      ...leaflet,
      place: await rememberedPlace(layoutOf(leaflet)),
      callback,
    });

  private shareFrom = (
    panel: RefObject<LeafletShareModal | null>,
    leaflet: ShownLeaflet & Pick<Preview, 'place' | 'callback'>,
  ) =>
    this.run({
      reads: true,
      wait: '',
      send: () => needed(this.api.get<ShareInfo | null>('getShareInfo', { id: leaflet.id })),
      failed: (reason) => `分享失败！${reason}`,
      then: async ({ url, title, typeName, detail, image }) => {
        const { place, callback, imgList } = leaflet;
        const isOpen = panel.current?.open({
          url: url && withQuery(url, { ...place }),
          title: title || leaflet.name,
          typeName: typeName || leaflet.typeName,
          intro: detail || leaflet.details,
          image: image || mediaAddress(imgList?.[0], keys),
        });
        if (!isOpen) return;
        callback();
        if (place) await rememberPlace(layoutOf(leaflet), place);
      },
    });

  private change(changes: Partial<Preview>) {
    this.setState(({ data }) => ({ data: data && { ...data, ...changes } }));
  }

  private remove(index: number) {
    const { imgList, page } = this.state.data!;
    const others = imgList.filter((_, other) => other !== index);
    this.change({ imgList: others, page: Math.min(page, others.length - 1) });
  }

  private startMusic = (player: BgmPlayer | null) => {
    this.player = player;
    player?.play();
  };

  private toggleMusic = () => (this.player?.isPlaying() ? this.player.pause() : this.player?.play());

  private renderPicture({ imgList, mode }: Preview, index: number, isPage: boolean) {
    return (
      <LeafletPicture
        address={mediaAddress(imgList[index], keys)}
        isPage={isPage}
        onPress={() => this.viewer.current?.open(imgList, index)}
        onRemove={mode === 'add' ? () => this.remove(index) : undefined}
      />
    );
  }

  private renderWatermark(preview: Preview) {
    const label = watermarkOf(preview);
    if (preview.mode === 'add' || !label) return null;
    return (
      <Watermark
        label={label}
        place={preview.place}
        onPlaced={(place) => this.change({ place })}
        onHold={(isHeld) => this.change({ isHeld })}
      />
    );
  }

  private renderPages(preview: Preview) {
    const { imgList, mode, page, isHeld } = preview;
    const pictureKeys = mediaKeys(imgList, keys);
    return (
      <>
        {mode === 'add' && (
          <View style={styles.band}>
            <MoveButtons list={imgList} index={page} onMoved={(sorted) => this.change({ imgList: sorted })} />
          </View>
        )}
        <ScrollView scrollEnabled={!isHeld} style={styles.card} contentContainerStyle={styles.pages}>
          <View style={styles.square}>
            {imgList.length ? (
              <ImagePager
                width={pictureWidth}
                height={pictureWidth}
                onPageChanged={(shown) => this.change({ page: shown })}
              >
                {imgList.map((_, index) => (
                  <View key={pictureKeys[index]}>{this.renderPicture(preview, index, true)}</View>
                ))}
              </ImagePager>
            ) : (
              <NoPicture />
            )}
            {this.renderWatermark(preview)}
          </View>
          {imgList.length > 0 && <Text style={styles.count}>{`${page + 1} / ${imgList.length}`}</Text>}
          <Introduction {...preview} />
        </ScrollView>
      </>
    );
  }

  private renderLongPicture(preview: Preview) {
    const { imgList, mode } = preview;
    const pictureKeys = mediaKeys(imgList, keys);
    return (
      <>
        {mode === 'add' && <Text style={[styles.band, styles.hint]}>拖动图片可调整顺序</Text>}
        <View style={styles.card}>
          <SortableTiles<number>
            columns={1}
            locked={mode === 'view'}
            tiles={imgList.map((_, index) => index)}
            idOf={(index) => pictureKeys[index]!}
            onSorted={(places) => this.change({ imgList: places.map((index) => imgList[index]!) })}
            header={<Introduction {...preview} />}
            renderTile={(index) => (
              <View style={styles.tile}>{this.renderPicture(preview, index, false)}</View>
            )}
          />
          {this.renderWatermark(preview)}
        </View>
      </>
    );
  }

  private renderMainButton(preview: Preview) {
    const { mode, state, imgList, callback } = preview;
    if (mode === 'add') {
      return (
        <FootButton text="保存" filled onPress={() => this.answer({ callback: () => callback(imgList) })} />
      );
    }
    if (!isCode(state, 1)) return null;
    return <FootButton text="分享" filled onPress={() => void this.shareFrom(this.sharePanel, preview)} />;
  }

  private renderLeaflet(preview: Preview) {
    const { styleUrl, bgmUrl, isPlaying } = preview;
    const ink = styleUrl ? '#1C2838' : colours.white;
    return (
      <View style={styles.screen}>
        <NavBar
          title="预览"
          backgroundColor={styleUrl ? colours.white : AppColor}
          titleColor={ink}
          leftIconName="return"
          leftButtonTitleColor={ink}
          onLeftButtonPress={this.leave}
          rightButtonTitleColor={ink}
          rightIconName={bgmUrl ? (isPlaying ? 'zanting' : 'bofang') : undefined}
          onRightButtonPress={this.toggleMusic}
        />
        <View style={styles.content}>
          {Boolean(styleUrl) && <Image source={{ uri: styleUrl }} style={StyleSheet.absoluteFill} />}
          {isCode(layoutOf(preview), 2) ? this.renderPages(preview) : this.renderLongPicture(preview)}
        </View>
        <FootBar>
          <FootButton text="取消" onPress={this.leave} />
          {this.renderMainButton(preview)}
        </FootBar>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
        <ImageViewer ref={this.viewer} {...keys} coverScreen />
        <LeafletShareModal ref={this.sharePanel} urls={this.props.urls} />
      </View>
    );
  }

  override render() {
    const { isVisible, data: preview } = this.state;
    return (
      <>
        {isVisible && (
          <BgmPlayer
            ref={this.startMusic}
            backPlay
            videoUri={preview?.bgmUrl}
            onChange={(isPlaying) => this.change({ isPlaying })}
          />
        )}
        <OverlayModal visible={isVisible} animationType="slide" onRequestClose={this.leave}>
          {preview && this.renderLeaflet(preview)}
        </OverlayModal>
        <LoadingOverlay loading={!isVisible && this.busy.loadingWait} text="" />
        <LeafletShareModal ref={this.sharePanelAlone} urls={this.props.urls} />
      </>
    );
  }
}

const Introduction = ({ name, details }: ShownLeaflet) =>
  name || details ? (
    <View style={styles.introduction}>
      {Boolean(name) && <Text style={styles.name}>{name}</Text>}
      {Boolean(details) && <Text style={text.body}>{details}</Text>}
    </View>
  ) : (
    <View style={styles.edge} />
  );

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colours.tint },
  content: { flex: 1 },
  /** What is written on a style picture can't be read. */
  band: { backgroundColor: colours.white },
  hint: { ...text.note, paddingVertical: 10, textAlign: 'center' },
  card: { flex: 1, margin: 15, borderRadius: 8, overflow: 'hidden', backgroundColor: colours.white },
  pages: { alignItems: 'center', paddingVertical: 15 },
  square: { width: pictureWidth, height: pictureWidth },
  count: { ...text.note, paddingTop: 8 },
  tile: { alignItems: 'center', paddingBottom: 10 },
  /** Keeps the first picture off the edge of the card. */
  edge: { height: 15 },
  introduction: { alignSelf: 'stretch', gap: 8, padding: 15 },
  name: { ...text.title, color: '#1C2838', fontSize: Size(19), lineHeight: Size(27), textAlign: 'center' },
});
