import { Model } from './Model';

/** The fields that hold a text. */
type TextField<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string | null | undefined ? Name : never;
}[keyof Values];

/** What the user fills in. Names and types of the fields are those of the values that it starts with. */
export class Form<Values extends object> extends Model {
  private readonly writers = new Map<keyof Values, (text: string) => void>();

  constructor(public values: Values) {
    super();
  }

  set(changes: Partial<Values>) {
    this.values = { ...this.values, ...changes };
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
}
