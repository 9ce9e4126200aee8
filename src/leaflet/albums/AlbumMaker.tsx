import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import type { ActionSteps } from '@/kit/Actions';
import { pause } from '@/kit/pause';
import type { ProductCallback } from '@/product/parts';
import { FootBar } from '@/ui/FootBar';
import { gestureComponent } from '@/ui/gestureComponent';
import { SharePanel } from '@/ui/media/SharePanel';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { AlbumProductCell } from './AlbumProductCell';
import { AlbumProducts } from './AlbumProducts';
import { PreviewModal } from './PreviewModal';
import type { AlbumProductRow, AlbumShareInput } from './records';
import { SaveShareModal, type SavedAlbum } from './SaveShareModal';
import { albumLink, shareAlbum } from './sharing';

const SortableTiles = gestureComponent('SortableTiles');

interface AlbumMakerParams {
  /** "productLibrary" lies below. */
  fromPage?: string;
  /** The production bases, for the library. */
  baseData?: string[];
  /** Hears how many products there are, after changes. */
  callback?: ProductCallback;
}

/** The products that the user has gathered, on their way to an album. */
export class AlbumMaker extends Screen<AlbumMakerParams, { searchKey: string }> {
  override title = '电子图册';
  override state = { searchKey: '' };
  private readonly saveForm = createRef<SaveShareModal>();
  private readonly preview = createRef<PreviewModal>();
  private readonly sharePanel = createRef<SharePanel>();
  private readonly products = this.uses(new AlbumProducts(this.api, this.tell));

  protected override opened() {
    void this.products.reload();
    // The detail of a product may have changed the list without hearing of it.
    this.listen('outdated', () => void this.products.retry());
    this.endsWith(this.report);
  }

  private report = () => {
    if (!this.products.isChanged) return;
    this.products.isChanged = false;
    this.params.callback?.('refreshData', { count: this.products.ids.length });
  };

  private change = (steps: ActionSteps<void, unknown>) => {
    Keyboard.dismiss();
    return this.run({
      ...steps,
      unanswered: () => this.checkOutcome(this.products),
    });
  };

  private clear = () => this.products.ids.length > 0 && void this.change(this.products.clearing);

  private openPreview = () => {
    if (!this.products.ids.length) return this.tell('暂无产品可预览');
    this.preview.current?.open({ input: { share_type: 'vertical' }, onMake: this.make });
  };

  private make = () => {
    if (!this.products.ids.length) return this.tell('暂无产品可制作');
    this.saveForm.current?.open();
  };

  /** The form is there again when the user comes back with more products. */
  private addProducts = async () => {
    await this.saveForm.current?.keepForLater();
    const { fromPage, urls, baseData } = this.params;
    if (fromPage === 'productLibrary') this.backTo('productLibrary');
    else this.leaveFor('productLibrary', { urls, baseData, isNew: true, urlVersion: '/appver/v2' });
  };

  private saved = async (
    isToBeShared: boolean,
    input: AlbumShareInput,
    { shareUrls, jobnum }: SavedAlbum,
  ) => {
    this.products.isUsed = true;
    // Who leaves before they are there again has it told as well.
    this.products.isChanged = true;
    const reloaded = this.products.reload().then(this.report);
    if (!isToBeShared) return this.busy.during(reloaded, '');
    const link = albumLink(shareUrls, input.share_type);
    if (!link) return this.tell('暂无可分享的地址！');
    await pause(500);
    shareAlbum(this.sharePanel.current, {
      link,
      topPic: shareUrls?.topPic,
      sharer: { jobnum, link_phone: input.link_phone },
      remark: input.remark,
      gap: '',
    });
  };

  private openProduct = ({ productid }: AlbumProductRow) => {
    const { urls } = this.params;
    const callback: ProductCallback = (kind, info) => {
      if (kind !== 'changeSel') return;
      if (info?.handelType === 'cancel') return this.products.drop(productid);
      this.products.isChanged = true;
      void this.products.reload();
    };
    this.visit('RecommedProDetail', {
      urls,
      detailUrl: urls?.getProductDetail,
      fromPage: 'shareDataDetail',
      productId: productid,
      callback,
    });
  };

  protected override navBar() {
    return {
      rightBtns: [
        { buttonTitle: '全部清除', onButtonPress: this.clear },
        { buttonTitle: '保存排序', onButtonPress: () => void this.change(this.products.saving) },
      ],
    };
  }

  private renderProducts() {
    const { searchKey } = this.state;
    const { rows } = this.products;
    return (
      <SortableTiles<AlbumProductRow>
        columns={3}
        locked={Boolean(searchKey)}
        header={null}
        tiles={rows.filter(({ productname }) => (productname ?? '').includes(searchKey))}
        idOf={({ productid }) => String(productid)}
        onSorted={this.products.sort}
        renderTile={(product) => (
          <AlbumProductCell
            product={product}
            onPress={() => this.openProduct(product)}
            onRemove={() => void this.change(this.products.removal(product.productid))}
          />
        )}
        footer={
          <View style={styles.foot}>
            <Text style={text.label}>{`已选${rows.length}个产品`}</Text>
            {!rows.length && <FootButton text="添加产品" onPress={this.addProducts} style={styles.add} />}
          </View>
        }
      />
    );
  }

  protected override renderContent() {
    const { urls } = this.params;
    const { products } = this;
    return (
      <>
        <DropSearchBar
          value={this.state.searchKey}
          onChangeText={(searchKey) => this.setState({ searchKey })}
          onSearchPress={Keyboard.dismiss}
        />
        {this.renderLoadable(products, () => this.renderProducts())}
        <FootBar>
          <FootButton text="预览" onPress={this.openPreview} />
          <FootButton text="制作电子图册" filled onPress={this.make} style={styles.main} />
        </FootBar>
        <SaveShareModal
          ref={this.saveForm}
          urls={urls}
          products={products}
          onAdd={this.addProducts}
          onSaved={this.saved}
        />
        <PreviewModal ref={this.preview} urls={urls} products={products} onAdd={this.addProducts} />
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: 16, paddingVertical: 16 },
  add: { flexGrow: 0, minWidth: 140 },
  main: { flexGrow: 2 },
});
