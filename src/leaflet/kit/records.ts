import type { Urls } from '@/base/records';

/** Codes come as numbers or as texts. */
export type Code = string | number;

/** One leaflet, as lists and detail have it. */
export interface MicroLeafletRecord {
  id: Code;
  name?: string;
  details?: string;
  /** Addresses, in their order. */
  imgList?: string[];
  bgmUrl?: string;
  bgmName?: string;
  /** "1" pictures one under another, also when missing; "2" one picture a page. */
  pageMode?: Code;
  /** Drawn behind the leaflet. */
  styleUrl?: string;
  styleTemplateId?: Code;
  typeId?: Code;
  typeName?: string;
  state?: Code;
  /** "1" once the user has opened it. */
  readRecord?: Code;
  care?: Code;
  share?: Code;
  appoint?: Code;
  /** 1 for good, 2 from `releaseStartDate` to `releaseEndDate`. */
  releaseTimeType?: Code;
  releaseStartDate?: string;
  releaseEndDate?: string;
  /** 1 for everybody, 2 for `chooseUserList`, 3 for `areaList`. */
  releaseScopeType?: Code;
  attachmentName?: string;
  attachmentUrl?: string;
  createTime?: string;
}

/** What the user may do: 1 for yes. */
export interface MicroLeafletAuth {
  checkAuth?: Code;
  appointAuth?: Code;
  createAuth?: Code;
}

export interface MicroLeafletUserInfo {
  phone?: string;
  userName?: string;
}

export interface LeafletType {
  label: string;
  value: Code;
}

export interface StyleTemplate {
  id: Code;
  name: string;
  /** The `styleUrl` of a leaflet in this style. */
  url: string;
}

/** The option lists of the module. */
export interface MicroLeafletDropDown {
  classTypeData?: LeafletType[];
  qrcodeColorData?: string[];
  scopeMenus?: LeafletType[];
  template?: StyleTemplate[];
}

/** What the menu hands to each of its screens. */
export interface LeafletParams {
  urls?: Urls;
  roleAuth?: MicroLeafletAuth;
  userInfo?: MicroLeafletUserInfo;
  pageTitle?: string;
}

/** A piece of background music. */
export interface BgmTrack {
  url: string;
  file_name: string;
}

export const isCode = (value: Code | null | undefined, code: Code) => String(value ?? '') === String(code);
