import { AppState } from 'react-native';
import { readJson } from '@/base/json';
import { failure } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { ownKey, readStorage, saveInTurn } from '@/base/storage/store';
import { tell } from '@/base/tell';
import { notCleared, tellRefusal } from '@/base/tellRefusal';
import { noteOf, whereFilesLie } from './draftFiles';
import type { Form } from './Form';
import { Model } from './Model';

interface DraftSettings<Values> {
  /** What a draft never brings back, such as a choice that is to be made anew, with what stands there instead. */
  without?: Partial<Values>;
  /** It is kept only when `keep` is called. */
  byHand?: true;
}

const unread = '草稿读取失败，内容不会自动保存，请重新打开应用';

const remove = (place: StorageKey) => saveInTurn([place, null], noteOf(place));

/**
 * Keeps a half-filled form on the phone, for its user alone: when the screen that `uses` it is left, and when the app
 * goes to the background. A form that is opened for something else, such as a stored record, leaves the draft alone:
 * nothing is written before `restore` or `forget` was called.
 */
export class Draft<Values extends object> extends Model {
  /** Where it lies. Whoever has logged in meanwhile gets nothing of it. */
  private place?: StorageKey;
  private readonly background = AppState.addEventListener('change', (state) => {
    if (state === 'background') void this.left();
  });

  constructor(
    private readonly form: Form<Values>,
    private readonly key: StorageKey,
    private readonly settings: DraftSettings<Values> = {},
  ) {
    super();
  }

  /**
   * Fills the form with the draft, if there is one. What is typed before it has answered is lost. One that can't be read
   * stays as it is, and this form is not kept.
   */
  async restore() {
    const place = await this.findPlace();
    const text = await readStorage(place).catch(() => undefined);
    if (text === undefined) {
      tell(unread);
      return false;
    }
    const stored = readJson<Partial<Values>>(whereFilesLie(text ?? ''));
    if (stored) this.form.restore({ ...stored, ...this.settings.without });
    this.begin(place);
    return Boolean(stored);
  }

  async keep() {
    const { place } = this;
    if (!place) return failure(unread);
    const text = JSON.stringify(this.form.values);
    const kept = await saveInTurn(noteOf(place, text), [place, text]);
    if (kept.ok && this.settings.byHand) this.form.markSent();
    return kept;
  }

  /** Removes it. The form stays as it is, and is kept again when it is left. */
  async forget() {
    const place = await this.findPlace();
    const removed = await remove(place);
    this.begin(place);
    return removed;
  }

  /** Removes it for good: the form is done with. */
  async end() {
    const place = await this.findPlace();
    this.place = undefined;
    await tellRefusal(remove(place), notCleared);
  }

  override dispose() {
    this.background.remove();
    void this.left();
    super.dispose();
  }

  override get sentFrom() {
    return this.place && this.key;
  }

  private async findPlace() {
    return this.place ?? ownKey(this.key);
  }

  private begin(place: StorageKey) {
    this.place = place;
    this.form.isKept = !this.settings.byHand;
  }

  private async left() {
    if (this.settings.byHand || !this.place) return;
    const kept = await this.keep();
    this.form.isKept = kept.ok;
    if (!kept.ok && this.form.isUnsent) tell(kept.text);
  }
}
