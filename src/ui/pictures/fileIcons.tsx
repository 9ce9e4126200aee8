/*
 * Draws file and folder icons in two sizes. `sheet` paints a coloured 40 by 40 page with a folded
 * corner and puts a sign on it, while `small` wraps free art in a 16 by 16 box. The table at the
 * end joins the names to the finished drawings.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/** A sheet in the colour of its kind, with a white sign. */
const sheet = (color: string, sign: ReactNode): Drawing => ({
  box: [40, 40],
  art: (
    <>
      <Path d="M7 6a3 3 0 0 1 3-3h13l10 10v21a3 3 0 0 1-3 3H10a3 3 0 0 1-3-3z" fill={color} />
      <Path d="M23 3l10 10h-7.5a2.5 2.5 0 0 1-2.5-2.5z" fill="#fff" fillOpacity={0.45} />
      <G stroke="#fff" strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" fill="none">
        {sign}
      </G>
    </>
  ),
});

/**
 * The group switches off the white outline that `sheet` hands down and fills its shapes instead.
 * Two names below share this one drawing.
 */
const picture = sheet(
  '#2AC6B4',
  <G stroke="none" fill="#fff">
    <Circle cx={14.5} cy={19} r={2.2} />
    <Path d="M11 31l6.5-8 4 4.5 2.5-2.8 5 6.3z" />
  </G>,
);

/**
 * Hands down no stroke or fill, so the art has to bring its own colours.
 */
const small = (art: ReactNode): Drawing => ({ box: [16, 16], art });

export const fileIcons = {
  png: picture,
  icon_image1: picture,
  icon_excel: sheet('#2FB67C', <Path d="M15.5 19.5l9 11M24.5 19.5l-9 11" />),
  icon_word: sheet('#4C8DF6', <Path d="M12.5 19.5l3 11 4.5-9.5 4.5 9.5 3-11" />),
  icon_pdf: sheet(
    '#F0625D',
    <Path
      strokeWidth={2}
      d="M11 30v-9h2.2a2.6 2.6 0 0 1 0 5.2H11M18.5 21v9h.8a4.5 4.5 0 0 0 0-9zM26.5 30v-9h3.5M26.5 25.2h2.8"
    />,
  ),
  icon_ppt: sheet('#F58A42', <Path d="M16 31V20h5a3.5 3.5 0 0 1 0 7h-5" />),
  icon_txt: sheet('#8FA3BF', <Path d="M13 20h14M13 25.5h14M13 31h8" />),
  icon_ys: sheet(
    '#F2B441',
    <>
      <Path d="M16.5 7h2M19.5 11h2M16.5 15h2M19.5 19h2" />
      <Rect x={15.5} y={23.5} width={7} height={8} rx={2} />
    </>,
  ),
  icon_wz: sheet('#A9B8CA', <Path d="M16.5 21.5a3.5 3.5 0 1 1 5.2 3c-1.2.7-1.7 1.4-1.7 2.7M20 31.5v.1" />),

  icontextfile: small(
    <G fill={blue}>
      <Circle cx={8} cy={4.8} r={3} />
      <Path d="M2 14.2c.2-3.2 2.7-5 6-5s5.8 1.8 6 5z" />
    </G>,
  ),
  iconfolder: small(
    <Path
      d="M1.2 4a1.3 1.3 0 0 1 1.3-1.3h3.3l1.6 1.8h6.1a1.3 1.3 0 0 1 1.3 1.3v6.4a1.3 1.3 0 0 1-1.3 1.3h-11a1.3 1.3 0 0 1-1.3-1.3z"
      fill="#F9C152"
    />,
  ),
  iconfolderextend: small(
    <>
      <Path d="M1.2 4a1.3 1.3 0 0 1 1.3-1.3h3.3l1.6 1.8h5.6a1.3 1.3 0 0 1 1.3 1.3v6H1.2z" fill="#F0AE33" />
      <Path d="M3.5 7h11.8l-2 6.5H1.3z" fill="#FBD483" />
    </>,
  ),
};
