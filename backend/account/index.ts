/*
 * Bundles the services around a user's account into one module. Its home entry points to
 * /platform/logistics, the path at which the logistics service answers, so both have to change
 * together.
 */
import type { Module } from '../service.ts';
import { dealerAccounts } from './dealerAccounts.ts';
import { faceNeed, facePages, faces } from './faces.ts';
import { favouriteNotices, favourites } from './favourites.ts';
import { logistics } from './logistics.ts';
import { accountPages, myAccount, wechat } from './myAccount.ts';
import { logins, profiles, pushTokens } from './userCentre.ts';

export const account: Module = {
  services: [
    ...[logins, profiles, pushTokens, myAccount, accountPages, wechat, favourites, favouriteNotices],
    ...[logistics, dealerAccounts, faceNeed, faces, facePages],
  ],
  home: { kuaidi: { name: '物流查询', tag: '库房物流', url: '/platform/logistics' } },
};
