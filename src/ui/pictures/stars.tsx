import { Path } from 'react-native-svg';
import type { Drawing } from './drawing';

const whole =
  'M8 1.4Q8.5 .5 9 1.4L11 5.1L15.1 5.8Q16.1 6 15.4 6.8L12.5 9.8L13.1 13.9Q13.2 15 12.3 14.5L8.5 12.7L4.7 14.5Q3.8 15 3.9 13.9L4.5 9.8L1.6 6.8Q.9 6 1.9 5.8L6 5.1z';
const leftHalf =
  'M8.5 .8V12.7L4.7 14.5Q3.8 15 3.9 13.9L4.5 9.8L1.6 6.8Q.9 6 1.9 5.8L6 5.1L8 1.4Q8.3 .9 8.5 .8z';

const star = (...parts: [path: string, color: string][]): Drawing => ({
  box: [17, 16],
  art: parts.map(([path, color]) => <Path key={color} d={path} fill={color} />),
});

const gold = '#FFB33E';
const empty = '#DDE4EC';

export const stars = {
  star: star([whole, gold]),
  star_half: star([whole, empty], [leftHalf, gold]),
  star_normal: star([whole, empty]),
};
