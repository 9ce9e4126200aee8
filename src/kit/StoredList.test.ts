import { getRecord, ownKey, setStorage } from '@/base/storage/store';
import { StoredList } from './StoredList';

type Options = Omit<ConstructorParameters<typeof StoredList<string>>[1], 'idOf'>;

const key = 'CarSourceArchivesInfoHistory';

const listWith = async (stored: string, options: Options = {}) => {
  await setStorage(await ownKey(key), stored);
  const list = new StoredList<string>(key, { idOf: (text) => text.toLowerCase(), ...options });
  await new Promise<void>((done) => list.subscribe(done));
  return list;
};

test.each<[what: string, options: Options, used: string, expected: string[]]>([
  ['a new one goes to the front', {}, 'c', ['c', 'a', 'b']],
  ['or to the end', { appends: true }, 'c', ['a', 'b', 'c']],
  ['a known one is renewed in its place', {}, 'B', ['a', 'B']],
  ['or goes to the front', { newestFirst: true }, 'B', ['B', 'a']],
  ['the oldest gives way', { limit: 2 }, 'c', ['c', 'a']],
])('%s', async (_, options, used, expected) => {
  const list = await listWith('["a","b"]', options);
  await list.remember(used);
  expect(list.items).toEqual(expected);
  expect(await getRecord(await ownKey(key))).toEqual(expected);
});

test.each(['', 'broken', '{"a":1}'])('a stored %j is an empty list', async (stored) =>
  expect((await listWith(stored)).items).toEqual([]),
);
