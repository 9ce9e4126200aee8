import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { FilledRow, Row } from '@/ui/form/rows';
import { needsReason, optionWith, type ProjectReportRecord, type ReportParams } from './filing';

/** What a new filing and a repeated one ask for in the same way. */
export interface CommonValues {
  project_progress?: ProjectReportRecord['project_progress'];
  invoicing_demand?: ProjectReportRecord['invoicing_demand'];
  invoicing_remark?: string;
  build_class?: string;
  /** Without its class. */
  build_type?: string;
  customer_type?: string;
}

type Options = Partial<ReportParams>;

export const progressRow = ({ progressData }: Options): Row<CommonValues> => ({
  kind: 'choice',
  title: '工程进度',
  field: 'project_progress',
  chips: true,
  options: progressData,
  label: 'name',
  keeps: 'id',
});

export function demandRows(
  { invoicing_demand: id }: CommonValues,
  { invoicingDemandData: options }: Options,
): Row<CommonValues>[] {
  const reason = `${optionWith(options, id)?.name ?? '开票需求'}原因`;
  return [
    {
      kind: 'choice',
      title: '开票需求',
      field: 'invoicing_demand',
      chips: true,
      options,
      label: 'name',
      keeps: 'id',
      missing: '请选择开票需求',
      follows: (demand: unknown) => (needsReason(demand) ? {} : { invoicing_remark: '' }),
    },
    {
      kind: 'text',
      title: reason,
      field: 'invoicing_remark',
      multiline: true,
      missing: `请输入${reason}`,
      shown: isDataValid(id) && needsReason(id),
    },
  ];
}

export const otherClass = '其他';

export function buildingRows(
  { build_class: chosen }: CommonValues,
  { buildTypeData: options = [] }: Options,
): Row<CommonValues>[] {
  const isOther = chosen === otherClass;
  const types = listOf(options.find(({ title }) => title === chosen)?.child);
  const hint = isOther ? '请输入其他建筑分类' : '请选择具体的建筑分类';
  const type = {
    title: chosen ?? '',
    field: 'build_type' as const,
    shown: Boolean(chosen),
    hint,
    missing: hint,
  } as const;
  return [
    {
      kind: 'choice',
      title: '建筑分类',
      field: 'build_class',
      chips: true,
      options,
      label: 'title',
      keeps: 'title',
      missing: '请选择建筑分类',
      follows: () => ({ build_type: '' }),
    },
    isOther
      ? { ...type, kind: 'text' }
      : { ...type, kind: 'choice', chips: true, options: types.map(({ title }) => title) },
  ];
}

export const customerRow = ({ customerTypeData: options }: Options): Row<CommonValues> => ({
  kind: 'choice',
  title: '客户类别',
  field: 'customer_type',
  chips: true,
  options,
  label: 'title',
  keeps: 'title',
});

/** As the service keeps them. */
export const postedCommon = ({ build_class, build_type, invoicing_remark }: CommonValues) => ({
  build_type: `${build_class}-${build_type}`,
  invoicing_remark: invoicing_remark ?? '',
});

/** Texts are stored with narrow marks, so that two spellings of one company are found to be the same. */
export const narrowMarks = (typed: string) => typed.replaceAll('；', ';').replaceAll('，', ',');

export const sameCompany = '建设单位不能与总包单位相同！';

/** What is stored may still have wide marks, or nothing. */
export function isSameCompany(company?: string | null, another?: string | null) {
  const [one, other] = [company, another].map((name) => narrowMarks(name ?? '').trim());
  return Boolean(one) && one === other;
}

type Asking = FilledRow & { field?: unknown };

/** The rows with what the user is told where one is empty. */
export const telling = <Values>(rows: Row<Values>[], textOf: (row: Asking) => string | undefined) =>
  rows.map((row) => ({ ...row, missing: textOf(row as Asking) }) as Row<Values>);
