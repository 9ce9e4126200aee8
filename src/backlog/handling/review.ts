import type { HandlingApplicationRow } from './handling';

export interface ReviewParams {
  rowData: HandlingApplicationRow;
  callback?(): void;
}

export const reviewTitle = ({ role_name }: HandlingApplicationRow) => `${role_name ?? ''}审批`;

export const rejected = '1';

/** The row of the result; both ways of reviewing have it. */
export const resultRow = {
  kind: 'choice',
  title: '审核结果',
  field: 'result',
  options: [
    { id: '0', name: '同意' },
    { id: rejected, name: '不同意' },
  ],
  label: 'name',
  keeps: 'id',
  chips: true,
  missing: '请选择审核结果',
} as const;
