import type { Api } from '@/kit/Api';
import type { FormQuestion } from '@/ui/form/askForm';
import type { ReviewedKind, ReviewedRecord } from './reviewed';
import { stateLooks } from './StateBadge';

interface Review {
  state?: 1 | 2;
  remark?: string;
}

const results = [
  { id: 1, name: '审核通过' },
  { id: 2, name: '审核不通过' },
] as const;

/** Lets the reviewer pass or reject a record, and say why. `remarkField` is where it has his remark. */
export const checkQuestion = <Reviewed extends ReviewedRecord>(
  api: Api,
  { id }: ReviewedKind<Reviewed>,
  record: Reviewed,
  remarkField: keyof Reviewed & string,
): FormQuestion<Review> => ({
  title: '审核',
  of: String(record[id]),
  start: { remark: (record[remarkField] as string | null) || undefined },
  rows: ({ state }) => [
    {
      kind: 'choice',
      field: 'state',
      options: results,
      label: 'name',
      keeps: 'id',
      chips: true,
      required: true,
      missing: '请选择审核结果',
      colours: {
        activeBgColor: stateLooks[state ?? 0].color,
        activeTextColor: stateLooks[state ?? 0].textColor,
      },
    },
    {
      kind: 'text',
      field: 'remark',
      multiline: true,
      required: false,
      hint: '(选填)请输入会签意见',
    },
  ],
  wait: '审核中',
  send: (review) =>
    api.post('check', { [id]: record[id], [remarkField]: review.remark, state: review.state }),
  failed: (reason) => `审核失败！${reason}`,
});
