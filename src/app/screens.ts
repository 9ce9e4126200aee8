/**
 * The screens of all modules, as one file for the browser. Were they several, it would load all that two of them share
 * with the start of the app.
 */
export * as account from '@/account/screens';
export * as aftersale from '@/aftersale/screens';
export * as backlog from '@/backlog/screens';
export * as basestore from '@/basestore/screens';
export * as centerstore from '@/centerstore/screens';
export * as contract from '@/contract/screens';
export * as customer from '@/customer/screens';
export * as home from '@/home/screens';
export * as invest from '@/invest/screens';
export * as leaflet from '@/leaflet/screens';
export * as news from '@/news/screens';
export * as order from '@/order/screens';
export * as process from '@/process/screens';
export * as product from '@/product/screens';
export * as project from '@/project/screens';
export * as sample from '@/sample/screens';
export * as shipping from '@/shipping/screens';
export * as showcase from '@/showcase/screens';
export * as stock from '@/stock/screens';
export * as system from '@/system/screens';
export * as workflow from '@/workflow/screens';
export * as ui from '@/ui/lateParts';
