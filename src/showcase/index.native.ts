import type { Feature } from '@/base/nav/registry';

/** The developers' page is part of the browser build alone. */
export const feature: Feature = {};
