import type { Failure } from '@/base/outcome';
import { lookupFailed, type ScanOutcome } from '@/scan';
import type { EffectiveType, StockTypeSelection } from '../contract';
import { parseProductContent, type StockProduct } from './product';
import { enteredAlready, typeOf, type ScanCache } from './ScanCache';
import { monthBoundary } from './times';

/** What a barcode is scanned for. The user may choose something else while it is looked up. */
export interface ScanPurpose {
  effectiveType: EffectiveType;
  selection: StockTypeSelection;
}

type Entered = ScanOutcome<StockProduct>;

const notEntered = ({ code, text }: Failure): Entered =>
  code === enteredAlready ? { fate: 'twice' } : { fate: 'notStored', msg: text };

/** The way of a scanned code into the cache: the product from the phone, else from the server, then the barcode. */
export class CodeEntry {
  /** Of the month in which the screen was opened. */
  readonly boundary = monthBoundary();

  constructor(
    private readonly cache: ScanCache,
    /** The address of the barcode lookup. */
    private readonly address: () => Promise<string | undefined> | string | undefined,
  ) {}

  async enter(code: string, { effectiveType, selection }: ScanPurpose): Promise<Entered> {
    const { cache } = this;
    // The server may take long, the user may have to log in first, and the app may be closed meanwhile: the barcode is
    // kept before anything is asked. From now on no submission takes its product off the phone.
    const noted = await cache.insertScan(typeOf(code), '', '', code, effectiveType);
    if (!noted.ok) return notEntered(noted);
    const known = await cache.queryScanNumber(code, false, effectiveType, this.boundary);
    if (known.code === 2) {
      const product = parseProductContent(known.prodata.countent) ?? {};
      return this.join(known.md5typekey, known.searchNum, effectiveType, { fate: 'known', product });
    }
    const found = await cache.searchFromServer((await this.address()) ?? '', code, effectiveType, selection);
    if (found.errcode === -2) return lookupFailed(found);
    const { errcode } = found;
    const saved = await cache.saveHistory(
      code,
      errcode ?? 1,
      errcode === undefined ? found.product : {},
      effectiveType,
    );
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

  /** All barcodes of a type that were waiting for their product join it. */
  private async join(typekey: string, type: string, effectiveType: EffectiveType, entered: Entered) {
    const joined = await this.cache.updateTypekey(typekey, type, effectiveType);
    return joined.ok ? entered : notEntered(joined);
  }
}
