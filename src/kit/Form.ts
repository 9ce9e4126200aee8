import { Model } from './Model';

/** The fields that hold a text. */
type TextField<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string | null | undefined ? Name : never;
}[keyof Values];

const namesOf = <Values extends object>(values: Partial<Values>) => Object.keys(values) as (keyof Values)[];

/** What the user fills in. Names and types of the fields are those of the values that it starts with. */
export class Form<Values extends object> extends Model {
  /** Fields that got their value from the user. */
  private readonly given = new Set<keyof Values>();
  private readonly writers = new Map<keyof Values, (text: string) => void>();
  private readonly start: Values;

  constructor(public values: Values) {
    super();
    this.start = values;
  }

  /** What the user gives, and what `follows` from that: the latter may still be replaced by `fill`. */
  set(changes: Partial<Values>, follows: Partial<Values> = {}) {
    for (const name of namesOf(follows)) this.given.delete(name);
    for (const name of namesOf(changes)) if (changes[name] !== this.values[name]) this.given.add(name);
    this.take({ ...follows, ...changes });
  }

  /** What comes by itself: a default, a late reply. It replaces nothing that the user gave. */
  fill(offers: Partial<Values>) {
    const open = namesOf(offers).filter((name) => !this.given.has(name));
    this.take(Object.fromEntries(open.map((name) => [name, offers[name]])) as Partial<Values>);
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

  private take(changes: Partial<Values>) {
    this.values = { ...this.values, ...changes };
    this.changed();
  }
}
