import { isDataValid } from '@/base/isDataValid';
import type { ActionSteps } from './Actions';
import { isSame, namesOf } from './changes';
import { Model } from './Model';

/** The fields that hold a text. */
type TextField<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string | null | undefined ? Name : never;
}[keyof Values];

/** What the user fills in. Names and types of the fields are those of the values that it starts with. */
export class Form<Values extends object> extends Model {
  /** Fields that got their value from the user, now or when he filled in what was stored, with what is saved of them. */
  private readonly given = new Map<PropertyKey, unknown>();
  /** It is filled in to be sent, unlike a filter. */
  isToBeSent = false;
  /** What he leaves of it comes back by itself. */
  isKept = false;
  private readonly writers = new Map<PropertyKey, (text: string) => void>();
  private readonly start: Values;

  constructor(public values: Values) {
    super();
    this.start = values;
  }

  /** What the user gives, and what `follows` from that: the latter may still be replaced by `fill`. */
  set(changes: Partial<Values>, follows: Partial<Values> = {}) {
    for (const name of namesOf(follows)) this.given.delete(name);
    for (const name of namesOf(changes)) {
      const before = this.values[name];
      if (changes[name] !== before && !this.given.has(name)) this.given.set(name, before);
    }
    this.take({ ...follows, ...changes });
  }

  /** What the user gave, without what came by itself. */
  get givenValues() {
    const names = [...this.given.keys()] as (keyof Values)[];
    return Object.fromEntries(names.map((name) => [name, this.values[name]])) as Partial<Values>;
  }

  /** Whether the user filled in what was empty. */
  hasFilled = (name: keyof Values) => this.given.has(name) && !isDataValid(this.given.get(name));

  override get isUnsent() {
    if (!this.isToBeSent || this.isKept) return false;
    return [...this.given].some(([name, saved]) => !isSame(this.values[name as keyof Values], saved));
  }

  /** The server has all of it. */
  markSent() {
    for (const name of this.given.keys()) this.given.set(name, this.values[name as keyof Values]);
  }

  /** The steps of an action that sends the form, and knows by that what the server has. One that `reads` sends nothing. */
  tracks<Steps extends Pick<ActionSteps<any, any>, 'reads' | 'then'>>(steps: Steps): Steps {
    if (steps.reads) return steps;
    this.isToBeSent = true;
    return {
      ...steps,
      then: (...answer: [any, any]) => {
        this.markSent();
        return steps.then?.(...answer);
      },
    };
  }

  /** What comes by itself: a default, a late reply. It replaces nothing that the user gave. */
  fill(offers: Partial<Values>) {
    const open = namesOf(offers).filter((name) => !this.given.has(name) && this.fits(name, offers[name]));
    this.take(Object.fromEntries(open.map((name) => [name, offers[name]])) as Partial<Values>);
  }

  /**
   * Goes on with what is stored, laid over what the form started with: a field that is missing there, or null, keeps
   * its start. Nobody has typed it here, but what comes by itself doesn't replace it either.
   */
  restore(record: { [Name in keyof Values]?: Values[Name] | null }) {
    const stored = Object.entries(record).filter(
      ([name, value]) => value !== null && value !== undefined && this.fits(name as keyof Values, value),
    );
    this.given.clear();
    for (const [name, value] of stored) if (isDataValid(value)) this.given.set(name, value);
    this.values = { ...this.start, ...Object.fromEntries(stored) };
    this.changed();
  }

  /** Begins anew for the next entry, with what it started with and what `kept` says. */
  reset(kept: Partial<Values> = {}) {
    this.given.clear();
    this.values = { ...this.start, ...kept };
    this.changed();
  }

  /** Ties a text input to a field. Its function stays the same, so that rows that show the same are not redrawn. */
  text(name: TextField<Values>) {
    const onChangeText =
      this.writers.get(name) ?? ((text: string) => this.set({ [name]: text } as Partial<Values>));
    this.writers.set(name, onChangeText);
    return { value: (this.values[name] ?? '') as string, onChangeText };
  }

  isFilled = (...names: TextField<Values>[]) => names.every((name) => this.values[name]);

  /** Where a list belongs, a server without one may send an empty text. */
  private fits = (name: keyof Values, value: unknown) => value !== '' || !Array.isArray(this.start[name]);

  private take(changes: Partial<Values>) {
    this.values = { ...this.values, ...changes };
    this.changed();
  }
}
