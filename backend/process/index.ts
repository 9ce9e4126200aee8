import type { Module } from '../service.ts';

const urls = { main: '/workflow' };

/** What the approval processes need beside the workflow service. */
export const process: Module = {
  services: [],
  home: {
    cooperateCompany: {
      name: '合作公司',
      tag: '资金费用',
      for: 'staff',
      urls,
      workflow: { templateId: [50, 51] },
    },
    exitNote: { name: '出门条申请', tag: '库房物流', for: 'staff', urls, workflow: { templateId: [39] } },
    applyAttribute: {
      name: '属性申请',
      tag: '订货',
      for: 'staff',
      urls,
      workflow: { templateId: [43, 44, 47] },
    },
  },
};
