import { AppState } from 'react-native';
import { readJson } from '@/base/json';
import type { StorageKey } from '@/base/storage/keys';
import { getAsyncStorage, ownKey, removeStorage, setStorage } from '@/base/storage/store';
import { noteFiles, whereFilesLie } from './draftFiles';
import type { Form } from './Form';
import { Model } from './Model';

interface DraftSettings<Values> {
  /** What a draft never brings back, such as a choice that is to be made anew, with what stands there instead. */
  without?: Partial<Values>;
  /** It is kept only when `keep` is called. */
  byHand?: true;
}

async function remove(place: StorageKey) {
  await removeStorage(place);
  await noteFiles(place);
}

/**
 * Keeps a half-filled form on the phone, for its user alone: when the screen that `uses` it is left, and when the app
 * goes to the background. A form that is opened for something else, such as a stored record, leaves the draft alone:
 * nothing is written before `restore` or `forget` was called.
 */
export class Draft<Values extends object> extends Model {
  /** Where it lies. Whoever has logged in meanwhile gets nothing of it. */
  private place?: StorageKey;
  private readonly background = AppState.addEventListener('change', (state) => {
    if (state === 'background') this.left();
  });

  constructor(
    private readonly form: Form<Values>,
    private readonly key: StorageKey,
    private readonly settings: DraftSettings<Values> = {},
  ) {
    super();
  }

  /** Fills the form with the draft, if there is one. What is typed before it has answered is lost. */
  async restore() {
    const place = await this.findPlace();
    const stored = readJson<Partial<Values>>(whereFilesLie((await getAsyncStorage(place)) ?? ''));
    if (stored) this.form.restore({ ...stored, ...this.settings.without });
    this.begin(place);
    return Boolean(stored);
  }

  async keep() {
    if (!this.place) return;
    const text = JSON.stringify(this.form.values);
    const { place } = this;
    await noteFiles(place, text);
    await setStorage(place, text);
    if (this.settings.byHand) this.form.markSent();
  }

  /** Removes it. The form stays as it is, and is kept again when it is left. */
  async forget() {
    const place = await this.findPlace();
    await remove(place);
    this.begin(place);
  }

  /** Removes it for good: the form is done with. */
  async end() {
    const place = await this.findPlace();
    this.place = undefined;
    await remove(place);
  }

  override dispose() {
    this.background.remove();
    this.left();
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

  private left() {
    if (!this.settings.byHand) void this.keep();
  }
}
