import { Circle, Path, Rect, Text } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/** Words on a pill, as they stand on a coloured bar or beside a name. */
const pill = (words: string, width: number, ground: string, ink: string): Drawing => ({
  box: [width, 24],
  art: (
    <>
      <Rect width={width} height={24} rx={12} fill={ground} />
      <Text x={width / 2} y={16.4} fontSize={12.5} textAnchor="middle" fill={ink}>
        {words}
      </Text>
    </>
  ),
});

const icon_user: Drawing = {
  box: [44, 44],
  art: (
    <>
      <Circle cx={22} cy={22} r={22} fill={blue} fillOpacity={0.15} />
      <Circle cx={22} cy={17} r={7} fill={blue} />
      <Path d="M8.500 36a13.500 10.500 0 0 1 27 0 20 20 0 0 1-27 0z" fill={blue} />
    </>
  ),
};

export const signups = {
  icon_user,
  invest_mysignup: pill('我的报名', 66, '#fff', blue),
  invest_myapply: pill('我的申请', 66, '#fff', blue),
  invest_business: pill('业务员', 52, '#FFA74A', '#fff'),
};
