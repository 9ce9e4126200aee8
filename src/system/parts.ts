/** What other modules build of the system's screens. It stands apart from `index.ts`, which the app loads when it starts. */
export { downloadAndOpen } from './pdf/downloadAndOpen';
export { FileBody } from './pdf/FileBody';
export { messageScript } from './web/answerScript';
export type { PageHost } from './web/PageHost';
export { pageStart } from './web/pageStart';
