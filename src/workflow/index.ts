import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

export type { WorkflowLogin, WorkflowUserInfo } from './login';
export type { WorkflowTarget } from './modules';
export type { WorkflowUrlTable } from './urls';
export { WorkflowTools } from './WorkflowTools';

export const feature: Feature = { routes };
