import { runInNewContext } from 'node:vm';
import type { StorageKey } from '@/base/storage/keys';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { answerScript } from './answerScript';
import { readSetting, writeSetting } from './storedSettings';

/** What a page at `origin` is told. */
function told(origin: string, value: unknown) {
  const triggerCustomEvent = jest.fn();
  const script = answerScript('https://maker.cn', 'getStorage', value);
  runInNewContext(script, { location: { origin }, window: { triggerCustomEvent }, triggerCustomEvent });
  return JSON.stringify(triggerCustomEvent.mock.calls);
}

test.each<[text: string, value: unknown]>([
  [`"'</script><script>alert(1)</script>\u2028\${top}\\`, undefined],
  ['abc', undefined],
  ['{"__proto__":{"a":1},"b":[true]}', JSON.parse('{"__proto__":{"a":1},"b":[true]}')],
  ['12', 12],
])('%s reaches the page as data, and only the page that asked', async (text, value = text) => {
  await writeSetting('Note', text);
  const answer = await readSetting('NOTE');
  expect(told('https://maker.cn', answer)).toBe(JSON.stringify([['getStorage', value]]));
  expect(told('https://example.com', answer)).toBe('[]');
});

test('a value of any kind comes back, none as an empty text, and an unknown key as null', async () => {
  await writeSetting('filter', { days: 7 });
  await writeSetting('note', undefined);
  expect(await Promise.all(['filter', 'note', 'nowhere'].map(readSetting))).toEqual([{ days: 7 }, '', null]);
});

test('what a page keeps for one user is nothing for the next', async () => {
  await setStorage('uid', 'u1');
  await writeSetting('filter', '宁波');
  await setStorage('uid', 'u2');
  expect(await readSetting('filter')).toBeNull();
  await setStorage('uid', 'u1');
  expect(await readSetting('filter')).toBe('宁波');
});

test.each<[key: string, readable: boolean]>([
  ['TOKEN', false],
  ['orderSysToken', false],
  ['userLoginInnfo', false],
  ['maincfg', true],
  ['maindata_vkq', true],
  ['mutdid', true],
])('no page changes %s', async (key, readable) => {
  await setStorage(key as StorageKey, 'own');
  await writeSetting(key, 'changed');
  expect(await getAsyncStorage(key as StorageKey)).toBe('own');
  expect(await readSetting(key)).toBe(readable ? 'own' : null);
});
