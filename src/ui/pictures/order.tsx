/*
 * Draws the backgrounds, buttons and small signs of the order screens. What needs a gradient goes
 * through `Shaded`, which defines the gradient and then lets its caller draw a shape with it.
 * `button` builds the round menu buttons on top of that, so they differ in two colours and a
 * glyph. The remaining entries are plain shapes, most of them white and meant for a coloured
 * ground.
 */
import { useId, type ReactNode } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Text } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/**
 * The child is a function and not an element because the fill holds a name that is known only
 * while `Shaded` renders. It can so be used for a circle as well as for a rectangle.
 */
interface ShadedProps {
  /**
   * Colour at the left edge, or at the top when `down` is set.
   */
  from: string;
  /**
   * Colour at the opposite edge, right or bottom.
   */
  to: string;
  /** Downwards instead of to the right. */
  down?: boolean;
  /** Draws the shape with its fill. */
  children(fill: string): ReactNode;
}

/**
 * A shape with a gradient. A browser looks for gradients in the whole page and takes the first of a name, which is
 * dead in a covered screen: each has a name of its own.
 */
function Shaded({ from, to, down, children }: ShadedProps) {
  // What `useId` returns can hold signs such as colons, which do not belong in a `url(#...)`
  // reference, so all but letters, digits and underscores are taken out. An id of `:r1:` becomes
  // `shader1`. The word in front makes sure that the name starts with a letter.
  const id = `shade${useId().replace(/\W/g, '')}`;
  // The gradient starts at the upper left corner of the shape and its end decides the direction:
  // (0, 1) with `down`, which runs to the bottom, and otherwise (1, 0), which runs to the right.
  // These are shares of the shape's own size, so the same definition fits a button and a whole
  // background.
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2={down ? '0' : '1'} y2={down ? '1' : '0'}>
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      {children(`url(#${id})`)}
    </>
  );
}

/** A round button of the dealers' menu; its glyph is drawn on 24 by 24. */
const button = (from: string, to: string, glyph: ReactNode): Drawing => ({
  box: [50, 50],
  art: (
    <>
      <Circle cx={25} cy={25} r={24} fill="#fff" fillOpacity={0.28} />
      <Shaded from={from} to={to} down>
        {(fill) => <Circle cx={25} cy={25} r={20} fill={fill} />}
      </Shaded>
      <G
        transform="translate(13 13)"
        fill="none"
        stroke="#fff"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {glyph}
      </G>
    </>
  ),
});

/** Behind the top of the dealers' order screens. */
const order_cus_bg: Drawing = {
  box: [375, 284],
  stretch: true,
  art: (
    <>
      <Shaded from="#3F86F7" to="#8FC4FF" down>
        {(fill) => <Rect width={375} height={284} fill={fill} />}
      </Shaded>
      <G fill="#fff">
        <Circle cx={330} cy={36} r={104} fillOpacity={0.07} />
        <Circle cx={330} cy={36} r={62} fillOpacity={0.07} />
        <Circle cx={24} cy={236} r={92} fillOpacity={0.07} />
        <Path d="M0 214c74-32 142-26 208-4s112 18 167-10v84H0z" fillOpacity={0.08} />
      </G>
    </>
  ),
};

/** The way to what lies in the warehouse; it carries its own words. */
const order_jiecun_bg: Drawing = {
  box: [345, 56],
  art: (
    <>
      <Shaded from="#FFF6DA" to="#FFE3A6">
        {(fill) => <Rect width={345} height={56} rx={10} fill={fill} />}
      </Shaded>
      <G fill="#F0A93B">
        <Circle cx={290} cy={60} r={44} fillOpacity={0.14} />
        <Path d="M16 26l15-9 15 9v15H16z" fillOpacity={0.25} />
        <Path d="M14 25.5l17-10 17 10v3l-17-10-17 10z" />
        <Rect x={21} y={31} width={8} height={8} rx={1} />
        <Rect x={32} y={31} width={9} height={8} rx={1} />
      </G>
      <Text x={60} y={26} fontSize={15} fontWeight="bold" fill="#7A4E0C">
        入库结存
      </Text>
      <Text x={60} y={43} fontSize={11} fill="#A67A35">
        已入库待发货的产品
      </Text>
      <Rect x={264} y={16} width={66} height={24} rx={12} fill="#F0A93B" />
      <Text x={297} y={32.5} fontSize={12} textAnchor="middle" fill="#fff">
        去查看
      </Text>
    </>
  ),
};

/** Under the tabs of the dealers' order lists. */
const order_cus_tab: Drawing = {
  box: [355, 46],
  stretch: true,
  art: (
    <>
      <Shaded from="#2F6FE4" to="#5A9DFB">
        {(fill) => <Rect width={355} height={46} fill={fill} />}
      </Shaded>
      <Path d="M0 46c96-34 210-40 355-18v18z" fill="#fff" fillOpacity={0.08} />
    </>
  ),
};

/**
 * `satisfies` checks each entry as a `Drawing` and still keeps the exact keys in the type. The two
 * drawings with `stretch` hold no words, which would be distorted; `order_jiecun_bg` has words and
 * keeps its proportions. A menu glyph is drawn around (12, 12) and moved by 13, which puts its
 * middle at 25, the centre of the button. `order_cus_tab_line` is 1 wide in a box of 2, with half
 * a unit free on either side. The keys have to match the names in `pictures.ts`.
 */
export const order = {
  order_cus_bg,
  order_jiecun_bg,
  order_cus_tab,
  order_cus_tab_line: {
    box: [2, 20],
    art: <Rect x={0.5} width={1} height={20} fill="#fff" fillOpacity={0.4} />,
  },
  order_icon_filter: {
    box: [20, 20],
    art: (
      <Path
        d="M3 4h14l-5.4 6.4v5.2l-3.2 1.6v-6.8z"
        fill="none"
        stroke="#fff"
        strokeWidth={1.6}
        strokeLinejoin="round"
      />
    ),
  },
  order_icon_report: {
    box: [20, 20],
    art: (
      <Path
        d="M3.5 3.5v13h13M7 13.5v-3M10.5 13.5v-6M14 13.5v-8"
        fill="none"
        stroke="#fff"
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    ),
  },
  order_menu_collect: button(
    '#FFB65C',
    '#FF8A3D',
    <Path d="M12 3.5l2.6 5.4 5.9.8-4.3 4.1 1.1 5.9-5.3-2.9-5.3 2.9 1.1-5.9L3.5 9.7l5.9-.8z" />,
  ),
  order_menu_self: button('#5FD5C8', '#1FB8A8', <Path d="M7 20V4h10v16M4.5 20h15M13.5 12v1.5M7 4h10" />),
  order_menu_step: button('#8E9BFF', '#5E6DF2', <Path d="M4 19h5v-5h5V9h5V4" />),
  order_menu_kefu: button(
    '#FF8FA0',
    '#F25C78',
    <Path d="M4.5 13v-1.5a7.5 7.5 0 0 1 15 0V13M4.5 12.5H7v5H4.5zM17 12.5h2.5v5H17zM19.5 17.5c0 2-2 3-5 3" />,
  ),
  /** A telephone on its button. */
  order_icon_call: {
    box: [86, 28],
    art: (
      <>
        <Shaded from={blue} to="#91CEFF">
          {(fill) => <Rect width={86} height={28} rx={14} fill={fill} />}
        </Shaded>
      </>
    ),
  },
  order_icon_failed: {
    box: [62, 24],
    art: (
      <>
        <Path d="M0 8a8 8 0 0 1 8-8h46a8 8 0 0 1 8 8c0 9-7 16-16 16H0z" fill="#FF6B5E" />
        <Text x={30} y={16.5} fontSize={12} textAnchor="middle" fill="#fff">
          未通过
        </Text>
      </>
    ),
  },
} satisfies Record<string, Drawing>;
