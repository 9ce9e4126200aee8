import { demoOrigin } from './demoOrigin';

/**
 * Every fixed address, host, hotline and key of the app. Each can be overridden when the app is built, by the
 * environment variable beside it; without one the app talks to the demo backend.
 *
 * The variables must stand here as whole expressions: the bundler replaces them by their values.
 */
const demo = `${demoOrigin}/demo`;

export const settings = {
  /** The platform service: main configuration, home data, user centre, news, page views. */
  platformUrl: process.env.EXPO_PUBLIC_PLATFORM_URL || `${demo}/platform`,
  /** Takes the failure reports of the request layer. */
  reportUrl: process.env.EXPO_PUBLIC_REPORT_URL || `${demo}/report`,
  workflowUrl: process.env.EXPO_PUBLIC_WORKFLOW_URL || `${demo}/workflow`,
  fileUrl: process.env.EXPO_PUBLIC_FILE_URL || `${demo}/file`,
  /** The maker's H5 pages, where the main configuration names no base of its own. */
  defaultH5Url: process.env.EXPO_PUBLIC_H5_URL || `${demo}/h5`,
  /** The festive theme is on while the main configuration's `isNewYear` equals this. */
  newYearVersion: process.env.EXPO_PUBLIC_NEW_YEAR_VERSION || '',
};
