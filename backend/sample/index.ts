import type { Module } from '../service.ts';
import { tracking } from './tracking.ts';

/** Samples. */
export const sample: Module = {
  services: [tracking],
  home: {
    sampleManage: {
      name: '样品管理',
      tag: '工程项目',
      for: 'staff',
      urls: { mainenter: '/samples/mainenter' },
    },
    loadSample: { name: '无忧上样', tag: '客户售后', for: 'users', urls: { main: '/workflow' } },
  },
};
