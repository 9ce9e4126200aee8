import type { Row } from '@/ui/form/rows';
import { filingRows, noFiling } from './filings';

/** What a form starts with whose contract is for a project. */
export const noSite = {
  projectName: '',
  projectProvince: '',
  projectCity: '',
  projectArea: '',
  projectAddress: '',
  ...noFiling,
};

export type SiteFields = typeof noSite;

/** Told where the place of a project is not complete that nobody had to name. */
export const placeGap = '请完善工程地址信息';

interface Host {
  form: { values: SiteFields };
  readOnly: boolean;
}

interface SiteSettings {
  /** The contract has no sense without a project. */
  isNeeded?: boolean;
  needsFiling?: boolean;
  /** Told of a part of the place that is missing. */
  gap?: string;
}

/**
 * The project of a contract: its name, its place and its filing. Where there may be none, whoever gives a part of it
 * gives it all; and what he has chosen can be taken back as soon as nothing else is there.
 */
export function siteRows(
  { form, readOnly }: Host,
  { isNeeded = false, needsFiling, gap }: SiteSettings = {},
): Row<SiteFields>[] {
  const { projectName, projectProvince, projectAddress } = form.values;
  const isAnyOf = (...given: string[]) => isNeeded || given.some((text) => text?.trim());
  // Who looks at a contract doesn't see what is missing of its place.
  const isShown = (part: string) => !readOnly || Boolean(part);
  const region: Row<SiteFields> = {
    kind: 'region',
    title: '工程地址',
    field: ['projectProvince', 'projectCity', 'projectArea'],
    hint: '选择省市区',
    missing: gap ?? '请选择省市区',
    required: isAnyOf(projectName, projectAddress),
  };
  const street: Row<SiteFields> = {
    kind: 'text',
    title: isShown(projectProvince) ? undefined : '工程地址',
    field: 'projectAddress',
    hint: '输入详细地址(请勿与省市区重复)',
    missing: gap ?? '请输入工程详细地址',
    required: isAnyOf(projectName, projectProvince),
  };
  return [
    {
      kind: 'text',
      title: '工程名称',
      field: 'projectName',
      required: isAnyOf(projectProvince, projectAddress),
    },
    ...(isShown(projectProvince) ? [region] : []),
    ...(isShown(projectAddress) ? [street] : []),
    ...filingRows(
      { form },
      { required: needsFiling ?? isAnyOf(projectName, projectProvince, projectAddress) },
    ),
  ];
}
