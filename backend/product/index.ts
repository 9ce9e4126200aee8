import type { Module } from '../service.ts';
import { albumList } from './albumList.ts';

/** The products of the library, their prices and materials. */
export const product: Module = { services: [albumList] };
