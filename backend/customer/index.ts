import type { Module } from '../service.ts';

/** Customers with their files and figures, visits, and known risks. */
export const customer: Module = { services: [] };
