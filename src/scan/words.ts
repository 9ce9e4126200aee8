import type { ScanFate } from './outcome';

/** What the user hears of a scan, and what he reads. */
interface Words {
  say?: string;
  show?: string | ((code: string, msg: string) => string);
}

export type ScanWords = Partial<Record<ScanFate, Words>>;

const both = (text: string): Words => ({ say: text, show: text });

/** The usual words. A screen names those that differ: `{ ...scanWords, twice: { … } }`. */
export const scanWords: ScanWords = {
  tooShort: both('条码位数错误'),
  malformed: both('条码格式错误'),
  twice: { say: '已经录入过', show: (code) => `${code}已经录入过` },
  noProduct: { say: '匹配失败', show: (_, msg) => `匹配失败${msg}` },
  failed: { say: '查询失败', show: (_, msg) => `查询失败！${msg}` },
  notStored: { show: (_, msg) => `类别更新失败${msg}` },
  // Who looks at his doors must hear that the login has come: what he scans into it goes nowhere.
  notLoggedIn: both('需要登录'),
  notRemoved: { show: (code) => `条码${code}删除失败` },
  notThere: { show: '暂无此记录' },
};
