import { account } from './account/index.ts';
import { aftersale } from './aftersale/index.ts';
import { basestore } from './basestore/index.ts';
import { centerstore } from './centerstore/index.ts';
import { homeTab } from './home/index.ts';
import { order } from './order/index.ts';
import { project } from './project/index.ts';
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
  showcase,
];
