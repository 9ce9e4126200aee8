import { isDataValid } from '@/base/isDataValid';
import { problemChecks, toType, type DetailCheck } from '../problems/detailChecks';
import { repairCosts } from './repairCosts';

const measures: DetailCheck = {
  row: '处理具体措施',
  unmarked: true,
  fails: ({ description }) => !description?.trim(),
  text: toType('处理具体措施'),
};

const costChecks = repairCosts.map(([title, field]): DetailCheck => ({
  row: title,
  fails: (detail) => !isDataValid(detail[field]),
  text: toType(title),
}));

/** What a repaired problem needs, in the order in which the user is told. */
export function repairChecks(businessType?: string, withCosts?: boolean): DetailCheck[] {
  const { problem, orders, amount, wholeAmount, category, ...rest } = problemChecks('维修', businessType);
  return [
    problem,
    { ...orders, unmarked: true },
    ...[amount, wholeAmount, category, measures, rest.keyProduct, rest.ordered],
    ...(withCosts ? costChecks : []),
  ];
}
