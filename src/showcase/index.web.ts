import type { Feature } from '@/app/nav/registry';
import type { RouteTable } from '@/app/nav/routes';

declare module '@/app/nav/routes' {
  interface Routes {
    showcase: { section?: string };
  }
}

const routes: RouteTable<'showcase'> = { showcase: () => import('./Showcase') };

/** The developers' page: every shared component in its main states. Open it at `#showcase`. */
export const showcase: Feature = { routes };
