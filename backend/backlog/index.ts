import type { Module } from '../service.ts';
import { biddings } from './biddings.ts';
import { fees } from './fees.ts';
import { handlings } from './handlings.ts';

/** Backlog stock: handling, fees, bidding. */
export const backlog: Module = {
  services: [biddings, fees, handlings],
  home: {
    jycpjb: { name: '产品竞标', tag: '库房物流', for: 'users', urls: { newUrl: '/biddings/entry' } },
    psczjy: { name: '积压处理', tag: '库房物流', for: 'staff', urls: { newUrl: '/handling/newUrl' } },
    kljysf: { name: '积压收费', tag: '库房物流', for: 'staff', url: '/fees/entry' },
  },
};
