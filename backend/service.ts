import type { Call } from './call.ts';
import type { Person } from './people.ts';
import type { Terms } from './terms.ts';
import type { World } from './world.ts';

/**
 * Answers one address: data to send in the envelope, a refusal, or a whole response of its own. What an address
 * holds behind its path is read as pairs of name and value.
 */
export type Answer = ((call: Call) => unknown) & { terms?: Terms };

export interface Service {
  /** The first part of its addresses. */
  base: string;
  terms: Terms;
  /** By the name that follows the base. Built anew for every backend, so that each has a state of its own. */
  answers: (world: World) => Record<string, Answer>;
}

export const service = (base: string, terms: Terms, answers: Service['answers']): Service => ({
  base,
  terms,
  answers,
});

/** An answer whose address is called in another way than the others of its service. */
export const on = (terms: Terms, answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { terms: { ...answer.terms, ...terms } });

export type Tag = '订货' | '库房物流' | '客户售后' | '资金费用' | '工程项目' | '资料';

/** A module of the home, as the platform lists it. */
export interface HomeModule {
  name: string;
  tag: Tag;
  /** Who has it; without this everybody, guests as well. */
  for?: 'users' | Person['role'];
  /** Addresses that begin with a slash lie on this backend. */
  url?: string;
  urls?: Record<string, string>;
  /** The service whose endpoint table comes with it as `urls`. */
  table?: string;
  /** What stands in `urls` beside the addresses, and may differ between people. */
  personal?(person?: Person): Record<string, string>;
  workflow?: { templateId: number[] };
  /** A page of the web; `login` covers the whole screen. Its icon lies in `pictures/icon`. */
  page?: 'open' | 'login';
  search_word?: string[];
}

/** What a folder of the backend has for the others. */
export interface Module {
  services: Service[];
  /** Its modules of the home, by code. */
  home?: Record<string, HomeModule>;
}

/** The rows of the page that a call asks for, with the number of all. A call may leave out the `usual` size. */
export function pageOf<Row>(rows: Row[], { value }: Call, usual = 0) {
  const page = Number(value('page')) || 1;
  const size = Number(value('pagesize') || value('pageSize')) || usual;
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
