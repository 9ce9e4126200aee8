/*
 * Prices the steps of an installation by area. getnewarea gives the areas without a token; getdata
 * takes a columnname from them as areacol and adds that area's surcharge to each usual price.
 */
import { on, service } from '../service.ts';
import { inQuery, noToken } from '../terms.ts';

/**
 * An area with an empty subitem carries its columnname itself. Each columnname needs an entry in
 * extra, or its area gets the usual prices.
 */
const areas = [
  {
    cityname: '浙江省',
    subitem: [
      { cityname: '杭州市', columnname: 'hangzhou' },
      { cityname: '金华市', columnname: 'jinhua' },
    ],
  },
  {
    cityname: '四川省',
    subitem: [
      { cityname: '成都市', columnname: 'chengdu' },
      { cityname: '绵阳市', columnname: 'mianyang' },
    ],
  },
  { cityname: '西藏自治区', columnname: 'xizang', subitem: [] },
];

/** What each area adds to the usual price. */
const extra: Record<string, number> = { hangzhou: 15, jinhua: 5, chengdu: 10, mianyang: 0, xizang: 60 };

/**
 * usual is the price before the surcharge. getdata takes it out of the step and sends price
 * instead.
 */
const steps = [
  { gongxu1: '拆旧', subitem: [{ gongxu2: '拆除旧门', unit: '樘', usual: 50 }] },
  {
    gongxu1: '安装',
    subitem: [
      { gongxu2: '防盗门安装（含灌浆、打胶）', unit: '樘', usual: 120 },
      { gongxu2: '木门安装', unit: '樘', usual: 90 },
      { gongxu2: '智能锁安装', unit: '把', usual: 60 },
    ],
  },
  {
    gongxu1: '搬运',
    subitem: [
      { gongxu2: '电梯上楼', unit: '樘', usual: 10 },
      { gongxu2: '步行上楼', unit: '樘·层', usual: 6 },
    ],
  },
];

/** What the steps of an installation cost, by area. */
export const installationPrices = service('/platform/installationPrices', { token: inQuery }, () => ({
  getnewarea: on({ token: noToken }, () => areas),
  // The surcharge is a fixed sum per step, not a percentage: in hangzhou 50 becomes 65 and 6
  // becomes 21. Without a known area nothing is added.
  getdata: ({ value }) =>
    steps.map(({ gongxu1, subitem }) => ({
      gongxu1,
      subitem: subitem.map(({ usual, ...step }) => ({
        ...step,
        price: usual + (extra[value('areacol')] ?? 0),
      })),
    })),
}));
