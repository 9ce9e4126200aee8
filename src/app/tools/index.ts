import { isDataValid } from '../isDataValid';
import { clearuserInfo } from '../net/session';
import { getAsyncStorage, getStorage, removeStorage, setStorage } from '../storage/store';
import * as requests from './requests';
import * as tokens from './tokens';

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
  ...requests,
  ...tokens,
};
