import { isDataValid } from '../isDataValid';
import { clearuserInfo } from '../net/session';
import { getAsyncStorage, getStorage, removeStorage, setStorage } from '../storage/store';
import * as checks from './checks';
import * as chineseNumbers from './chineseNumbers';
import * as chooseImg from './chooseImg';
import * as countdown from './countdown';
import * as dateTexts from './dateTexts';
import * as days from './days';
import * as files from './files';
import * as homeModules from './homeModules';
import * as keyCase from './keyCase';
import * as permissions from './permissions';
import * as phones from './phones';
import * as provinces from './provinces';
import * as pushReport from './pushReport';
import * as refresh from './refresh';
import * as requests from './requests';
import * as settlementPrice from './settlementPrice';
import * as tokens from './tokens';
import * as uploads from './uploads';
import * as webHtml from './webHtml';

/**
 * The functions that nearly every screen calls, under one name. They keep nothing between calls. Each lives in a
 * module of its own beside this file, and new code may import it from there.
 */
export const Tools = {
  isDataValid,
  clearuserInfo,
  getAsyncStorage,
  getStorage,
  removeStorage,
  setStorage,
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
