/** The screens of the module, which come to the browser as one file. */
export * from './catalogue/screens';
export * from './library/screens';
export * from './materials/screens';
export * from './prices/screens';
