/*
 * Draws the wide pages that go around an album's products, and a square tile that says there is no
 * picture yet. `page` lays a ground and paints the art over it, while `door` and `words` supply
 * the repeated shapes and texts in the units of the box they stand in. Later elements cover
 * earlier ones, so large shapes come before doors and texts. The tile has a smaller box of its own
 * and passes a smaller scale and text size to the same helpers.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { blue, faint, ground, type Drawing } from './drawing';

/**
 * Also the colour of texts that name none, so texts on a blue ground have to pass a light one.
 */
const dark = '#22406F';
const pale = '#EAF2FD';

/**
 * The ground has to stay the first child, or it would hide the art. `Picture` takes the
 * proportions from the box: 500 wide gives 500 × 720 / 1000 = 360 high.
 */
const page = (art: ReactNode, colour = '#fff'): Drawing => ({
  box: [1000, 720],
  art: (
    <>
      <Rect width={1000} height={720} fill={colour} />
      {art}
    </>
  ),
});

/** A door in its frame, 200 wide and 400 high. */
const door = (x: number, y: number, colour: string, scale = 1) => (
  <G x={x} y={y} scale={scale}>
    <Rect width={200} height={400} rx={6} fill={colour} />
    <G fill="none" stroke="#fff" strokeOpacity={0.55} strokeWidth={5}>
      <Rect x={28} y={30} width={144} height={150} rx={4} />
      <Rect x={28} y={210} width={144} height={160} rx={4} />
    </G>
    <Rect x={178} y={190} width={9} height={44} rx={4.5} fill="#fff" />
  </G>
);

interface Words {
  x: number;
  /**
   * The baseline, not the top: the digits of size 60 in the circles around 0 stand at 22 to look
   * centred.
   */
  y: number;
  size: number;
  colour?: string;
  /**
   * Makes `x` the middle of the text instead of its left end.
   */
  middle?: boolean;
}

/**
 * The text doubles as the key, since some calls come from a `map`; texts in one such list must
 * therefore differ. Sizes above 40 are bold: 54 is, 36 and 40 itself are not.
 */
const words = (text: string, { x, y, size, colour = dark, middle }: Words) => (
  <Text
    key={text}
    x={x}
    y={y}
    fontSize={size}
    fontWeight={size > 40 ? 'bold' : 'normal'}
    textAnchor={middle ? 'middle' : 'start'}
    fill={colour}
  >
    {text}
  </Text>
);

/** What stands before and behind the products of an album. */
export const album = {
  album_share_top1: page(
    <>
      <Path d="M560 0h440v720H430z" fill={blue} />
      {door(650, 190, '#fff3', 1.15)}
      {door(590, 250, dark)}
      {words('产品电子图册', { x: 70, y: 330, size: 66 })}
      {words('柘岭门业', { x: 72, y: 400, size: 36, colour: blue })}
      <Rect x={72} y={436} width={90} height={8} rx={4} fill={blue} />
    </>,
  ),
  album_share_top2: page(
    <>
      {door(90, 140, blue, 1.1)}
      {words('一扇好门，一个好家', { x: 390, y: 260, size: 54 })}
      {['从选材到安装，每一步都有人负责。', '以下产品按您的需求挑选，', '看中哪一款，随时与我联系。'].map(
        (line, index) => words(line, { x: 392, y: 345 + 58 * index, size: 32, colour: '#5A6984' }),
      )}
    </>,
    pale,
  ),
  album_share_bottom1: page(
    <>
      {words('安心服务', { x: 500, y: 160, size: 58, middle: true })}
      {['上门测量', '专业安装', '售后保养'].map((name, index) => (
        <G key={name} x={220 + 280 * index} y={360}>
          <Circle r={92} fill={blue} fillOpacity={0.14} />
          <Circle r={66} fill={blue} />
          {words(String(index + 1), { x: 0, y: 22, size: 60, colour: '#fff', middle: true })}
          {words(name, { x: 0, y: 160, size: 36, middle: true })}
        </G>
      ))}
    </>,
  ),
  album_share_bottom2: page(
    <>
      <Circle cx={500} cy={360} r={330} fill="#fff" fillOpacity={0.08} />
      <Circle cx={500} cy={360} r={230} fill="#fff" fillOpacity={0.08} />
      {words('感谢您的浏览', { x: 500, y: 360, size: 68, colour: '#fff', middle: true })}
      {words('柘岭门业', { x: 500, y: 430, size: 36, colour: '#fff', middle: true })}
    </>,
    blue,
  ),
  /** Its right part is free for whom to ask. */
  album_share_linkbg: page(
    <>
      <Path d="M0 0h520l60 720H0z" fill={blue} />
      {door(180, 160, dark)}
      {door(300, 220, '#fff4', 0.85)}
    </>,
    pale,
  ),
  album_share_noimg: {
    box: [300, 300],
    art: (
      <>
        <Rect width={300} height={300} fill={ground} />
        {door(110, 50, faint, 0.4)}
        {words('暂无图片', { x: 150, y: 256, size: 22, colour: '#8A9BB5', middle: true })}
      </>
    ),
  } satisfies Drawing,
};
