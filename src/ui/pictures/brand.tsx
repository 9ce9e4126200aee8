/*
 * Draws the two pictures that carry the mark: a small pale one and a tall launch picture. Both
 * place the same 48 unit mark by scaling its group and set the lettering beside or below it. The
 * launch picture adds a row of doors on a ground line.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { blue, faint, type Drawing } from './drawing';

/** The mark of the company, 48 wide and high: a door that stands open. */
const mark = (color: string) => (
  <>
    <Rect width={48} height={48} rx={12} fill={color} />
    <G stroke="#fff" strokeWidth={2.6} strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M10 37h28M15 37V13.5a2.5 2.5 0 0 1 2.5-2.5h13a2.5 2.5 0 0 1 2.5 2.5V37" />
    </G>
    <Path d="M15 11.5l10.5 4.2a2 2 0 0 1 1.2 1.9V38.5L15 37z" fill="#fff" />
    <Circle cx={23} cy={26.5} r={1.5} fill={color} />
  </>
);

/**
 * x is the middle of the text and y its baseline. In `launchImg` x is 187.5, half of 375.
 */
const lettering = (text: string, x: number, y: number, size: number, color: string): ReactNode => (
  <Text x={x} y={y} fontSize={size} fontWeight="600" textAnchor="middle" fill={color}>
    {text}
  </Text>
);

/**
 * Measures upwards from the ground at y 560, so a door 180 high starts at y 380 and has its knob
 * at 470. The knob sets its own fill opacity of 1, or it would inherit the faintness of the group.
 */
const door = (x: number, height: number, opacity: number) => (
  <G key={x} fill={blue} fillOpacity={opacity}>
    <Rect x={x} y={560 - height} width={56} height={height} rx={4} />
    <Circle cx={x + 45} cy={560 - height / 2} r={3} fill="#fff" fillOpacity={1} />
  </G>
);

/**
 * The scale gives the room the mark takes: 26 / 48 makes it 26 high, with 5.5 above and below in a
 * box of 37.
 */
export const brand: Record<'default_png' | 'launchImg', Drawing> = {
  default_png: {
    box: [105, 37],
    art: (
      <>
        <G x={5} y={5.5} scale={26 / 48}>
          {mark(faint)}
        </G>
        {lettering('柘岭门业', 67, 24, 15, faint)}
      </>
    ),
  },
  launchImg: {
    box: [375, 560],
    art: (
      <>
        <G x={139.5} y={120} scale={2}>
          {mark(blue)}
        </G>
        {lettering('柘岭掌册', 187.5, 262, 26, '#28314E')}
        <Path d="M0 559.5h375" stroke={blue} strokeOpacity={0.25} />
        {[
          [18, 120, 0.08],
          [88, 150, 0.14],
          [160, 180, 0.22],
          [232, 150, 0.14],
          [302, 120, 0.08],
        ].map(([x, height, opacity]) => door(x!, height!, opacity!))}
      </>
    ),
  },
};
