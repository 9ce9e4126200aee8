import type { Module } from '../service.ts';
import { albumPages, albums } from './albums.ts';
import { leaflets } from './leaflets.ts';
import { making } from './making.ts';
import { audience } from './people.ts';

/** E-albums and micro leaflets. */
export const leaflet: Module = {
  services: [albums, albumPages, leaflets, making, audience],
  home: {
    microLeaflet: { name: '微传单', tag: '客户售后', for: 'users', url: '/leaflets/entry' },
  },
};
