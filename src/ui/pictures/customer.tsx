/*
 * Draws one round portrait in layers from back to front: ground, shoulders, collar, tie, face and
 * hair. The order matters, since the hair has to cover the top of the face.
 */
import { Circle, Path } from 'react-native-svg';
import { blue, type Drawing } from './drawing';

/** The manager who visits a customer. */
const visit_head: Drawing = {
  box: [50, 50],
  art: (
    <>
      <Circle cx={25} cy={25} r={25} fill={blue} fillOpacity={0.15} />
      <Path d="M9.5 41a16 13 0 0 1 31 0 25 25 0 0 1-31 0z" fill={blue} />
      <Path d="M20 28.5l5 6 5-6z" fill="#fff" />
      <Path d="M24 33h2l1.5 8L25 44l-2.5-3z" fill="#FFA74A" />
      <Circle cx={25} cy={19} r={8.5} fill="#FFD9B8" />
      <Path d="M16.200 18.5a8.8 8.8 0 0 1 17.6 0c-3-.5-5-2-6.3-4-2 2.5-6.5 4-11.3 4z" fill="#3B5B8C" />
    </>
  ),
};

/**
 * `pictures.ts` looks the drawing up by this key.
 */
export const customer = { visit_head };
