/** Records of the maker's backends that more than one module reads. Fields keep the server's names. */

/** A module's endpoint table: name of the call to its address. */
export type Urls = Record<string, string>;

/** Where the messages of a user come from, and the systems of the things that they are about. */
export interface MessageUrlTable {
  msg_getlist: string;
  msg_getdetail: string;
  jump_urls?: {
    taxApply?: { token?: string };
    notice?: { url?: string; token?: string };
    delivery?: Urls;
    order?: { token?: string };
    progdoor_daylog?: Urls;
    open_store?: { open_store?: string };
  };
}

export interface MainConfig {
  isNewYear?: string | number;
  usertype?: string | number;
  /** Unread count of the messages tab, a number or its text. */
  noreadcnt?: string | number;
  qvzk_message_urls?: MessageUrlTable;
  class?: unknown[];
  addrSelectInfo?: string;
  /** login, login_code, sms, getAccessToken, findpwd, h5, zixun_gettype, zixun_getlist, newixtoken */
  other?: Urls;
  /** myfunction, new_product */
  bottom?: Urls;
}

/** A module of the home menu. */
export interface MenuItem {
  /** The module's code, which the dispatch reads. */
  label: string;
  name: string;
  url?: string;
  urls?: Urls;
  /** 1 = a web page. `module_type` decides where it is left out. */
  iswebview?: number | string;
  /** 1 = a web page over the whole screen, for logged-in users. */
  module_type?: number | string;
  needLogin?: boolean;
  noNav?: boolean;
  navColor?: string;
  workflow?: { templateId?: (number | string)[] };
  pageTitle?: string;
  noNeedLogin?: boolean;
  /** The ids of its tags. */
  tags?: (number | string)[];
  /** Addresses of its icon, for the staff and for everybody else. */
  pic?: string;
  pic_out?: string;
  font_color?: string | string[];
  /** Under which the global search finds it. */
  search_word?: string[];
  [field: string]: unknown;
}

export interface HomeMainData {
  function?: MenuItem[];
  /** The modules that the user opened lately, by name. */
  cg_module_recently?: { viewmodel?: string }[];
  cg_module_tag?: { id: number | string; name: string }[];
  /** The user's own order of the modules doesn't count. */
  closeSelfSort?: boolean;
  /** He belongs to the staff. */
  isInnerUser?: boolean;
  information?: { more_information?: string; new_zixun_gettype?: string };
  home_scroll_url?: string;
  newqvzkrecommend?: string;
  unreadurl?: string;
  zjgl_unreadurl?: string;
  new_search_url?: string;
  getMicroleafletBanner?: string;
  customerAccount?: {
    tokenUrl?: string;
    applyUrl?: string;
    businessManagerUrl?: string;
    canApply?: boolean;
    showData?: string[];
  };
  [field: string]: unknown;
}

/** A derived token as the order and project systems hand it out. */
export interface JwtTokenRecord {
  token: string;
  /** A time in milliseconds or a date text. */
  expiration?: number | string;
  k8s_order_route?: string;
  new_route?: string;
}

/** What a backend hands out: a token, and whatever its module needs beside it. */
export interface TokenRecord {
  token: string;
  /** The token of a backend that keeps it as a mere text. */
  newToken?: string;
  /** A time in milliseconds or a date text. */
  expiration?: number | string;
  [field: string]: unknown;
}

/** An uploaded file as the file service returns it and as forms carry it. */
export interface FileRef {
  fileId: string;
  url?: string;
  downloadUrl?: string;
  originalFilename?: string;
  fileSize?: number | string;
}

/** To-do count of one workflow template. */
export interface TodoCount {
  templateId: number;
  count: number;
}
