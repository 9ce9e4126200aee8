/** The screens of the module, which come to the browser as one file. */
export * from './cases/screens';
export * from './declaration/screens';
export * from './details/screens';
export * from './handling/screens';
export * from './home/screens';
export * from './intermediate/screens';
export * from './orders/screens';
