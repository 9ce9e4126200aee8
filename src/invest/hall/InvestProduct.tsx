import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { invest } from '../calls';
import type { InvestParams } from '../records';
import { ProductCard, type InvestProductRow } from './ProductCard';
import { menuBarHeight, TwoLevelMenuPopup, type MenuItem } from './TwoLevelMenuPopup';

interface InvestProductState {
  parent?: MenuItem;
  child?: MenuItem;
}

/** The products that dealers are sought for. */
export class InvestProduct extends ListScreen<InvestProductRow, InvestParams, InvestProductState> {
  override title = this.params.pageTitle || '招商产品';
  override state: InvestProductState = {};
  protected override backend = invest;
  private readonly menu = createRef<TwoLevelMenuPopup>();
  private readonly viewer = createRef<ImageViewer>();

  /** It begins with the one that stands for all. */
  private readonly classes = this.loads<MenuItem[]>(() => needed(this.api.get('getProductClass')));

  list = this.paged({
    query: { classId: '' as MenuItem['id'] },
    load: ({ pagesize: pageSize, ...query }) => this.api.get('getProductList', { pageSize, ...query }),
  });

  private get chosen() {
    return { parent: this.classes.data?.[0], ...this.state };
  }

  private choose = (parent: MenuItem, child?: MenuItem) => {
    this.setState({ parent, child });
    void this.list.filter({ classId: (child ?? parent).id });
  };

  private openMenu = async () => {
    if (!this.classes.data) await this.busy.until(this.classes.reload());
    if (this.classes.errorText) return this.tell(this.classes.errorText);
    const { parent, child } = this.chosen;
    // The menu may only just have come with its classes.
    this.forceUpdate(() => this.menu.current?.open(parent, child));
  };

  protected override renderHeader() {
    const { parent, child } = this.chosen;
    return (
      <Touch onPress={this.openMenu} style={styles.bar}>
        <Text numberOfLines={1} style={styles.class}>
          {[parent, child].flatMap((item) => item?.classname ?? []).join(' / ') || '产品分类'}
        </Text>
        <IconFont name="drop-down" size={10} color={colours.faint} />
      </Touch>
    );
  }

  protected override listLook() {
    return { contentContainerStyle: { paddingTop: 10 } };
  }

  renderRow = (product: InvestProductRow) => (
    <ProductCard product={product} onPress={() => this.viewer.current?.open(listOf(product.images), 0)} />
  );

  protected override renderFooter() {
    return (
      <>
        {this.classes.data && (
          <TwoLevelMenuPopup ref={this.menu} data={this.classes.data} callback={this.choose} />
        )}
        <ImageViewer ref={this.viewer} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...basestyle.horizontal,
    gap: 6,
    height: menuBarHeight,
    paddingHorizontal: 16,
    backgroundColor: colours.white,
  },
  class: { ...text.body, flexShrink: 1 },
});
