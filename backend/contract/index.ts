import type { Module } from '../service.ts';
import { applications } from './applications.ts';
import { entry } from './entry.ts';
import { idCards } from './idCards.ts';
import { list } from './list.ts';
import { mainContracts } from './mainContracts.ts';
import { options } from './options.ts';
import { pages } from './pages.ts';
import { projects } from './projects.ts';

/** Contract applications. */
export const contract: Module = {
  services: [entry, options, projects, mainContracts, idCards, applications, list, pages],
  home: {
    engBackendData: {
      name: '工程后台资料',
      tag: '工程项目',
      for: 'staff',
      workflow: { templateId: [1, 2, 3, 4, 5, 47, 52, 58, 59, 93, 101] },
      urls: { mainenter: '/sale/mainenter', applyFile: '/h5/contract/files', bid: '/h5/contract/bid' },
    },
  },
};
