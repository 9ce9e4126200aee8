import { isDataValid } from '@/base/isDataValid';
import { Model } from '@/kit/Model';
import { codesIn } from '@/scan';

const known = '条码已存在';

/** Barcodes that are collected one after the other, each of them once. What can't be taken is told by its text. */
export class CollectedCodes extends Model {
  list: string[] = [];
  /** The code that the user corrects, and what he has made of it so far. */
  edited?: { code: string; typed: string };

  /** Takes one or more codes, one a line. */
  take = (text: string) => {
    const codes = codesIn(text)
      .map((code) => code.trim())
      .filter(isDataValid);
    if (!codes.length) return '请录入条码';
    const { length } = this.list;
    this.add(codes);
    return this.list.length < length + codes.length ? known : '';
  };

  add(codes: string[]) {
    this.change([...new Set([...this.list, ...codes])]);
  }

  remove(codes: string[]) {
    const gone = new Set(codes);
    this.change(this.list.filter((code) => !gone.has(code)));
  }

  /** One is corrected after the other, and what was typed of the first is not dropped for the next. */
  edit = (edited?: { code: string; typed: string }) => {
    const { code, typed } = this.edited ?? {};
    if (edited && edited.code !== code && typed !== code) return this.problem;
    this.edited = edited;
    this.changed();
  };

  /** Puts the corrected code in the place of the old one. */
  confirm() {
    const { code, typed } = this.edited!;
    if (!isDataValid(typed)) return '条码不能为空';
    if (typed !== code && this.list.includes(typed)) return known;
    this.edited = undefined;
    this.change(this.list.map((other) => (other === code ? typed : other)));
    return '';
  }

  /** Whoever uses the codes asks first: one may be half corrected. */
  get problem() {
    return this.edited && '请确认修改条码';
  }

  private change(list: string[]) {
    this.list = list;
    this.changed();
  }
}
