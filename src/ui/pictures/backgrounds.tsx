/*
 * Builds the wide backdrops as plain data: each entry of the exported table is a box size with the
 * shapes to paint in it. `full` makes the entries that fill their place and may be cropped, laying
 * a flat ground first and the art above it. `linear_write` goes another way: it is stretched, and
 * it has no ground, so whatever lies behind it shows through. The faint white shapes get their
 * strength from `light`, and where two of them overlap the white grows stronger.
 */
import { useId, type ReactNode } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/**
 * SVG paints in order, so the ground has to come before the art or it would hide it. The ground
 * has the size of the box and leaves no gap at the edges. The art may run past the box: in
 * `customer_xq` a circle at x 318 with radius 104 reaches x 422 on a sheet 375 wide.
 */
const full = (width: number, height: number, ground: string, art: ReactNode): Drawing => ({
  box: [width, height],
  cover: true,
  art: (
    <>
      <Rect width={width} height={height} fill={ground} />
      {art}
    </>
  ),
});

/**
 * Made to be spread into a shape or a group; shapes inside a group inherit both values. It sets
 * the opacity of the fill alone, so a stroke on the same shape keeps its own strength.
 */
const light = (opacity: number) => ({ fill: '#fff', fillOpacity: opacity });

/** Shelves with boxes under a roof. */
const warehouse = (
  <G>
    <Path d="M205 96l70-34 70 34v72H205z" {...light(0.14)} />
    <Path d="M200 98l75-37 75 37" stroke="#fff" strokeOpacity={0.5} strokeWidth={5} fill="none" />
    <Path d="M222 132h106M222 166h106" stroke="#fff" strokeOpacity={0.45} strokeWidth={3} />
    <G {...light(0.7)}>
      <Rect x={228} y={110} width={20} height={20} rx={2} />
      <Rect x={252} y={116} width={26} height={14} rx={2} />
      <Rect x={300} y={106} width={22} height={24} rx={2} />
      <Rect x={234} y={144} width={30} height={20} rx={2} />
      <Rect x={270} y={148} width={18} height={16} rx={2} />
      <Rect x={292} y={142} width={28} height={22} rx={2} />
    </G>
  </G>
);

/**
 * `ywprojectshare` stands these on the lower edge of its 170 high box by drawing from y = 170 -
 * height: the tallest, 118 high, starts at y 52. Some neighbours overlap on purpose of depth, as
 * the first ends at x 184 and the second begins at 176. The x also serves as the React key, so it
 * must differ in each row. The dashed window lines at x 256 and 268 are placed for the row that
 * spans 246 to 280.
 */
const buildings: [x: number, width: number, height: number, opacity: number][] = [
  [150, 34, 60, 0.14],
  [176, 30, 96, 0.2],
  [214, 44, 72, 0.16],
  [246, 34, 118, 0.26],
  [288, 40, 84, 0.2],
  [322, 36, 104, 0.16],
];

/** A browser looks for the gradient in the whole page, so each has a name of its own. */
function CornerLight() {
  // The same name goes into the gradient and into the `url(#...)` of the rectangle; if they
  // differ, the fill finds nothing. A hook needs a component, which is why this light is not a
  // plain element like `warehouse`.
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0.5" y2="0.5">
          <Stop offset="0" stopColor="#fff" stopOpacity={0.35} />
          <Stop offset="1" stopColor="#fff" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={100} height={100} fill={`url(#${id})`} />
    </>
  );
}

/** Light that falls into the upper left corner of a coloured page, and has faded at the other edges. */
const linear_write: Drawing = { box: [100, 100], stretch: true, art: <CornerLight /> };

/**
 * The keys are the names by which `pictures.ts` fetches these drawings, so a rename has to be made
 * in both. Sizes inside an entry depend on its box: the wave of `customer_xq` ends at y 160 and
 * goes down 60 to reach 220, and the floor of `invoicing_head` starts at y 168, where the
 * warehouse walls end, and fills the last 22.
 */
export const backgrounds = {
  linear_write,
  customer_xq: full(
    375,
    220,
    blue,
    <>
      <Circle cx={318} cy={26} r={104} {...light(0.1)} />
      <Circle cx={36} cy={206} r={88} {...light(0.08)} />
      <Path d="M0 176c70-34 142-30 210-8s116 20 165-8v60H0z" {...light(0.1)} />
    </>,
  ),
  customer_ye: full(
    375,
    220,
    '#4A8FF2',
    <G fill="none" stroke="#fff">
      <Circle cx={322} cy={62} r={54} strokeOpacity={0.16} strokeWidth={16} />
      <Circle cx={254} cy={152} r={30} strokeOpacity={0.12} strokeWidth={10} />
      <Circle cx={28} cy={196} r={62} strokeOpacity={0.1} strokeWidth={18} />
      <Path
        d="M306 44l16 20 16-20M322 64v26M308 68h28M308 78h28"
        strokeOpacity={0.22}
        strokeWidth={5}
        strokeLinecap="round"
      />
    </G>,
  ),
  witebg: full(
    375,
    160,
    '#fff',
    <G fill={blue}>
      <Circle cx={330} cy={20} r={90} fillOpacity={0.07} />
      <Circle cx={270} cy={150} r={60} fillOpacity={0.05} />
      <Circle cx={20} cy={140} r={80} fillOpacity={0.05} />
    </G>,
  ),
  invoicing_head: full(
    375,
    190,
    blue,
    <>
      <Circle cx={60} cy={30} r={90} {...light(0.08)} />
      <Circle cx={150} cy={190} r={60} {...light(0.06)} />
      {warehouse}
      <Rect y={168} width={375} height={22} {...light(0.12)} />
    </>,
  ),
  ywprojectshare: full(
    375,
    170,
    blue,
    <>
      <Circle cx={70} cy={20} r={90} {...light(0.08)} />
      {buildings.map(([x, width, height, opacity]) => (
        <Rect key={x} x={x} y={170 - height} width={width} height={height} rx={3} {...light(opacity)} />
      ))}
      <Path
        d="M256 66v88M268 66v88"
        stroke="#fff"
        strokeOpacity={0.4}
        strokeWidth={4}
        strokeDasharray="6 8"
      />
    </>,
  ),
  ywproject_bg: full(
    375,
    812,
    '#EAF2FE',
    <>
      <Circle cx={340} cy={90} r={170} fill={blue} fillOpacity={0.07} />
      <Circle cx={20} cy={720} r={210} fill={blue} fillOpacity={0.06} />
      <Path d="M90 512h195" stroke="#A9C8F3" strokeWidth={4} strokeLinecap="round" />
      <Rect x={130} y={300} width={115} height={212} rx={8} fill="#A9C8F3" />
      <Rect x={139} y={309} width={97} height={203} rx={4} fill="#fff" />
      <G fill="#EAF2FE">
        <Rect x={152} y={323} width={71} height={74} rx={3} />
        <Rect x={152} y={433} width={71} height={64} rx={3} />
      </G>
      <Rect x={176} y={404} width={23} height={19} rx={4} fill={blue} />
      <Path d="M181 404v-5a6.5 6.5 0 0 1 13 0v5" stroke={blue} strokeWidth={3.5} fill="none" />
    </>,
  ),
  unloginhead: full(
    375,
    220,
    blue,
    <>
      <Circle cx={338} cy={24} r={98} {...light(0.12)} />
      <Circle cx={22} cy={92} r={74} {...light(0.1)} />
      <Path d="M0 182c80-26 150-18 214-2s112 14 161-6v46H0z" {...light(0.16)} />
    </>,
  ),
};
