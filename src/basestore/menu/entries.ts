/*
 * Holds the entries of the store menu as plain data, split into the cards at the top and the grid
 * below. Entries may share a screen and differ in their params: `BaseStoreStorage` opens with
 * `kucun`, `qichu` or `income` as its page type.
 */
import type { MenuEntry } from '@/ui/menu/MenuEntry';

export interface CardEntry extends MenuEntry {
  subTitle: string;
  /** From its left to its right. */
  colors: [string, string];
}

/**
 * The menu compares ids with this one to decide which params an entry gets.
 */
export const records: MenuEntry = {
  id: 'czjl',
  title: '操作记录',
  icon: 'caozuojilu',
  bgColor: '#FFA74A',
  pageName: 'BaseStoreOperateRecord',
};

/**
 * Has no page name, as the menu adds it on a tap. It recognises this very object, so a copy in
 * `cards` would miss that step.
 */
export const scan: CardEntry = {
  id: 'saoma',
  title: '扫码',
  subTitle: '扫码或手输录入',
  icon: 'xingzhengbianmachaxun',
  colors: ['#4B94FF', '#7DB8FF'],
};

export const cards: CardEntry[] = [
  scan,
  {
    id: 'kucun',
    title: '库存',
    subTitle: '查看库存和数量',
    icon: 'kucunbaobiao',
    colors: ['#18B5A4', '#57D6C4'],
    pageName: 'BaseStoreStorage',
    params: { pageType: 'kucun' },
  },
];

export const grid: MenuEntry[] = [
  records,
  {
    id: 'qcsj',
    title: '期初数据',
    icon: 'xiaoshoutongji',
    bgColor: '#2BB673',
    pageName: 'BaseStoreStorage',
    params: { pageType: 'qichu' },
  },
  {
    id: 'incomeinfo',
    title: '收支明细',
    icon: 'zhanghuhuzhuan',
    pageName: 'BaseStoreStorage',
    params: { pageType: 'income' },
  },
  {
    id: 'zfys',
    title: '直发验收',
    icon: 'zhifayanshou',
    iconSize: 36,
    isBlockIcon: true,
    bgColor: '#15C6F1',
    pageName: 'BaseStoreCheckAccept',
    params: { isDirect: true },
  },
  {
    id: 'dbys',
    title: '调拨验收',
    icon: 'diaoboguanli',
    iconSize: 26,
    pageName: 'BaseStoreCheckAccept',
  },
  {
    id: 'zkzc',
    title: '总库装车',
    icon: 'huochezhuangche',
    iconSize: 26,
    bgColor: '#FFA74A',
    pageName: 'entrucklist',
  },
];
