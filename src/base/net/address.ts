import { isDataValid } from '../isDataValid';

/** Names and values of an address as the callers have them: raw. Null and absent values are left out. */
export type Values = Record<string, unknown>;

const isPresent = (value: unknown) => value !== undefined && value !== null;

/** A text as one step of a path. Every address loses its steps "." and "..", so these get a blank behind them. */
const asStep = (text: string) => encodeURIComponent(text).replace(/^\.{1,2}$/, '$&%20');

/** `/page/1/pagesize/10`. An empty value would swallow the next name, so it is left out as well. */
function pathPairs(pairs: Values) {
  return Object.entries(pairs)
    .filter(([, value]) => isDataValid(value))
    .map(([name, value]) => `/${name}/${asStep(String(value))}`)
    .join('');
}

/** Adds a query to an address, which may already carry one. Empty texts and 0 are values. */
export function withQuery(address: string, query: Values = {}) {
  const text = Object.entries(query)
    .filter(([, value]) => isPresent(value))
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  if (!text) return address;
  if (!address.includes('?')) return `${address}?${text}`;
  return /[?&]$/.test(address) ? address + text : `${address}&${text}`;
}

/** Adds ordered pairs to the path of an address, in front of its query. */
export function withPath(address: string, pairs: Values = {}) {
  const text = pathPairs(pairs);
  if (!text) return address;
  const [path = '', ...query] = address.split('?');
  const added = path.replace(/\/+$/, '') + text;
  return query.length ? `${added}?${query.join('?')}` : added;
}
