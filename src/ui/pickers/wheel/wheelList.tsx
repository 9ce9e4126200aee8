import type { RenderList } from '@quidone/react-native-wheel-picker';

/** A phone's scroll views snap to the rows of a wheel by themselves: the wheel's own list serves. */
export const renderWheelList: RenderList<any> | undefined = undefined;
