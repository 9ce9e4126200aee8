import type { Content } from '@/kit/Content';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { FilledRow, Row } from '@/ui/form/rows';

/** One of our companies, or a person who signs for it, as the service lists them. */
export type Body = Record<string, string | undefined>;

/** Where a form gets our contracting bodies from, and which of its fields a chosen one fills with what. */
export interface BodySource {
  url: string;
  /** Each department has its own. */
  byDepartment?: true;
  fills: Record<string, string>;
}

export const departmentBodies: BodySource = {
  url: 'getMainBody',
  byDepartment: true,
  fills: { ourMainBody: 'itemName' },
};

export const departmentSigners: BodySource = {
  url: 'getLegalPerson',
  byDepartment: true,
  fills: { authorizer: 'itemName', ourMainBody: 'category' },
};

/** A company as this party of the contract, with the place where it signs. */
export const companiesAs = (party: 'partyA' | 'partyB'): BodySource => ({
  url: 'ourBody',
  fills: { [party]: 'ourMainBody', signAddress: 'signingLocation' },
});

/** For a contract that names none of them. */
export const noBodies: BodySource = { url: '', fills: {} };

/** Only the places where our companies sign. */
export const signingPlaces: BodySource = { url: 'ourBody', fills: { signAddress: 'signingLocation' } };

export interface BodyHost {
  ourBodies: Content<Body[]>;
  bodySource: BodySource;
  /** The body in the form belongs to another department, as far as anybody knows. */
  isBodyInDoubt: boolean;
  form: { values: object };
}

const filledBy = ({ fills }: BodySource, body: Body = {}) =>
  Object.fromEntries(Object.entries(fills).map(([field, name]) => [field, body[name] ?? '']));

/**
 * Empties what the list no longer offers. Fields that one body fills are kept or emptied together; what it doesn't bring
 * the user has typed.
 */
export function withoutLostBody(source: BodySource, bodies: Body[], values: Record<string, unknown>) {
  const isOffered = bodies.some((body) => {
    const brought = Object.entries(filledBy(source, body)).filter(([, value]) => value);
    return brought.length > 0 && brought.every(([field, value]) => values[field] === value);
  });
  return isOffered ? {} : filledBy(source);
}

/** For a row that comes with our body: `reason`, unless the chosen one brings nothing, and the user has to type it. */
export function lockedByBody({ ourBodies, bodySource, form }: BodyHost, field: string, reason: string) {
  const values = form.values as Record<string, unknown>;
  const leavesOut = (body: Body) => {
    const { [field]: brought, ...others } = filledBy(bodySource, body);
    return !brought && Object.entries(others).every(([name, value]) => value && values[name] === value);
  };
  return !ourBodies.data?.some(leavesOut) && reason;
}

/**
 * The choice of our contracting body, then the place where it signs, which comes with it:
 *
 *     const [company, place] = ourBodyRows(this, 'partyB', { title: '承揽方 (乙方) ' });
 */
export function ourBodyRows<Field extends string = 'ourMainBody'>(
  host: BodyHost,
  field = 'ourMainBody' as Field,
  words: FilledRow = {},
): [Row<Record<Field, string>>, Row<{ signAddress: string }>] {
  const { ourBodies, bodySource, isBodyInDoubt } = host;
  const label = bodySource.fills[field]!;
  const title = words.title ?? '我方主体';
  // Several companies may sign at one place, and one person for several companies.
  const distinct = new Map(ourBodies.data?.map((body) => [JSON.stringify(filledBy(bodySource, body)), body]));
  const choice = {
    kind: 'choice',
    title,
    field,
    options: [...distinct.values()],
    label,
    keeps: label,
    follows: (_: string, body: Body) => filledBy(bodySource, body),
    locked: untilLoaded(ourBodies),
    missing: `请选择${title}`,
    ...(isBodyInDoubt && { text: '', wrong: `请选择${title}` }),
    ...words,
  } as unknown as Row<Record<Field, string>>;
  const locked = lockedByBody(host, 'signAddress', `请选择${title}`);
  return [
    orRetry(ourBodies, choice),
    {
      kind: 'text',
      title: '签署地点',
      field: 'signAddress',
      hint: locked ? '自动带出' : '请输入签署地点',
      missing: '请选择签署地点',
      locked,
    },
  ];
}
