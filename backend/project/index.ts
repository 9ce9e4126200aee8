/*
 * Joins the services of the project areas into one module and declares its entries on the home
 * screen. Some areas export a single service and others an array, hence the `flat()`. The paths
 * under `home` must be served by one of these services or another module.
 */
import type { Module } from '../service.ts';
import { construction } from './construction/index.ts';
import { roleOf } from './cooperation/bids.ts';
import { cooperation } from './cooperation/index.ts';
import { filing } from './filing.ts';
import { finance } from './finance/index.ts';
import { home } from './home/index.ts';
import { journal } from './journal/index.ts';
import { logistics } from './logistics/index.ts';
import { orders } from './orders/index.ts';

export const project: Module = {
  services: [home, construction, orders, logistics, finance, journal, filing, cooperation].flat(),
  home: {
    progdoor: {
      name: '工程门',
      tag: '工程项目',
      for: 'staff',
      urls: { tokenurl: '/project/token', getlisturl: '/project/list' },
    },
    projectReport: { name: '项目报备', tag: '工程项目', for: 'staff', url: '/filing/entry' },
    project_bid: {
      name: '项目合作',
      tag: '工程项目',
      for: 'users',
      table: '/cooperation',
      // The role depends on who is asking, so it is worked out per person instead of standing in
      // the fixed entry.
      personal: (person) => ({ role: roleOf(person), scoreMode: 'deduct' }),
    },
  },
};
