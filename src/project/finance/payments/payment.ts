import type { FileRef, Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import type { HeaderCell } from './TopTableView';

/** A tab, as the menu of the project names it. */
export interface PaymentTabEntry {
  menuname?: string;
  /** Begins the names of the dates in a call. "request" has the payment requests. */
  keyName?: string;
  /** Its endpoints, where they are not those of the menu. */
  url?: Urls | null;
  menuModId?: number | string;
}

export interface PaymentAuth {
  /** 1 = the user may download attachments. */
  isAttachmentDownload?: number | string;
}

/** A file on the server, or one that was picked and is not there yet. */
export interface PaymentFile extends Partial<FileRef> {
  uri?: string;
}

export interface PaymentRecord extends TableRow {
  id?: number | string;
  signAmount?: string;
  signAmountTime?: string;
  /** 1 = audited: its documents can't be changed any more. */
  auditStatus?: number | string;
  settlementAuditStatus?: number | string;
  auditRemark?: string;
  settlementAuditRemark?: string;
  dataRemark?: string;
  fileList?: PaymentFile[] | null;
  settlementFileList?: PaymentFile[] | null;
}

export const isAudited = (status: unknown) => Number(status) === 1;

const colours: Record<string, string> = { 1: '#08CFD1', 0: '#FFA74A', 3: '#CAD6E1' };
const statusOf: Record<string, string> = {
  auditStatusName: 'auditStatus',
  settlementAuditStatusName: 'settlementAuditStatus',
};

/** The columns of a table as pairs of title and value, with a whole last row of four cells. */
export function formatTopHeader(columns?: TableColumn[] | null, record?: PaymentRecord | null): HeaderCell[] {
  const cells = listOf(columns)
    .filter(({ field }) => field !== 'signAmount')
    .flatMap(({ headerName, field = '' }): HeaderCell[] => {
      const status = statusOf[field];
      const color = status && (colours[Number(record?.[status])] ?? '#3382EE');
      return [{ value: headerName }, { value: record?.[field], color }];
    });
  return cells.length % 4 ? [...cells, {}, {}] : cells;
}
