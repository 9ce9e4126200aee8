import type { Module } from '../service.ts';
import { figures } from './figures.ts';
import { files } from './files.ts';
import { manage } from './manage.ts';
import { risks } from './risks.ts';
import { visits } from './visits.ts';

/**
 * Customers with their files and figures, visits, and known risks. What is answered below `/customer/figures` stands in
 * the endpoint tables of both generations.
 */
export const customer: Module = {
  services: [manage, files, figures, visits, risks],
  home: {
    visit: { name: '拜访记录', tag: '客户售后', for: 'users', table: '/visits' },
    risk: { name: '风险检索', tag: '客户售后', for: 'staff', urls: { getRiskRoute: '/risks/getRiskRoute' } },
    customer: {
      name: '客户档案',
      tag: '客户售后',
      for: 'staff',
      urls: { queryurl: '/customer/files/routes', tokenurl: '/order/token' },
    },
    customerManage: {
      name: '客户管理',
      tag: '客户售后',
      for: 'staff',
      urls: { queryurl: '/customer/manage/routes', tokenurl: '/order/token' },
    },
  },
};
