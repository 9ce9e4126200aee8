/**
 * The screens of all modules behind the start, as one file for the browser. Were they several, it would load all that
 * two of them share with the start of the app.
 */
export * as order from '@/order/screens';
export * as showcase from '@/showcase/screens';
export * as system from '@/system/screens';
export * as workflow from '@/workflow/screens';
