import { colours } from '../colours';
import type { FormQuestion } from './askForm';
import type { Row } from './rows';

export interface Review {
  result: 'pass' | 'reject';
  remark: string;
}

interface ReviewWords {
  title?: string;
  /** Who must say why; without it nobody. */
  reasonFor?: 'all' | 'reject';
  /** Told when the reason is missing. */
  missing?: string;
  /** How it was reviewed before. */
  last?: { remark?: string | null; isPassed: boolean };
}

const results = [
  { id: 'pass', name: '通过' },
  { id: 'reject', name: '不通过' },
] as const;

/**
 * Lets the user pass or reject a thing, and say why:
 *
 *     this.askForm({ ...reviewForm({ reasonFor: 'reject' }), of: id, send: ({ result, remark }) => … })
 */
export const reviewForm = ({
  title = '审核',
  reasonFor,
  missing = '请输入审核意见',
  last,
}: ReviewWords = {}): Pick<FormQuestion<Review>, 'title' | 'start' | 'rows'> => ({
  title,
  // Whoever rejected it had to say why.
  start: { result: last?.remark && !last.isPassed ? 'reject' : 'pass', remark: last?.remark ?? '' },
  rows: ({ result }): Row<Review>[] => {
    const required = reasonFor === 'all' || reasonFor === result;
    return [
      {
        kind: 'choice',
        field: 'result',
        options: results,
        label: 'name',
        keeps: 'id',
        chips: true,
        colours: { activeBgColor: result === 'reject' ? colours.orange : undefined },
      },
      {
        kind: 'text',
        field: 'remark',
        multiline: true,
        required,
        hint: `请输入审核意见${required ? '（必填）' : ''}`,
        missing,
      },
    ];
  },
});
