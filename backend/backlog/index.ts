import type { Module } from '../service.ts';

/** Backlog stock: handling, fees, bidding. */
export const backlog: Module = { services: [] };
