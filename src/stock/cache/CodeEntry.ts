import type { Failure } from '@/base/outcome';
import { within } from '@/base/within';
import { lookupFailed, type ScanOutcome } from '@/scan';
import type { EffectiveType, StockTypeSelection } from '../types';
import { parseProductContent, renewedGoods, type StockProduct } from './product';
import { enteredAlready, typeOf, type ScanCache } from './ScanCache';
import { conditionsOf } from './searchFromServer';
import { monthStart } from './times';

/** What a barcode is scanned for. The user may choose something else while it is looked up. */
export interface ScanPurpose {
  effectiveType: EffectiveType;
  selection: StockTypeSelection;
  /** Where a train takes it, which has prices of its own. */
  region?: string;
}

type Entered = ScanOutcome<StockProduct>;

const notEntered = ({ code, text }: Failure): Entered =>
  code === enteredAlready ? { fate: 'twice' } : { fate: 'notStored', msg: text };

/** The way of a scanned code into the cache: the product from the phone, else from the server, then the barcode. */
export class CodeEntry {
  /** What the server is being asked for, by type and by what its prices depend on. */
  private readonly lookups = new Map<string, Promise<Entered>>();

  constructor(
    private readonly cache: ScanCache,
    /** The address of the barcode lookup. */
    private readonly address: () => Promise<string | undefined> | string | undefined,
  ) {}

  /** The app may stay open for longer than a month. */
  get boundary() {
    return monthStart();
  }

  async enter(code: string, purpose: ScanPurpose): Promise<Entered> {
    // The server may take long, the user may have to log in first, and the app may be closed meanwhile: the barcode is
    // kept before anything is asked. From now on no submission takes its product off the phone.
    const noted = await this.cache.insertScan(typeOf(code), '', '', code, purpose.effectiveType);
    return noted.ok ? this.find(code, purpose) : notEntered(noted);
  }

  /**
   * One lookup serves all barcodes of a type that come in meanwhile. Where it brings no product each is asked for by
   * itself, and a slow one holds nobody up for long.
   */
  private async find(code: string, purpose: ScanPurpose): Promise<Entered> {
    const { effectiveType, selection, region } = purpose;
    const known = await this.known(code, effectiveType);
    const conditions = conditionsOf(this.cache.store, selection, region);
    if (known && (known.product.pricedFor ?? conditions) === conditions) {
      return this.join(known.typekey, typeOf(code), effectiveType, { fate: 'known', product: known.product });
    }
    const type = `${typeOf(code)} ${effectiveType} ${conditions}`;
    const running = this.lookups.get(type);
    if (!running) {
      const lookup = this.lookUp(code, purpose);
      this.lookups.set(type, lookup);
      void within(lookup).then(() => this.lookups.delete(type));
      return lookup;
    }
    const entered = await within(running);
    if (entered?.product) return entered;
    return entered ? this.lookUp(code, purpose) : this.find(code, purpose);
  }

  /** Asks the server for the product of a barcode that is in the cache, whatever is known of it. */
  async lookUp(code: string, { effectiveType, selection, region }: ScanPurpose): Promise<Entered> {
    const { cache } = this;
    const address = (await this.address()) ?? '';
    const found = await cache.searchFromServer(address, code, effectiveType, selection, region);
    if (found.errcode === -2) return lookupFailed(found);
    const { errcode } = found;
    const before = (await this.known(code, effectiveType))?.product;
    const product = errcode === undefined && {
      ...renewedGoods(found.product, before),
      pricedFor: conditionsOf(cache.store, selection, region),
    };
    const saved = await cache.saveHistory(code, errcode ?? 1, product || {}, effectiveType);
    if (!saved.ok) return { fate: 'notStored', msg: saved.text };
    const { type, product_md5, prodata } = saved.data;
    // Another barcode of the type may have brought the product meanwhile.
    if (!product_md5 && errcode !== undefined) return lookupFailed(found);
    // It is not entered anew: whoever has submitted or cleared it meanwhile would find it here again.
    return this.join(product_md5, type, effectiveType, {
      fate: errcode === undefined ? 'stored' : 'known',
      product: parseProductContent(prodata?.countent) ?? {},
    });
  }

  /** The product of a barcode that was looked up this month. */
  async known(code: string, effectiveType: EffectiveType) {
    const state = await this.cache.queryScanNumber(code, false, effectiveType, this.boundary);
    if (state.code !== 2) return undefined;
    return { typekey: state.md5typekey, product: parseProductContent(state.prodata.countent) ?? {} };
  }

  /** All barcodes of a type that were waiting for their product join it. */
  private async join(typekey: string, type: string, effectiveType: EffectiveType, entered: Entered) {
    const joined = await this.cache.updateTypekey(typekey, type, effectiveType);
    return joined.ok ? entered : notEntered(joined);
  }
}
