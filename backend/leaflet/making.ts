/*
 * Serves the leaflet editor with music, areas and products to choose from, and saves what it
 * sends. Adding and updating both go through storedLeaflet, which renames the pictures and works
 * out the class name and the style's address. The result lands in the store that the other leaflet
 * services read.
 */
import { dayBefore } from '../clock.ts';
import { productsOf } from '../product/products.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import type { World } from '../world.ts';
import { tracksOf } from './music.ts';
import { classes, leafletsOf, leafletTerms, templates } from './store.ts';

/**
 * Ids restart at 1 in each call: 婺城区 and 上城区 both get 1, so an id tells districts apart only
 * within one city.
 */
const named = (names: string) => names.split(' ').map((name, index) => ({ id: index + 1, name }));

/** Some cities have no districts. */
const areas = () => [
  {
    name: '浙江省',
    children: [
      { name: '金华市', children: named('婺城区 金东区 永康市 武义县 义乌市') },
      { name: '杭州市', children: named('上城区 滨江区 萧山区') },
      { name: '宁波市', children: named('海曙区 鄞州区') },
    ],
  },
  {
    name: '广东省',
    children: [
      { name: '广州市', children: named('天河区 越秀区') },
      { name: '东莞市', children: [] },
      { name: '中山市' },
    ],
  },
  { name: '重庆市', children: [{ name: '重庆市', children: named('渝中区 江北区') }] },
];

interface SentPerson {
  userNo?: string;
  userName?: string;
  userPhone?: string;
}

/** A leaflet as the editor sends it, in the words of the store. */
const storedLeaflet = (world: World, { imageUrlList, chooseUserList, ...sent }: Record<string, any>) => ({
  ...sent,
  imgList: imageUrlList,
  chooseUserList: chooseUserList?.map(({ userNo, userName, userPhone }: SentPerson) => ({
    userNo,
    userName,
    userPhone,
  })),
  areaList: sent.areaList,
  releaseStartDate: sent.releaseStartDate,
  releaseEndDate: sent.releaseEndDate,
  typeName: classes[Number(sent.typeId) - 1],
  styleUrl: templates(world).find(({ id }) => String(id) === String(sent.styleTemplateId))?.url ?? '',
});

/** What the editor of the leaflets asks for. */
export const making = service('/leaflets/making', leafletTerms, (world) => ({
  getBgMusic: on({ token: inPath, system: 'platform' }, () => ({ list: tracksOf(world) })),
  getAreaList: areas,

  addLeaflet: (call) => {
    const { phone } = call.person!;
    const createTime = dayBefore();
    const marks = { maker: phone, openedBy: [], followedBy: [], sharedBy: [] };
    // Maker, marks, state and day come after what was sent and win over it: a new leaflet starts
    // in state "0" with its marks empty.
    leafletsOf(world).add(call, { ...storedLeaflet(world, call.body), ...marks, state: '0', createTime });
  },
  /** All that the editor sends takes the place of what was there. */
  updateLeaflet: (call) => {
    const [leaflet] = leafletsOf(world).named(call);
    if (!leaflet) return refuse('该传单不存在或已被删除');
    // Changed in place, so maker, marks and state remain unless they are sent. storedLeaflet names
    // the scope and date keys even when they are absent, and the undefined then clears the old
    // value. The id comes last to outlast a sent one.
    Object.assign(leaflet, storedLeaflet(world, call.body), { id: leaflet.id });
  },

  getProductList: (call) => {
    const found = productsOf(world).filter(({ productname }) =>
      productname.includes(call.value('searchKey').trim()),
    );
    // The second picture comes from the full list, 20 places on: row 0 takes product 20, row 54
    // product 74, and row 55 wraps to product 0. A product without a picture gets an empty list.
    const rows = found.map(({ productid, productname, picurl }, index) => ({
      id: productid,
      productName: productname,
      piclist: picurl ? [picurl, productsOf(world)[(index + 20) % 75]!.picurl] : [],
    }));
    return pageOf(rows, call);
  },
}));
