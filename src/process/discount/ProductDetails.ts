import { failure, pending, success, type Pending } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import { Model } from '@/kit/Model';
import { ScrapCostTools, type ProductInfo, type ProductReply } from './ScrapCostTools';

/**
 * The attributes of the products on a screen: each is fetched once, when the user opens it. The screen lends its `run`:
 *
 *     details = this.uses(new ProductDetails((steps) => this.run(steps)));
 */
export class ProductDetails extends Model {
  private readonly known = new Map<string, ProductInfo>();
  private readonly opened = new Set<string>();

  constructor(private readonly run: (steps: ActionSteps<void, ProductInfo>) => unknown) {
    super();
  }

  /** Those of a product that is open. */
  shown(key: string) {
    return this.opened.has(key) ? this.known.get(key) : undefined;
  }

  fold(key: string) {
    this.opened.delete(key);
    this.changed();
  }

  private unfold(key: string) {
    this.opened.add(key);
    this.changed();
  }

  /** Opens a product, or folds it. */
  toggle(key: string, load: () => Pending<ProductReply | null>) {
    if (this.opened.has(key)) return this.fold(key);
    if (this.known.has(key)) return this.unfold(key);
    void this.run({
      reads: true,
      wait: '',
      send: () =>
        pending(async () => {
          const reply = await load();
          if (!reply.ok) return failure(`获取详情失败！${reply.text}`, reply);
          const info = ScrapCostTools.formatMoreProductInfo(reply.data);
          return info ? success(info) : failure('未获取到详情！');
        }),
      then: (info) => {
        this.known.set(key, info);
        this.unfold(key);
      },
    });
  }
}
