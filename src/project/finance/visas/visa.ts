import type { Urls } from '@/base/records';

/** One kind of record: the visas of a project, its deductions, its fines. */
export interface VisaType {
  /** 1 = visas; the server names the others. */
  typeid: number | string;
  typename?: string;
  /** The categories of visas. */
  leibie?: { id: number | string; name: string }[] | null;
}

export interface VisaRecord {
  id?: number | string;
  state?: string;
  matters?: string;
  money?: number | string;
  /** The name of a visa's category. */
  name?: string;
  /** The id of a visa's category; of another kind the reason. */
  category?: number | string;
  opinion?: string;
  /** The address of the attachment, and its name. */
  make?: string;
  filename?: string;
  /** What the user may do: edit it, audit its risk, delete it, audit it for the business. */
  eidt?: boolean | number;
  fk?: boolean | number;
  del?: boolean | number;
  yw?: boolean | number;
}

/** What both screens are opened with. */
export interface VisaParams {
  pjId: number | string;
  pjName?: string;
  urls?: Urls;
}

export const isVisa = ({ typeid }: VisaType) => String(typeid) === '1';
