import { setStorage } from '../storage/store';
import { DatabaseFile, statementFailed } from './DatabaseFile';
import { SqlCache, type CacheSettings } from './SqlCache';

const scans = (version: string, settings: Partial<CacheSettings<'scans'>> = {}) =>
  new SqlCache({ name: 'scans', version, tables: { scans: 'code varchar PRIMARY KEY' }, ...settings });

const insert = 'INSERT INTO scans VALUES (?)';
const codes = async (cache: SqlCache<'scans'>) =>
  (await cache.find<{ code: string }>('SELECT code FROM scans ORDER BY rowid')).map(({ code }) => code);

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test.each([
  { stored: '1.0', code: '1.1', left: [], version: '1.1' },
  { stored: '1.1', code: '1.1', left: ['A'], version: '1.1' },
  { stored: '2.0', code: '1.1', left: ['A'], version: '1.1' },
  { stored: '2.0', code: '1.1', left: ['A'], version: '2.0', keepsNewer: true as const },
  { stored: 'old', code: '1.1', left: ['A'], version: '1.1' },
])('a cache of version $stored opened by version $code', async ({ stored, code, left, version, ...more }) => {
  await scans(stored).run(insert, ['A']);
  const cache = scans(code, more);
  expect(await codes(cache)).toEqual(left);
  expect(await cache.find('SELECT version FROM dbver WHERE name = ?', ['scans'])).toEqual([{ version }]);
});

test('statements count together or not at all, unless the others go on', async () => {
  const cache = scans('1.0');
  const twice: [string, string[]][] = [
    [insert, ["O'Neil"]],
    [insert, ["O'Neil"]],
    [insert, ['B']],
  ];
  const failed = { ok: false, text: statementFailed };
  expect(await cache.together(twice)).toEqual(failed);
  expect(await codes(cache)).toEqual([]);
  expect(await cache.together(twice, { goOn: true })).toMatchObject({ ok: true });
  expect(await cache.run(insert, ['B'])).toEqual(failed);
  expect(await codes(cache)).toEqual(["O'Neil", 'B']);
});

test('clears the named tables, or all', async () => {
  const cache = new SqlCache({ name: 'two', version: '1.0', tables: { one: 'id', other: 'id' } });
  const fill = () => cache.together([['INSERT INTO one VALUES (1)'], ['INSERT INTO other VALUES (1)']]);
  const left = async () => [await cache.find('SELECT * FROM one'), await cache.find('SELECT * FROM other')];
  await fill();
  await cache.clear('one');
  expect(await left()).toEqual([[], [{ id: 1 }]]);
  await fill();
  await cache.clear();
  expect(await left()).toEqual([[], []]);
});

test('tables that could not be made are tried again by the next statement', async () => {
  const tables = { scans: 'code varchar PRIMARY KEY,' };
  const cache = scans('1.0', { name: 'late', file: 'late.db', tables });
  expect(await cache.run(insert, ['A'])).toMatchObject({ ok: false });
  tables.scans = 'code varchar PRIMARY KEY';
  expect(await cache.run(insert, ['A'])).toMatchObject({ ok: true });
});

test('a connection that is stuck in a transaction gives way to a new one', async () => {
  const cache = scans('1.0');
  await cache.run(insert, ['A']);
  await DatabaseFile.open().run((connection) => connection.execAsync('BEGIN'));
  expect(await cache.together([[insert, ['B']]])).toMatchObject({ ok: false });
  expect(await cache.together([[insert, ['B']]])).toMatchObject({ ok: true });
  expect(await codes(cache)).toEqual(['A', 'B']);
});

test('what was kept for everybody goes to the first user who looks, and stays his', async () => {
  const cache = new SqlCache({ name: 'plans', version: '1.0', tables: { plans: 'number text, part text' } });
  await cache.run("INSERT INTO plans VALUES ('P1', 'lock')");
  const partsOf = async (uid: string) => {
    await setStorage('uid', uid);
    const place = await cache.claim('plans', 'number', 'P1');
    return cache.find('SELECT part FROM plans WHERE number = ?', [place]);
  };
  const lock = [{ part: 'lock' }];
  expect([await partsOf('u1'), await partsOf('u2'), await partsOf('u1')]).toEqual([lock, [], lock]);
});
