import { feature as account } from '@/account';
import { feature as aftersale } from '@/aftersale';
import { feature as backlog } from '@/backlog';
import type { Feature, Module } from '@/base/nav/registry';
import { feature as basestore } from '@/basestore';
import { feature as centerstore } from '@/centerstore';
import { feature as contract } from '@/contract';
import { feature as customer } from '@/customer';
import { feature as home } from '@/home';
import { HomeContainer } from '@/home/HomeContainer';
import { feature as invest } from '@/invest';
import { feature as leaflet } from '@/leaflet';
import { feature as news } from '@/news';
import { feature as order } from '@/order';
import { feature as process } from '@/process';
import { feature as product } from '@/product';
import { feature as project } from '@/project';
import { feature as sample } from '@/sample';
import { feature as shipping } from '@/shipping';
import { feature as showcase } from '@/showcase';
import { feature as stock } from '@/stock';
import { feature as system } from '@/system';
import { feature as workflow } from '@/workflow';
import { loadLateParts } from '@/ui/latePart';
import type * as Screens from './screens';

type ModuleName = Exclude<keyof typeof Screens, 'ui'>;

const features: Record<ModuleName, Feature> = {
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

/** The modules of the app. The home tab belongs to its start, all other screens come behind that. */
export const modules: Module[] = [
  { tabs: { Home: 'HomeContainer' }, screens: async () => ({ HomeContainer }) },
  ...Object.entries(features).map(([name, feature]) => ({
    ...feature,
    screens: async () => (await import('./screens'))[name as ModuleName],
  })),
];

loadLateParts(async () => (await import('./screens')).ui);
