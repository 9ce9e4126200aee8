import { SQLiteHelper, type SqlValue } from './SQLiteHelper';

/** A cache with one table, whose `DROP` can be made to fail. */
class Scans extends SQLiteHelper {
  constructor(version: string, drop = 'DROP TABLE scans') {
    super();
    this.db = this.init(
      version,
      'scans',
      () => this.executeSql('CREATE TABLE IF NOT EXISTS scans (code varchar PRIMARY KEY)'),
      (done) => this.executeSql(drop, [], done, done),
    );
  }

  add = (code: SqlValue) => this.executeSql('INSERT INTO scans VALUES (?)', [code]);

  codes = () =>
    new Promise<string[]>((done, fail) =>
      this.queryData<{ code: string }>(
        'SELECT code FROM scans ORDER BY rowid',
        (rows) => done(rows.map(({ code }) => code)),
        fail,
      ),
    );

  version = () => new Promise((done) => this.getDbVersion('scans', done));
}

/** Reads see the state that the version rule has left once it has run to its end. */
const settled = async (cache: Scans) => {
  for (let step = 0; step < 5; step += 1) await cache.version();
  return { codes: await cache.codes(), version: await cache.version() };
};

test.each([
  { stored: '1.0', code: '1.1', codes: [], version: '1.1' },
  { stored: '1.1', code: '1.1', codes: ['A'], version: '1.1' },
  { stored: '2.0', code: '1.1', codes: ['A'], version: '2.0' },
  // Versions are decimal numbers: 1.10 is 1.1.
  { stored: '1.9', code: '1.10', codes: ['A'], version: '1.9' },
])('a cache of version $stored opened by version $code', async ({ stored, code, ...left }) => {
  const older = new Scans(stored);
  older.add('A');
  expect(await settled(older)).toEqual({ codes: ['A'], version: stored });
  expect(await settled(new Scans(code))).toEqual(left);
});

test('an upgrade that fails is not recorded, and the next start tries it again', async () => {
  const older = new Scans('1.0');
  older.add('A');
  await settled(older);
  expect(await settled(new Scans('1.1', 'DROP TABLE misspelt'))).toEqual({ codes: ['A'], version: '1.0' });
  expect(await settled(new Scans('1.1'))).toEqual({ codes: [], version: '1.1' });
});

test('statements run in their order, each with one answer', async () => {
  const cache = new Scans('1.0');
  const answers: string[] = [];
  const run = (sql: string, values?: SqlValue[]) =>
    cache.executeSql(
      sql,
      values,
      (_, { rows }) => answers.push(`ok ${rows.length && rows.item(0).code}`),
      (error) => answers.push(error.message),
    );
  run('INSERT INTO scans VALUES (?)', ["O'Neil; DROP TABLE scans"]);
  run('INSERT INTO scans VALUES (?)', ["O'Neil; DROP TABLE scans"]);
  run('SELECT code FROM scans');
  cache.close();
  expect(await cache.codes()).toEqual(["O'Neil; DROP TABLE scans"]);
  expect(answers).toEqual(['ok 0', 'UNIQUE constraint failed: scans.code', "ok O'Neil; DROP TABLE scans"]);
});

test('a transaction counts whole or not at all, unless a failure is taken', async () => {
  const cache = new Scans('1.0');
  const insert = 'INSERT INTO scans VALUES (?)';
  const failures: string[] = [];
  const note = (error: Error) => void failures.push(error.message);
  cache.openTransaction((transaction) => {
    transaction.executeSql(insert, ['A']);
    transaction.executeSql(insert, ['A']);
  }, note);
  expect(await cache.codes()).toEqual([]);

  cache.openTransaction((transaction) => {
    transaction.executeSql(insert, ['B'], (same) => same.executeSql(insert, ['D']));
    transaction.executeSql(insert, ['B'], undefined, note);
    transaction.executeSql(insert, ['C']);
  });
  expect(await cache.codes()).toEqual(['B', 'C', 'D']);
  expect(failures).toEqual(Array(2).fill('UNIQUE constraint failed: scans.code'));
});
