import type { Module } from '../service.ts';

/** Messages, notices, news and activities. */
export const news: Module = { services: [] };
