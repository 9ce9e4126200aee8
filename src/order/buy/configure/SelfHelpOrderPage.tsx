import { failure, pending, type Pending } from '@/base/outcome';
import { Content } from '@/kit/Content';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { looksSame } from '@/ui/looksSame';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { PriceReply } from '../../config/BudgetPrice';
import { OrderConfigTools } from '../../config/OrderConfigTools';
import { OrderConfigView } from '../../config/OrderConfigView';
import { getDefault } from '../../confirm/settlementPrice';
import { savesToCart } from '../../OrderApi';
import type {
  ConfigMode,
  ConfiguredProduct,
  DoorTypeEntry,
  OrderKey,
  OrderRouteTable,
  ReBack,
} from '../../records';
import { ActionBar, CartAction, LargeAction, SmallAction } from './ConfigActions';

export interface SelfHelpOrderParams {
  urls: OrderRouteTable;
  /** 1 = step by step. */
  isStep?: number;
  fromPage?: string;
  reBack?: ReBack;
  editParam?: boolean;
  /** "editShopcar" changes a cart row, "edit" a line of an order. */
  code?: string;
  defaultData?: ConfiguredProduct;
  setDefaultByEditData?: boolean;
  base?: string;
  door_type?: string;
  door_type_name?: string;
  hasOeb03?: boolean;
  oeaInfo?: OrderKey;
  /** The place of the list on which the product was chosen. */
  listKey?: string;
  refreshCallback?(reason?: string): void;
}

interface SelfHelpOrderPageParams extends SelfHelpOrderParams {
  type: DoorTypeEntry;
  /** The production base. */
  baseText: string;
}

interface CartCounts {
  total?: number | string;
  total_amount?: number | string;
}

interface PageState {
  /** The configurations are made once the screen has come in. */
  loaded: boolean;
  config_mode: ConfigMode;
  /** Where each configuration stands; nothing until its attributes have come. */
  steps: Partial<Record<ConfigMode, { index: number; count: number }>>;
}

const titles: Record<ConfigMode, string> = { 1: '常规订单', 2: '特殊订单' };

/** The kinds of orders that the page offers. */
function modesOf({ editParam, defaultData, type }: SelfHelpOrderPageParams): ConfigMode[] {
  const hidespecial = Number(type.hidespecial);
  if (hidespecial === 2 || (editParam && Number(defaultData?.config_mode) === 2)) return [2];
  return editParam || hidespecial === 1 ? [1] : [1, 2];
}

/** What is picked of a door, without what belongs to the order. */
const picksOf = ({ amount, remark, remarkSelData, ...picks }: ConfiguredProduct) => picks;

/** Puts a door of one type together at one base, and buys it. */
export class SelfHelpOrderPage extends Screen<SelfHelpOrderPageParams, PageState> {
  protected override backend = 'order' as const;
  private readonly modes = modesOf(this.params);
  override state: PageState = { loaded: false, config_mode: this.modes[0]!, steps: {} };
  private readonly views: Partial<Record<ConfigMode, OrderConfigView>> = {};
  private readonly cart = this.uses(
    new Content<CartCounts | null>(() =>
      this.api.get(
        'cart_getShopCart',
        { page: 1, pageSize: 1 },
        { query: { doorType: this.door.door_type, base: this.door.base } },
      ),
    ),
  );
  private tabChanges = 0;
  private timer?: ReturnType<typeof setTimeout>;

  private get door() {
    return { door_type: this.params.type.door_type, base: this.params.baseText };
  }

  /** A cart row or a line of an order is changed, and nothing else can be done here. */
  private readonly isChange =
    this.params.editParam && ['editShopcar', 'edit'].includes(this.params.code ?? '');

  protected override opened() {
    this.timer = setTimeout(() => this.setState({ loaded: true }), 300);
    if (this.isChange) return;
    this.fetchCategory();
    // What was ordered has left the cart.
    this.listen('orderChanged', this.fetchCategory);
    // What nobody answered may have arrived there, and after a refusal the cart may be another one.
    this.listen('outdated', () => void this.cart.retry());
  }

  override componentDidUpdate({ params }: this['props']) {
    if (params.baseText === this.params.baseText) return;
    this.setState({ steps: {} });
    this.fetchCategory();
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
    super.componentWillUnmount();
  }

  private fetchCategory = () => void this.cart.reload();

  /** Another base has configurations of its own, which go on with the doors as they are. */
  private take(mode: ConfigMode, view: OrderConfigView | null) {
    const before = this.views[mode];
    if (!view || view === before) return;
    this.views[mode] = view;
    const { product, chosen } = before?.getDraft() ?? { product: {} };
    if (Object.values(picksOf(product)).some(Boolean)) void view.setDefaultData(product, chosen);
  }

  /** The configuration that shows. */
  private get view() {
    return this.views[this.state.config_mode]!;
  }

  private getPrcie = (product: ConfiguredProduct): Pending<PriceReply> =>
    pending(async () => {
      const outcome = await this.api.post<PriceReply>('product_getPrice', {
        data: { ...this.door, ...product },
      });
      // The hidden configuration leaves the network to the one that shows until that has its first price.
      for (const view of Object.values(this.views)) void view.begin();
      // Nobody wants to hear of it on another screen.
      return outcome.ok || this.link.isFocused() ? outcome : { ...outcome, text: '' };
    });

  private changeStep = (mode: ConfigMode, index: number, count: number) =>
    this.setState(({ steps }) => ({ steps: { ...steps, [mode]: { index, count } } }));

  private onChangeTab = async (index: number) => {
    const config_mode = this.modes[index]!;
    this.setState({ config_mode });
    this.tabChanges += 1;
    const opening = this.views[config_mode]!.begin();
    if (config_mode === 1) return;
    // A pick may still be changing the rest of the door.
    const { tabChanges } = this;
    await this.views[1]!.settled();
    await opening;
    if (tabChanges !== this.tabChanges) return;
    const { product, chosen } = this.views[1]!.getDraft();
    const picks = picksOf(product);
    const isSame = looksSame(picks, picksOf(this.views[2]!.getSelData()));
    if (isSame || !Object.keys(picks).length) return;
    if (await this.ask('是否将常规订单的已选属性设置为特殊订单的默认值？')) {
      void this.views[2]?.setDefaultData(product, chosen);
    }
  };

  /** Long texts want to be read and closed. */
  private showToast = (text: string) => {
    if (text.length > 15) void this.inform({ title: '提示', text });
    else this.tell(text);
  };

  private addShoppingCart = () => {
    if (!this.view.checkConfirm()) return;
    const { code, defaultData, door_type_name, refreshCallback, type } = this.params;
    const id = code === 'editShopcar' ? defaultData?.id : undefined;
    const product = {
      config_mode: this.state.config_mode,
      ...(id !== undefined && { id }),
      ...this.door,
      door_type_name: type.name || door_type_name,
      ...this.view.getSelData(),
    };
    void this.run(
      {
        ...savesToCart(this, this.api, id !== undefined),
        failed: (text) => {
          this.showToast(text);
          return '';
        },
        then: (wasQuestioned) => {
          this.fetchCategory();
          refreshCallback?.();
          if (id !== undefined && !wasQuestioned) this.back();
        },
      },
      [product],
    );
  };

  /** The door as a line of an order; one that is changed keeps its number and its prices. */
  private orderLine(): ConfiguredProduct {
    const { defaultData = {}, oeaInfo, hasOeb03 } = this.params;
    const line = { ...this.door, config_mode: this.state.config_mode, ...this.view.getSelData() };
    if (!oeaInfo) return line;
    const { oeb03 = '', ywy_endprice } = defaultData;
    return getDefault({ ...line, ...(hasOeb03 && { oeb03 }), ywy_endprice }, defaultData, true);
  }

  private createOrder = () => {
    if (!this.view.checkConfirm()) return;
    const { oeaInfo = this.door, code = null, fromPage = '', door_type_name, type } = this.params;
    const { listKey = this.link.key } = this.params;
    void this.run({
      wait: '',
      reads: true,
      send: () => this.view.getSettledPrice(),
      then: (uint_price) =>
        this.push('selfHelpFirmOrder', {
          pickerKey: listKey,
          orderData: [this.orderLine()],
          oeaInfo,
          code,
          fromPage,
          uint_price,
          door_type_name: type.name || door_type_name,
        }),
    });
  };

  private addFavorite = () => {
    if (!this.view.checkConfirm()) return;
    void this.run({
      wait: '添加中…',
      send: async () => {
        const price = await this.view.getSettledPrice();
        // Nothing has been sent that could have arrived.
        if (!price.ok) return failure(price.text);
        return OrderConfigTools.addFavoriteHttp(this.api, { ...this.orderLine(), oeb13: price.data });
      },
      done: '收藏成功!',
      then: () => this.params.refreshCallback?.('refreshCollectList'),
    });
  };

  private goShoppingCart = () => this.push('shopCart', { ...this.door, delectCallback: this.fetchCategory });

  private nextStep = () => this.view.nextStep();

  private renderConfiguration = (mode: ConfigMode) => (
    <OrderConfigView
      key={this.door.base}
      ref={(view) => this.take(mode, view)}
      configMode={mode}
      doorType={this.door.door_type}
      baseText={this.door.base}
      params={this.params}
      getPrcie={this.getPrcie}
      isLater={mode !== this.state.config_mode}
      changeStep={(index, count) => this.changeStep(mode, index, count)}
    />
  );

  private renderBottomBtn() {
    const { steps, config_mode } = this.state;
    const step = steps[config_mode];
    if (!step) return null;
    if (this.isChange) {
      const isCartRow = this.params.code === 'editShopcar';
      return (
        <ActionBar note="修改某一参数会影响到相关联的其它参数，请仔细确认所有参数">
          <LargeAction text="确认修改" onPress={isCartRow ? this.addShoppingCart : this.createOrder} />
        </ActionBar>
      );
    }
    if (Number(this.params.isStep) === 1 && step.index < step.count - 1) {
      return (
        <ActionBar>
          <SmallAction icon="gouwuche1" text="购物车" onPress={this.goShoppingCart} />
          <LargeAction text="下一步" onPress={this.nextStep} />
        </ActionBar>
      );
    }
    const { data, errorText, isOld } = this.cart;
    const { total, total_amount } = ((!errorText || isOld) && data) || {};
    return (
      <ActionBar>
        <CartAction kinds={total || 0} count={total_amount || 0} onPress={this.goShoppingCart} />
        <SmallAction icon="favorite" text="收藏" onPress={this.addFavorite} />
        <LargeAction
          icon="tianjiagouwuche"
          text="添加购物车"
          color={colours.orange}
          onPress={this.addShoppingCart}
        />
        <LargeAction icon="refund" text="立即购买" onPress={this.createOrder} />
      </ActionBar>
    );
  }

  protected override renderContent() {
    if (!this.state.loaded) return LoadingViews.loadingContent();
    const [only, other] = this.modes;
    return (
      <>
        {other ? (
          <TabPages
            locked
            onChangeTab={this.onChangeTab}
            pages={this.modes.map((mode) => ({
              title: titles[mode],
              render: () => this.renderConfiguration(mode),
            }))}
          />
        ) : (
          this.renderConfiguration(only!)
        )}
        {this.renderBottomBtn()}
      </>
    );
  }
}
