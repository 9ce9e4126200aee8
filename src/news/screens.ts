/** The screens of the module, which come to the browser as one file. */
export * from './achievements/screens';
export * from './activities/screens';
export * from './articles/screens';
export * from './feedback/screens';
export { SystemMessageIndex } from './messages/SystemMessageIndex';
export * from './notices/screens';
