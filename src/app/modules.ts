import { feature as account } from '@/account';
import type { Module } from '@/base/nav/registry';
import { feature as home } from '@/home';
import { feature as order } from '@/order';
import { feature as showcase } from '@/showcase';
import { feature as system } from '@/system';
import { feature as workflow } from '@/workflow';
import type * as Screens from './screens';

const behindTheStart = (module: keyof typeof Screens) => async () => (await import('./screens'))[module];

/** The modules of the app. Those that most users open first have a file of their own. */
export const modules: Module[] = [
  { ...system, screens: behindTheStart('system') },
  { ...home, screens: () => import('@/home/screens') },
  { ...account, screens: () => import('@/account/screens') },
  { ...workflow, screens: behindTheStart('workflow') },
  { ...order, screens: behindTheStart('order') },
  { ...showcase, screens: behindTheStart('showcase') },
];
