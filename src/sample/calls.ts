import { backends, type Backend } from '@/base/backends';

/** Where samples went and what became of them. What is saved of it travels wrapped. */
export const tracking: Backend = { ...backends.yp, wrapsBody: true };
