/*
 * Holds one drawing on a 56 by 56 canvas: two white speech bubbles with eyes on a green disc.
 */
import { Circle, G, Path } from 'react-native-svg';
import type { Drawing } from './drawing';

/**
 * `x` and `y` are the centre of the left eye and `apart` is the distance between centres: 19 and 9
 * put the right one at 28. The green is that of the disc, so the eyes look like holes in the
 * white.
 */
const eyes = (x: number, y: number, apart: number, radius: number) => (
  <G fill="#1AAD19">
    <Circle cx={x} cy={y} r={radius} />
    <Circle cx={x + apart} cy={y} r={radius} />
  </G>
);

/**
 * Order matters in the art: the second bubble is painted over the first, and its green outline
 * separates the two.
 */
export const account: Record<'weixlogin', Drawing> = {
  weixlogin: {
    box: [56, 56],
    art: (
      <>
        <Circle cx={28} cy={28} r={28} fill="#1AAD19" />
        <Path
          d="M23.5 14C16 14 10 19 10 25.200c0 3.500 1.900 6.600 5 8.700l-1.200 3.900 4.600-2.400c1.600.5 3.300.8 5.100.8 7.500 0 13.500-5 13.500-11S31 14 23.500 14z"
          fill="#fff"
        />
        {eyes(19, 22.5, 9, 1.7)}
        <Path
          d="M34.500 24.500C28.100 24.500 23 28.700 23 34s5.100 9.500 11.500 9.500c1.500 0 2.900-.2 4.200-.6l3.800 2-1-3.300C44.200 39.900 46 37.100 46 34c0-5.300-5.100-9.500-11.500-9.500z"
          fill="#fff"
          stroke="#1AAD19"
          strokeWidth={1.6}
        />
        {eyes(30.7, 32, 7.6, 1.4)}
      </>
    ),
  },
};
