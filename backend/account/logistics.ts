import { dayBefore } from '../clock.ts';
import { pageOf, service } from '../service.ts';
import { inPath } from '../terms.ts';

const stations = [
  '【杭州余杭】已签收，签收人：门店前台',
  '【杭州余杭】派送中，司机王师傅，电话 13900000010',
  '【杭州转运中心】已到达，等待派送。大件货物请提前准备两人卸货，并当场核对门扇、门框与五金包的件数',
  '【金华转运中心】已发出，下一站杭州转运中心',
  '【金华转运中心】已到达',
];

/** Where a shipment has been, the newest first. Its number is any with "ZL" in front. */
export const logistics = service('/platform/logistics', { token: inPath }, () => ({
  '': (call) => {
    if (!/^ZL/i.test(call.value('decode'))) return pageOf([], call);
    const tracks = Array.from({ length: 14 }, (_, index) => ({
      time: `${dayBefore(index)} 08:20`,
      context: stations[index] ?? `【永康基地】第 ${14 - index} 道工序完成`,
    }));
    return pageOf(tracks, call);
  },
}));
