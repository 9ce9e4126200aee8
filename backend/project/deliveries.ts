import { dayBefore } from '../clock.ts';
import type { World } from '../world.ts';

/** Doors of one kind on a delivery note. */
export interface NoteLine {
  /** The work order, by which their barcodes belong to them. */
  gongdanh: string;
  productxh: string;
  product: string;
  unit: string;
  num: number;
  price: number;
  scan_num: number;
  input_num: number;
  barcodes: string[];
}

export interface DeliveryNote {
  id: number;
  projectid: number;
  invoice_num: string;
  /** 0 = on its way, 1 = accepted, 2 = being unloaded. */
  status: 0 | 1 | 2;
  /** 0 = it may be accepted as a whole. */
  tag: 0 | 1;
  load_date: string;
  base_chin: string;
  remark: string;
  yanshou_remark: string | null;
  yanshouer: string;
  yanshou_date: string;
  lines: NoteLine[];
}

type Goods = Pick<NoteLine, 'productxh' | 'product' | 'num' | 'price'>;

const hotel: Goods = { productxh: 'FM-2100', product: '甲级防火门 2100*900 右外开', num: 5, price: 860 };
const flat: Goods = { productxh: 'RH-2050', product: '入户门 2050*960 左内开 古铜', num: 12, price: 1350 };

const digits = (value: number, count: number) => String(value).padStart(count, '0');

function makeNote(id: number, projectid: number, goods: Goods[]): DeliveryNote {
  const lines = goods.map((line, index): NoteLine => {
    const gongdanh = `27${digits(id, 4)}${index + 1}`;
    const barcodes = Array.from({ length: line.num }, (_, door) => gongdanh + digits(door + 1, 11));
    return { ...line, gongdanh, unit: '樘', scan_num: 0, input_num: 0, barcodes };
  });
  return {
    id,
    projectid,
    invoice_num: `FH2027${digits(id, 4)}`,
    status: 0,
    tag: id % 2 ? 0 : 1,
    lines,
    load_date: dayBefore(id % 28),
    base_chin: id % 3 ? '永康基地' : '武义基地',
    remark: `条码从 ${lines[0]!.barcodes[0]} 起`,
    yanshou_remark: null,
    yanshouer: '',
    yanshou_date: '',
  };
}

/** The notes that the first project begins with: enough for a second page, one in every state in front. */
const seed = () =>
  Array.from({ length: 18 }, (_, index) => {
    const note = makeNote(index + 1, 101, index % 4 ? [flat, hotel] : [hotel]);
    if (index === 2 || index > 3) accept(note, '刘芳');
    if (index === 3) note.status = 2;
    return note;
  });

/** Everything on it has come, unless its lines say otherwise. */
export function accept(note: DeliveryNote, person: string) {
  for (const line of note.lines) line.input_num = line.num;
  Object.assign(note, { status: 1, yanshouer: person, yanshou_date: dayBefore(0) });
}

/** Every delivery note. Whoever changes one changes what everybody gets. */
export const notesIn = (world: World) => world.shelf('deliveryNotes', seed);

/** Sends goods to a project, such as those of an order. */
export function deliver(world: World, projectid: number, goods: Goods[]) {
  const notes = notesIn(world);
  notes.unshift({ ...makeNote(notes.length + 1, projectid, goods), load_date: dayBefore(0) });
}
