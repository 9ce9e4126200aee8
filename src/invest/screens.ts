/** The screens of the module, which come to the browser as one file. */
export * from './fund/screens';
export * from './hall/screens';
export * from './platform/screens';
export * from './signup/screens';
