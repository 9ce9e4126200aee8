/*
 * Draws the pictures of the sample screens. One `door` element is reused at several sizes by
 * moving and scaling the group around it, `round` sets a filled glyph on a pale disc, and `tab`
 * makes the white shapes under the tabs.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/**
 * Shared by the door leaf and the date icon.
 */
const orange = '#FFA74A';

/** A door with its frame, 24 wide and 36 high. */
const door = (
  <>
    <Path d="M0 36V2a2 2 0 0 1 2-2h20a2 2 0 0 1 2 2v34h-3V3H3v33z" fill="#C77A1F" />
    <Rect x={3} y={3} width={18} height={33} fill={orange} />
    <G fill="#fff" fillOpacity={0.45}>
      <Rect x={6} y={6.5} width={5} height={11} rx={1} />
      <Rect x={13} y={6.5} width={5} height={11} rx={1} />
      <Rect x={6} y={21} width={5} height={11} rx={1} />
      <Rect x={13} y={21} width={5} height={11} rx={1} />
    </G>
    <Circle cx={18.8} cy={19.2} r={1.1} fill="#fff" />
  </>
);

/**
 * The door is 24 wide in a box of 36, so a shift of 6 centres it.
 */
const sample_icon: Drawing = {
  box: [36, 36],
  art: <G transform="translate(6 0)">{door}</G>,
};

/** On a round ground; the glyph is drawn on 24 by 24. */
const round = (color: string, glyph: string): Drawing => ({
  box: [40, 40],
  art: (
    <>
      <Circle cx={20} cy={20} r={20} fill={color} fillOpacity={0.15} />
      <Path d={glyph} transform="translate(8 8)" fill={color} />
    </>
  ),
});

/**
 * Filled outlines, not strokes, on a 24 by 24 sheet.
 */
const person = 'M12 3a4.500 4.500 0 1 1 0 9 4.500 4.500 0 0 1 0-9zM3.500 21a8.500 7.500 0 0 1 17 0z';
/**
 * The last part runs against the direction of the outer outline, which leaves the page of the
 * calendar open; drawn the other way round it would be filled.
 */
const calendar =
  'M7 2h2v3h6V2h2v3h3a1 1 0 0 1 1 1v14a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1h3zM5 10v9h14v-9z';

/** Rings of light behind the head of a record. */
const sample_detail_top: Drawing = {
  box: [375, 180],
  cover: true,
  art: (
    <G fill="none" stroke="#fff">
      <Circle cx={330} cy={20} r={110} strokeWidth={26} strokeOpacity={0.22} />
      <Circle cx={330} cy={20} r={60} strokeWidth={14} strokeOpacity={0.22} />
      <Circle cx={20} cy={160} r={70} strokeWidth={20} strokeOpacity={0.18} />
    </G>
  ),
};

/** Sample doors on their stand. */
const sample_detail: Drawing = {
  box: [110, 68],
  art: (
    <>
      <G transform="translate(6 19.4) scale(1.35)" opacity={0.55}>
        {door}
      </G>
      <G transform="translate(70 19.4) scale(1.35)" opacity={0.55}>
        {door}
      </G>
      <G transform="translate(34 3.2) scale(1.8)">{door}</G>
    </>
  ),
};

/** Under the chosen tab of three: white, and slanted towards the others. */
const tab = (shape: string): Drawing => ({
  box: [120, 44],
  stretch: true,
  art: <Path d={shape} fill="#fff" />,
});

/**
 * The tab shapes span the full 120 by 44 box, and a slanted side takes 24 of the width: 14 for the
 * slope and 10 for the curve. The outer tabs are straight at the outer edge, and the middle one
 * slants on both sides.
 */
export const sample = {
  sample_icon,
  sample_operator: round(blue, person),
  sample_date: round(orange, calendar),
  sample_detail_top,
  sample_detail,
  sample_tab_left: tab('M0 44V8a8 8 0 0 1 8-8h88c6 0 8 3 10 8l14 36z'),
  sample_tab_mid: tab('M0 44L14 8c2-5 4-8 10-8h72c6 0 8 3 10 8l14 36z'),
  sample_tab_right: tab('M0 44L14 8c2-5 4-8 10-8h88a8 8 0 0 1 8 8v36z'),
};
