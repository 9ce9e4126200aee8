import { records } from '../records.ts';
import { on, pageOf, refuse, service, type Module } from '../service.ts';
import { anyHow, inPath } from '../terms.ts';

const towns = ['永康市', '武义县', '义乌市', '金华市婺城区'];

const firstWaybills = () =>
  Array.from({ length: 45 }, (_, index) => ({
    code: `YD${20240301 + index}`,
    receiver: `${towns[index % towns.length]}门业专卖店`,
    doors: 3 + ((index * 7) % 20),
    state: index % 5 === 4 ? '已签收' : '运输中',
    loadDate: `2024-03-${String(1 + Math.floor(index / 2)).padStart(2, '0')}`,
    address: '经济开发区九龙北路1号',
    driver: '王师傅',
    isPaid: index % 7 === 3,
  }));

const freightColumns = [
  { headerName: '运单号', field: 'code' },
  { headerName: '收货人', field: 'receiver' },
  { headerName: '数量', field: 'doors' },
  {
    headerName: '运费',
    children: [
      { headerName: '应付', field: 'freight' },
      { headerName: '实付', field: 'paid' },
    ],
  },
  { headerName: '状态', field: 'state' },
];

const surnames = ['王', '李', '张', '刘', '杨'];

/** Everybody has drivers of his own. */
const driversOf = (owner: string) =>
  Array.from({ length: 30 }, (_, index) => ({
    name: `${surnames[(index + owner.length) % surnames.length]}师傅${index + 1}`,
    phone: `1390000${String(1000 + index)}`,
  }));

const depts = [
  {
    id: 1,
    name: '销售公司',
    children: [{ id: 2, name: '华东大区', children: [{ id: 3, name: '杭州经营部' }] }],
  },
  { id: 4, name: '生产基地' },
];

/** What the model screens of the developers' page ask for. */
export const showcase: Module = {
  services: [
    service('/showcase', { token: inPath }, (world) => {
      const waybills = records(world, 'waybills', firstWaybills, {
        key: 'code',
        only: ({ loadDate }, { value }) =>
          value('startDate') <= loadDate && loadDate <= (value('endDate') || '9'),
      });
      /** Doors that failed once. */
      const asked = new Set<string>();
      return {
        waybills: waybills.list,
        // Menus and fields that are given an address ask there in ways of their own.
        waybillOptions: on(anyHow, waybills.list),
        waybill: waybills.detail,
        sign: waybills.change({ state: '已签收' }),
        urge: () => refuse('承运商暂不支持催单'),

        waitingWaybills: () => ({
          onTheWay: waybills.all().filter(({ state }) => state === '运输中').length,
          notices: 128,
        }),
        freights: (call) => {
          const freights = waybills.all().map(({ isPaid, ...waybill }) => {
            const freight = 60 * waybill.doors;
            return { ...waybill, freight, paid: freight, state: isPaid ? '已付款' : '待付款' };
          });
          return { header: freightColumns, ...pageOf(freights, call) };
        },
        payFreights: ({ body }) => {
          for (const { code, paid } of body.data) {
            if (!Number(paid)) return refuse(`运单${code}的实付运费不正确`);
            waybills.all().find((waybill) => waybill.code === code)!.isPaid = true;
          }
          return null;
        },

        drivers: (call) =>
          pageOf(
            driversOf(call.value('owner')).filter(({ name }) => name.includes(call.value('searchKey'))),
            call,
          ),
        depts: () => depts,
        deptOptions: on(anyHow, () => depts),
        saveVehicle: () => null,
        door: async ({ value }) => {
          const code = value('code');
          if (code.startsWith('S')) await new Promise((done) => setTimeout(done, 3000));
          if (code.startsWith('X')) return null;
          if (code.startsWith('F') && !asked.has(code)) {
            asked.add(code);
            return refuse('服务器繁忙');
          }
          const type = code.slice(0, -4);
          // M123 and N123 are one model.
          const model = `D${type.slice(1)}`;
          return { type, name: `单开门 ${type}`, model, colour: '古铜', size: '2050*960', opening: '内右' };
        },
      };
    }),
  ],
};
