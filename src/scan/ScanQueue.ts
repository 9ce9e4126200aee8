import { PluginList } from '@/base/native/PluginList';
import type { ScreenLink } from '@/base/nav/link';
import { isAdmitted } from '@/base/nav/loginGuard';
import { hasLostLogin } from '@/base/nav/screenUsers';
import { Model } from '@/kit/Model';
import { Toast } from '@/ui/Toast';
import { codesIn } from './codes';
import { lookupFailed, type ScanFate, type ScanLookupError, type ScanOutcome } from './outcome';
import { scanWords, type ScanWords } from './words';

export interface Scan<Product = unknown, About = undefined> {
  id: number;
  code: string;
  about: About;
  /** Missing while the code is looked up. */
  outcome?: ScanOutcome<Product>;
}

interface ScanSettings<Product, About> {
  /**
   * Finds out about one code, and stores it. A `ScanLookupError` may be thrown. This goes on when the screen has been
   * left: requests need an `Api` of their own. What must outlast the app is written down before the server is asked.
   */
  look(code: string, about: About): Promise<ScanOutcome<Product>>;
  /**
   * What a code is scanned for: taken in or out, into which half of the stock. It is asked in the moment of the scan, and
   * what the user switches later does not change it.
   */
  about?(): About;
  /** Whether a code is still wanted that waited for a login: the user may have taken it off the list meanwhile. */
  keeps?(code: string, about: About): boolean | Promise<boolean>;
  words?: ScanWords;
  /** The length of the shortest code. */
  shortest?: number;
  /** What a code consists of. */
  form?: RegExp;
}

/** These codes are stored nowhere yet. */
const open: ScanFate[] = ['failed', 'notLoggedIn', 'notStored'];
/** These got no answer. */
const unknown: ScanFate[] = ['failed', 'notLoggedIn'];

/**
 * Everything that was scanned on a screen, in the order of scanning, however late and in whatever order the answers come.
 * Codes are looked up side by side, so that a slow one holds nobody up; only equal ones wait for each other. Where the
 * login of the user has ended he gets a new one over the screen, and they are looked up after it.
 */
export class ScanQueue<Product = unknown, About = undefined> extends Model {
  scans: Scan<Product, About>[] = [];
  private readonly turns = new Map<string, Promise<void>>();
  private isLeft = false;
  private link?: ScreenLink;
  private stopListening = () => {};
  /** A login was offered. Who went back without one scans on, and is not asked at each code. */
  private isOffered = false;

  constructor(private readonly settings: ScanSettings<Product, About>) {
    super();
  }

  /** How many codes are being looked up. */
  get waiting() {
    return this.scans.filter(({ outcome }) => !outcome).length;
  }

  /** What could not be looked up, unless its code was scanned again since. */
  get failed() {
    return this.scans.filter(
      ({ id, code, outcome }) =>
        outcome &&
        unknown.includes(outcome.fate) &&
        !this.scans.some((later) => later.code === code && later.id > id),
    );
  }

  /** Takes one or more codes, one a line. */
  take = (text: string) => {
    const about = this.settings.about?.() as About;
    const first = (this.scans.at(-1)?.id ?? -1) + 1;
    const scans = codesIn(text).map((code, index) => ({ id: first + index, code, about }));
    this.scans = [...this.scans, ...scans];
    this.begin(scans);
  };

  /** Looks again for what could not be looked up or stored, or for one of it. */
  retry = (...scans: Scan<Product, About>[]) => {
    this.isOffered = false;
    const again = scans.length ? scans : this.scans;
    this.begin(again.filter(({ outcome }) => outcome && open.includes(outcome.fate)));
  };

  /** Forgets the codes that have been dealt with. */
  clear() {
    this.scans = this.scans.filter(({ outcome }) => !outcome);
    this.changed();
  }

  /** Resolves once nothing is being looked up. */
  async settled() {
    while (this.waiting) await Promise.all(this.turns.values());
  }

  override openedAt(link: ScreenLink) {
    this.link = link;
    this.stopListening = link.on('focus', () => void this.lookAgain());
  }

  override dispose() {
    this.isLeft = true;
    this.stopListening();
    super.dispose();
  }

  private begin(scans: Scan<Product, About>[]) {
    for (const scan of scans) {
      scan.outcome = undefined;
      const { code } = scan;
      const turn = (this.turns.get(code) ?? Promise.resolve()).then(() => this.work(scan));
      this.turns.set(code, turn);
    }
    this.changed();
  }

  /** He may have been away to log in. */
  private async lookAgain() {
    const waiting = this.failed.filter(({ outcome }) => outcome?.fate === 'notLoggedIn');
    if (!waiting.length || !(await this.isAdmitted())) return;
    const { keeps = () => true } = this.settings;
    for (const scan of waiting) if (await keeps(scan.code, scan.about)) this.retry(scan);
  }

  private async isAdmitted() {
    const { link } = this;
    if (!link || !(await hasLostLogin(link.key))) return true;
    if (!this.isOffered && link.isFocused()) {
      this.isOffered = true;
      void isAdmitted(link);
    }
    return false;
  }

  private async work(scan: Scan<Product, About>) {
    const outcome = await this.judge(scan);
    const isLost = unknown.includes(outcome.fate) && !(await this.isAdmitted());
    scan.outcome = isLost ? lookupFailed({ errcode: -2 }) : outcome;
    this.tell(scan.code, scan.outcome);
    this.changed();
  }

  private async judge({ code, about }: Scan<Product, About>): Promise<ScanOutcome<Product>> {
    const { look, shortest = 5, form = /^[a-z\d]+$/i } = this.settings;
    if (code.length < shortest) return { fate: 'tooShort' };
    if (!form.test(code)) return { fate: 'malformed' };
    try {
      return await look(code, about);
    } catch (error) {
      const { errcode = -1, msg = String(error) } = Object(error) as Partial<ScanLookupError>;
      return lookupFailed({ errcode, msg });
    }
  }

  private tell(code: string, { fate, msg = '' }: ScanOutcome<Product>) {
    const { say, show } = (this.settings.words ?? scanWords)[fate] ?? {};
    if (this.isLeft) return;
    if (say) PluginList.speak(say);
    if (show) Toast.show(typeof show === 'string' ? show : show(code, msg));
  }
}
