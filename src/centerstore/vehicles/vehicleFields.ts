import { isDataValid } from '@/base/isDataValid';
import { checkCarFormat } from '@/base/tools/checks';
import type { Row } from '@/ui/form/rows';
import type { VehicleRecord } from './vehicleRecords';

type FormRow = Row<VehicleRecord>;

export type VehicleKind = 'carInfo' | 'carKMs' | 'carFee';

/** Where a record holds its plate. */
export const PlateNumber = {
  carInfo: 'vehicleInformation',
  carKMs: 'licensePlate',
  carFee: 'licensePlate',
} as const satisfies Record<VehicleKind, keyof VehicleRecord>;

/** Rows of a form that only its screen can make. */
export interface OwnRows {
  vehicleType: FormRow;
  vehicleSource: FormRow;
}

/** Kilometres and costs are kept as they were typed. */
const decimals = 9;

const empty = (title: string) => `${title}不能为空！`;
const asked = (title: string) => ({ title, missing: empty(title) });

const noOffice = ({ deptName }: VehicleRecord) => !isDataValid(deptName) && '请先选择网点';

const office = ({ deptName }: VehicleRecord, cleared: Partial<VehicleRecord>): FormRow => ({
  ...asked('网点'),
  kind: 'choice',
  field: 'deptId',
  text: deptName,
  filled: isDataValid(deptName),
  from: { url: 'getofficelist', post: true, searchKey: 'keyword' },
  label: 'label',
  keeps: 'value',
  follows: (_, chosen) => ({ ...cleared, deptName: chosen.label }),
});

const day: FormRow = { ...asked('日期'), kind: 'date', field: 'lastUpdateDate' };

/** The plate and the driver of a trip; of a hired vehicle they can be typed, too. */
const vehicle = (record: VehicleRecord, free: boolean): [plate: FormRow, driver: FormRow] => {
  const { deptId, licensePlate } = record;
  return [
    {
      ...asked('车牌号'),
      kind: 'choice',
      field: 'licensePlate',
      from: { url: 'getvehiclelist', params: { deptId }, searchKey: 'keyword' },
      label: 'label',
      keeps: 'label',
      free,
      locked: noOffice(record),
      follows: () => ({ vehicleDriver: '' }),
    },
    {
      ...asked('驾驶员'),
      kind: 'choice',
      field: 'vehicleDriver',
      from: { url: 'getdriverlist', params: { deptId, licensePlate }, searchKey: 'keyword' },
      label: 'label',
      keeps: 'label',
      free,
      locked: noOffice(record) || (!isDataValid(licensePlate) && '请先选择车牌号'),
    },
  ];
};

/** The rows of a form by the kind of its record, and what a list shows of it. */
export const vehicleFields = {
  carInfoViews: ({ vehicleInformation }: VehicleRecord, own: OwnRows): FormRow[] => [
    own.vehicleType,
    own.vehicleSource,
    {
      ...asked('车牌信息'),
      kind: 'text',
      field: 'vehicleInformation',
      wrong:
        vehicleInformation?.trim() !== '无' &&
        !checkCarFormat(vehicleInformation) &&
        '输入的车牌号格式不正确',
    },
    { kind: 'text', title: '车型', field: 'vehicleModel', required: false },
    { kind: 'text', title: '车厢', field: 'vehicleCarriage', required: false },
    { kind: 'text', title: '驾驶员', field: 'vehicleDriver', required: false },
  ],

  carKMsViews: (record: VehicleRecord): FormRow[] => {
    const [plate, driver] = vehicle(record, false);
    return [
      office(record, { licensePlate: '', vehicleDriver: '', routeName: '', routeId: '' }),
      day,
      plate,
      { ...asked('车次'), kind: 'number', field: 'tripNumber' },
      driver,
      { ...asked('出车时间'), kind: 'date', field: 'departureTime', time: true },
      { ...asked('收车时间'), kind: 'date', field: 'arrivalTime', time: true },
      { ...asked('出车公里数'), kind: 'number', field: 'departureMileage', decimals },
      { ...asked('收车公里数'), kind: 'number', field: 'arrivalMileage', decimals },
      {
        ...asked('配送路线'),
        kind: 'choice',
        field: 'routeId',
        text: record.routeName,
        filled: isDataValid(record.routeName),
        from: { url: 'getroutelist', params: { deptId: record.deptId }, searchKey: 'keyword' },
        label: 'label',
        keeps: 'value',
        locked: noOffice(record),
        follows: (_, route) => ({ routeName: route.label }),
      },
      { kind: 'heading', title: '票数' },
      {
        kind: 'lines',
        field: 'ticketList',
        line: { parkName: '', ticketNumber: '' },
        add: '添加托运园区',
        clears: true,
        rows: (_, position) => {
          const line = (title: string) => ({
            title,
            hint: `输入${title}`,
            missing: `第${position + 1}项${empty(title)}`,
          });
          return [
            { ...line('托运园区/乡镇'), kind: 'text', field: 'parkName' },
            { ...line('票数'), kind: 'number', field: 'ticketNumber', unit: '票' },
          ];
        },
      },
    ];
  },

  carFeeViews: (record: VehicleRecord): FormRow[] => [
    office(record, { licensePlate: '', vehicleDriver: '' }),
    day,
    ...vehicle(record, true),
    { kind: 'heading', title: '车次/费用金额' },
    {
      kind: 'lines',
      field: 'numCostlist',
      line: { tripNumber: '', cost: '' },
      add: '添加车次',
      clears: true,
      rows: (_, position) => [
        { ...asked(`车次${position + 1}`), hint: '输入车次', kind: 'text', field: 'tripNumber' },
        { ...asked(`金额${position + 1}`), hint: '输入金额', kind: 'number', field: 'cost', decimals },
      ],
    },
  ],

  // The blanks give these titles the width of the others.
  carInfoListField: [
    ['车辆类型', 'vehicleType'],
    ['车辆来源', 'vehicleSource'],
    ['车型', 'vehicleModel'],
    ['车       辆', 'vehicleInformation'],
    ['驾  驶  员', 'vehicleDriver'],
  ],
  carKMsListField: [
    ['车次', 'tripNumber'],
    ['日期', 'lastUpdateDate'],
    ['网点', 'deptName'],
  ],
  carFeeListField: [
    ['日期', 'lastUpdateDate'],
    ['驾驶员', 'vehicleDriver'],
    ['网点', 'deptName'],
  ],
} as const;
