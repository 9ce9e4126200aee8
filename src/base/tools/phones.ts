import { isDataValid } from '../isDataValid';

type Phone = string | number | null | undefined;

/** Null for a mobile number, else the text to show. */
export function checkPhone(text: Phone): string | null {
  if (!isDataValid(text)) return '请输入手机号码';
  const typed = String(text).replace(/\s/, '');
  if (!isDataValid(typed) || Number(typed) <= 0) return '手机号码不能为空!';
  const phone = typed.slice(typed.includes('+86') ? typed.indexOf('+86') + 3 : 0);
  if (phone.length !== 11) return '请输入11位手机号码!';
  return /^1\d{10}$/.test(phone) ? null : '手机号码格式不正确';
}

/** Another user's phone, with the digits before the last four hidden. */
export const showUserPhone = (phone: Phone) => String(phone ?? '').replace(/\d{4}(?=\d{4}$)/, '****');
