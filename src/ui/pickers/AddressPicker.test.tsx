/*
 * Drives the picker as a user would, by opening it through its ref and tapping texts, and checks
 * which names reach the callback and at which level it opens. Most cases hand in a small tree
 * through `proData`, so no request is made. The others name a regions address in the main
 * configuration first and let the test backend control the reply.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef, type ComponentProps } from 'react';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, seeNot, tap } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';
import { AddressPicker, type Address } from './AddressPicker';

/**
 * Await this before `place`, since the picker looks for the address as it mounts.
 */
const served = () => setRecord('maincfg', { addrSelectInfo: 'http://localhost/demo/platform/regions' });

function place(props: ComponentProps<typeof AddressPicker> = {}) {
  const picker = createRef<AddressPicker>();
  const onSelected = jest.fn();
  render(<AddressPicker ref={picker} {...props} />);
  const show = (value?: Address) => act(async () => picker.current!.show(onSelected, value));
  return { show, onSelected };
}

/**
 * Mixes the accepted shapes: `city` and `area`, `children`, and plain names. "全部" has a city below
 * it, so a choice that ends there ends because of its name and not for want of a next level.
 */
const tree = [
  { name: '全部', city: [{ name: '不可达' }] },
  { name: '甲省', city: [{ name: '一市', area: ['东区', '西区'] }, { name: '空市' }] },
  { name: '乙省', children: [{ name: '二市', children: [{ name: '南区' }] }] },
  '飞地',
];

test.each([
  ['the last offered level', {}, ['甲省', '一市', '西区'], ['甲省', '一市', '西区', '']],
  ['the second of two levels', { menulength: 2 }, ['甲省', '一市'], ['甲省', '一市', '', '']],
  ['a city without areas', {}, ['甲省', '空市'], ['甲省', '空市', '', '']],
  ['"all"', {}, ['全部'], ['全部', '', '', '']],
  ['a mere name', {}, ['飞地'], ['飞地', '', '', '']],
  ['levels under `children`', {}, ['乙省', '二市', '南区'], ['乙省', '二市', '南区', '']],
  ['"确定" on the way', { showOKbtn: true }, ['甲省', '确定'], ['甲省', '', '', '']],
  ['"重置"', { showReset: true }, ['甲省', '重置'], ['', '', '', '']],
] as const)('ends with %s', async (_, props, taps, answer) => {
  const { show, onSelected } = place({ proData: tree, ...props });
  await show();
  for (const text of taps) await tap(text);
  // Comparing the whole list of calls also proves that the callback ran exactly once.
  expect(onSelected.mock.calls).toEqual([answer]);
  expect(requests).toHaveLength(0);
});

// "外省" is not in the tree, so that case stays at the first level. In the first case the area is
// ignored, because two levels end at the city.
test.each([
  [2, { province: '甲省', city: '一市', area: '东区' }, '空市', '西区'],
  [3, { province: '甲省', city: '一市' }, '西区', '空市'],
  [3, { province: '外省', city: '一市' }, '乙省', '西区'],
] as const)('with %i levels it opens again where %j was chosen', async (menulength, value, offered, not) => {
  const { show } = place({ proData: tree, menulength });
  await show(value);
  await see(offered);
  await see(value.province);
  expect(screen.queryByText(not)).toBeNull();
});

test('opened while the regions are on their way, it shows the value once they are there', async () => {
  await served();
  // Holding the reply makes `show` run without a tree, so the level can be worked out only after
  // `arrive`.
  const arrive = backend.faults.hold('regions');
  const { show, onSelected } = place({ menulength: 4 });
  await show({ province: '广东省', city: '广州市', area: '天河区' });
  await see('地址选择');
  expect(screen.queryByText('广东省')).toBeNull();
  arrive();
  await see('广东省');
  await tap('五山街道');
  expect(onSelected).toHaveBeenCalledWith('广东省', '广州市', '天河区', '五山街道');
});

test('the built-in regions serve where the server has none, down to the town', async () => {
  await served();
  backend.faults.answer('regions', refuse('服务器繁忙'));
  const { show, onSelected } = place({ menulength: 4 });
  await show({ province: '广东省', city: '东莞市', area: '东莞市' });
  await tap('虎门镇');
  expect(onSelected).toHaveBeenCalledWith('广东省', '东莞市', '东莞市', '虎门镇');
  await seeNot('地址选择');
});
