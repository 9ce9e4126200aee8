import { claims } from './claims.ts';
import { outputValues } from './outputValues.ts';
import { payments } from './payments.ts';
import { reminders, requests } from './requests.ts';
import { visas } from './visas.ts';

/** Payment requests, what was fitted, visas, claims. */
export const finance = [reminders, requests, outputValues, visas, claims, payments];
