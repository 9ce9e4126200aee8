/*
 * Draws three line icons, each in one colour on a pale disc of that same colour. `product`
 * supplies the disc and the pen, and the shapes handed to it inherit outline, width and round ends
 * from its group, so they carry only geometry.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/** What is repaired, on a round ground; it is drawn on 24 by 24. */
const product = (colour: string, art: ReactNode): Drawing => ({
  box: [50, 50],
  art: (
    <>
      <Circle cx={25} cy={25} r={25} fill={colour} fillOpacity={0.12} />
      <G
        transform="translate(11 11) scale(1.17)"
        fill="none"
        stroke={colour}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {art}
      </G>
    </>
  ),
});

/**
 * The sill runs from 3 to 21, which the group turns into 11 + 3 × 1.17 = 14.51 and 11 + 21 × 1.17
 * = 35.57: centred on the disc's 25.
 */
const aftersaledoor = product(
  blue,
  <>
    <Path d="M3 21.5h18" />
    <Rect x={6} y={2.5} width={12} height={19} rx={1} />
    <Rect x={9} y={5.5} width={6} height={5} />
    <Path d="M15.2 13.5v2" />
  </>,
);

const aftersaledoorpei = product(
  '#FFA74A',
  <>
    <Rect x={6} y={2} width={8} height={20} rx={2} />
    <Circle cx={10} cy={6.5} r={1.6} />
    <Path d="M10 12.5h9.5M10 16.5v2" />
  </>,
);

/**
 * Only the top sheet is a closed diamond. The two below it, each 4 units further down, are open
 * lines that show just the front edges.
 */
const aftersaledoormiddle = product(
  '#2BB673',
  <>
    <Path d="M4 8.5 12 4l8 4.5-8 4.5z" />
    <Path d="m4 12.5 8 4.5 8-4.5M4 16.5 12 21l8-4.5" />
  </>,
);

/** The kinds of products whose cases the after-sales takes. */
export const aftersale = { aftersaledoor, aftersaledoorpei, aftersaledoormiddle };
