import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import type { ActionSteps } from '@/kit/Actions';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { gestureComponent } from '@/ui/gestureComponent';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { BgmPlayer } from '@/ui/media/BgmPlayer';
import { ImagePager } from '@/ui/media/ImagePager';
import { NavBar } from '@/ui/NavBar';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import { MoveButtons } from '../kit/MoveButtons';
import type { AlbumProducts } from './AlbumProducts';
import {
  ContactPage,
  firstPages,
  FixedPage,
  lastPages,
  pageHeight,
  pageWidth,
  ProductPage,
  type Contact,
} from './pages';
import type { AlbumProductRow } from './records';

const SortableTiles = gestureComponent('SortableTiles');

interface PreviewModalProps {
  urls?: Urls;
  products: AlbumProducts;
  /** The user wants more of them: leads to the library. */
  onAdd(): void;
}

interface Preview {
  /** What is known so far of how the album will be saved. */
  input: Contact;
  /** Goes on from here to the album. */
  onMake?(): void;
}

/** Shows an album as its receiver will see it, and lets the user sort its products. */
export class PreviewModal extends OpenedByRef<PreviewModalProps, Preview> {
  // A slip of the finger would save the order, or lose it.
  protected override asksFirmly = true;

  override open(preview: Preview) {
    super.open(preview);
  }

  private change = (steps: ActionSteps<void, unknown>) =>
    this.run({
      ...steps,
      unanswered: () => this.checkOutcome(this.props.products),
    });

  private remove = ({ productid }: AlbumProductRow) => this.change(this.props.products.removal(productid));
  private saveOrder = () => this.change(this.props.products.saving);

  private addMore = async () => {
    const question = {
      text: '您已调整排序，是否保存后再添加新的产品？',
      ok: '不保存',
      cancel: '保存',
    };
    if (this.props.products.isSorted && !(await this.ask(question))) return void this.saveOrder();
    this.close();
    this.props.onAdd();
  };

  private turned = (page: number) => {
    this.props.products.page = page;
    this.redraw();
  };

  private startMusic = (player: BgmPlayer | null) => player?.play();

  private renderPages({ input }: Preview) {
    const { rows, sort, page } = this.props.products;
    const pages = [
      ...firstPages.map((name) => <FixedPage key={name} name={name} />),
      ...rows.map((product, index) => (
        <View key={product.productid} style={styles.page}>
          <ProductPage
            product={product}
            side={0.75 * pageHeight}
            onRemove={() => void this.remove(product)}
          />
          <Text style={styles.number}>{`${index + 1}/${rows.length}`}</Text>
        </View>
      )),
      <ContactPage key="contact" contact={input} />,
      ...lastPages.map((name) => <FixedPage key={name} name={name} />),
    ];
    return (
      <>
        <MoveButtons list={rows} index={page - firstPages.length} onMoved={sort} />
        <View style={styles.pager}>
          <ImagePager
            loop
            width={pageWidth}
            height={pageHeight + numberHeight}
            firstPage={Math.min(page, pages.length - 1)}
            onPageChanged={this.turned}
          >
            {pages}
          </ImagePager>
        </View>
      </>
    );
  }

  private renderLongPicture({ input }: Preview) {
    const { rows, sort } = this.props.products;
    return (
      <>
        <Text style={styles.hint}>拖动产品可调整顺序</Text>
        <View style={styles.long}>
          <SortableTiles<AlbumProductRow>
            columns={1}
            tiles={rows}
            idOf={({ productid }) => String(productid)}
            onSorted={sort}
            header={firstPages.map((name) => (
              <FixedPage key={name} name={name} />
            ))}
            footer={
              <>
                <ContactPage contact={input} />
                {lastPages.map((name) => (
                  <FixedPage key={name} name={name} />
                ))}
              </>
            }
            renderTile={(product) => (
              <View style={styles.cell}>
                <ProductPage
                  product={product}
                  side={screenWidth - Size(80)}
                  onRemove={() => void this.remove(product)}
                />
              </View>
            )}
          />
        </View>
      </>
    );
  }

  private renderAlbum(preview: Preview) {
    return (
      <View style={styles.screen}>
        <NavBar
          title="预览"
          backgroundColor={colours.white}
          titleColor={colours.ink}
          leftIconName="return"
          leftButtonTitleColor={colours.ink}
          onLeftButtonPress={this.leave}
          rightButtonTitleColor={colours.link}
          rightBtns={[
            { buttonTitle: '添加产品', onButtonPress: () => void this.addMore() },
            { buttonTitle: '保存排序', onButtonPress: () => void this.saveOrder() },
          ]}
        />
        <View style={styles.album}>
          {preview.input.share_type === 'horizontal'
            ? this.renderPages(preview)
            : this.renderLongPicture(preview)}
        </View>
        <FootBar>
          <FootButton text="取消" onPress={this.leave} />
          <FootButton
            text="制作电子图册"
            filled
            onPress={() => this.answer({ callback: preview.onMake })}
            style={styles.main}
          />
        </FootBar>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </View>
    );
  }

  override render() {
    const { isVisible, data: preview } = this.state;
    return (
      <>
        {isVisible && <BgmPlayer ref={this.startMusic} backPlay videoUri={preview?.input.bgm_url} />}
        <OverlayModal visible={isVisible} animationType="slide" onRequestClose={this.leave}>
          {preview && this.renderAlbum(preview)}
        </OverlayModal>
      </>
    );
  }
}

const numberHeight = 34;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colours.tint },
  album: { flex: 1 },
  pager: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  page: { height: pageHeight + numberHeight },
  number: { ...text.label, height: numberHeight, lineHeight: numberHeight, textAlign: 'center' },
  hint: { ...text.note, paddingVertical: 8, textAlign: 'center' },
  long: { flex: 1, width: pageWidth, alignSelf: 'center' },
  cell: { width: pageWidth, height: pageHeight + 110 },
  main: { flexGrow: 2 },
});
