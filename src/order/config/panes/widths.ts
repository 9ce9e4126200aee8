import { screenWidth } from '@/base/constStr';

export const leftWidth = Math.round(0.25 * screenWidth);
/** How far the content of the right pane stays away from its edges. */
export const padding = 10;
export const rightWidth = screenWidth - leftWidth - 2 * padding;
