import type { Feature } from '@/base/nav/registry';
import { routes, startRoutes } from './routes';

export { FaceGuard } from './face/FaceGuard';
export { inLocalOrder, localNeedShow, type MyMenuEntry } from './my/entries';
export { openMyEntry } from './my/openMyEntry';

export const start: Feature = { routes: startRoutes, tabs: { My: 'MyIndex' } };
export const feature: Feature = { routes };
