import { failure, success, type Outcome } from '../outcome';
import { rowsOf, type SqlValue } from '../sqlite/DatabaseFile';
import { SQLiteHelper } from '../sqlite/SQLiteHelper';
import type { ScanDatabaseBridge } from './bridge';

const typeColumns =
  'type text, typekey text, issuccess integer, countent text, gdcode text, effectiveType integer';
const scanColumns = 'scan text, type text, typekey text, gdcode text, time text, effectiveType integer';

const failed = (error: Error) => failure(error.message);

interface Statement {
  sql: string;
  values?: SqlValue[];
  answer(outcome: Outcome<unknown[]>): void;
}

/** The scanned barcodes with their products, and copies of those that have been submitted. */
class ScanDatabase extends SQLiteHelper {
  private waiting: Statement[] = [];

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

  /** Each write waits for the disk. What comes in meanwhile, as with many pasted codes, is written together. */
  run(statement: Statement) {
    this.waiting.push(statement);
    if (this.waiting.length === 1) void this.runAll();
  }

  private async runAll() {
    let statements: Statement[] = [];
    const take = () => {
      statements = this.waiting;
      this.waiting = [];
    };
    const written = this.open().transact(async (connection) => {
      take();
      const answers: Outcome<unknown[]>[] = [];
      for (const { sql, values } of statements) {
        answers.push(await rowsOf(connection, sql, values).then(success, failed));
      }
      return answers;
    });
    const outcomes = await written.catch(failed);
    // The file could not be opened.
    if (!statements.length) take();
    statements.forEach(({ answer }, index) => answer(Array.isArray(outcomes) ? outcomes[index]! : outcomes));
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
  database.run({
    sql: statement,
    values,
    answer: (outcome) => {
      if (isQuery) callback(outcome.ok ? outcome.data : []);
      else callback(outcome.ok ? 'success' : outcome.text || 'fail');
    },
  });
};
