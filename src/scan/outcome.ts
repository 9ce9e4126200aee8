/** What became of a scanned code. */
export type ScanFate =
  /** The server knows the product. */
  | 'stored'
  /** The phone knew it already. */
  | 'known'
  /** The server has no product for it. */
  | 'noProduct'
  | 'failed'
  | 'notLoggedIn'
  | 'twice'
  | 'tooShort'
  /** It holds characters that no barcode has. */
  | 'malformed'
  /** The product is known, but the phone could not write it down. */
  | 'notStored'
  /** Scanned to be taken out of the list. */
  | 'removed'
  | 'notRemoved'
  | 'notThere';

/** Why a lookup brought no product: 0 there is none, -1 the request failed, -2 nobody is logged in. */
export interface ScanLookupError {
  errcode: 0 | -1 | -2;
  /** For the user. */
  msg?: string;
}

export interface ScanOutcome<Product = unknown> extends Partial<ScanLookupError> {
  fate: ScanFate;
  product?: Product;
}

const fates = { 0: 'noProduct', '-1': 'failed', '-2': 'notLoggedIn' } as const;

export const lookupFailed = (error: ScanLookupError): ScanOutcome<never> => ({
  ...error,
  fate: fates[error.errcode],
});
