import { readJson } from '@/base/json';
import { success, type Outcome } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { parseDate } from '@/base/tools/parseDate';
import { Api } from '@/kit/Api';
import { lookupFailed, type ScanOutcome } from '@/scan';
import { monthStart } from '@/stock/parts';
import { workflowByHeaders } from '@/workflow/parts';

/** A door as the service knows it by its barcode, with all of its attributes. */
export interface ScannedProduct {
  dataId?: string | number;
  orderNo?: string;
  orderItem?: string | number;
  orderType?: string;
  workNo?: string;
  price?: string | number;
  suit?: string;
  openTo?: string;
  specification?: string;
  [attribute: string]: unknown;
}

/** All scanned doors of one product. */
export interface ScannedGoods {
  dataId: string;
  product: ScannedProduct;
  barCode: string[];
}

interface ScanRow {
  barCode: string;
  dataId: string;
  content: string;
}

const productIn = (content: string): ScannedProduct => readJson(content) ?? {};

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The phone number of who has scanned them. */
    discountScansOf: string;
  }
}

/** The scanned doors that no application has taken over yet. They outlast the app. */
export class DiscountScanCache {
  private readonly sqlite = new SqlCache({
    name: 'invoicingDiscountScan',
    version: '1.1',
    tables: {
      invoicingDiscountScan:
        'barCode varchar PRIMARY KEY, dataId varchar, orderNo varchar, orderItem text, content text, ' +
        'time number, issuccess number',
    },
  });
  /** What was scanned is looked up to its end, also when the screen has been left. */
  private readonly api = new Api(workflowByHeaders);

  /** Looks for the product of a barcode and keeps both. */
  async enter(address: string, code: string): Promise<ScanOutcome<ScannedProduct>> {
    if (await this.hasInput(code)) return { fate: 'twice' };
    const reply = await this.searchFromServer(address, code);
    if (!reply.ok) return lookupFailed({ errcode: -1, msg: reply.text });
    const [product] = [reply.data?.list].flat();
    // Without an id nobody could tell its doors from others.
    if (!product?.dataId) return lookupFailed({ errcode: 0, msg: '查无产品信息！' });
    const saved = await this.updateData(code, product);
    return saved.ok ? { fate: 'stored', product } : lookupFailed({ errcode: -1, msg: saved.text });
  }

  private searchFromServer(address: string, barcode: string) {
    const query = { barcode };
    return this.api.post<{ list?: ScannedProduct | ScannedProduct[] } | null>(address, {}, { query });
  }

  private updateData(code: string, product: ScannedProduct) {
    const { dataId, orderNo = null, orderItem = null } = product;
    return this.sqlite.run('REPLACE INTO invoicingDiscountScan VALUES (?, ?, ?, ?, ?, ?, 1)', [
      code,
      String(dataId),
      orderNo,
      orderItem,
      JSON.stringify(product),
      Date.now(),
    ]);
  }

  private async hasInput(code: string) {
    const found = await this.sqlite.find('SELECT barCode FROM invoicingDiscountScan WHERE barCode = ?', [
      code,
    ]);
    return found.length > 0;
  }

  /** By product, that of the newest scan first. */
  async queryAllData(): Promise<Outcome<ScannedGoods[]>> {
    const found = await this.sqlite.run<ScanRow>(
      `SELECT barCode, dataId, content FROM invoicingDiscountScan
        WHERE issuccess = 1 AND dataId IS NOT NULL ORDER BY time DESC, rowid DESC`,
    );
    if (!found.ok) return found;
    const goods = new Map<string, ScannedGoods>();
    for (const { barCode, dataId, content } of found.data) {
      const known = goods.get(dataId);
      if (known) known.barCode.push(barCode);
      else goods.set(dataId, { dataId, product: productIn(content), barCode: [barCode] });
    }
    return success([...goods.values()]);
  }

  /** Gives those that were there. */
  deleteBarCodes(codes: string[]): Promise<Outcome<{ barCode: string }[]>> {
    return this.sqlite.run(
      'DELETE FROM invoicingDiscountScan WHERE barCode IN (SELECT value FROM json_each(?)) RETURNING barCode',
      [JSON.stringify(codes)],
    );
  }

  count = () => this.sqlite.count('invoicingDiscountScan');

  private get monthFirst() {
    return parseDate(monthStart())!.getTime();
  }

  async hasLastMonthData() {
    const found = await this.sqlite.find('SELECT barCode FROM invoicingDiscountScan WHERE time < ? LIMIT 1', [
      this.monthFirst,
    ]);
    return found.length > 0;
  }

  delLastMonthData() {
    return this.sqlite.run('DELETE FROM invoicingDiscountScan WHERE time < ?', [this.monthFirst]);
  }

  clearData() {
    return this.sqlite.clear();
  }
}
