import { failure, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Api } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { lastingDoubt, sendInDoubt, type DoubtKeeper } from '@/kit/doubts';
import { lookupFailed, type ScanOutcome } from '@/scan';
import { delivery } from '../delivery';
import type { ArrivalBarcodeCache, ScannedBarcode } from './ArrivalBarcodeCache';

interface Delivery {
  /** The note, by its id and its number. */
  id: number | string;
  invoice_num: string;
  pjId: number | string;
  urls: Urls;
  /** Whether a line of the note has this key. */
  hasLine(key: string): boolean;
}

/** An acceptance that was sent: what the server counts of each line once it has taken it, and the codes in it. */
interface Acceptance {
  counts: string;
  codes: string[];
}

/** The server's words for a door that was accepted with an earlier note. */
const acceptedBefore = '该条码已录入过,产品已验收';

/**
 * The codes that were scanned for a delivery note. Each is written down before the server is asked about it, and
 * stays until the acceptance is sent, whatever becomes of the screen.
 */
export class NoteCodes extends Content<ScannedBarcode[]> {
  /** Those that the server is asked about now. */
  private readonly asking = new Set<string>();
  /** The acceptance that nobody has answered. */
  private readonly sent: DoubtKeeper<Acceptance>;
  private readonly api = new Api(delivery, () => this.note.urls);

  constructor(
    private readonly note: Delivery,
    private readonly cache: ArrivalBarcodeCache,
  ) {
    super(cache.queryByInvoiceNum, () => false);
    this.sent = lastingDoubt(`arrival ${note.invoice_num}`);
  }

  get list() {
    return this.data ?? [];
  }

  isHasRepeat = (code: string) => this.list.some((other) => other.code === code);

  /** How many doors of a line are there. */
  countOf = (key?: number | string) =>
    this.list.filter(({ type, promd5 }) => type === 1 && promd5 === String(key)).length;

  enter = async (code: string): Promise<ScanOutcome> => {
    const known = this.list.find((other) => other.code === code);
    if (known?.type) return { fate: 'twice' };
    if (!known) {
      const entry: ScannedBarcode = { code, promd5: '', type: 0 };
      this.set([...this.list, entry]);
      const noted = await this.cache.addCodeBar(entry);
      if (!noted.ok) {
        this.set(this.list.filter((other) => other !== entry));
        return { fate: 'notStored' };
      }
    }
    return this.look(code);
  };

  private async look(code: string) {
    const outcome = await this.correct(code, code);
    if (outcome.msg === acceptedBefore) await this.remove(code);
    return outcome;
  }

  /** The server answers again: whatever got no answer before is asked for, one after the other. */
  private async catchUp() {
    const waiting = this.list.find(({ code, type }) => type === 0 && !this.asking.has(code));
    if (waiting) await this.look(waiting.code);
  }

  /** Asks the server about a code, and puts it in the place of the one that was scanned. */
  async correct(scanned: string, code: string): Promise<ScanOutcome> {
    const { pjId: projectid, id: fahuo_id } = this.note;
    const asked = { projectid, fahuo_id, barcode: code };
    this.asking.add(scanned);
    const reply = await this.api.get<{ gongdanh?: number | string } | null>('checkBarcodeUrl', asked);
    this.asking.delete(scanned);
    // Without an answer the code waits for another try.
    if (!reply.ok && reply.code === undefined) return lookupFailed({ errcode: -1, msg: reply.text });

    const key = String((reply.ok && reply.data?.gongdanh) || '');
    const isHere = this.note.hasLine(key);
    const entry: ScannedBarcode = { code, promd5: isHere ? key : '', type: isHere ? 1 : 2 };
    this.set(this.list.map((other) => (other.code === scanned ? entry : other)));
    const saved = await this.cache.updateCodeBar(scanned, entry);
    void this.catchUp();
    if (!saved.ok) return { fate: 'notStored' };
    if (isHere) return { fate: 'stored' };
    return lookupFailed({ errcode: 0, msg: reply.ok ? '该产品不在此发货单上' : reply.text });
  }

  async remove(...codes: string[]): Promise<Outcome<unknown>> {
    const removed = await this.cache.delectCodeBar(codes);
    if (!removed.ok) return failure('删除失败');
    this.set(this.list.filter(({ code }) => !codes.includes(code)));
    return removed;
  }

  /** Sends the acceptance, with so many scanned doors of each line. */
  accept = <Result>(counts: number[], send: () => Promise<Outcome<Result>>) =>
    sendInDoubt(this.sent, { counts: String(counts), codes: this.list.map(({ code }) => code) }, send);

  /**
   * The server has these counts by now. Where they are those of an unanswered acceptance, its codes are in them. It may
   * still arrive, and more may have been scanned since.
   */
  async settle(counts: number[]) {
    const sent = await this.sent.read();
    if (!sent || sent.counts !== String(counts)) return;
    await this.remove(...sent.codes);
    await this.sent.write(false);
  }

  /** The acceptance was sent. */
  async clear() {
    this.set([]);
    await this.cache.deleteData();
  }
}
