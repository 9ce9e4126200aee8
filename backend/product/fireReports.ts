import type { World } from '../world.ts';
import { on, service } from '../service.ts';
import { inQuery } from '../terms.ts';

const bases = [
  { productBaseId: 'B1', productBaseText: '永康生产基地' },
  { productBaseId: 'B2', productBaseText: '成都生产基地' },
];

/** The attributes of a fire door in the order in which they are chosen. */
const attributes = {
  productClass: ['钢质隔热防火门', '木质隔热防火门'],
  menshanhu: ['50mm', '55mm'],
  menshancz: ['冷轧钢', '镀锌钢'],
  fhjibie: ['甲级', '乙级', '丙级'],
  menshanType: ['单扇', '双扇'],
  menkuangType: ['单槽框', '双槽框'],
};

type Door = Record<keyof typeof attributes, string>;

/** Wooden doors are thick, and steel of grade 3 comes single only. */
const exists = ({ productClass, menshanhu, fhjibie, menshanType }: Door) =>
  !(productClass === '木质隔热防火门' && menshanhu === '50mm') &&
  !(fhjibie === '丙级' && menshanType === '双扇');

const doors = Object.entries(attributes)
  .reduce<Partial<Door>[]>(
    (made, [key, values]) => made.flatMap((door) => values.map((value) => ({ ...door, [key]: value }))),
    [{}],
  )
  .filter((door) => exists(door as Door)) as Door[];

const keys = Object.keys(attributes) as (keyof Door)[];

const reportOf = (world: World, index: number) => {
  const qualifyTypeNo = `国消检（2026）第 ${1000 + index} 号`;
  // One was never scanned; another lies where only the maker's own net reaches it.
  if (index % 10 === 3) return { qualifyTypeNo };
  const folder = index % 10 === 4 ? '/internal/pdf/' : '/h5/file/id/';
  return { qualifyTypeNo, url: world.at(`${folder}report.pdf`) };
};

/** The inspection reports of fire doors. */
export const fireReports = service('/platform/fireReports', { token: inQuery }, (world) => ({
  entry: () => ({ data: bases, urls: world.urls('/platform/fireReports') }),

  getParamVule: ({ value }) => {
    const fitting = doors.filter((door) => keys.every((key) => !value(key) || value(key) === door[key]));
    const next = keys.find((key) => !value(key));
    return next ? { [next]: [...new Set(fitting.map((door) => door[next]))] } : {};
  },

  getFireQualilfyType: on({ token: inQuery, values: ['query', 'body'] }, ({ value }) => {
    const size = Number(value('rows'));
    const start = (Number(value('page')) - 1) * size;
    const count = value('menkuangType') ? 8 : 26;
    const list = Array.from({ length: count }, (_, index) => reportOf(world, index)).slice(
      start,
      start + size,
    );
    return { list, total: count };
  }),
}));
