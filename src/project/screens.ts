/** The screens of the module, which come to the browser as one file. */
export * from './construction/screens';
export * from './cooperation/screens';
export * from './filing/screens';
export * from './finance/screens';
export * from './home/screens';
export * from './journal/screens';
export * from './logistics/screens';
export * from './orders/screens';
