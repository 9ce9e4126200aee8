/*
 * Bundles both after-sales services into one module, whose home entry leads to the entry handler
 * of each.
 */
import type { Module } from '../service.ts';
import { doors } from './doors.ts';
import { intermediates } from './intermediates.ts';

export const aftersale: Module = {
  services: [doors, intermediates],
  home: {
    afterSale: {
      name: '质量售后',
      tag: '客户售后',
      for: 'users',
      urls: { quality: '/aftersale/doors/entry', middleRoot: '/aftersale/middle/entry' },
      search_word: ['投诉', '维修'],
    },
  },
};
