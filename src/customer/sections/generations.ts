import type { Values } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { tokenInBody, type CallOptions } from '@/kit/Api';
import { fileSaved, type SectionOpener } from '../fileSaved';
import type { CustomerFile, Id } from '../records';
import { joined } from './lists';

/** What the older screens of customers open a section with. */
export interface FileSectionParams extends SectionOpener {
  urls: Urls;
  defaultData?: CustomerFile;
}

/** What the newer ones open it with. */
export interface ManagedSectionParams {
  urls: Urls;
  /** Of the section; missing until it is filled in. */
  id?: string;
  customerId?: string;
  customerName?: string;
  auditStatus?: Id;
  /** Gets the section's `id`. */
  callback?(saved: { id?: string } | null): void;
}

/** What differs between the older and the newer screens. */
export interface Generation<Params> {
  /** What the section is asked for by. */
  askedBy(params: Params): Values;
  customer(params: Params): { id: string; name: string };
  /** How it is sent, and what goes with it. */
  sent: CallOptions;
  beside(params: Params): object;
  /** How the photo of a licence is sent, and under which name. */
  photo: CallOptions;
  photoName: string;
  /** Under which name the brands on sale travel. */
  brands(ids: string[]): object;
  /** It also asks for the premises, and for the kind of business. */
  hasPremises: boolean;
  saved(params: Params, reply: { id?: string } | null): void;
}

export const older: Generation<FileSectionParams> = {
  askedBy: ({ defaultData }) => ({ id: defaultData?.id ?? '' }),
  customer: ({ defaultData }) => ({ id: defaultData?.id ?? '', name: defaultData?.customerName ?? '' }),
  sent: tokenInBody,
  beside: () => ({}),
  photo: { token: 'none' },
  photoName: '.jpg',
  brands: (businessBrandArray) => ({ businessBrandArray }),
  hasPremises: false,
  saved: fileSaved,
};

export const newer: Generation<ManagedSectionParams> = {
  askedBy: ({ id }) => ({ id: id || undefined }),
  customer: ({ customerId = '', customerName = '' }) => ({ id: customerId, name: customerName }),
  sent: {},
  beside: ({ auditStatus }) => ({ auditStatus }),
  photo: {},
  photoName: 'xx.jpg',
  brands: (ids) => ({ businessBrand: joined(ids) }),
  hasPremises: true,
  saved: ({ callback }, reply) => callback?.(reply),
};
