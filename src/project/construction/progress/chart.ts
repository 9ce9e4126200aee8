import { isDataValid } from '@/base/isDataValid';

/** As the server sends it. */
export type Quantity = number | string | null;

const numberOf = (value?: Quantity) => Math.max(0, Number(value) || 0);

/** Where the axis ends: full hundreds, above the largest quantity. */
export const scaleFor = (...quantities: (Quantity | undefined)[]) =>
  100 * Math.max(1, Math.ceil(Math.max(0, ...quantities.map(numberOf)) / 100));

/** The room that a number needs, by how many characters it has. */
const rooms = [8, 15, 22, 28, 35, 25];

function fits(value: Quantity | undefined, room: number) {
  const { length } = isDataValid(value) ? String(value) : '0';
  return room >= rooms[Math.min(length, rooms.length) - 1]!;
}

interface Quantities {
  finishNum?: Quantity;
  contactNum?: Quantity;
}

/** How long the bars of a row are in a chart of that width, and where the number of what is installed has room. */
export function barsOf({ finishNum, contactNum }: Quantities, scale: number, width: number) {
  const share = (value?: Quantity) => (Math.min(numberOf(value), scale) / scale) * width;
  const [installed, contract] = [share(finishNum), share(contactNum)];
  const place = fits(finishNum, installed)
    ? 'in'
    : fits(finishNum, contract - installed)
      ? 'beside'
      : 'behind';
  return { installed, contract, place } as const;
}
