import { createRef } from 'react';
import type { Routes } from '@/base/nav/routes';
import type { Pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { decimal, money } from '@/kit/money';
import type { Page } from '@/kit/PagedList';
import { ListScreen } from '@/ui/screen/ListScreen';
import { OrderConfigTools } from '../config/OrderConfigTools';
import type { AttributeValue } from '../config/records';
import { savesToCart } from '../OrderApi';
import type { AttributeColumn, ConfiguredProduct, DoorTypeEntry, OrderParams, ProductRow } from '../records';
import type { Total } from './BuyBar';
import type { BuyCountModal } from './BuyCountModal';
import { isWanted, noQuantity, piecesOf, totalOf } from './quantities';

export interface ProductPageParams extends OrderParams {
  type: DoorTypeEntry;
  base: string;
  /** The page begins anew whenever this changes. */
  turn: unknown;
}

export type ProductQuery = Page & { searchKey: string };

export interface ProductReply {
  data?: ProductRow[] | null;
  total?: number | string;
}

/** Configured doors of one door type at one base, with quantities to buy. */
export abstract class ProductPage<Params extends ProductPageParams = ProductPageParams> extends ListScreen<
  ProductRow,
  Params
> {
  protected override backend = 'order' as const;
  protected override searchBox = { placeholder: '请输入搜索关键词' };
  protected override searchWait = '搜索中';
  /** Said while the products of another base come. */
  protected waitText = '加载中';
  protected readonly countModal = createRef<BuyCountModal<ProductRow>>();
  private remarkData: AttributeValue[] = [];
  /** By product: how many the user wants where no server keeps it. No reload takes that away. */
  private readonly wishes = new Map<ProductRow['id'], string>();
  /** What the user is about to order, until he comes back. */
  private ordering: ProductRow[] = [];

  protected endpoint = 'cart_getShopCart';

  protected load({ page, pagesize, searchKey }: ProductQuery): Pending<ProductReply | null> {
    const { type, base } = this.params;
    return this.api.get(this.endpoint, {
      doorType: type.door_type,
      base,
      page,
      pageSize: pagesize,
      searchString: searchKey,
    });
  }

  list = this.paged<{ searchKey: string }, ProductReply | null>({
    query: { searchKey: '' },
    load: (query) => this.load(query),
    rows: (reply) => listOf(reply?.data).map((row) => this.asShown(row)),
  });

  protected asShown(row: ProductRow): ProductRow {
    return {
      ...row,
      // It comes as a number, as a decimal text, or not at all.
      amount: decimal(this.wishes.get(row.id) ?? row.amount).toString(),
      ...(Number(this.params.type.hidespecial) === 2 && { config_mode: 2 }),
    };
  }

  protected override opened() {
    void this.loadRemarks();
    this.listen('orderChanged', () => this.fulfil(this.ordering));
  }

  protected override shown() {
    this.ordering = [];
  }

  protected override paramsChanged({ turn }: Params) {
    if (turn === this.params.turn) return;
    void this.loadRemarks();
    // Until then nobody may order here what is shown of the other base.
    void this.busy.until(this.list.reload(), this.waitText);
  }

  private async loadRemarks() {
    const { urls, type, base } = this.params;
    const options = await OrderConfigTools.getRemarkListData(urls, type.door_type, base);
    if (base === this.params.base) this.remarkData = options;
  }

  /** The row as the screens want it that configure or order it. */
  private handedOn = (row: ProductRow): ProductRow => ({
    remarkSelData: OrderConfigTools.getRemarkSelData(this.remarkData, row.remark),
    ...row,
  });

  /** The rows that are to be bought. One that moved on to the next page while the user scrolled there came twice. */
  protected get wanted() {
    return [...new Map(this.list.rows.map((row) => [row.id, row])).values()].filter(isWanted);
  }

  /** What they come to, as the foot of the list tells it. */
  protected totals(): Total[] {
    const { wanted } = this;
    const price = totalOf(wanted, 'uint_price');
    return [
      { title: '品类:', value: wanted.length },
      { title: '总数量:', value: piecesOf(wanted) },
      { title: '预算价:', value: price ? `￥${money(price)}` : '￥', isPrice: true },
    ];
  }

  protected setAmount = ({ id }: ProductRow, amount: number | string) =>
    this.list.update((rows) => rows.map((row) => (row.id === id ? { ...row, amount: String(amount) } : row)));

  protected wish = (row: ProductRow, amount: number | string) => {
    this.wishes.set(row.id, String(amount));
    this.setAmount(row, amount);
  };

  /** What was ordered, or lies in the cart, is wanted no more. */
  private fulfil(rows: ProductRow[]) {
    for (const row of rows) if (this.wishes.delete(row.id)) this.setAmount(row, 0);
  }

  /** True when the way to the order is open. */
  protected doBuy(reBack?: (result?: number) => void) {
    const { wanted } = this;
    if (!piecesOf(wanted)) {
      this.tell(wanted.length ? '产品数量为空' : '请选择需要的购买的产品');
      return false;
    }
    const { type, base } = this.params;
    this.ordering = wanted;
    this.push('selfHelpFirmOrder', {
      pickerKey: this.link.key,
      oeaInfo: { base, door_type: type.door_type },
      orderData: wanted.map(this.handedOn),
      door_type_name: type.name,
      reBack,
    });
    return true;
  }

  /** Opens a row in the configuration, to change it or to order it alone. */
  protected goSelfHelpOrder(row: ProductRow, more: Omit<Routes['selfHelpOrder'], 'urls'>) {
    if (!isWanted(row)) return this.tell(noQuantity);
    const { type, base } = this.params;
    this.ordering = [row];
    this.push('selfHelpOrder', {
      base,
      editParam: true,
      door_type: type.door_type,
      door_type_name: type.name,
      defaultData: this.handedOn(row),
      setDefaultByEditData: true,
      listKey: this.link.key,
      ...more,
      refreshCallback: (reason) => {
        // Without a reason it went into the cart.
        if (!reason) this.fulfil([row]);
        more.refreshCallback?.(reason);
      },
    });
  }

  protected addShopCart = (row: ProductRow, product: ConfiguredProduct = row) =>
    this.run(
      {
        ...savesToCart(this, this.api),
        check: () => !isWanted(row) && noQuantity,
        then: () => this.fulfil([row]),
      },
      [product],
    );
}

const usual = {
  kaixiang: '开向',
  menkuang: '门框',
  jiaolian: '铰链',
  biaomcl: '表面方式',
  totalcube: '体积',
};

/** The attributes that a row shows: those that the endpoint table names for its door type, else the usual ones. */
export function shownColumns(
  { urls, type }: ProductPageParams,
  labels: (keyof typeof usual)[] = ['kaixiang', 'menkuang', 'jiaolian', 'biaomcl'],
): AttributeColumn[] {
  const named: unknown = urls.shop_car_detail?.[type.door_type.toLowerCase()];
  if (named === undefined) return labels.map((label) => ({ label, title: usual[label] }));
  return Array.isArray(named) ? named : [];
}
