import type { MenuEntry } from '@/ui/menu/MenuEntry';
import type { MicroLeafletAuth } from '../kit/records';

/** An entry as the service lists it. */
export interface MenuLabel {
  label: string;
  imageUrl?: string;
}

export interface LeafletEntry extends MenuEntry {
  /** The right without which nobody may open it. */
  needs?: keyof MicroLeafletAuth;
  imageUrl?: string;
}

const known: LeafletEntry[] = [
  { id: 'myLeaflet', title: '我的传单', icon: 'order', pageName: 'MicroLeafletMy' },
  { id: 'myFocus', title: '我的关注', icon: 'heart', pageName: 'MicroLeafletMy' },
  {
    id: 'addLeaflet',
    title: '传单制作',
    icon: 'edit-square',
    pageName: 'MicroLeafletAdd',
    needs: 'createAuth',
  },
  { id: 'shareRecord', title: '分享记录', icon: 'share1', pageName: 'MicroLeafletMy' },
];

/** Those of the service that the app knows, in its order; all of them where it lists none. */
export const entriesOf = (menus?: MenuLabel[] | null): LeafletEntry[] =>
  menus
    ? menus.flatMap(({ label, imageUrl }) =>
        known.filter(({ id }) => id === label).map((entry) => ({ ...entry, imageUrl })),
      )
    : known;
