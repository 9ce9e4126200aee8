import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { sum } from '@/kit/money';

/** One thing that an inspector looks at. */
export interface ScoreItem {
  scoreItemName?: string;
  explanation?: string;
  minscore?: string | number;
  /** The most that it can get, where points are given. */
  score?: string | number;
  /** What it starts with there. */
  defaultscore?: string | number;
  /** What the inspector chose: points that are given, or taken off. */
  getScore?: string | number | null;
}

export interface ScoreSection {
  scoreType?: string;
  scoreSum?: string | number;
  items?: ScoreItem[];
}

const numberOf = (value: unknown) => (isDataValid(value) && Number(value)) || 0;

/** What the inspector sees, and what counts: never less than the least. */
export const shownScore = ({ minscore, getScore }: ScoreItem) =>
  Math.max(numberOf(minscore), numberOf(getScore));

const startOf = (item: ScoreItem, deducts: boolean) => (deducts ? 0 : numberOf(item.defaultscore));

/** Every item with the score that is shown for it, so that this one is sent even when nobody touches it. */
export const withScores = (sections: ScoreSection[], deducts: boolean): ScoreSection[] =>
  sections.map((section) => ({
    ...section,
    items: listOf(section.items).map((item) => {
      const getScore = item.getScore === undefined ? startOf(item, deducts) : item.getScore;
      return { ...item, getScore: shownScore({ ...item, getScore }) };
    }),
  }));

/** What is left of a section's points when they are taken off; `except` leaves out one of its items. */
export function pointsLeft({ scoreSum, items = [] }: ScoreSection, except?: number): string | number {
  if (!isDataValid(scoreSum) || Number.isNaN(Number(scoreSum))) return scoreSum || 0;
  const taken = items.filter((item, index) => index !== except && isDataValid(item.getScore));
  return sum([scoreSum, ...taken.map((item) => -shownScore(item))]);
}

export interface Range {
  min: number;
  max: number;
  /** The most that can be chosen now. */
  ceiling: number;
}

export function rangeOf(section: ScoreSection, position: number, deducts: boolean): Range {
  const item = section.items![position]!;
  const min = numberOf(item.minscore);
  const max = Math.max(min, numberOf(deducts ? section.scoreSum : item.score));
  const left = deducts ? numberOf(pointsLeft(section, position)) : max;
  return { min, max, ceiling: Math.min(max, Math.max(min, left)) };
}

const step = 0.5;

/** The score that can be chosen next to any place of the range. */
export const snap = (value: number, { min, ceiling }: Range) =>
  Math.max(min, Math.min(ceiling, min + Math.round((value - min) / step) * step));

export const changeScore = (sections: ScoreSection[], changed: number, position: number, getScore: number) =>
  sections.map((section, at) =>
    at === changed
      ? {
          ...section,
          items: section.items!.map((item, index) => (index === position ? { ...item, getScore } : item)),
        }
      : section,
  );
