import type { Module } from '../service.ts';
import { customerAccount } from './customerAccount.ts';
import { drawings, home, homePages } from './home.ts';
import { homeModules } from './modules.ts';
import { search, searchResults } from './search.ts';

export const homeTab: Module = {
  services: [home, homePages, drawings, search, searchResults, customerAccount],
  home: homeModules,
};
