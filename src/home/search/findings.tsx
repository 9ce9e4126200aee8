import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { openMyEntry, type MyMenuEntry } from '@/account';
import { emitEvent } from '@/base/events';
import { labels } from '@/base/labels';
import { nav } from '@/base/nav/nav';
import type { MenuItem, Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { homeTab } from '../labels';
import { HomeMenuItemImg } from '../menu/ModuleTile';

export type FindingType = 'module' | 'customer' | 'product' | 'news';

/** Something that was found: what its row shows, and what a tap on it does. */
export interface Finding {
  type: FindingType;
  name: string;
  subName?: string;
  picture: ReactNode;
  open(): void;
}

/** A finding as the server sends it. */
export interface FoundRecord {
  type: FindingType;
  /** The code of a module: the home has the rest of it. */
  label?: string;
  id?: string | number;
  url?: string;
  /** Of a customer. */
  name?: string;
  phone?: string;
  urls?: Urls;
  tokenurl?: string;
  /** Of a product. */
  productname?: string;
  picurl?: string;
  /** Of a piece of news. */
  title?: string;
  posterurl?: string;
}

export const pictureSize = 40;

const photo = (uri?: string) => (
  <RemotePicture uri={uri} placeholder={<Picture name="no_png" size={pictureSize} />} style={styles.photo} />
);

/** The home opens its modules itself, as if the user had tapped them there. */
export const moduleFinding = (module: MenuItem, subName?: string): Finding => ({
  type: 'module',
  name: module.name || labels[homeTab]?.[module.label]?.title || '',
  subName,
  // In the paler look, whoever searches.
  picture: <HomeMenuItemImg module={{ ...module, pic_out: module.pic }} outside />,
  open: () => emitEvent('ClickSearchModule', module),
});

export const entryFinding = (entry: MyMenuEntry): Finding => ({
  type: 'module',
  name: entry.name,
  subName: entry.subName,
  picture: <IconFont name={entry.icon} color={colours.blue} size={30} />,
  open: () => openMyEntry(entry),
});

export const customerFinding = (customer: FoundRecord, open: (customer: FoundRecord) => void): Finding => ({
  type: 'customer',
  name: [customer.name, customer.phone].filter(Boolean).join('/'),
  picture: <IconFont name="touxiang" color="#DDD" size={pictureSize} />,
  open: () => open(customer),
});

export const productFinding = ({ id, productname = '', picurl, url }: FoundRecord): Finding => ({
  type: 'product',
  name: productname,
  picture: photo(picurl),
  open: () => nav.push('RecommedProDetail', { productId: id, detailUrl: url }),
});

export const newsFinding = ({ title = '', posterurl, url }: FoundRecord): Finding => ({
  type: 'news',
  name: title,
  picture: photo(posterurl),
  open: () => nav.push('newsDetail', { url: url ?? '' }),
});

const styles = StyleSheet.create({
  photo: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
});
