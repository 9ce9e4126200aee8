/*
 * Asks for a verdict and a remark, then posts both for the leaflet in the params. The chosen
 * decision also selects the call, and once it succeeds the opener is told before the screen
 * closes.
 */
import type { Code } from '../kit/records';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';

const decisions = [
  { value: '1', title: '通过', call: 'audit' },
  { value: '2', title: '不通过', call: 'audit' },
  { value: '3', title: '取消', call: 'auditResCancel' },
];

interface MicroLeafletCheckParams {
  id: Code;
  callback?(): void;
}

/** Lets an auditor decide on a leaflet. */
export class MicroLeafletCheck extends RowFormScreen<MicroLeafletCheckParams> {
  override title = '审核';
  protected override backend = 'microLeaflet' as const;

  /**
   * The rows depend on the current values: choosing '2' makes the remark required.
   */
  protected override form = this.rowForm({ auditState: '', remark: '' }, ({ auditState }) => [
    {
      kind: 'choice',
      title: '审核意见',
      field: 'auditState',
      options: decisions,
      label: 'title',
      keeps: 'value',
      chips: true,
      missing: '请选择审核意见！',
      // Passing empties the remark, so a reason typed for a refusal isn't sent along.
      follows: (value) => (value === '1' ? { remark: '' } : {}),
    },
    {
      kind: 'text',
      title: '备注',
      field: 'remark',
      multiline: true,
      hint: '请输入备注信息…',
      required: auditState === '2',
      missing: '请输入备注！',
    },
  ]);

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ auditState, remark }) => {
      // Needs a choice to be made: the initial '' matches no decision, and destructuring would
      // throw. Choice '3' posts to auditResCancel.
      const { call } = decisions.find(({ value }) => value === auditState)!;
      return this.api.post(call, { leafletId: this.params.id, auditState, remark });
    },
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
