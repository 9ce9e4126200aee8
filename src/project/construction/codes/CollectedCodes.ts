import { isDataValid } from '@/base/isDataValid';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { tellRefusal } from '@/base/tellRefusal';
import { Model } from '@/kit/Model';
import { codesIn } from '@/scan';

const known = '条码已存在';

const phone = new SqlCache({
  name: 'projectCollectedCodes',
  version: '1.0',
  tables: { collected: 'place text PRIMARY KEY, codes text' },
});

/**
 * Barcodes that are collected one after the other, each of them once. What can't be taken is told by its text. Those
 * that were not sent yet lie on the phone, and are there again where the app was closed.
 */
export class CollectedCodes extends Model {
  list: string[] = [];
  /** The code that the user corrects, and what he has made of it so far. */
  edited?: { code: string; typed: string };

  private readonly sent = new Set<string>();
  private readonly place: Promise<string>;
  private readonly restored: Promise<void>;

  /** `place` is the name under which they lie there, for this user alone. */
  constructor(place: string, takes: () => Promise<boolean>) {
    super();
    this.place = phone.claim('collected', 'place', place, { takes });
    this.restored = this.restore();
  }

  /** Nothing was sent for these, or the last of it failed. */
  get unsent() {
    return this.list.filter((code) => !this.sent.has(code));
  }

  markSent = (codes: string[], isSent: boolean) => {
    for (const code of codes) this.sent[isSent ? 'add' : 'delete'](code);
    void this.keep();
  };

  /** Takes one or more codes, one a line. */
  take = (text: string) => {
    const codes = codesIn(text)
      .map((code) => code.trim())
      .filter(isDataValid);
    if (!codes.length) return '请录入条码';
    const { length } = this.list;
    void this.add(codes);
    return this.list.length < length + codes.length ? known : '';
  };

  /** True once they lie on the phone. */
  add(codes: string[]) {
    return this.change([...new Set([...this.list, ...codes])]);
  }

  remove(codes: string[]) {
    const gone = new Set(codes);
    void this.change(this.list.filter((code) => !gone.has(code)));
  }

  clear() {
    void this.change([]);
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
    void this.change(this.list.map((other) => (other === code ? typed : other)));
    return '';
  }

  /** Whoever uses the codes asks first: one may be half corrected. */
  get problem() {
    return this.edited && '请确认修改条码';
  }

  private change(list: string[]) {
    this.list = list;
    this.changed();
    return this.keep();
  }

  private async keep() {
    await this.restored;
    const codes = JSON.stringify(this.unsent);
    return tellRefusal(phone.run('REPLACE INTO collected VALUES (?, ?)', [await this.place, codes]));
  }

  private async restore() {
    const find = 'SELECT codes FROM collected WHERE place = ?';
    const [found] = await phone.find<{ codes: string }>(find, [await this.place]);
    if (!found) return;
    this.list = [...new Set([...(JSON.parse(found.codes) as string[]), ...this.list])];
    this.changed();
  }
}
