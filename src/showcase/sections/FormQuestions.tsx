/*
 * Opens three dialogs from buttons and tells the user what came back from each. Every handler
 * awaits the inherited askForm, and a falsy answer means that there is nothing to report. The
 * appeal says so in words, while the other two stay silent. Only the appeal has a send step of its
 * own, and its two buttons share one counter of tries.
 */
import { failure, success } from '@/base/outcome';
import { pause } from '@/kit/pause';
import { reviewForm } from '@/ui/form/reviewForm';
import { Holder } from '@/ui/Holder';
import type { MediaItem } from '@/ui/media/mediaItem';
import { Example, Press } from '../Example';

interface Payment {
  date: string;
  amount: string;
  method: string;
  files: MediaItem[];
}

/** Described rows in a dialog. */
export class FormQuestions extends Holder {
  /**
   * Counts the sends from both appeal buttons and is not reset when a dialog closes, so the
   * outcome of a send depends on all the earlier ones.
   */
  private tries = 0;

  private appeal = async (of: string) => {
    const answer = await this.askForm({
      title: '申诉',
      of,
      start: { reason: '' },
      rows: () => [{ kind: 'text', field: 'reason', hint: '填写申诉原因', multiline: true }],
      ok: '提交',
      wait: '申诉中',
      send: async () => {
        await pause(800);
        // The count rises before the remainder is taken. The first send gives 1 % 2 = 1 and fails,
        // the second gives 2 % 2 = 0 and succeeds, so each refusal can be followed by a successful
        // retry.
        return (this.tries += 1) % 2 ? failure('单据状态已变更，请核对后重试') : success(null);
      },
    });
    this.tell(answer ? `申诉成功：${answer.reason}` : '未提交');
  };

  private review = async () => {
    const last = { remark: '价格有误', isPassed: false };
    const answer = await this.askForm(reviewForm({ reasonFor: 'reject', last }));
    if (answer) this.tell(`${answer.result} ${answer.remark}`);
  };

  private pay = async () => {
    const answer = await this.askForm<Payment>({
      title: '登记付款',
      start: { date: '', amount: '', method: '', files: [] },
      rows: () => [
        { kind: 'date', title: '付款日期', field: 'date' },
        { kind: 'number', title: '付款金额', field: 'amount', decimals: 2, unit: '元' },
        { kind: 'choice', title: '付款方式', field: 'method', options: ['转账', '现金', '汇票'] },
        { kind: 'files', title: '凭证', field: 'files', max: 3, required: false },
      ],
    });
    if (answer) this.tell(`${answer.date} ${answer.amount}元 ${answer.method}`);
  };

  override render() {
    return (
      <Example title="askForm">
        <Press text="申诉 A" onPress={() => void this.appeal('A')} />
        <Press text="申诉 B" onPress={() => void this.appeal('B')} />
        <Press text="reviewForm" onPress={() => void this.review()} />
        <Press text="date, number, files" onPress={() => void this.pay()} />
      </Example>
    );
  }
}
