import { dayBefore, timeBefore } from '../clock.ts';
import type { OrderLine } from '../../src/order/records.ts';
import type { PlanDetailRecord, PlanLine } from '../../src/shipping/records.ts';
import type { Call } from '../call.ts';
import { ordersOf, type DemoOrder } from '../order/orders.ts';
import type { World } from '../world.ts';
import { departmentOf } from './drops.ts';

/** A saved plan. Whoever waits for its doors sees it as a waybill. */
export interface DemoPlan extends PlanDetailRecord {
  jhdId: string;
  invoiceNum: string;
  status: number;
  detailsList: PlanLine[];
  /** The `uid` of the dealer who sees it beside the staff. */
  dealer: string;
  /** When it was saved, after the demo began. */
  madeAt?: string;
}

export const planStates: Record<number, string> = {
  1: '已制单',
  2: '找车中',
  3: '待资金审核',
  4: '资金已审核',
  5: '资金未通过',
  6: '待补客户',
  7: '已装车',
};

/** A line of an order as shipping calls it. */
export const planLineOf = (order: DemoOrder, line: OrderLine): PlanLine => ({
  orderNo: order.oea01,
  orderItem: line.oeb03,
  oebLot: line.oeb_lot,
  field: order.door_type_name,
  baseName: order.base as string,
  module: order.door_type_name,
  proid: Number(line.oeb_lot?.slice(2)) || 0,
  unitCube: 0.18,
  remark: '',
  deficiency: Number(line.amount) - Number(line.instorenum),
  originPrice: Number(line.oeb13),
  specs: line.guige,
  productName: `${line.menkuang} ${line.huase}`,
  designColor: line.huase,
  spec: line.guige,
  openTo: line.kaixiang,
  doorFrame: line.menkuang,
  hinge: line.jiaolian,
  surfaceDeal: line.biaomcl,
  surfaceRequirements: '哑光',
  lockHandleInfo: '智能锁把',
  assemblyDate: line.instoredate as string,
});

/** The attributes of a line, by which it is shown in full. */
export const lineHeader = [
  { headerName: '花色', field: 'designColor' },
  { headerName: '规格', field: 'spec' },
  { headerName: '开向', field: 'openTo' },
  { headerName: '门框', field: 'doorFrame' },
  { headerName: '铰链', field: 'hinge' },
  { headerName: '表面方式', field: 'surfaceDeal' },
  { headerName: '表面要求', field: 'surfaceRequirements' },
  { headerName: '锁把', field: 'lockHandleInfo' },
  { headerName: '发货数', field: '' },
  { headerName: '货款', field: '' },
];

const trucks = ['9.6米高栏', '6.8米厢式', '13米平板'];

/** What leaves the factory of an order: what was loaded, or half of what is finished. */
const shippedOf = ({ state }: DemoOrder, { outstorenum, instorenum }: OrderLine) =>
  state === '4' ? Math.ceil(Number(instorenum) / 2) : Number(outstorenum);

function planOf(order: DemoOrder, index: number): DemoPlan {
  const detailsList = order.lines.map((line) => ({
    ...planLineOf(order, line),
    deliveryNumber: shippedOf(order, line),
    availableDeliveryNumber: Number(line.instorenum),
    settlementPrice: Number(line.oeb13),
  }));
  return {
    jhdId: `jhd${index + 1}`,
    invoiceNum: `FH${2027010100 + index}`,
    status: order.state === '4' ? [1, 2, 3, 4, 6, 5, 3][index % 7]! : 7,
    isFitting: 0,
    detailsList,
    dealer: order.dealer,
    customerName: order.customer_name,
    customer: [{ id: index + 1, customerName: order.customer_name, linkman: '王建国' }],
    secondCustomer: index % 2 ? '' : '城西门店',
    address: [
      {
        linkman: '王建国',
        telphone: '13800000041',
        province: '浙江省',
        city: '杭州市',
        county: '余杭区',
        street: '良渚街道 88 号',
      },
      ...(index % 3
        ? []
        : [{ linkman: '李秀英', telphone: '13800000042', province: '浙江省', city: '湖州市' }]),
    ],
    area: '浙江片区',
    deptName: departmentOf(order.customer_name).deptName,
    loadDate: String(order.lines[0]!.outstoredate || dayBefore(index - 12)),
    arriveDate: '08:30:00',
    findCarRemark: '高栏车',
    findCarNum: 1,
    trunkId: (index % 3) + 1,
    trunkType: trucks[index % 3],
    driverName: '何师傅',
    driverTel: '13800000051',
    licensePlate: `浙G${52300 + index}`,
    isCarFollowing: index % 4 === 1 ? '是' : '否',
    fromDetail: order.base as string,
    unloadAddress: '一处卸货',
    freightPayType: '到付',
    ...totalsOf(detailsList),
  };
}

export function totalsOf(lines: PlanLine[]) {
  const sum = (each: (line: PlanLine) => number) => lines.reduce((total, line) => total + each(line), 0);
  const pieces = ({ deliveryNumber }: PlanLine) => Number(deliveryNumber);
  return {
    totalWeight: (sum(pieces) * 0.06).toFixed(2),
    totalCube: sum((line) => pieces(line) * Number(line.unitCube ?? 0)).toFixed(2),
    totalAmount: sum(pieces),
    totalGoodsFee: sum((line) => pieces(line) * Number(line.settlementPrice ?? line.originPrice ?? 0)),
    totalDeficiency: sum(({ deficiency }) => Number(deficiency ?? 0)),
  };
}

/** A plan of fittings alone, for whoever gets the doors of another one. */
function fittingPlanOf(doors: DemoPlan, index: number): DemoPlan {
  const { customerName, fromDetail, deptName, area } = doors;
  const [numbers, unitPrice] = [20, 86];
  const fitting = { deliveryTypeName: '锁具', deliveryBaseDataName: '霸王锁 30*240', unit: '把', unitPrice };
  return {
    ...doors,
    ...totalsOf([]),
    jhdId: `jhd${index + 1}`,
    invoiceNum: `FH${2027010100 + index}`,
    status: 1,
    isFitting: 1,
    detailsList: [],
    totalAmount: numbers,
    totalGoodsFee: numbers * unitPrice,
    partInfo: {
      proBaseName: fromDetail,
      fromDetail,
      deptName,
      area,
      resultList: [{ ...fitting, customerName, numbers, purposeText: '售后更换' }],
      allAmount: numbers * unitPrice,
    },
  };
}

/** What the dealer has on his account, and what of it is free. */
export const balances = { balance: 286500.5, availableBalance: 198200 };

/** Every saved plan, the newest first. Whoever changes one changes what all screens show. */
export const plansOf = (world: World) =>
  world.shelf('plans', () => {
    const doors = ordersOf(world)
      .filter(({ lines }) => lines.some(({ instorenum }) => instorenum))
      .map(planOf);
    return [...doors, ...doors.slice(0, 2).map((plan, index) => fittingPlanOf(plan, doors.length + index))];
  });

/** The plans that a user sees: the staff all, a dealer his own. */
export const visiblePlans = (world: World, { person }: Call) =>
  plansOf(world).filter(({ dealer }) => person?.role === 'staff' || dealer === person?.uid);

/** How many doors of a work order travel with plans already. */
export const plannedOf = (world: World, lot?: string) =>
  plansOf(world)
    .flatMap(({ detailsList }) => detailsList)
    .filter(({ oebLot }) => oebLot === lot)
    .reduce((total, { deliveryNumber }) => total + Number(deliveryNumber), 0);

/** Saves a new plan in front of the others. */
export function addPlan(world: World, { person }: Call, fields: Partial<DemoPlan>) {
  const plans = plansOf(world);
  const number = plans.length + 1;
  const plan: DemoPlan = {
    isFitting: 0,
    status: 1,
    detailsList: [],
    dealer: person?.role === 'dealer' ? person.uid : '',
    ...fields,
    madeAt: timeBefore(),
    jhdId: `jhd${number}`,
    invoiceNum: `FH${2027010100 + number}`,
  };
  plans.unshift(plan);
  return plan;
}
