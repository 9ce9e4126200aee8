import type { HomeMainData, JwtTokenRecord, MainConfig, TokenRecord } from '../records';

/**
 * The keys of the key-value store and what each holds: a text, or a record kept as its JSON text. A feature adds
 * its own:
 *
 *     declare module './keys' {
 *       interface StorageRecords { myindex: MyIndexData }
 *     }
 */
export interface StorageRecords {
  /** The user has agreed to the service agreement and the privacy policy. */
  agreed: string;
  token: string;
  uid: string;
  usertype: string;
  phone: string;
  userinfo: string;
  maincfg: MainConfig;
  /** By user. */
  [key: `maindata_${string}`]: HomeMainData;

  /** The login that has shown its face, or need not. */
  facePassToken: string;
  orderSysToken: JwtTokenRecord;
  projectSysToken: JwtTokenRecord;
  saleToken: TokenRecord;
  afterSaleToken: TokenRecord;
  afterSaleDoorMiddleToken: TokenRecord;
  achievementToken: TokenRecord;
  zhaoshangToken: string;
  microLeafletToken: string;
  noticeToken: TokenRecord;
  ypToken: TokenRecord;
  kcToken: TokenRecord;
  fundMngToken: TokenRecord;
  taxBusinessToken: TokenRecord;
  loadSampleToken: TokenRecord;
  WorkflowToken: TokenRecord;
}

export type StorageKey = keyof StorageRecords;

/** Removed by a logout. Every other key stays: settings, drafts, and tokens that the next entry overwrites. */
export const logoutKeys = [
  // The first: whatever the phone refuses then, nobody is half logged in.
  'token',
  'saleToken',
  'orderSysToken',
  'projectSysToken',
  'kcToken',
  'afterSaleToken',
  'taxBusinessToken',
  'ypToken',
  'achievementToken',
  'zhaoshangToken',
  'microLeafletToken',
  'noticeToken',
  'facePassToken',
  // A full phone refuses to delete these, but none of the secrets before them.
  'userinfo',
  'usertype',
  'phone',
  'uid',
] as const satisfies StorageKey[];

/** Tokens and remembered logins. No web page gets to see them. */
export const isSecret = (lowerCaseKey: string) =>
  lowerCaseKey.endsWith('token') || lowerCaseKey === 'userlogininnfo';

/**
 * What lies in the platform's secure storage: the secrets, and the drafts of contracts, which have the identity cards of
 * customers in them.
 */
export const isEncrypted = (lowerCaseKey: string) =>
  isSecret(lowerCaseKey) || lowerCaseKey.startsWith('saleparadigm');
