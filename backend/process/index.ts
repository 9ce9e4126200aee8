import type { Module } from '../service.ts';

/** What the approval processes need beside the workflow service. */
export const process: Module = { services: [] };
