import type { Urls } from '@/base/records';

export const accepted = 2;

/** Goods that another project or department gave to this one. */
export interface TransferBatchRow {
  batch: string;
  /** 1 = it waits to be accepted, 2 = it is. */
  check_state?: number;
  chech_state_text?: string;
  /** Who gave them. */
  contacts_body?: string;
  number?: number | string;
}

export interface TransferParams {
  pjName?: string;
  urls?: Urls;
  /** 1 = the user may accept transfers. */
  check_auth?: number | string;
}

export const isWaiting = ({ check_state }: TransferBatchRow) => check_state === 1;

export const mayAccept = ({ check_auth }: TransferParams) => Number(check_auth) === 1;

export const colourOf = (state?: number) => (state === accepted ? '#1ED185' : '#58A0FF');
