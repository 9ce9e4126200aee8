import { useId, type ReactNode } from 'react';
import { Circle, Defs, G, LinearGradient, Rect, Stop, Text } from 'react-native-svg';
import type { Drawing } from './drawing';

interface TileProps {
  name: string;
  motto: string;
  /** The colours of its ground. */
  tones: [string, string];
  width: number;
  /** White lines on a sheet of 60 by 60. */
  children: ReactNode;
}

function Tile({ name, motto, tones, width, children }: TileProps) {
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={tones[0]} />
          <Stop offset="1" stopColor={tones[1]} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={150} fill={`url(#${id})`} />
      <Circle cx={width - 40} cy={102} r={62} fill="#fff" fillOpacity={0.12} />
      <Circle cx={width - 40} cy={102} r={40} fill="#fff" fillOpacity={0.12} />
      <Text x={16} y={46} fontSize={19} fontWeight="bold" fill="#fff">
        {name}
      </Text>
      <Text x={16} y={65} fontSize={12} fill="#fff" fillOpacity={0.9}>
        {motto}
      </Text>
      <G
        x={width - 66}
        y={73}
        scale={0.88}
        fill="none"
        stroke="#fff"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {children}
      </G>
    </>
  );
}

/**
 * A tile of a menu that is nothing but a picture, with its name in it. It is drawn for the smallest phone: a larger
 * one shows it larger and cuts off a little above and below.
 */
export const tile = ({ width = 145, ...look }: Omit<TileProps, 'width'> & { width?: number }): Drawing => ({
  box: [width, 150],
  cover: true,
  art: <Tile {...look} width={width} />,
});
