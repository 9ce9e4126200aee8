import { failure, success, type Outcome } from '@/base/outcome';
import type { SqlValue } from '@/base/sqlite/DatabaseFile';
import { ownPhone } from '@/base/storage/store';
import type { EffectiveType, StockTypeSelection } from '../types';
import { enteredStore, enterStore, type Store } from '../store';
import { closeBaseStoreSqlite, scanDatabases } from './database';
import { mostValues, productMemories } from './ProductMemory';
import { getProMd5, parseProductContent, type StockProduct } from './product';
import { conditionsOf, searchFromServer } from './searchFromServer';
import { monthStart, timeText } from './times';

/** What came of a lookup: 1 the product, 0 there is none, -1 it failed. */
export type Found = 1 | 0 | -1;

/** What is known of all barcodes of a type. */
export interface TypeRow {
  type: string;
  typekey: string;
  issuccess: Found;
  /** The product: `parseProductContent` reads it. */
  countent: unknown;
  gdcode: string;
  qcprice: string;
  effectiveType: EffectiveType;
}

/** The barcodes of one product, or of one type whose product is not known. */
export interface ScanGroup extends Partial<Omit<TypeRow, 'issuccess' | 'type'>> {
  /** No other group has it. */
  id: string;
  type: string;
  /** Null where no lookup has ended: it is under way, or the app was closed meanwhile. */
  issuccess: Found | null;
  /** How many barcodes it has. */
  num: number;
  /** When the last of them was scanned. */
  time: string;
}

/** `code` 2: the phone knows the product of a barcode, and 1: it has to be looked up. */
export type CacheState =
  { code: 1 } | { code: 2; searchNum: string; md5typekey: string; gongdanh: string; prodata: TypeRow };

/** What a barcode is entered with after its lookup. */
export interface SavedType {
  type: string;
  product_md5: string;
  gongdanh: string;
  prodata?: TypeRow;
}

/** The failure code of a barcode that stands under its product already. */
export const enteredAlready = -1;

/** All barcodes of a type differ in their last four characters alone. */
export const typeOf = (barcode: string) => barcode.slice(0, -4);

/**
 * Every barcode with what came of its lookup: null where none has ended. One that lacks the key of its type's product
 * has not joined it yet. The `_sent` tables hold what was submitted, and give that of the user whose phone number is bound
 * first. The "+" leads SQLite to the index that has all it needs, where it would read the products.
 */
export const scansIn = (copies: '' | '_sent' = '') => `(
  SELECT s.scan, s.type, s.typekey, ifnull(s.gdcode, '') AS gdcode, s.time, s.effectiveType,
    CASE WHEN t.issuccess = 1 AND t.typekey = s.typekey AND s.typekey <> '' THEN 1
      ELSE nullif(t.issuccess, 1) END AS issuccess
  FROM Invoic_scan${copies} s
  LEFT JOIN Invoic_type${copies} t ON t.type = s.type AND +t.effectiveType = s.effectiveType
    ${copies && 'AND t.phone = s.phone WHERE s.phone = ?'})`;
const scans = scansIn();

/** Values in as many statements as they need. */
const inPortions = <T>(values: T[]) =>
  Array.from({ length: Math.ceil(values.length / mostValues) }, (_, place) =>
    values.slice(place * mostValues, (place + 1) * mostValues),
  );

/**
 * Whether the prices of a product hold for these conditions, or nobody knows what for. The content is read as text: not
 * every phone's SQLite knows JSON.
 */
const isPricedFor = (conditions = ''): [condition: string, ...values: SqlValue[]] => [
  `(instr(countent, ?) > 0 OR instr(countent, '"pricedFor":') = 0)`,
  `"pricedFor":${JSON.stringify(conditions)}`,
];

/** Tells the rows of a product, or those of a work order where one is named; an empty one stands for none. */
const inGroup = (typekey: string, gdcode?: string): [condition: string, ...values: SqlValue[]] => {
  if (gdcode) return ['gdcode = ?', gdcode];
  return [gdcode === undefined ? 'typekey = ?' : "typekey = ? AND ifnull(gdcode, '') = ''", typekey];
};

/**
 * The scanned barcodes of a store with their products. They stay on the phone until they are submitted, valid and
 * invalid goods apart. What was looked up this month is not looked up again.
 */
export class ScanCache {
  /** Enters a store, as the menus do. */
  static init(kind?: string | null) {
    enterStore(kind);
    if (enteredStore() !== 'basestore') closeBaseStoreSqlite();
  }

  /** Whether any store holds barcodes. */
  static async hasScanData() {
    for (const db of Object.values(scanDatabases)) {
      if ((await db.query('SELECT scan FROM Invoic_scan LIMIT 1')).length) return true;
    }
    return false;
  }

  /** Empties all stores. */
  static async cleanAllScanData(): Promise<Outcome<null>> {
    for (const db of Object.values(scanDatabases)) {
      for (const table of ['Invoic_scan', 'Invoic_type']) {
        const outcome = await db.handle(`DELETE FROM ${table}`);
        if (!outcome.ok) return outcome;
      }
    }
    return success(null);
  }

  private readonly db;
  private readonly products;

  constructor(readonly store: Store = enteredStore()) {
    this.db = scanDatabases[store];
    this.products = productMemories[store];
  }

  get isBaseStore() {
    return this.store === 'basestore';
  }

  searchFromServer = (
    address: string,
    barcode: string,
    effectiveType: EffectiveType,
    selection: StockTypeSelection,
    region?: string,
  ) => searchFromServer(this.store, address, barcode, effectiveType, selection, region);

  /**
   * Keeps what came of a lookup, for all barcodes of the type. A product of this month stays, and the barcode joins it:
   * a late answer would take the prices back that the user has changed meanwhile. One whose prices hold for something else
   * gives way to a product.
   */
  async saveHistory(
    barcode: string,
    issuccess: Found,
    product: StockProduct,
    effectiveType: EffectiveType,
  ): Promise<Outcome<SavedType>> {
    product.apptime = timeText();
    const type = typeOf(barcode);
    const values = [
      JSON.stringify(product),
      issuccess,
      type,
      getProMd5(product),
      String(product.qc_price ?? ''),
      product.workOrderNo || product.gongdanh || '',
      effectiveType,
    ];
    const start = '"apptime":"';
    const [isPriced, ...conditions] = issuccess === 1 ? isPricedFor(product.pricedFor) : ['1'];
    const write = () =>
      this.db.handle(
        `REPLACE INTO Invoic_type (countent, issuccess, type, typekey, qcprice, gdcode, effectiveType)
        SELECT ?, ?, ?, ?, ?, ?, ? WHERE NOT EXISTS (
          SELECT 1 FROM Invoic_type WHERE type = ? AND effectiveType = ? AND issuccess = 1
            AND substr(countent, instr(countent, ?) + ?, 19) >= ? AND ${isPriced})`,
        [...values, type, effectiveType, start, start.length, monthStart(), ...conditions],
      );
    const saved = await this.products.during(write, type);
    if (!saved.ok) return saved;
    const prodata = await this.typeRow(type, effectiveType);
    return success({
      type,
      product_md5: prodata?.typekey ?? '',
      gongdanh: prodata?.gdcode ?? '',
      prodata,
    });
  }

  /** Enters a barcode, or renews it. One that has joined its product is refused as `enteredAlready`. */
  async insertScan(
    type: string,
    typekey: string,
    gdcode: string,
    barcode: string,
    effectiveType: EffectiveType,
  ): Promise<Outcome<null>> {
    const [entered] = await this.db.query(
      `SELECT scan FROM ${scans} WHERE scan = ? AND effectiveType = ? AND issuccess = 1`,
      [barcode, effectiveType],
    );
    if (entered) return { ...failure('已经录入过'), code: enteredAlready };
    return this.db.handle(
      'REPLACE INTO Invoic_scan (type, typekey, scan, time, gdcode, effectiveType) VALUES (?, ?, ?, ?, ?, ?)',
      [type, typekey, barcode, timeText(), gdcode, effectiveType],
    );
  }

  /** Whether the product of a barcode is known since the boundary. A `whole` code is that of a type. */
  async queryScanNumber(
    barcode: string,
    whole: boolean,
    effectiveType: EffectiveType,
    boundary: string,
  ): Promise<CacheState> {
    const type = whole ? barcode : typeOf(barcode);
    const row = await this.typeRow(type, effectiveType);
    if (row?.issuccess !== 1 || !row.typekey) return { code: 1 };
    const { apptime } = parseProductContent(row.countent) ?? {};
    if (!apptime || apptime < boundary) return { code: 1 };
    return {
      code: 2,
      searchNum: type,
      md5typekey: row.typekey,
      gongdanh: row.gdcode ?? '',
      prodata: row,
    };
  }

  /** Barcodes of the type that were entered before their product was known join it. */
  updateTypekey = (typekey: string, type: string, effectiveType: EffectiveType) =>
    this.db.handle(
      `UPDATE Invoic_scan SET typekey = ?, gdcode = ifnull((SELECT gdcode FROM Invoic_type t
          WHERE t.type = Invoic_scan.type AND t.effectiveType = Invoic_scan.effectiveType), '')
        WHERE type = ? AND effectiveType = ? AND ifnull(typekey, '') <> ?`,
      [typekey, type, effectiveType, typekey],
    );

  /**
   * All barcodes of a half: those with a product by its key, or by the work order while a truck is loaded, and the
   * others by their type.
   */
  async getNewData(effectiveType: EffectiveType, key: 'typekey' | 'gdcode') {
    const groups = `SELECT type, effectiveType, typekey, gdcode, issuccess, count(*) AS num, max(time) AS time
      FROM ${scans} WHERE effectiveType = ?`;
    const groupOf = key === 'typekey' ? 'typekey' : "gdcode, CASE WHEN gdcode = '' THEN typekey END";
    const matched = this.db.query<ScanGroup>(`${groups} AND issuccess = 1 GROUP BY ${groupOf}`, [
      effectiveType,
    ]);
    const others = this.db.query<ScanGroup>(`${groups} AND issuccess IS NOT 1 GROUP BY type`, [
      effectiveType,
    ]);
    return {
      successData: (await this.products.addTo(await matched, effectiveType)).map((row) => ({
        ...row,
        id: `${row.typekey} ${key === 'gdcode' ? row.gdcode : ''}`,
      })),
      failData: (await others).map((row) => ({ ...row, id: row.type })),
    };
  }

  queryScanBarCode(typekey: string, effectiveType: EffectiveType, gdcode?: string) {
    const [condition, ...values] = inGroup(typekey, gdcode);
    return this.db.query<{ scan: string }>(
      `SELECT scan FROM Invoic_scan WHERE effectiveType = ? AND ${condition}`,
      [effectiveType, ...values],
    );
  }

  /** Keeps what the user changed of a product, in both halves. */
  updatePrice(product: StockProduct, gdcode?: string) {
    if (gdcode) product.gongdanh = gdcode;
    const [condition, ...values] = inGroup(getProMd5(product), gdcode);
    const content = JSON.stringify(product);
    return this.products.during(() =>
      this.db.handle(`UPDATE Invoic_type SET countent = ? WHERE issuccess = 1 AND ${condition}`, [
        content,
        ...values,
      ]),
    );
  }

  /** A barcode of each type that is in the list with prices of another way of selling, department or region. */
  async pricedElsewhere(effectiveType: EffectiveType, selection: StockTypeSelection, region?: string) {
    const [isPriced, ...values] = isPricedFor(conditionsOf(this.store, selection, region));
    const found = await this.db.query<{ scan: string }>(
      `SELECT min(s.scan) AS scan FROM Invoic_scan s
        JOIN Invoic_type t ON t.type = s.type AND t.effectiveType = s.effectiveType
        WHERE s.effectiveType = ? AND t.issuccess = 1 AND NOT ${isPriced} GROUP BY s.type`,
      [effectiveType, ...values],
    );
    return found.map(({ scan }) => scan);
  }

  async hasScan(barcode: string, effectiveType: EffectiveType) {
    const found = await this.db.query('SELECT scan FROM Invoic_scan WHERE scan = ? AND effectiveType = ?', [
      barcode,
      effectiveType,
    ]);
    return found.length > 0;
  }

  /** Takes a barcode out. False where it is not there. */
  async deleteHistory(barcode: string, effectiveType: EffectiveType): Promise<Outcome<boolean>> {
    if (!(await this.hasScan(barcode, effectiveType))) return success(false);
    const deleted = await this.db.handle('DELETE FROM Invoic_scan WHERE scan = ? AND effectiveType = ?', [
      barcode,
      effectiveType,
    ]);
    return deleted.ok ? success(true) : failure(`条码${barcode}删除失败`);
  }

  deleteType = (effectiveType: EffectiveType) =>
    this.db.handle('DELETE FROM Invoic_type WHERE effectiveType = ?', [effectiveType]);

  deleteScan = (effectiveType: EffectiveType) =>
    this.db.handle('DELETE FROM Invoic_scan WHERE effectiveType = ?', [effectiveType]);

  /** Takes the barcodes out that were submitted, and the products that are left without any. */
  async deleteSubmitted(barcodes: string[], effectiveType: EffectiveType): Promise<Outcome<null>> {
    for (const some of inPortions(barcodes)) {
      const deleted = await this.db.handle(
        `DELETE FROM Invoic_scan WHERE effectiveType = ? AND scan IN (${some.map(() => '?')})`,
        [effectiveType, ...some],
      );
      if (!deleted.ok) return deleted;
    }
    return this.db.handle(
      `DELETE FROM Invoic_type WHERE effectiveType = ?
        AND type NOT IN (SELECT type FROM Invoic_scan WHERE effectiveType = ?)`,
      [effectiveType, effectiveType],
    );
  }

  /**
   * Copies what was submitted of a half to the user's record, and the barcodes without a product with it. The base general
   * store has no record.
   */
  async deleteInfoCopy(effectiveType: EffectiveType, submitted: string[]): Promise<Outcome<null>> {
    if (this.isBaseStore) return success(null);
    const phone = await ownPhone();
    const copy = (table: string, columns: string, condition = '1', values: SqlValue[] = []) =>
      this.db.handle(
        `REPLACE INTO ${table}_sent (${columns}, phone) SELECT ${columns}, ? FROM ${table}
          WHERE effectiveType = ? AND ${condition}`,
        [phone, effectiveType, ...values],
      );
    const columns = 'scan, type, typekey, time, gdcode, effectiveType';
    await copy('Invoic_type', 'type, typekey, issuccess, countent, gdcode, effectiveType');
    for (const some of inPortions(submitted)) {
      await copy('Invoic_scan', columns, `scan IN (${some.map(() => '?')})`, some);
    }
    const others = `scan IN (SELECT scan FROM ${scans} WHERE effectiveType = ? AND issuccess IS NOT 1)`;
    return copy('Invoic_scan', columns, others, [effectiveType]);
  }

  async hasLastMonthData(boundary: string) {
    if (timeText() <= boundary) return false;
    const old = await this.db.query('SELECT scan FROM Invoic_scan WHERE time < ? LIMIT 1', [boundary]);
    return old.length > 0;
  }

  delLastMonthData = (boundary: string) =>
    this.db.handle('DELETE FROM Invoic_scan WHERE time < ?', [boundary]);

  /** The barcodes without a product; those whose lookup never ended count among the failed ones. */
  getHistoryLocalDataFail = (issuccess: 0 | -1, effectiveType: EffectiveType) =>
    this.db.query<{ issuccess: Found; type: string; scan: string }>(
      `SELECT ifnull(issuccess, -1) AS issuccess, type, scan FROM ${scans}
        WHERE effectiveType = ? AND ifnull(issuccess, -1) = ?`,
      [effectiveType, issuccess],
    );

  getHistoryLocalDataSuccess = (effectiveType: EffectiveType) =>
    this.db.query<Pick<TypeRow, 'issuccess' | 'countent' | 'typekey'> & { scan: string; num: number }>(
      `SELECT g.*, t.countent FROM (
          SELECT scan, type, typekey, issuccess, effectiveType, count(*) AS num
          FROM ${scans} WHERE effectiveType = ? AND issuccess = 1 GROUP BY typekey) g
        JOIN Invoic_type t ON t.type = g.type AND t.effectiveType = g.effectiveType ORDER BY num DESC`,
      [effectiveType],
    );

  queryHistoryScanByTypekey = (typekey: string, effectiveType: EffectiveType) =>
    this.queryScanBarCode(typekey, effectiveType);

  /** How many barcodes of each half can be submitted. */
  queryCountEffectiveType = () =>
    this.db.query<{ effectiveType: EffectiveType; num: number }>(
      `SELECT effectiveType, count(*) AS num FROM ${scans} WHERE issuccess = 1 GROUP BY effectiveType`,
    );

  /**
   * How many barcodes will be submitted sooner or later: those that the server doesn't know never are. Undefined where
   * they can't be read.
   */
  async countUnsent() {
    const [found] = await this.db.query<{ num: number }>(
      `SELECT count(*) AS num FROM ${scans} WHERE issuccess IS NOT 0`,
    );
    return found?.num;
  }

  private async typeRow(type: string, effectiveType: EffectiveType): Promise<TypeRow | undefined> {
    const [row] = await this.db.query<TypeRow>(
      'SELECT * FROM Invoic_type WHERE type = ? AND effectiveType = ?',
      [type, effectiveType],
    );
    return row;
  }
}
