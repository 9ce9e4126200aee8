import { SQLiteHelper } from '../sqlite/SQLiteHelper';
import type { ScanDatabaseBridge } from './bridge';

const typeColumns =
  'type text, typekey text, issuccess integer, countent text, gdcode text, effectiveType integer';
const scanColumns = 'scan text, type text, typekey text, gdcode text, time text, effectiveType integer';

/** The scanned barcodes with their products, and copies of those that have been submitted. */
class ScanDatabase extends SQLiteHelper {
  constructor() {
    super('divazezuro_scan.db');
    this.init('1.0', 'scan', () => {
      const create = (table: string, columns: string, key: string) =>
        this.executeSql(
          `CREATE TABLE IF NOT EXISTS ${table} (${columns}, PRIMARY KEY (${key}, effectiveType))`,
        );
      create('Invoic_type', `${typeColumns}, qcprice text`, 'type');
      create('Invoic_scan', scanColumns, 'scan');
      create('Invoic_type_post', typeColumns, 'type');
      create('Invoic_scan_post', scanColumns, 'scan');
    });
  }
}

let database: ScanDatabase | undefined;

export const useTesmarSQl: ScanDatabaseBridge['useTesmarSQl'] = (
  kind,
  statement,
  values,
  callback: (answer: any) => void = () => {},
) => {
  database ??= new ScanDatabase();
  const isQuery = kind === 'query';
  database.executeSql(
    statement,
    values,
    (_, { rows }) => callback(isQuery ? rows : 'success'),
    (error) => callback(isQuery ? [] : error.message || 'fail'),
  );
};
