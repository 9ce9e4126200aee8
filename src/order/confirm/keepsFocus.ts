import type { ViewProps } from 'react-native';

/**
 * In the browser a tap takes the focus from the field that is being filled in, on the phone it leaves it there. With
 * this a view does the same in both.
 */
export const keepsFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
} as ViewProps;
