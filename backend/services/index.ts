import type { Service } from '../service.ts';
import { favourites } from './favourites.ts';
import { pushTokens, userCentre } from './account.ts';
import { customerAccount } from './customerAccount.ts';
import { dealerAccounts } from './dealerAccounts.ts';
import { faceNeed, facePages, faces } from './faces.ts';
import { files } from './files.ts';
import { h5 } from './h5.ts';
import { home, homePages } from './home.ts';
import { logistics } from './logistics.ts';
import { accountPages, myAccount, wechat } from './myAccount.ts';
import { order } from './order.ts';
import { platform } from './platform.ts';
import { qrCards } from './qrCards.ts';
import { regions } from './regions.ts';
import { report } from './report.ts';
import { search } from './search.ts';
import { showcase } from './showcase.ts';
import { workflow } from './workflow.ts';

/** One line a service. */
export const services: Service[] = [
  platform,
  report,
  files,
  workflow,
  regions,
  home,
  homePages,
  h5,
  myAccount,
  accountPages,
  wechat,
  favourites,
  logistics,
  userCentre,
  pushTokens,
  faceNeed,
  faces,
  facePages,
  dealerAccounts,
  order,
  customerAccount,
  search,
  qrCards,
  showcase,
];
