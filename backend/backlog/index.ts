import type { Module } from '../service.ts';
import { fees } from './fees.ts';

/** Backlog stock: handling, fees, bidding. */
export const backlog: Module = {
  services: [fees],
  home: {
    kljysf: { name: '积压收费', tag: '库房物流', for: 'staff', url: '/fees/entry' },
  },
};
