import type { Module } from '../service.ts';

/** Contract applications. */
export const contract: Module = { services: [] };
