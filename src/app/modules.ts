import { feature as account, start as accountStart } from '@/account';
import { feature as aftersale } from '@/aftersale';
import type { Feature, Module } from '@/base/nav/registry';
import { feature as basestore } from '@/basestore';
import { feature as centerstore } from '@/centerstore';
import { feature as home, start as homeStart } from '@/home';
import { feature as order } from '@/order';
import { feature as project } from '@/project';
import { feature as shipping } from '@/shipping';
import { feature as showcase } from '@/showcase';
import { feature as stock } from '@/stock';
import { feature as system } from '@/system';
import { feature as workflow } from '@/workflow';
import type * as Screens from './screens';

/** The modules whose screens come behind the start. */
const behindTheStart: Record<keyof typeof Screens, Feature> = {
  system,
  home,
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
};

/** The modules of the app. What most users open at once comes before, in a file of its module. */
export const modules: Module[] = [
  { ...homeStart, screens: () => import('@/home/startScreens') },
  { ...accountStart, screens: () => import('@/account/startScreens') },
  ...Object.entries(behindTheStart).map(([name, feature]) => ({
    ...feature,
    screens: async () => (await import('./screens'))[name as keyof typeof Screens],
  })),
];
