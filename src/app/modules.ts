import { feature as account, start as accountStart } from '@/account';
import { feature as aftersale } from '@/aftersale';
import { feature as backlog } from '@/backlog';
import type { Feature, Module } from '@/base/nav/registry';
import { feature as basestore } from '@/basestore';
import { feature as centerstore } from '@/centerstore';
import { feature as contract } from '@/contract';
import { feature as customer } from '@/customer';
import { feature as home, start as homeStart } from '@/home';
import { feature as invest } from '@/invest';
import { feature as leaflet } from '@/leaflet';
import { feature as news, start as newsStart } from '@/news';
import { feature as order } from '@/order';
import { feature as process } from '@/process';
import { feature as product, start as productStart } from '@/product';
import { feature as project } from '@/project';
import { feature as sample } from '@/sample';
import { feature as shipping } from '@/shipping';
import { feature as showcase } from '@/showcase';
import { feature as stock } from '@/stock';
import { feature as system } from '@/system';
import { feature as workflow } from '@/workflow';
import { drawFormsBy } from '@/ui/form/askForm';
import type * as Screens from './screens';

type ModuleName = Exclude<keyof typeof Screens, 'FormDialog'>;

/** The modules whose screens come behind the start. */
const behindTheStart: Record<ModuleName, Feature> = {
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
};

/** The modules of the app. What most users open at once comes before, in a file of its module. */
export const modules: Module[] = [
  { ...homeStart, screens: () => import('@/home/startScreens') },
  { ...accountStart, screens: () => import('@/account/startScreens') },
  { ...productStart, screens: () => import('@/product/startScreens') },
  { ...newsStart, screens: () => import('@/news/startScreens') },
  ...Object.entries(behindTheStart).map(([name, feature]) => ({
    ...feature,
    screens: async () => (await import('./screens'))[name as ModuleName],
  })),
];

/** The dialog of `askForm` comes with the screens behind the start. */
drawFormsBy(async () => ({ default: (await import('./screens')).FormDialog }));
