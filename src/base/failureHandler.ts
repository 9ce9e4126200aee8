import { NetUtil } from './net/NetUtil';
import { showAlert } from './platform/alert';

/** Tells the maker of a script failure. False for what is none. */
export function reportFailure(failure: unknown) {
  const { stack, message } = Object(failure) as Partial<Error>;
  if (!stack && !message) return false;
  void NetUtil.reportHttpLog('http://errorHandler', '666', stack || message, message ?? '');
  return true;
}

/** Reports a script failure that nothing caught and tells the user; the app goes on running. */
export function handleFailure(failure: unknown) {
  if (reportFailure(failure)) showAlert('温馨提示', '系统发生错误，请联系客服人员');
}
