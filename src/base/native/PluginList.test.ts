import type { Place } from './bridge';

/** The bridge as the next start of the app finds it, on a phone that may have a native module of the app's own. */
function start(own?: object) {
  jest.resetModules();
  const exported = (name: string) => require(`react-native-web/dist/exports/${name}`).default;
  exported('NativeModules').PluginList = own;
  const { PluginList } = require('./PluginList') as typeof import('./PluginList');
  const { onEvent } = require('../events') as typeof import('../events');
  return { PluginList, onEvent, phone: exported('DeviceEventEmitter') };
}

const answer = <T>(ask: (callback: (value: T) => void) => void) => new Promise<T>(ask);

test('the identifier is made once and kept', async () => {
  const { PluginList } = start();
  const ids = await Promise.all([answer(PluginList.getUtdId), answer(PluginList.getUtdId)]);
  ids.push(await answer(start().PluginList.getUtdId));
  expect(ids[0]).toMatch(/^[0-9a-f]{32}$/);
  expect(new Set(ids).size).toBe(1);
});

test("the app's own native module wins for what it has, and its events reach the app", async () => {
  const { PluginList, onEvent, phone } = start({
    getVersion: (done: (version: string) => void) => done('9.8.7'),
  });
  const states: boolean[] = [];
  onEvent('BlueToothOn', (on) => states.push(on));
  phone.emit('BlueToothOn', true);
  expect(await answer(PluginList.getVersion)).toBe('9.8.7');
  expect(await answer(PluginList.getPushToken)).toEqual({});
  expect(states).toEqual([true]);
});

test('the scan database binds its values and answers in its two forms', async () => {
  const { useTesmarSQl: run } = start().PluginList;
  const insert = 'REPLACE INTO Invoic_scan (scan, effectiveType) VALUES (?, ?)';
  const select = 'SELECT scan FROM Invoic_scan WHERE scan = ?';
  expect(await answer((done) => run('handle', insert, ["M'1", 1], done))).toBe('success');
  expect(await answer((done) => run('query', select, ["M'1"], done))).toEqual([{ scan: "M'1" }]);
  expect(await answer((done) => run('handle', 'DROP TABLE nowhere', [], done))).toMatch('no such table');
  expect(await answer((done) => run('query', 'SELECT * FROM nowhere', [], done))).toEqual([]);

  // Those that come at once are written together, and each has its own answer.
  const all = ['M2', 'M3'].map((code) => answer((done) => run('handle', insert, [code, 1], done)));
  all.splice(
    1,
    0,
    answer((done) => run('handle', 'DROP TABLE nowhere', [], done)),
  );
  const codes = answer((done) => run('query', 'SELECT scan FROM Invoic_scan ORDER BY scan', [], done));
  expect(await Promise.all(all)).toEqual(['success', expect.stringMatching('no such table'), 'success']);
  expect(await codes).toEqual([{ scan: "M'1" }, { scan: 'M2' }, { scan: 'M3' }]);
});

test.each<[string, number, number, Place]>([
  ['Shenzhen', 22.54, 114.06, { province: '广东省', city: '深圳市' }],
  [
    'a district of a city that is a province',
    30.8,
    108.4,
    { province: '重庆市', city: '重庆市', district: '万州区' },
  ],
  ['another country', 48.9, 2.4, {}],
])('a place that nobody can name is that of the nearest city: %s', async (_, latitude, longitude, place) => {
  Object.assign(navigator, {
    permissions: { query: async () => ({ state: 'granted' }) },
    geolocation: {
      getCurrentPosition: (done: (p: object) => void) => done({ coords: { latitude, longitude } }),
    },
  });
  expect(await answer(start().PluginList.getLocation)).toEqual(place);
});

test('a browser whose question for the place stays open keeps nobody waiting', async () => {
  Object.assign(navigator, {
    permissions: { query: async () => ({ state: 'prompt' }) },
    geolocation: { getCurrentPosition() {} },
  });
  jest.useFakeTimers();
  const place = answer(start().PluginList.getLocation);
  await jest.advanceTimersByTimeAsync(8000);
  expect(await place).toEqual({});
  jest.useRealTimers();
});
