import type { Urls } from '@/base/records';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The half-filled application for a type of contract. */
    [key: DraftKey]: object;
    /** By user: the numbers of the contracts whose promise he has not sent yet, the last one first. */
    openPromises: string[];
  }
}

export type DraftKey = `saleParadigm${string}`;

/** `quote` makes a new application out of an old one. */
export type ContractMode = 'add' | 'edit' | 'see' | 'quote';

/** What every contract form is opened with. */
export interface ContractParams {
  code?: ContractMode;
  salesDepartmentId: number;
  salesDepartment: string;
  contractTypeId: number | string;
  contractTypeName?: string;
  supplySituation?: string;
  /** The variant of a form that serves several types. */
  type?: string;
  /** The application that is changed, looked at or used again. */
  itemData?: { contractNo: string };
  /** What a form that has just been sent hands on to the next one. */
  bringData?: object;
  /** Where department and type were chosen. */
  chooserKey?: string;
  /** Reloads the list of applications. */
  refresh?(): unknown;
  urls: Urls;
}

/** An entry of the service's dictionaries. */
export interface DictEntry {
  id?: number;
  dictName?: string;
  dictValue: string;
}

/** A level of the product categories. Below a second level without children the product is typed. */
export interface CategoryNode {
  name: string;
  children?: CategoryNode[] | null;
}
