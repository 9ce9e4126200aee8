import { G, Path, Rect } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

export const stock: Record<'base_store_logo', Drawing> = {
  /** A hall with crates in front of it. */
  base_store_logo: {
    box: [183, 157],
    art: (
      <>
        <Path d="M16 66l76-42 76 42v74H16z" fill="#CFE3FF" />
        <Path d="M8 70l84-46 84 46" stroke={blue} strokeWidth={9} strokeLinejoin="round" fill="none" />
        <Rect x={40} y={78} width={104} height={62} rx={4} fill="#fff" />
        <Path d="M40 92h104M40 104h104" stroke="#CFE3FF" strokeWidth={4} />
        <G fill={blue}>
          <Rect x={52} y={114} width={28} height={26} rx={3} />
          <Rect x={84} y={114} width={28} height={26} rx={3} fillOpacity={0.75} />
          <Rect x={68} y={86} width={28} height={26} rx={3} fillOpacity={0.55} />
        </G>
        <Path d="M4 142h175" stroke="#9CC4FA" strokeWidth={5} strokeLinecap="round" />
      </>
    ),
  },
};
