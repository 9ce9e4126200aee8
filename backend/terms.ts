import type { BackendName } from '../src/base/backends.ts';
import type { Call } from './call.ts';

type Place = keyof Call['places'];

/** Where a call carries the token, and under which name there. */
type TokenPlace = Partial<Record<Place | 'header', string>>;

export const inPath: TokenPlace = { path: 'token' };
export const inQuery: TokenPlace = { query: 'token' };
/** For what is called before a login, or without one. */
export const noToken: TokenPlace = {};

/** How an address wants to be called. */
export interface Terms {
  /** Pages and files do not state it: any call gets them. */
  token?: TokenPlace;
  /** The system whose own token it takes. The app keeps none of the library of risks. */
  system?: BackendName | 'risk';
  /** Where its values stand, if not beside the token of a GET and in the body of a POST. */
  values?: Place[];
  /** What else is wrong with a call, such as a value that this address doesn't take. */
  wrong?(call: Call): string | false | undefined;
}

/** For an address that several callers call in ways of their own. */
export const anyHow: Terms = { token: undefined };

/** Tokens have a place of their own, and a version belongs to the address. */
const noValues = ['token', 'accessToken', 'appver', 'version', 'ver'];

/** For an address that wants these values, empty ones among them, and no others. */
export const holds =
  (...wanted: string[]): Terms['wrong'] =>
  ({ places }) => {
    const sent = Object.values(places)
      .flatMap(Object.keys)
      .filter((name) => !noValues.includes(name));
    const odd = sent.filter((name) => !wanted.includes(name));
    const missing = wanted.filter((name) => !sent.includes(name));
    return [...odd.map((name) => `a needless ${name}`), ...missing.map((name) => `no ${name}`)].join(', ');
  };

/** A name travels percent-encoded, once. */
const isWellNamed = ({ name }: File) => /^[ -~]*$/.test(name) && !/%25[\dA-F]{2}/i.test(name);

/** What is wrong with the way in which a call came; empty when nothing is. */
export function mistakeIn(call: Call, terms: Terms) {
  const file = call.files.find((one) => !isWellNamed(one));
  if (file) return `a file with the name ${file.name}`;
  return mistakeInPlaces(call, terms) || terms.wrong?.(call) || '';
}

function mistakeInPlaces(call: Call, { token: wanted, system = 'platform', values }: Terms) {
  if (!wanted) return '';
  const usual = call.method !== 'GET' ? 'body' : 'path' in wanted ? 'path' : 'query';
  const allowed = values ?? [usual];
  for (const [place, fields] of Object.entries(call.places) as [Place, object][]) {
    const names = Object.keys(fields).filter((name) => !noValues.includes(name));
    if (names.length && !allowed.includes(place)) {
      return `${names.join(', ')}: in the ${place} instead of the ${allowed.join(' or ')}`;
    }
  }
  for (const [place, name] of Object.entries(wanted) as [Place | 'header', string][]) {
    const found = place === 'header' ? call.header(name) : call.places[place][name];
    if (!found) return `no token in the ${place} as ${name}`;
  }
  const owner = call.token.includes('-') ? call.token.split('-')[0] : 'platform';
  return ['', 'guest'].includes(call.token) || owner === system
    ? ''
    : `the ${owner} token, not the ${system} token`;
}
