/** The screens of the module, which come to the browser as one file. */
export * from './loading/screens';
export * from './tracking/screens';
