import { dayBefore } from '../../clock.ts';
import type { Call } from '../../call.ts';
import { pageOf, service } from '../../service.ts';
import type { World } from '../../world.ts';
import { spreadsheet } from '../spreadsheet.ts';
import { projectSystem } from '../system.ts';

const head = [
  { headerName: '安装日期', field: 'date' },
  { headerName: '楼栋', field: 'building' },
  { headerName: '产品', field: 'product' },
  {
    headerName: '规格',
    children: [
      { headerName: '宽', field: 'ggxh_kuang' },
      { headerName: '高', field: 'ggxh_gao' },
    ],
  },
  { headerName: '数量', field: 'num' },
  { headerName: '产值', field: 'price' },
];

const fitted = (type: string) =>
  Array.from({ length: type === '1' ? 70 : 12 }, (_, index) => {
    const num = 4 + (index % 9);
    return {
      date: dayBefore(index % 28),
      building: `${(index % 6) + 1}号楼`,
      product: type === '1' ? '入户门' : '管井门（增补）',
      ggxh_kuang: 960,
      ggxh_gao: 2050,
      num,
      price: `${1350 * num}.00`,
    };
  });

const wanted = ({ value }: Call) =>
  fitted(value('type')).filter(
    ({ date }) => date >= value('startTime') && (!value('endTime') || date <= value('endTime')),
  );

/** What the fitted doors are worth, inside the contract and outside. */
export const outputValues = service('/project/ChanZhiList', projectSystem, () => ({
  listurl: (call) => {
    const { list, total } = pageOf(wanted(call), call);
    return { head, body: list, count: total };
  },
  exportUrl: (call) => spreadsheet(wanted(call).map((row) => Object.values(row))),
}));

/** The screen's endpoint table; the money for the finished work is requested as any other. */
export const outputValueUrls = (world: World) => ({
  ...world.urls('/project/ChanZhiList'),
  finishUrl: world.urls('/project/applyMoneyList'),
});
