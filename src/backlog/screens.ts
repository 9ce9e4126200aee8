/** The screens of the module, which come to the browser as one file. */
export * from './bidding/screens';
export * from './fees/screens';
export * from './handling/screens';
