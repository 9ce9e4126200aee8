/*
 * Feeds the model screens with 45 waybills that can be listed, opened and signed for; urging is
 * refused each time.
 */
import { pageOf, refuse, service } from '../service.ts';
import type { World } from '../world.ts';

const towns = ['永康市', '武义县', '义乌市', '金华市婺城区'];

/**
 * Each fifth waybill starts as signed, the first at index 4. The doors run from 3 to 22.
 */
const waybillsOf = (world: World) =>
  world.shelf('waybills', () =>
    Array.from({ length: 45 }, (_, index) => ({
      code: `YD${20240301 + index}`,
      receiver: `${towns[index % towns.length]}门业专卖店`,
      doors: 3 + ((index * 7) % 20),
      state: index % 5 === 4 ? '已签收' : '运输中',
    })),
  );

/** What the model screens of the developers' page ask for. */
export const showcase = service('/showcase', (world) => {
  const find = (code: string) => waybillsOf(world).find((waybill) => waybill.code === code)!;
  return {
    '/waybills': (call) => {
      // An empty text is part of any other, so a missing condition filters nothing.
      const [key, wanted] = [call.value('searchKey'), call.value('state')];
      const found = waybillsOf(world).filter(
        ({ code, receiver, state }) => `${code}${receiver}`.includes(key) && state.includes(wanted),
      );
      return pageOf(found, call);
    },
    '/waybill': ({ value }) => ({
      ...find(value('code')),
      address: '经济开发区九龙北路1号',
      driver: '王师傅',
    }),
    '/sign': ({ value }) => {
      // Writes to the kept row itself, so the list shows the new state too.
      find(value('code')).state = '已签收';
      return null;
    },
    '/urge': () => refuse('承运商暂不支持催单'),
  };
});
