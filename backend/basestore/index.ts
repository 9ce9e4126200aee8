/*
 * Answers the entry request with the submenu, the addresses under /basestore and the name of the
 * user, and gathers this and the other base general store services into one module.
 */
import { service, type Module } from '../service.ts';
import { subItem } from '../stock/typeClasses.ts';
import { inQuery } from '../terms.ts';
import { acceptance } from './acceptance.ts';
import { balances } from './balances.ts';
import { lookup } from './lookup.ts';
import { submissions } from './submissions.ts';
import { traces } from './traces.ts';

/** The menu of the stock leads here. */
const entry = service('/basestore', { token: inQuery }, (world) => ({
  entry: ({ person }) => ({ subItem, subUrl: world.urls('/basestore'), nickname: person?.name }),
}));

export const basestore: Module = { services: [entry, lookup, balances, submissions, acceptance, traces] };
