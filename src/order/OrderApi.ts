import { failure, success, type Outcome } from '@/base/outcome';
import type { ActionHost, ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';

/** Some of its lists come as they are, others under `data`. */
export type ListReply<Row> = Row[] | { data?: Row[] | null } | null;

export const listIn = <Row>(reply?: ListReply<Row>): Row[] =>
  listOf(Array.isArray(reply) ? reply : reply?.data);

/** The service saves only what the user has agreed to once more. */
const wantsConsent = -3;

/**
 * Puts products into the cart, or changes one there; the input is the list of them. The service may question them:
 * then the user reads why, and the same products go out again as confirmed. What follows a success is told whether
 * that was so.
 *
 *     this.run({ ...savesToCart(this, this.api), then: this.refreshData }, [product]);
 */
export const savesToCart = (host: ActionHost, api: Api, isChange = false): ActionSteps<object[], boolean> => {
  const save = async (products: object[], isConfirm: 0 | 1): Promise<Outcome<boolean>> => {
    const outcome = await api.post('cart_save', { data: products }, { path: { isConfirm } });
    return outcome.ok ? success(isConfirm === 1) : outcome;
  };
  const wait = isChange ? '修改中' : '添加中';
  return {
    wait,
    elsewhere: true,
    async send(products) {
      const outcome = await save(products, 0);
      if (outcome.ok || outcome.code !== wantsConsent) return outcome;
      host.busy.clear();
      const agreed = await host.ask({
        text: outcome.text,
        title: isChange ? '修改购物车属性失败' : '添加购物车失败！',
        ok: isChange ? '继续修改' : '继续添加',
      });
      // Nothing to tell: he knows that he declined.
      if (!agreed) return failure('');
      host.busy.show(wait);
      return save(products, 1);
    },
    done: isChange ? '修改成功' : '添加成功',
  };
};
