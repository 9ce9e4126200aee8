import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

export { FaceGuard } from './face/FaceGuard';
export { inLocalOrder, localNeedShow, type MyMenuEntry } from './my/entries';
export { openMyEntry } from './my/openMyEntry';

export const feature: Feature = { routes, tabs: { My: 'MyIndex' } };
