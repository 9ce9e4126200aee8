/*
 * Draws what is shown in place of a missing picture or an empty list. `onGround` makes the pale
 * ones that fill their place, with line art that inherits its stroke, and `door` supplies lines
 * for two of them. The ground is three times the box in both directions and starts one box to the
 * left and above, so it still covers places of other proportions. The line width is the box width
 * divided by 65, about 1.5 for a box of 100.
 */
import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { blue, faint, ground, type Drawing } from './drawing';

/** Lines on a pale ground that fills its place. */
const onGround = (width: number, height: number, lines: ReactNode): Drawing => ({
  box: [width, height],
  cover: true,
  art: (
    <>
      <Rect x={-width} y={-height} width={3 * width} height={3 * height} fill={ground} />
      <G stroke={faint} strokeWidth={width / 65} strokeLinecap="round" strokeLinejoin="round" fill="none">
        {lines}
      </G>
    </>
  ),
});

/** A door with two panels and a handle, standing in its frame. */
const door = (x: number, y: number, width: number, height: number, handleAtLeft = false) => (
  <>
    <Rect x={x} y={y} width={width} height={height} rx={1.5} />
    <Rect x={x + 6} y={y + 6} width={width - 12} height={height * 0.42} rx={1} />
    <Rect x={x + 6} y={y + height * 0.62} width={width - 12} height={height * 0.38 - 6} rx={1} />
    <Path d={`M${handleAtLeft ? x + 3.5 : x + width - 3.5} ${y + height * 0.54}v4`} />
  </>
);

/**
 * The doors are placed by hand in the middle of their box. In `door_nodata_width` the leaves meet
 * at x 45, since 21 + 24 = 45, and the second has its handle on the left, so the handles sit at
 * 41.5 and 48.5 on both sides of the seam. `no_png` and `nodata` do not use `onGround`: they bring
 * their own colours and are shown whole.
 */
export const placeholders = {
  load_bg: onGround(
    100,
    100,
    <>
      <Rect x={33} y={36} width={34} height={28} rx={4} />
      <Circle cx={42.5} cy={45} r={2.5} />
      <Path d="M35 61l9.5-9 6 5.5 6.5-7.5 9 9.5" />
    </>,
  ),
  default_no1: onGround(
    100,
    100,
    <Path d="M30 33h34v30a5 5 0 0 0 5 5H36a6 6 0 0 1-6-6zM64 43h8v20a4 4 0 0 1-8 0M37 41h20v9H37zM37 56h20M37 61h13" />,
  ),
  jiyaList_small_img: onGround(
    100,
    100,
    <Path d="M50 31l18 9.5v19L50 69l-18-9.5v-19zM32 40.5L50 50l18-9.5M50 50v19M41 35.7l18 9.5v6" />,
  ),
  door_nodata_width: onGround(
    90,
    60,
    <>
      {door(21, 9, 24, 42)}
      {door(45, 9, 24, 42, true)}
    </>,
  ),
  door_nodata_height: onGround(50, 100, door(9, 16, 32, 68)),

  no_png: {
    box: [48, 48],
    art: (
      <>
        <Circle cx={24} cy={24} r={24} fill="#EDF3FC" />
        <G fill="#A9C8F3">
          <Rect x={14} y={14} width={8.5} height={8.5} rx={2} />
          <Rect x={25.5} y={14} width={8.5} height={8.5} rx={2} />
          <Rect x={14} y={25.5} width={8.5} height={8.5} rx={2} />
          <Circle cx={29.75} cy={29.75} r={4.25} />
        </G>
      </>
    ),
  },
  nodata: {
    box: [100, 100],
    art: (
      <>
        <Ellipse cx={50} cy={86} rx={36} ry={6} fill="#E6EDF7" />
        <Path d="M24 45l10-13h32l10 13z" fill="#A9C8F3" />
        <Path d="M24 45h52v35a4 4 0 0 1-4 4H28a4 4 0 0 1-4-4z" fill="#D5E4FA" />
        <Path d="M24 45h17l4 9h10l4-9h17v4H61.5l-4 9h-15l-4-9H24z" fill="#BCD4F6" />
        <Path d="M42 71h16" stroke="#9DBFF2" strokeWidth={3} strokeLinecap="round" />
        <G fill={blue} fillOpacity={0.35}>
          <Circle cx={50} cy={17} r={2.6} />
          <Circle cx={66} cy={24} r={1.6} />
          <Circle cx={35} cy={23} r={1.8} />
        </G>
      </>
    ),
  },
};
