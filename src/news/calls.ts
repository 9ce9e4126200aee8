import { backends, type Backend } from '@/base/backends';

/** What users write to the platform. */
export const posts: Backend = { ...backends.platform, wrapsBody: true };
