import { PluginList } from '@/base/native/PluginList';
import { tokenInBody } from '@/kit/Api';
import { ListScreen } from '@/ui/screen/ListScreen';
import { PendingCard } from '../home/PendingCard';
import type { OrderParams, PendingOrder, ReBack } from '../records';

export interface ToConfirmOrderParams extends OrderParams {
  code: { isMe?: number | string; isAudit: boolean };
  reBack?: ReBack;
}

interface PendingReply {
  unconfirm_list?: PendingOrder[];
  waitconfirm_list?: PendingOrder[];
  count?: number | string;
}

/** What differs between the orders to confirm and those to audit. */
const modes = {
  confirm: { action: '确认', glyph: 'kefu1', method: '11', field: 'unconfirm_list' },
  audit: { action: '审核', glyph: undefined, method: '12', field: 'waitconfirm_list' },
} as const;

/** The orders that wait for the user. */
export class ToConfirmOrder extends ListScreen<PendingOrder, ToConfirmOrderParams> {
  protected override backend = 'order' as const;
  private readonly mode = modes[this.params.code.isAudit ? 'audit' : 'confirm'];
  override title = `待${this.mode.action}订单`;

  list = this.paged<{}, PendingReply | null>({
    onFirstFailure: 'keep',
    load: (page) => {
      const self = String(this.params.code.isMe ?? '');
      return this.api.post('order_orderList_java', { self, method: this.mode.method, ...page }, tokenInBody);
    },
    rows: (reply) => reply?.[this.mode.field],
  });

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——待确认订单列表界面' });
  }

  private reBack = (result?: number) => {
    if (result !== 1) return;
    this.params.reBack?.(1);
    void this.busy.during(this.list.reload());
  };

  private openOrder(order: PendingOrder) {
    const { roleType = 'in' } = this.params;
    const { reBack } = this;
    if (this.params.code.isAudit) {
      this.push('orderState', { code: order, isDoReback: true, roleType, reBack });
    } else {
      this.push('selfHelpFirmOrder', { code: 'qr', oeaInfo: order, reBack });
    }
  }

  override renderRow = (order: PendingOrder) => {
    const { isAudit, isMe } = this.params.code;
    return (
      <PendingCard
        action={this.mode.action}
        glyph={this.mode.glyph}
        order={order}
        onPress={isAudit || Number(isMe) === 1 ? () => this.openOrder(order) : undefined}
      />
    );
  };

  protected override pageStyle() {
    return { backgroundColor: '#FAF7F7' };
  }
}
