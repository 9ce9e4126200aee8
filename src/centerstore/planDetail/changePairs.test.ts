import type { PlanLogEntry } from '../records';
import { changePairsOf } from './changePairs';

const changes = (...entries: object[]) => JSON.stringify(entries);

test.each<[string, PlanLogEntry, string[]]>([
  ['a plain text', { oldvalue: 'a', newvalue: 'b' }, ['a > b']],
  ['a text that is gone', { oldvalue: 'a', newvalue: '' }, ['a > ']],
  ['a text that is new', { oldvalue: '', newvalue: 'b' }, [' > b']],
  ['nothing', { oldvalue: null, newvalue: undefined }, []],
  ['a number', { oldvalue: 0, newvalue: 3 }, ['0 > 3']],
  ['a text that only looks like JSON', { oldvalue: '', newvalue: '[急] 送货' }, [' > [急] 送货']],
  [
    'another fitting',
    {
      oldvalue: changes({ type: '锁具', name: '铜锁', changeType: '改配' }),
      newvalue: changes({ type: '锁具', name: '智能锁', changeType: '改配' }),
    },
    ['【锁具】铜锁 > 智能锁'],
  ],
  [
    'a fitting that was left out before',
    {
      oldvalue: changes({ type: '锁具', name: '', changeType: '无配' }),
      newvalue: changes({ type: '锁具', name: '智能锁', changeType: '改配' }),
    },
    ['【锁具-无配】 > 智能锁'],
  ],
  [
    'a fitting that is left out now, beside one that only the old list has',
    {
      oldvalue: changes({ type: '锁具', name: '铜锁' }, { type: '锁把', name: '铜把' }),
      newvalue: changes({ type: '锁具', name: '', changeType: '无配' }),
    },
    ['【锁具】铜锁 > 无配'],
  ],
])('%s', (_, entry, pairs) =>
  expect(
    changePairsOf({ item: '备注', ...entry }).map(({ before, after }) => `${before} > ${after}`),
  ).toEqual(pairs),
);
