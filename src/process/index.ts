import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Approval processes that are built on the workflow engine. */
export const feature: Feature = { routes };
