/** The screens of the module, which come to the browser as one file. */
export * from './letters/screens';
export * from './list/screens';
export * from './projects/screens';
export * from './promise/screens';
export * from './sales/screens';
