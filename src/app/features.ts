import { feature as account } from '@/account';
import type { Feature } from '@/base/nav/registry';
import { feature as home } from '@/home';
import { feature as order } from '@/order';
import { feature as showcase } from '@/showcase';
import { feature as screens } from '@/system';
import { feature as workflow } from '@/workflow';

/** The modules of the app, a line each. */
export const features: Feature[] = [screens, home, account, workflow, order, showcase];
