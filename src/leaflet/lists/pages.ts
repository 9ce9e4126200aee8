import type { GlyphName } from '@/ui/icons/glyphs';
import { isCode, type MicroLeafletAuth, type MicroLeafletRecord } from '../kit/records';
import type { RadioFilter } from '../kit/SearchView';

/** `paidan` has what others assigned to the user, `myMake` what he made himself. */
export type PageType = 'myLeaflet' | 'paidan' | 'myFocus' | 'shareRecord' | 'myMake';

/** Where each page has its leaflets from. */
export const listUrls: Record<PageType, string> = {
  myLeaflet: 'getLeafletList',
  paidan: 'getAppointList',
  myFocus: 'getRecordList',
  shareRecord: 'getShareList',
  myMake: 'getLeafletList',
};

/** The lists want the token twice. */
export const listToken = { token: { query: 'token', body: 'token' } };

export interface RowOperation {
  title: string;
  icon: GlyphName;
  /** The field of a leaflet that says it is done. */
  label?: 'care' | 'share' | 'appoint';
  hide?(leaflet: MicroLeafletRecord): boolean;
}

export const operations = {
  follow: { title: '关注', icon: 'heart', label: 'care' },
  share: { title: '分享', icon: 'share1', label: 'share' },
  assign: { title: '指派', icon: 'zhipai', label: 'appoint' },
  edit: { title: '编辑', icon: 'edit-square' },
  cancel: { title: '取消', icon: 'shanchuguanbicha', hide: ({ state }) => isCode(state, 4) },
  copy: { title: '再做一单', icon: 'fuzhi' },
} satisfies Record<string, RowOperation>;

export type OperationName = keyof typeof operations;

export interface MarkFilter extends RadioFilter {
  /** The field under which the service takes the value. */
  label: string;
}

const filters = {
  read: [
    { title: '已读', label: 'read', value: '1' },
    { title: '未读', label: 'read', value: '2' },
  ],
  shared: [
    { title: '已分享', label: 'share', value: '1' },
    { title: '未分享', label: 'share', value: '2' },
  ],
  toCheck: { title: '待审核', label: 'state', value: '0' },
  toAssign: { title: '待指派', label: 'appoint', value: '2' },
};

export interface Offer {
  filterRadio: MarkFilter[];
  rowOperate: OperationName[];
  menuBtn: OperationName[];
}

/** What a page offers to a user with these rights. */
export function offerOf(pageType: PageType, { checkAuth, appointAuth, createAuth }: MicroLeafletAuth): Offer {
  const [checks, assigns, makes] = [checkAuth, appointAuth, createAuth].map((right) => isCode(right, 1));
  const made: OperationName[] = !makes ? [] : pageType === 'myMake' ? ['edit', 'cancel'] : ['copy'];
  const plain: Offer = { filterRadio: [], rowOperate: ['follow', 'share'], menuBtn: made };
  if (pageType === 'paidan') return { ...plain, filterRadio: filters.shared };
  if (pageType !== 'myLeaflet') return plain;
  if (isCode(checkAuth, 0) && isCode(appointAuth, 0)) return { ...plain, filterRadio: filters.read };
  return {
    filterRadio: [...(checks ? [filters.toCheck] : []), ...(assigns ? [filters.toAssign] : [])],
    // Three have room in a row.
    rowOperate:
      checks && assigns
        ? ['share', 'assign']
        : [...plain.rowOperate, ...(assigns ? ['assign' as const] : [])],
    menuBtn: checks && assigns ? ['follow', ...made] : made,
  };
}
