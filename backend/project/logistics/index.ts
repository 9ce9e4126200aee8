import { arrival, notes } from './notes.ts';
import { transfers } from './transfers.ts';

/** Delivery notes, transfers, arrivals. */
export const logistics = [notes, arrival, transfers];
