import type { ReactNode } from 'react';
import type { Field } from '@/ui/Fields';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import type { PrefixCache } from './PrefixCache';

/** One kind of product that is scanned by prefix: where it is kept, and how the pages draw it. */
export interface PrefixProducts<Product extends object> {
  cache: PrefixCache<Product>;
  /** Its name in the list of the scans. */
  nameOf(product: Product): string;
  /** Its title in their records. */
  titleOf(product: Product): string;
  /** The attributes of the product that is looked at. */
  header: AttrColumn[];
  /** All of them, in the records. */
  headerAll: AttrColumn[];
  /** What stands below the attributes of the product that is looked at. */
  factsOf(product: Product): Field[];
  /** The product as the records show it, where its attributes include the value beside it. */
  withExtra?(product: Product, extra: string): Product;
  /** What stands above them in the records, such as its department. */
  renderHead?(product: Product): ReactNode;
  /** The caption of the value that the cache keeps beside it. The user types it, unless it is `fixed`. */
  extra: { title: string; fixed?: true };
}
