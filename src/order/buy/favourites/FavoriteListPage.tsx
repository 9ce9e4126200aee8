import { createRef } from 'react';
import { money } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import type { MyListComponent } from '@/ui/list/MyListComponent';
import { OrderConfigTools } from '../../config/OrderConfigTools';
import type { ProductRow } from '../../records';
import { CartFloatButton } from '../../views/CartFloatButton';
import { aboveBuyBar, BuyBar } from '../BuyBar';
import { BuyCountModal } from '../BuyCountModal';
import { CartItemDetailModal } from '../CartItemDetailModal';
import { FavoriteRow, isOnTop, RecycledRow } from './FavoriteRow';
import {
  ProductPage,
  shownColumns,
  type ProductPageParams,
  type ProductQuery,
  type ProductReply,
} from '../ProductPage';
import { piecesOf, totalOf } from '../quantities';

/** Where the rows of a page lie, and how one is moved to the other place. */
const places = {
  favorite: { type: 1, movesTo: 2, verb: '删除', question: '确定将选中的产品放入回收站？' },
  recycle: { type: 2, movesTo: 1, verb: '还原', question: '确定还原选中的产品？' },
};

interface FavoriteListPageParams extends ProductPageParams {
  place: keyof typeof places;
  /** Told of every favourite that left the recycle bin. */
  callback?(): void;
}

/** What one door type has among the favourites, or in their recycle bin. */
export class FavoriteListPage extends ProductPage<FavoriteListPageParams> {
  protected override searchBox = { placeholder: '搜索关键字 ...' };
  protected override searchWait = '查询中…';
  protected override waitText = '请稍等…';
  private readonly place = places[this.params.place];
  private readonly columns = shownColumns(this.params, ['kaixiang', 'jiaolian', 'biaomcl', 'totalcube']);
  private readonly detail = createRef<CartItemDetailModal>();
  private readonly scroller = createRef<MyListComponent<ProductRow>>();
  private readonly classes = this.loads(
    () => OrderConfigTools.getConfigClass(this.params.urls, this.params.type.door_type, 2),
    { later: this.isFavorite },
  );

  protected override opened() {
    super.opened();
    if (this.isFavorite) this.listen('favouriteAdded', () => void this.list.reloadShown());
  }

  protected override load({ page, pagesize, searchKey: searchkey }: ProductQuery) {
    const { type, base } = this.params;
    return this.api.get<ProductReply | null>('collect_list', {
      type: this.place.type,
      door_type: type.door_type,
      base,
      searchkey,
      page,
      pagesize,
    });
  }

  /** How many it was collected with is not how many are wanted. */
  protected override asShown(row: ProductRow) {
    return super.asShown({ ...row, amount: undefined });
  }

  protected override listLook() {
    return { ref: this.scroller, footerStyle: this.isFavorite && basestyle.underFloating };
  }

  private get isFavorite() {
    return this.params.place === 'favorite';
  }

  private showDeleteTip = ({ id }: ProductRow) => {
    const { movesTo, verb, question } = this.place;
    void this.run({
      ask: question,
      wait: `${verb}中…`,
      send: () => this.api.post('collect_cancel', { data: { id } }, { path: { type: movesTo } }),
      done: `${verb}成功`,
      then: async () => {
        await this.list.reloadShown();
        this.params.callback?.();
      },
    });
  };

  private doOverhead = (row: ProductRow) => {
    const is_top = isOnTop(row) ? 0 : 1;
    void this.run({
      wait: '请稍等…',
      send: () => this.api.post('collect_top', { data: { id: row.id, is_top } }),
      done: is_top ? '置顶成功！' : '取消置顶成功！',
      then: async () => {
        await this.list.reloadShown();
        if (is_top) this.scroller.current?.scrollTo({ y: 0 });
      },
    });
  };

  private order = (row: ProductRow) =>
    this.goSelfHelpOrder(row, {
      base: row.base as string,
      fromPage: 'favoriteList',
      refreshCallback: (reason) => {
        if (reason === 'refreshCollectList') void this.list.reloadShown();
      },
    });

  private add = (row: ProductRow) => {
    const { id, from_oeb01, from_oeb03, collect_name, operate_plan, ...product } = row;
    return this.addShopCart(row, product);
  };

  private change = (row: ProductRow) => {
    this.list.update((rows) => rows.map((old) => (old.id === row.id ? row : old)));
    this.wish(row, row.amount ?? 0);
  };

  private openDetail = (row: ProductRow) => {
    const { type } = this.params;
    this.push('favoriteDetail', {
      rowData: row,
      tabItem: type,
      current: () => this.list.rows.find(({ id }) => id === row.id),
      callback: this.change,
      orderCallback: this.order,
      shopCallback: this.add,
    });
  };

  protected override totals() {
    const { wanted } = this;
    const [volume, price] = [totalOf(wanted, 'totalcube'), totalOf(wanted, 'oeb13')];
    return [
      { title: '品类:', value: wanted.length },
      { title: '总数量:', value: piecesOf(wanted) },
      { title: '预估方量:', value: volume ? money(volume, 4) : '0' },
      { value: `￥${price ? money(price) : '0'}`, isPrice: true },
    ];
  }

  private readonly on = {
    open: this.openDetail,
    move: this.showDeleteTip,
    count: this.wish,
    askCount: (row: ProductRow) => this.countModal.current?.show(row),
    top: this.doOverhead,
    order: this.order,
    add: this.add,
  };

  private readonly onRecycled = {
    open: (row: ProductRow) =>
      this.detail.current?.showModal(row, row.collect_name ?? '', this.classes.data ?? []),
    move: this.showDeleteTip,
  };

  override renderRow = (row: ProductRow) =>
    this.isFavorite ? (
      <FavoriteRow row={row} columns={this.columns} on={this.on} />
    ) : (
      <RecycledRow row={row} columns={this.columns} on={this.onRecycled} />
    );

  protected override renderFooter() {
    if (!this.isFavorite) return <CartItemDetailModal disabled ref={this.detail} />;
    return (
      <>
        <CartFloatButton butViewStyle={aboveBuyBar} onPress={() => this.push('shopCart', {})} />
        <BuyBar
          totals={this.totals()}
          buttons={[{ text: '下单', onPress: () => this.doBuy(() => void this.list.reloadShown()) }]}
        />
        <BuyCountModal<ProductRow> ref={this.countModal} onOk={this.change} />
      </>
    );
  }
}
