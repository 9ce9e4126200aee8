import type { Module } from '../service.ts';

/** Samples. */
export const sample: Module = { services: [] };
