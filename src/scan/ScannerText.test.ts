import { ScannerText } from './ScannerText';

const wait = (milliseconds = 0) => jest.advanceTimersByTime(milliseconds);
const patience = 100;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Numbers that look random, and are the same in every run. */
const dice = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

/**
 * The field of a phone: the app hears of each text late, perhaps only of the last of several, and what it wants to show
 * counts only if nothing has been typed since the text that it has heard of.
 */
class PhoneField {
  private text = '';
  private changes = 0;
  private heard = 0;
  private readonly news: { text: string; change: number }[] = [];
  readonly codes: string[] = [];

  constructor(private readonly typed: ScannerText) {}

  type(character: string) {
    this.text += character;
    this.changes += 1;
    this.news.push({ text: this.text, change: this.changes });
  }

  /** The app has time for what has happened so far. */
  listen(skipsToNewest: boolean) {
    const events = this.news.splice(0);
    for (const { text, change } of skipsToNewest ? events.slice(-1) : events) {
      this.codes.push(...this.typed.type(text).split('\n').filter(Boolean));
      this.heard = change;
    }
  }

  show() {
    if (this.heard === this.changes) this.text = this.typed.text;
  }
}

test('however far the app is behind, every code arrives once, whole and in its order', () => {
  for (let seed = 1; seed <= 300; seed += 1) {
    const chance = dice(seed);
    const typed = new ScannerText(patience);
    const field = new PhoneField(typed);
    const codes = Array.from({ length: 8 }, (_, index) => `M${index}${Math.floor(chance() * 1e6)}`);
    for (const character of codes.map((code) => `${code}\n`).join('')) {
      field.type(character);
      if (chance() < 0.3) field.listen(chance() < 0.5);
      if (chance() < 0.3) field.show();
      // The app has heard everything before it comes to its timers.
      if (chance() < 0.05) {
        field.listen(false);
        field.show();
        wait(patience);
      }
    }
    field.listen(false);
    expect(field.codes).toEqual(codes);
    expect(typed.text).toBe('');
  }
});

test('the same code again counts again once the field has let go of the first', () => {
  const typed = new ScannerText(patience);
  expect(typed.type('M1\n')).toBe('M1\n');
  wait(patience);
  expect(typed.type('M1\nM2\n')).toBe('M1\nM2\n');
});

test('half a code of a scanner is dropped when its end goes elsewhere, a text typed by hand stays', () => {
  const typed = new ScannerText(patience);
  typed.type('M123');
  typed.cut();
  expect(typed.text).toBe('');
  wait(patience);
  typed.type('M123');
  wait(1000);
  typed.cut();
  expect(typed.text).toBe('M123');
});

test('a text that was put there is replaced by the next code, or taken as it stands', () => {
  const typed = new ScannerText(patience);
  typed.set('M1');
  expect(typed.type('M1M2\n')).toBe('M2\n');
  typed.set('M1');
  expect(typed.type('M1\n')).toBe('M1\n');
});
