import { NetUtil } from './net/NetUtil';
import { showAlert } from './platform/alert';

/** Reports a script failure that nothing caught and tells the user; the app goes on running. */
export function handleFailure(failure: unknown) {
  const { stack, message } = Object(failure) as Partial<Error>;
  if (!stack && !message) return;
  void NetUtil.reportHttpLog('http://errorHandler', '666', stack || message, message ?? '');
  showAlert('温馨提示', '系统发生错误，请联系客服人员');
}
