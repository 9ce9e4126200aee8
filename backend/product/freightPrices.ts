/*
 * Answers questions about truck prices from a table that is computed once, when the module loads:
 * 4 bases, 6 destinations and 5 lengths make 120 rows. optionurl and getcompanyurl give the
 * choices, and queryurl filters, sorts and pages the rows by them.
 */
import { pageOf, service } from '../service.ts';
import { inPath } from '../terms.ts';

const bases = ['永康基地', '武义基地', '成都基地', '西安基地'].map((text, index) => ({
  id: index + 1,
  text,
}));

const destinations = [
  '浙江省杭州市余杭区',
  '浙江省杭州市西湖区',
  '浙江省宁波市鄞州区',
  '四川省成都市武侯区',
  '四川省绵阳市涪城区',
  '江苏省南京市江宁区',
];

const lengths = ['4.2米', '6.8米', '9.6米', '13米', '17.5米'];
const heights = ['平板', '高栏', '2.4米', '2.7米'];

const prices = bases.flatMap(({ id, text }) =>
  destinations.flatMap((dest_pos, place) =>
    lengths.map((trunklength, index) => {
      // The distance takes five values from 120 to 1480. Base 1 with the first destination gives
      // 120 + 340 * 1 = 460, and the shortest truck then costs 460 * 2.4 = 1104.
      const kilometre = 120 + 340 * ((id + place) % 5);
      return {
        base: id,
        from_pos: text,
        dest_pos,
        trunklength,
        trunkheight: heights[(index + place) % heights.length]!,
        goodsweight: `${2 + 6 * index}`,
        kilometre,
        forceprice: Math.round(kilometre * (2.4 + 0.9 * index)),
      };
    }),
  ),
);

/**
 * The list is text with commas: '4.2米,13米' accepts these two lengths, and an empty list accepts
 * all.
 */
const isWanted = (list: string, value: string) => !list || list.split(',').includes(value);

/** What a truck costs from a base to a destination. */
export const freightPrices = service('/platform/freightPrices', { token: inPath }, () => ({
  optionurl: () => ({
    length: lengths.map((requre_trunk_length) => ({ requre_trunk_length })),
    height: heights.map((type_name) => ({ type_name })),
  }),

  getcompanyurl: () => bases,

  queryurl: (call) => {
    const { value } = call;
    // The filters make new arrays, so sort and the later reverse leave the shared table in its
    // order.
    const found = prices
      .filter(({ base }) => !value('frompos') || String(base) === value('frompos'))
      .filter(({ dest_pos }) => dest_pos.startsWith(value('destpos')))
      .filter(({ trunklength }) => isWanted(value('length'), trunklength))
      .filter(({ trunkheight }) => isWanted(value('height'), trunkheight))
      .sort((one, other) => one.forceprice - other.forceprice);
    // Order '2' puts the cheapest first; any other value, even none, puts the dearest first. The
    // order has to be settled before paging.
    const { list, total } = pageOf(value('order') === '2' ? found : found.reverse(), call);
    return { data: list, total };
  },
}));
