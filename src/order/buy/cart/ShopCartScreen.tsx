import { PluginList } from '@/base/native/PluginList';
import type { DoorTypeEntry, OrderParams, ReBack } from '../../records';
import { DoorTypeScreen, type DoorTypeScreenParams } from '../DoorTypeScreen';
import { RecommendPage } from './RecommendPage';
import { ShopCartPage } from './ShopCartPage';

export interface ShopCartParams extends DoorTypeScreenParams, OrderParams {
  /** "tuijian" shows the recommended products. */
  code?: string;
  reBack?: ReBack;
  /** Told of every row deleted and every quantity changed. */
  delectCallback?(): void;
}

/** The cart, or what the order system recommends, by door type. */
export class ShopCartScreen extends DoorTypeScreen<ShopCartParams> {
  private readonly isRecommended = this.params.code === 'tuijian';
  override title = this.isRecommended ? '推荐下单' : '购物车';

  protected override opened() {
    super.opened();
    PluginList.eventCountWithAttributes('vkq_order', { type: `订单系统_${this.title}` });
  }

  protected override renderPage(type: DoorTypeEntry, base: string) {
    const { data, baseOf } = this.doorTypes;
    // Another base for one door type brings the pages of all of them anew.
    const turn = data!.map(baseOf).join();
    const page = { type, base, turn };
    if (this.isRecommended) return this.renderPart(RecommendPage, page);
    return this.renderPart(ShopCartPage, { ...page, delectCallback: this.params.delectCallback });
  }
}
