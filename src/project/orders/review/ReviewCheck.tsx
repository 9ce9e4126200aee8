import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { ReviewedOrder } from './PreOrderCard';

export interface ReviewCheckParams {
  urls?: Urls;
  ids: ReviewedOrder['id'][];
  callback(): void;
}

interface Review {
  manager_check_state?: string;
  manager_check_remark: string;
}

const pass = '10';
const results = [
  { id: pass, name: '通过' },
  { id: '11', name: '不通过' },
];

/** The last review of prefab orders: all of them pass, or none does. */
export class ReviewCheck extends RowFormScreen<ReviewCheckParams> {
  override title = '预制订单复审';
  protected override backend = 'project' as const;

  form = this.rowForm<Review>({ manager_check_remark: '' }, ({ manager_check_state }) => [
    {
      kind: 'choice',
      title: '审核结果',
      field: 'manager_check_state',
      options: results,
      label: 'name',
      keeps: 'id',
      chips: true,
      missing: '请选择审核结果！',
      follows: (state) => (state === pass ? { manager_check_remark: '' } : {}),
    },
    {
      kind: 'text',
      title: '审核意见',
      field: 'manager_check_remark',
      multiline: true,
      hint: '请输入审核意见…',
      required: manager_check_state !== pass,
      missing: '请输入审核意见！',
    },
  ]);

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: (review) =>
      this.api.post('managerRecheck', { data: { id: this.params.ids, ...review } }, tokenInQuery),
    then: async (_, { manager_check_state }) => {
      const result = manager_check_state === pass ? '通过' : '不通过';
      await this.inform({
        title: '复审完成',
        text: `预制订单复审 ${this.params.ids.length}条 审核${result}！`,
      });
      this.params.callback();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.submit} />;
  }
}
