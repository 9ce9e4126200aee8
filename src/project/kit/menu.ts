import type { Urls } from '@/base/records';

/** The screens that a menu of a project may open. */
export const ProjectLabels: readonly string[] = [
  'order_manager',
  'trans_manager',
  'shigong_manager',
  'installerInfo',
  'progressWhList',
  'loudongSgList',
  'ChanZhiList',
  'ProgressList',
  'barcodeQuery',
  'nodeprogress',
  'moneymanager',
  'applyMoneyList',
  'visaManage',
  'usermanager',
  'reimbursement',
  'IDIndex',
  'paymentManagement',
];

/** An entry of a project's menu, as the server sends it. `Tab` is what its screen makes a tab of. */
export interface ProjectMenuEntry<Tab = unknown> {
  /** The route of its screen. */
  label?: string;
  menuname?: string;
  icon?: string;
  /** The endpoint table of its screen, under either name. */
  urls?: Urls | null;
  url?: Urls | null;
  types?: Tab[] | null;
  /** 1 = the user may accept goods transfers. */
  check_auth?: number | string;
  /** The entries of a menu behind it, or the tabs of the payments. */
  submenus?: ProjectMenuEntry[] | null;
}

/**
 * What every screen of a project is opened with. `Submenus` is the entry that opened it; a menu gets the list of its
 * own entries.
 */
export interface ProjectMenuParams<Submenus = ProjectMenuEntry> {
  pjId: string | number;
  /** The name, which stands beside the return arrow. */
  pjName?: string;
  /** The serial number. */
  pjXh?: string | number;
  /** What the menu calls the screen. */
  title?: string;
  urls?: Urls;
  submenus?: Submenus;
  /** Who opened it. */
  fromPage?: string;
}
