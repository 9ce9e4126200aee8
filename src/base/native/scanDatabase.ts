import { failure, success, type Outcome } from '../outcome';
import { rowsOf, type SqlValue } from '../sqlite/DatabaseFile';
import { SQLiteHelper } from '../sqlite/SQLiteHelper';
import type { ScanDatabaseBridge } from './bridge';

const tables = {
  Invoic_type:
    'type text, typekey text, issuccess integer, countent text, gdcode text, effectiveType integer, qcprice text, ' +
    'PRIMARY KEY (type, effectiveType)',
  Invoic_scan:
    'scan text, type text, typekey text, gdcode text, time text, effectiveType integer, ' +
    'PRIMARY KEY (scan, effectiveType)',
};

const failed = (error: Error) => failure(error.message);

interface Statement {
  sql: string;
  values?: SqlValue[];
  answer(outcome: Outcome<unknown[]>): void;
}

/** The scanned barcodes with their products. */
class ScanDatabase extends SQLiteHelper {
  private waiting: Statement[] = [];

  constructor() {
    super('divazezuro_scan.db');
    this.init('1.0', 'scan', () => {
      for (const [table, columns] of Object.entries(tables)) {
        this.executeSql(`CREATE TABLE IF NOT EXISTS ${table} (${columns})`);
      }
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
