import { isDataValid } from '@/base/isDataValid';
import { readJson } from '@/base/json';
import type { AccessoryChangeEntry, PlanLogEntry } from '../records';

/** What was changed, by name. */
interface Side {
  texts: Record<string, string>;
  /** The names are kinds of fittings. */
  isTyped?: boolean;
  changeType?: string;
}

export interface ChangePair {
  before: string;
  after: string;
}

/** Some values are JSON in a text. One that only looks like it stays a text. */
function parsed(value: unknown): unknown {
  const text = String(value);
  if (typeof value !== 'string' || !((text.includes(':') && text.includes('{')) || text.includes('['))) {
    return value;
  }
  return readJson(text) ?? value;
}

function sideOf(value: unknown, item: string): Side {
  if (!isDataValid(value)) return { texts: {} };
  const data = parsed(value);
  if (!Array.isArray(data)) {
    return { texts: { [item]: typeof data === 'object' ? JSON.stringify(data) : String(data) } };
  }
  const entries = data as AccessoryChangeEntry[];
  const typed = entries.filter(({ type }) => type);
  return {
    texts: Object.fromEntries(typed.map(({ type, name }) => [type, name ?? ''])),
    isTyped: typed.length > 0,
    changeType: entries.findLast(({ changeType }) => changeType)?.changeType,
  };
}

const isEmpty = ({ texts, isTyped, changeType }: Side) =>
  !Object.keys(texts).length && !isTyped && !changeType;

/** What an entry of the change log says: each value before and after. */
export function changePairsOf({ item = '', oldvalue, newvalue }: PlanLogEntry): ChangePair[] {
  const before = sideOf(oldvalue, item);
  const after = sideOf(newvalue, item);
  const walked = isEmpty(after) ? before : after;
  const suffix = before.changeType && before.changeType !== '改配' ? `-${before.changeType}` : '';
  return Object.keys(walked.texts)
    .map((name) => ({
      name,
      old: before.texts[name] ?? '',
      after: after.texts[name] || after.changeType || '',
    }))
    .filter(({ old, after: now }) => old || now)
    .map(({ name, old, after: now }) => ({
      before: walked.isTyped ? `【${name}${suffix}】${old}` : old,
      after: now,
    }));
}
