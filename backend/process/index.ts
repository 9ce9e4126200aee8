/*
 * Describes a module made of the goods service and seven home entries, nearly all of which lead to
 * workflow templates. Six entries carry their template ids under workflow, while hsyw has none.
 * afterSaleNew is for 'users', the others for 'staff'.
 */
import type { Module } from '../service.ts';
import { goods } from './goods.ts';

/**
 * The entries share this one object, so changing it in place for one of them would change it for
 * all.
 */
const urls = { main: '/workflow' };

/** What the approval processes need beside the workflow service. */
export const process: Module = {
  services: [goods],
  home: {
    cooperateCompany: {
      name: '合作公司',
      tag: '资金费用',
      for: 'staff',
      urls,
      workflow: { templateId: [50, 51] },
    },
    hsyw: { name: '含税业务', tag: '资金费用', for: 'staff', urls },
    transFile: {
      name: '文件传输',
      tag: '资金费用',
      for: 'staff',
      urls,
      workflow: { templateId: [16, 17, 18, 19] },
    },
    transFileNew: {
      name: '文件传输(新)',
      tag: '资金费用',
      for: 'staff',
      urls,
      workflow: { templateId: [61] },
    },
    exitNote: { name: '出门条申请', tag: '库房物流', for: 'staff', urls, workflow: { templateId: [39] } },
    afterSaleNew: {
      name: '新质量售后',
      tag: '客户售后',
      for: 'users',
      urls,
      workflow: { templateId: [22, 23] },
    },
    applyAttribute: {
      name: '属性申请',
      tag: '订货',
      for: 'staff',
      urls,
      workflow: { templateId: [43, 44] },
    },
  },
};
