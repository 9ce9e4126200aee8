/*
 * Draws the art of the home screen in two colour schemes. Each drawing is a function that takes a
 * `Look` and returns a finished `Drawing`; the table at the end calls these functions once, when
 * the module is loaded. Those with a gradient hand the look on to `FadingRect`, and the others
 * take a single colour from it.
 */
import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Text, type RectProps } from 'react-native-svg';
import type { Drawing } from './drawing';

/**
 * One colour scheme, so that a drawing can change its colours without changing its shapes.
 */
interface Look {
  /**
   * Left end of the gradient, and the flat colour of the drawings that have none.
   */
  from: string;
  /**
   * Right end of the gradient.
   */
  to: string;
  /**
   * Colour of lettering that stands outside the coloured shape, as in `hot_recommend`.
   */
  text: string;
}

const plain: Look = { from: '#4C93FA', to: '#7DB8FF', text: '#323C4D' };
const festive: Look = { from: '#F4534F', to: '#FF9376', text: '#843C3C' };

/**
 * Takes what a `Rect` takes, but a `fill` passed in has no effect: the gradient is set after the
 * other props are spread.
 */
interface FadingRectProps extends RectProps {
  look: Look;
}

/** Fades from left to right. A browser looks for the gradient in the whole page, so each has a name of its own. */
function FadingRect({ look: { from, to }, ...rect }: FadingRectProps) {
  // The gradient is measured on the rectangle itself, so it runs through both colours whether that
  // is 355 wide or 3 wide. The name is made when the component is rendered, not when the drawing
  // is built, because hooks work only there.
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect {...rect} fill={`url(#${id})`} />
    </>
  );
}

/** A ground with a headset; its left half is free for words. */
const home_hot_tel = (look: Look): Drawing => ({
  box: [355, 60],
  cover: true,
  art: (
    <>
      <FadingRect look={look} width={355} height={60} />
      <Circle cx={296} cy={34} r={52} fill="#fff" fillOpacity={0.12} />
      <Circle cx={296} cy={34} r={32} fill="#fff" fillOpacity={0.14} />
      <Path d="M0 60c40-22 84-24 128-10s92 12 130-6v16z" fill="#fff" fillOpacity={0.08} />
      <G stroke="#fff" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none">
        <Path d="M281 34v-3a15 15 0 0 1 30 0v3M311 42c0 5-5 8-11 8" />
        <Path d="M281 33h3.5v9h-3.5a2 2 0 0 1-2-2v-5a2 2 0 0 1 2-2zM311 33h-3.5v9h3.5a2 2 0 0 0 2-2v-5a2 2 0 0 0-2-2z" />
      </G>
    </>
  ),
});

/** The button at the end of the search entry. */
const home_search = (look: Look): Drawing => ({
  box: [56, 28],
  art: (
    <>
      <FadingRect look={look} width={56} height={28} rx={14} />
      <Text x={28} y={18.6} fontSize={13} textAnchor="middle" fill="#fff">
        搜索
      </Text>
    </>
  ),
});

/** The title above the recommended products. */
const hot_recommend = (look: Look): Drawing => ({
  box: [66, 14],
  art: (
    <>
      <FadingRect look={look} x={0} y={1} width={3} height={12} rx={1.5} />
      <Text x={8} y={12} fontSize={14} fontWeight="bold" fill={look.text}>
        热门推荐
      </Text>
    </>
  ),
});

/** A business manager. */
const home_business = ({ from }: Look): Drawing => ({
  box: [45, 50],
  art: (
    <>
      <Circle cx={22.5} cy={20} r={20} fill={from} />
      <Circle cx={22.5} cy={14.5} r={6} fill="#fff" />
      <Path d="M10.5 33a12 11 0 0 1 24 0z" fill="#fff" />
      <Rect x={0.5} y={33} width={44} height={16} rx={8} fill="#fff" stroke={from} />
      <Text x={22.5} y={44.5} fontSize={9.5} textAnchor="middle" fill={from}>
        业务经理
      </Text>
    </>
  ),
});

/** The festive button of the application for a customer account. */
const home_business_apply = ({ from }: Look): Drawing => ({
  box: [56, 56],
  art: (
    <>
      <Circle cx={28} cy={28} r={28} fill={from} />
      <Circle cx={28} cy={28} r={24.5} fill="none" stroke="#FFE3B0" strokeWidth={1.5} />
      <Text x={28} y={33.5} fontSize={16} fontWeight="bold" textAnchor="middle" fill="#FFF3DC">
        申请
      </Text>
    </>
  ),
});

/**
 * A name ending in `_newyear` is the festive form of the name before it, with the same box and
 * shapes, so one can take the place of the other without moving the layout. `home_business_apply`
 * exists in the festive look alone. The keys must agree with the names listed in `pictures.ts`.
 */
export const homeArt = {
  home_hot_tel: home_hot_tel(plain),
  home_hot_tel_newyear: home_hot_tel(festive),
  home_search: home_search(plain),
  home_search_newyear: home_search(festive),
  home_business: home_business(plain),
  home_business_newyear: home_business(festive),
  home_business_apply: home_business_apply(festive),
  hot_recommend: hot_recommend(plain),
  hot_recommend_newyear: hot_recommend(festive),
};
