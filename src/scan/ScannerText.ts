import { Model } from '@/kit/Model';
import { holdingOn } from './field';

/** The characters of a scanner follow each other faster than that, in milliseconds. */
export const pauseInCode = 200;

/**
 * What a scanner has typed of a code that is not complete yet. The app is slower than the scanner: complete codes are
 * taken out of the field, and what was typed behind them meanwhile stays. Where the field holds on to them, its next
 * text still begins with what was taken out.
 */
export class ScannerText extends Model {
  text = '';
  /** All that the field held when it last told. */
  private whole = '';
  /** What its next text may still begin with, although it has been dealt with. */
  private done = '';
  private typedAt = 0;
  private lettingGo?: ReturnType<typeof setTimeout>;

  constructor(private readonly patience = holdingOn) {
    super();
  }

  readonly follow = (listener: () => void) => this.subscribe(listener);

  /** The field has a new text. Gives its complete codes, each with the line break that ended it. */
  type(whole: string) {
    this.typedAt = Date.now();
    this.whole = whole;
    // An Enter alone takes what stands there, also a text that the next code would replace.
    const isEnter = whole === `${this.text}\n`;
    const start = !isEnter && whole.startsWith(this.done) ? this.done.length : 0;
    const end = Math.max(start, whole.lastIndexOf('\n') + 1);
    this.takeOut(end);
    this.show(whole.slice(end));
    return whole.slice(start, end);
  }

  /** Shows a text that the next code replaces; who corrects it by hand can go on with it. */
  set(text: string) {
    clearTimeout(this.lettingGo);
    this.whole = this.done = text;
    this.show(text);
  }

  clear() {
    this.takeOut(this.whole.length);
    this.show('');
  }

  /** What is typed from now on goes elsewhere. Half a code must not become the beginning of the next one. */
  cut() {
    if (Date.now() - this.typedAt < pauseInCode) this.clear();
  }

  private takeOut(end: number) {
    clearTimeout(this.lettingGo);
    this.done = this.patience ? this.whole.slice(0, end) : '';
    if (this.done) this.lettingGo = setTimeout(() => (this.done = ''), this.patience);
  }

  private show(text: string) {
    if (text === this.text) return;
    this.text = text;
    this.changed();
  }
}
