import type { Feature } from '@/app/nav/registry';

/** The developers' page is part of the browser build alone. */
export const feature: Feature = {};
