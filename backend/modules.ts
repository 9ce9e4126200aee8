import { account } from './account/index.ts';
import { aftersale } from './aftersale/index.ts';
import { backlog } from './backlog/index.ts';
import { basestore } from './basestore/index.ts';
import { centerstore } from './centerstore/index.ts';
import { contract } from './contract/index.ts';
import { customer } from './customer/index.ts';
import { homeTab } from './home/index.ts';
import { invest } from './invest/index.ts';
import { leaflet } from './leaflet/index.ts';
import { news } from './news/index.ts';
import { order } from './order/index.ts';
import { process } from './process/index.ts';
import { product } from './product/index.ts';
import { project } from './project/index.ts';
import { sample } from './sample/index.ts';
import type { Module } from './service.ts';
import { shipping } from './shipping/index.ts';
import { showcase } from './showcase/index.ts';
import { stock } from './stock/index.ts';
import { system } from './system/index.ts';
import { workflow } from './workflow/index.ts';

/** One line a module. */
export const modules: Module[] = [
  system,
  homeTab,
  account,
  workflow,
  order,
  shipping,
  stock,
  basestore,
  centerstore,
  aftersale,
  project,
  customer,
  contract,
  process,
  backlog,
  product,
  news,
  leaflet,
  invest,
  sample,
  showcase,
];
