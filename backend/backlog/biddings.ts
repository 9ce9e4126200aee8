import { dayBefore, timeBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { addressesOf } from '../order/confirm.ts';
import { people } from '../people.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inPath, inQuery } from '../terms.ts';

const stateNames = ['竞标中', '待确认', '待确认', '已确认', '已取消'];
const dealer = people.find(({ role }) => role === 'dealer')!;

const places = [
  ['浙江省', '杭州市', '余杭区'],
  ['浙江省', '金华市', '永康市'],
  ['四川省', '成都市', '锦江区'],
] as const;
const names = ['星空防盗门', '黑胡桃木门', '子母防火门', '仿铜别墅门', '静音房门'];

interface Product {
  id: number;
  /** 1 at a fixed price, 2 to whoever bids most. */
  way: number;
  /** 1 in progress, 2 finished. */
  state: number;
  unitPrice: number;
  number: number;
  [field: string]: unknown;
}

interface Bid {
  id: number;
  pid: number;
  phone: string;
  state: number;
  number: number | string;
  unitPrice: number | string;
  pidTime: string;
  [field: string]: unknown;
}

/** Of each way and state there are more than fit on a page or two. */
const products = () =>
  Array.from({ length: 60 }, (_, index): Product => {
    const way = 1 + (index % 2);
    const [province, city, country] = places[index % places.length]!;
    return {
      id: index + 1,
      way,
      state: index < 46 ? 1 : 2,
      stateText: index < 46 ? '竞标中' : '已完成',
      productName: `${names[index % names.length]} ${index + 1} 号`,
      productMsg: index % 4 === 3 ? '' : '左外开/2050×960/红古铜/全封闭门框/带猫眼',
      remark:
        index % 3
          ? ''
          : '样品展厅撤样，表面有轻微划痕，不影响使用。售出后不退不换，请在确认派单后七日内提货。',
      number: 30 + 5 * (index % 9),
      unitPrice: index === 0 ? 120.8 : way === 2 ? 100 : 260 + 20 * (index % 7),
      minimunBid: [5, undefined, 2][index % 3],
      pricerate: index === 0 ? 1.5 : way === 2 ? 1.1 : undefined,
      pricesub: way === 2 ? 5 : undefined,
      smallImg: index % 3 === 2 ? '' : ['door', 'site'][index % 2],
      detailes:
        index % 5 === 4
          ? ''
          : '<p>门扇厚度 <b>70mm</b>，门框材料 1.5mm 镀锌钢板。</p><p>仓库自提，可代办物流。</p>',
      province,
      city,
      country,
    };
  });

/** What the dealer has bid for so far: three are due for dispatch. */
const own: Record<number, number> = { 4: 0, 5: 0, 48: 1, 50: 2, 52: 1, 54: 3, 56: 4 };

function bids() {
  const others = products().flatMap(({ id, unitPrice }) =>
    Array.from({ length: id % 8 }, (_, index) => ({
      pid: id,
      phone: `139000${String(10000 + 37 * id + index)}`,
      state: 0,
      number: 1 + ((id + index) % 6),
      unitPrice: Math.ceil(1.1 * unitPrice) + 5 * index,
    })),
  );
  const dealers = Object.entries(own).map(([pid, state]) => ({
    pid: Number(pid),
    phone: dealer.phone,
    state,
    number: 4,
    unitPrice: Number(pid) === 5 ? 340 : 300,
    linkName: dealer.name,
    linkPhone: dealer.phone,
    province: '浙江省',
    city: '杭州市',
    country: '余杭区',
    address: '仓前街道文一西路 998 号 2 幢',
    remark: '',
  }));
  return [...dealers, ...others].map((bid, index): Bid => {
    const minute = String(index % 60).padStart(2, '0');
    return { ...bid, id: index + 1, pidTime: `${dayBefore(1 + (index % 18))} 10:${minute}:00` };
  });
}

/** Backlog products that dealers buy at a fixed price, or bid for. */
export const biddings = service('/biddings', { token: inQuery }, (world) => {
  const allBids = records<Bid>(world, 'bids', bids);

  const bidsOn = (pid: number) =>
    allBids
      .all()
      .filter((bid) => bid.pid === pid)
      .map((bid) => ({ ...bid, stateText: stateNames[bid.state] }));

  /** While the sale runs, who has cancelled his bid can sign up again. */
  const ownBid = ({ id, state }: Product, phone?: string) =>
    bidsOn(id).find((bid) => bid.phone === phone && !(state === 1 && bid.state === 4));

  const standing = (pid: number) => bidsOn(pid).filter(({ state }) => state !== 4);

  const offered = records<Product, object>(world, 'biddings', products, {
    search: 'key',
    filters: ['id', 'way', 'state', 'province', 'city', 'country'],
    only: (product, call) => {
      const bid = ownBid(product, call.value('phone'));
      const states: number[] | undefined = call.body.recordStates;
      return !call.value('phone') || Boolean(bid && (!states || states.includes(bid.state)));
    },
    view: (product, { person }) => {
      const bid = ownBid(product, person?.phone);
      const isDue = bid && [1, 2].includes(bid.state);
      const pictures = [0, 1, 2].map((index) => world.at(`/platform/drawing/door/${product.id + index}.jpg`));
      return {
        ...product,
        image: product.id % 4 ? pictures : pictures[0],
        summaryPrice: {
          cnt: standing(product.id).length,
          totalNumber: standing(product.id).reduce((total, { number }) => total + Number(number), 0),
          myBidRecord: bid,
        },
        ...(isDue && { cjnubber: bid.number, cjprice: bid.unitPrice }),
      };
    },
  });

  /** What is wrong with a bid; empty when nothing is. */
  function mistakeIn({ body }: Call, product: Product, before?: Bid) {
    const isOpen = product.state === 1 && (!before || before.state === 0);
    const isSame =
      before && ['number', 'unitPrice'].every((field) => String(body[field]) === String(before[field]));
    if (isSame) return '';
    if (!isOpen) return '竞标已结束，不能修改数量和金额';
    if (product.way === 1)
      return Number(body.unitPrice) === product.unitPrice ? '' : '产品价格不符，请刷新后重试';
    const least = before ? Number(before.unitPrice) : product.unitPrice * Number(product.pricerate ?? 1);
    return Number(body.unitPrice) >= Math.floor(least) ? '' : '出价低于最低竞标价格';
  }

  return {
    entry: () => ({
      url: {
        ...world.urls('/biddings'),
        viewFile: world.at('/file/api/file/view'),
        downloadFile: world.at('/file/api/file/download'),
        downloadFiles: world.at('/file/api/file/downloadFiles'),
        getOrderToken: world.at('/order/token'),
      },
    }),
    getList: offered.list,
    getRecordsDetail: (call) => {
      const rank = (bid: Bid) => (Number(call.value('pid')) % 2 ? Number(bid.number) : Number(bid.unitPrice));
      return { list: standing(Number(call.value('pid'))).sort((one, other) => rank(other) - rank(one)) };
    },
    joinOrUpdate: (call) => {
      const { body, person } = call;
      const product = offered.all().find(({ id }) => id === Number(body.pid));
      const [before] = body.id ? allBids.named(call) : [];
      if (!product || (body.id && before?.phone !== person?.phone)) return refuse('该产品不存在或已下架');
      if (!body.id && ownBid(product, person?.phone)) return refuse('您已参与该产品竞标');
      const mistake = mistakeIn(call, product, before);
      if (mistake) return refuse(mistake);
      if (before) Object.assign(before, body, { id: before.id, pid: before.pid });
      else allBids.add(call, { ...body, phone: person?.phone, state: 0, pidTime: timeBefore() });
    },
    cancelBid: (call) => {
      const [bid] = allBids.named(call);
      if (bid?.state !== 0) return refuse('当前状态不能取消');
      bid.state = 4;
    },
    confirmRecords: (call) => {
      const due = allBids.named(call).filter(({ state }) => state === 1 || state === 2);
      if (!due.length) return refuse('该竞标已处理，请刷新');
      for (const bid of due) bid.state = call.body.state;
    },
    getFileList: () => {
      const files = [
        ['door', '产品照片.jpg'],
        ['site', '产品照片.jpg'],
        ['report', '竞标须知.pdf'],
        ['prices', '积压产品清单.xlsx'],
      ].map(([fileId, fileName], index) => ({
        id: index + 1,
        fileId,
        fileName,
        createTime: `${dayBefore(20 - index)} 09:30:00`,
        fileSize: filesOf(world).get(fileId!)!.size,
      }));
      return { list: files, total: files.length };
    },
    addressIndex: on({ token: inPath, system: 'order' }, (call) => addressesOf(world).found(call)),
  };
});
