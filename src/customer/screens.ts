/** The screens of the module, which come to the browser as one file. */
export * from './figures/screens';
export * from './files/screens';
export * from './manage/screens';
export * from './risk/screens';
export * from './sections/screens';
export * from './visits/screens';
