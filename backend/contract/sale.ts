import { service, type Service } from '../service.ts';
import type { Terms } from '../terms.ts';

/** How the sales contract service wants to be called. */
const saleSystem: Terms = { token: { header: 'Access-Token' }, system: 'sale' };

/** A part of that service. All of them share one endpoint table. */
export const sale = (answers: Service['answers']) => service('/sale', saleSystem, answers);
