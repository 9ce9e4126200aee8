import type { Module } from '../service.ts';
import { funds } from './funds.ts';
import { hall } from './hall.ts';
import { generalPlatform, investPlatform } from './platform.ts';
import { signups } from './signups.ts';

/** Investment promotion. */
export const invest: Module = {
  services: [funds, generalPlatform, hall, investPlatform, signups],
  home: {
    zsdt: { name: '招商大厅', tag: '资料', urls: { mainEnter: '/invest/mainEnter' } },
    contractSysZhaoshang: { name: '招商包干', tag: '工程项目', for: 'users', table: '/lumpsum/invest' },
    contractSys: { name: '包干合作', tag: '工程项目', for: 'users', table: '/lumpsum/general' },
  },
};
