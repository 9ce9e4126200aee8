import type { Failure } from '@/base/outcome';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { lookupFailed, type ScanOutcome } from '@/scan';
import type { EffectiveType, StockTypeSelection } from '../contract';
import { parseProductContent, type StockProduct } from './product';
import { enteredAlready, typeOf, type SavedType, type ScanCache } from './ScanCache';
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
    private readonly address: () => string | undefined,
  ) {}

  async enter(code: string, { effectiveType, selection }: ScanPurpose): Promise<Entered> {
    const { cache } = this;
    const known = await cache.queryScanNumber(code, false, effectiveType, this.boundary);
    if (known.code === 2) {
      const { searchNum: type, md5typekey: product_md5, gongdanh, prodata } = known;
      return this.join({ type, product_md5, gongdanh, prodata }, code, effectiveType);
    }
    if (!isTokenLogin(await readMainToken())) return lookupFailed({ errcode: -2 });

    // The server may take long, and the app may be closed meanwhile: the barcode is kept before anything is asked.
    const noted = await cache.insertScan(typeOf(code), '', '', code, effectiveType);
    if (!noted.ok) return notEntered(noted);
    const found = await cache.searchFromServer(this.address() ?? '', code, effectiveType, selection);
    if (found.errcode === -2) return lookupFailed(found);
    const { errcode } = found;
    const saved = await cache.saveHistory(
      code,
      errcode ?? 1,
      errcode === undefined ? found.product : {},
      effectiveType,
    );
    if (!saved.ok) return { fate: 'notStored', msg: saved.text };
    // Another barcode of the type may have brought the product meanwhile.
    if (!saved.data.product_md5 && errcode !== undefined) return lookupFailed(found);
    const joined = await this.join(saved.data, code, effectiveType);
    if (joined.fate === 'notStored') return joined;
    return { fate: errcode === undefined ? 'stored' : 'known', product: joined.product };
  }

  /** The barcode joins its product, and so do those of its type that were waiting for it. */
  private async join(
    { type, product_md5, gongdanh, prodata }: SavedType,
    code: string,
    effectiveType: EffectiveType,
  ): Promise<Entered> {
    const product = parseProductContent(prodata?.countent) ?? {};
    const entered = await this.cache.insertScan(type, product_md5, gongdanh, code, effectiveType);
    if (!entered.ok) return { ...notEntered(entered), product };
    const joined = await this.cache.updateTypekey(product_md5, type, effectiveType);
    return joined.ok ? { fate: 'known', product } : notEntered(joined);
  }
}
