import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import type { Drawing } from './drawing';

interface Look {
  line: string;
  body: string;
  /** What is drawn on the body. */
  detail: string;
}

const outlined = (color: string): Look => ({ line: color, body: 'none', detail: color });
const looks = {
  plain: outlined('#A4AAB3'),
  plainSelected: { line: '#58A0FF', body: '#58A0FF', detail: '#fff' },
  festive: outlined('#B3ADA4'),
  festiveSelected: { line: '#FD4F4F', body: '#FD4F4F', detail: '#FFE0A3' },
};

type Shape = (detail: string) => { body: ReactNode; details: ReactNode };

const shapes: Record<'home' | 'pro' | 'news' | 'msg' | 'my', Shape> = {
  home: () => ({
    body: <Path d="M4 10.5 12 4l8 6.5V18a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z" />,
    details: <Path d="M9.5 15.5c1.5 1.2 3.5 1.2 5 0" />,
  }),
  pro: (detail) => ({
    body: <Path d="M6.5 20V5.6a1.6 1.6 0 0 1 1.6-1.6h7.8a1.6 1.6 0 0 1 1.6 1.6V20M3.6 20h16.8" />,
    details: <Circle cx={14.1} cy={12.4} r={0.7} fill={detail} />,
  }),
  news: () => ({
    body: <Rect x={3.8} y={4.5} width={16.4} height={15} rx={2.2} />,
    details: <Path d="M7.6 8.8h8.8M7.6 12h8.8M7.6 15.2h4.6" />,
  }),
  msg: (detail) => ({
    body: (
      <Path d="M12 4.2c4.8 0 8.5 3 8.5 7s-3.7 7-8.5 7c-.9 0-1.8-.1-2.6-.3L5.6 20l.6-3.5c-1.7-1.3-2.7-3.2-2.7-5.3 0-4 3.7-7 8.5-7z" />
    ),
    details: [8.5, 12, 15.5].map((x) => <Circle key={x} cx={x} cy={11.2} r={0.5} fill={detail} />),
  }),
  my: () => ({
    body: (
      <>
        <Circle cx={12} cy={8} r={4} />
        <Path d="M4.5 20c.4-3.7 3.5-5.8 7.5-5.8s7.1 2.1 7.5 5.8z" />
      </>
    ),
    details: <Path d="M10.2 17.3h3.6" />,
  }),
};

const draw = (name: keyof typeof shapes, { line, body, detail }: Look): Drawing => {
  const shape = shapes[name](detail);
  return {
    box: [24, 24],
    art: (
      <G strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" fill="none">
        <G stroke={line} fill={body}>
          {shape.body}
        </G>
        <G stroke={detail}>{shape.details}</G>
      </G>
    ),
  };
};

const names = Object.keys(shapes) as (keyof typeof shapes)[];

/** Each tab in four looks: "b_" is the plain theme, "_sel" the tab that is open. */
export const tabIcons = Object.fromEntries(
  names.flatMap((name) => [
    [`b_${name}`, draw(name, looks.plain)],
    [`b_${name}_sel`, draw(name, looks.plainSelected)],
    [name, draw(name, looks.festive)],
    [`${name}_sel`, draw(name, looks.festiveSelected)],
  ]),
);
