import type { Call } from './call.ts';
import type { World } from './world.ts';

/**
 * Answers one address: data to send in the envelope, a refusal, or a whole response of its own. What an address
 * holds behind its path is read as pairs of name and value.
 */
export type Answer = (call: Call) => unknown;

export interface Service {
  /** The first part of its addresses. */
  base: string;
  /** Built anew for every backend, so that each has a state of its own. */
  answers: (world: World) => Record<string, Answer>;
}

export const service = (base: string, answers: Service['answers']): Service => ({ base, answers });

/** The rows of the page that a call asks for, with the number of all. */
export function pageOf<Row>(rows: Row[], { value }: Call) {
  const [page, size] = [Number(value('page')), Number(value('pagesize') || value('pageSize'))];
  return { list: rows.slice((page - 1) * size, page * size), total: rows.length };
}

/** A refusal of the service, with its code. */
export class Refusal {
  readonly text: string;
  readonly code: number;
  readonly data: unknown;

  constructor(text: string, code = -1, data: unknown = null) {
    this.text = text;
    this.code = code;
    this.data = data;
  }
}

export const refuse = (text: string, code?: number, data?: unknown) => new Refusal(text, code, data);
