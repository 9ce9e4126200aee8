import { newYearVersion } from '@/base/constStr';
import type { MainConfig } from '@/base/records';

/** The festive theme is on while the app and the configuration name the same festive version. */
export const checkIsNewYear = (config: MainConfig | null) =>
  Boolean(newYearVersion && config?.isNewYear && Number(config.isNewYear) !== 0) &&
  String(config?.isNewYear) === String(newYearVersion);
