/** The screens of the module, which come to the browser as one file. */
export * from './albums/screens';
export * from './audience/screens';
export * from './editor/screens';
export * from './lists/screens';
