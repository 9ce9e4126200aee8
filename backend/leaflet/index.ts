import type { Module } from '../service.ts';

/** E-albums and micro leaflets. */
export const leaflet: Module = { services: [] };
