import type { Module } from '../service.ts';

/** Investment promotion. */
export const invest: Module = { services: [] };
