import type { Call } from './call.ts';
import { pageOf, refuse, type Answer } from './service.ts';
import type { World } from './world.ts';

interface Settings<Row, Sent> {
  /** The field that tells the rows apart, "id" without this. Rows without one get one. */
  key?: keyof Row & string;
  /** The name under which a call sends the text to search for. */
  search?: string;
  /** The fields by which a call can ask for rows; every field without this. */
  filters?: (keyof Row & string)[];
  /** What else decides whether a call gets a row. */
  only?(row: Row, call: Call): boolean;
  /** A row as it is sent. */
  view?(row: Row, call: Call): Sent;
  /** What a reply calls the rows of a page and the number of all. */
  reply?: readonly [rows: string, total: string];
  /** Every user has rows of his own. */
  perUser?: true;
}

/** Every text in a value. */
export const textsIn = (value: unknown): string =>
  typeof value === 'object' && value !== null
    ? Object.values(value).map(textsIn).join('\n')
    : String(value ?? '');

/**
 * Rows that a module keeps, with the answers that nearly every module gives about them:
 *
 *     const cars = records(world, 'cars', () => [{ plate: '浙G12345', state: '1' }]);
 *     return { getCarList: cars.list, getCar: cars.detail, saveCar: cars.save, deleteCar: cars.remove };
 *
 * A list finds the text of a search anywhere in a row, and a value under the name of a field gets the rows that have
 * it: `state` = 1 all these cars.
 */
export function records<Row extends object, Sent extends object = Row>(
  world: World,
  name: string,
  seed: () => Row[],
  { key = 'id' as keyof Row & string, search = 'searchKey', ...settings }: Settings<Row, Sent> = {},
) {
  const { only = () => true, view = (row) => row as object as Sent, perUser } = settings;
  const [rowsName, totalName] = settings.reply ?? ['list', 'total'];

  /** The rows themselves: whoever changes them changes what everybody gets. */
  const all = (call?: Call): Row[] =>
    world.shelf(perUser ? `${name} of ${call?.person?.uid}` : name, () =>
      structuredClone(seed()).map((row, index) => ({ [key]: `${name}${index + 1}`, ...row })),
    );

  /** The rows that a call names: one by the name of the key or as `id`, or several in a list. */
  const named = (call: Call) => {
    const sent = call.body.data ?? call.body;
    const ids: unknown[] = [sent.ids ?? sent, call.value(key) || call.value('id')].flat();
    return all(call).filter((row) => ids.some((id) => String(id) === String(row[key])));
  };

  const isWanted = (row: Row, call: Call) => {
    const fields = settings.filters ?? (Object.keys(row) as (keyof Row & string)[]);
    return fields.every(
      (field) => typeof row[field] === 'object' || ['', String(row[field])].includes(call.value(field)),
    );
  };

  /** Every row that a call asks for, as it is sent. */
  const found = (call: Call): Sent[] =>
    all(call)
      .filter((row) => isWanted(row, call) && only(row, call))
      .map((row) => view(row, call))
      .filter((row) => textsIn(row).includes(call.value(search).trim()));

  /** Puts a row in front of the others. */
  const add = (call: Call, row: object) => {
    const keys = all(call).map((one) => one[key]);
    const next = Math.max(0, ...keys.map((one) => Number(/\d*$/.exec(String(one))![0]))) + 1;
    const isNumber = typeof keys[0] === 'number';
    all(call).unshift({ ...(row as Row), [key]: isNumber ? next : `${name}${next}` });
  };

  const forNamed =
    (answer: (rows: Row[], call: Call) => unknown): Answer =>
    (call) => {
      const rows = named(call);
      return rows.length ? answer(rows, call) : refuse('该记录不存在或已被删除');
    };

  /** Enters fields into what a call names. */
  const change = (fields: object | ((call: Call) => object)) =>
    forNamed((rows, call) => {
      const entered = typeof fields === 'function' ? fields(call) : fields;
      for (const row of rows) Object.assign(row, entered);
    });

  return {
    all,
    named,
    found,
    add,
    change,

    list: (call: Call): Record<string, unknown> => {
      const { list, total } = pageOf(found(call), call);
      return { [rowsName]: list, [totalName]: total };
    },
    detail: forNamed(([row], call) => view(row!, call)),
    /** Changes what the body names, or adds it. */
    save: (call: Call) => {
      const sent = call.body.data ?? call.body;
      return sent[key] ? change(sent)(call) : add(call, sent);
    },
    remove: forNamed((rows, call) => {
      for (const row of rows) all(call).splice(all(call).indexOf(row), 1);
    }),
  };
}
