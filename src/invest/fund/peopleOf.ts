import type { Field } from '@/ui/Fields';
import type { BrandFundApplication } from './funds';

/** Whose application it is. */
export const peopleOf = ({ applyUserName, deptName, applyId }: BrandFundApplication): Field[] => [
  ['业务员', applyUserName],
  ['业务部门', deptName],
  ['编号', applyId],
];
