/*
 * Describes four menu tiles as data for `tile`, which turns each into a picture. They differ in
 * title, motto, pair of colours and line drawing, and share one width.
 */
import { Circle, Path } from 'react-native-svg';
import { tile } from './tile';

/**
 * Kept in one place so that the four tiles stay equally wide; a change here reaches them all.
 */
const width = 150;

/** The menu of the micro leaflets. */
export const leaflet = {
  micro_myleaflet: tile({
    name: '我的传单',
    motto: '看一看，发出去',
    tones: ['#2F7BEF', '#6FB3FF'],
    width,
    children: <Path d="M14 6h32v48H14zM21 14h18v16H21zM21 38h18M21 45h11" />,
  }),
  micro_myfocus: tile({
    name: '我的关注',
    motto: '收藏常用传单',
    tones: ['#F0607A', '#FF9DAE'],
    width,
    children: <Path d="M30 52L9 31a13 13 0 0 1 21-15 13 13 0 0 1 21 15z" />,
  }),
  micro_addleaflet: tile({
    name: '传单制作',
    motto: '图片配上音乐',
    tones: ['#F48A2A', '#FFBE73'],
    width,
    children: <Path d="M32 52H10V8h36v16M18 20h18M18 30h10M34 48l2-9 15-15 7 7-15 15z" />,
  }),
  micro_sharerecord: tile({
    name: '分享记录',
    motto: '分享过的传单',
    tones: ['#1FA99C', '#5FD6C4'],
    width,
    children: (
      <>
        <Circle cx={14} cy={30} r={7} />
        <Circle cx={45} cy={13} r={7} />
        <Circle cx={45} cy={47} r={7} />
        <Path d="M20 27l19-10M20 33l19 10" />
      </>
    ),
  }),
};
