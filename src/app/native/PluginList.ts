import type { NativeBridge } from './bridge';
export const PluginList = {} as NativeBridge;
