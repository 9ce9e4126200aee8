import { isDataValid } from '@/base/isDataValid';
import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage, getStorage, removeStorage, setStorage } from '@/base/storage/store';
import * as ages from '@/base/tools/ages';
import * as checks from '@/base/tools/checks';
import * as chineseNumbers from '@/base/tools/chineseNumbers';
import * as countdown from '@/base/tools/countdown';
import * as dateTexts from '@/base/tools/dateTexts';
import * as days from '@/base/tools/days';
import * as files from '@/base/tools/files';
import * as homeModules from '@/base/tools/homeModules';
import * as keyCase from '@/base/tools/keyCase';
import * as permissions from '@/base/tools/permissions';
import * as phones from '@/base/tools/phones';
import * as provinces from '@/base/tools/provinces';
import * as pushReport from '@/base/tools/pushReport';
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- lends them under the name that callers know
import * as requests from '@/base/tools/requests';
import * as settlementPrice from '@/base/tools/settlementPrice';
import * as tokens from '@/base/tools/tokens';
import * as uploads from '@/base/tools/uploads';
import * as webHtml from '@/base/tools/webHtml';
import * as refresh from './list/intiRefresh';
import * as chooseImg from './media/chooseImg';

/**
 * The small functions of the house under one name, for trying them out and for their tests. Each lives in a file of its
 * own, and a screen imports it from there: with `Tools` it would bring all others along, and ways past `Api`.
 */
export const Tools = {
  isDataValid,
  clearuserInfo,
  getAsyncStorage,
  getStorage,
  removeStorage,
  setStorage,
  ...ages,
  ...checks,
  ...chineseNumbers,
  ...chooseImg,
  ...countdown,
  ...dateTexts,
  ...days,
  ...files,
  ...homeModules,
  ...keyCase,
  ...permissions,
  ...phones,
  ...provinces,
  ...pushReport,
  ...refresh,
  ...requests,
  ...settlementPrice,
  ...tokens,
  ...uploads,
  ...webHtml,
};
