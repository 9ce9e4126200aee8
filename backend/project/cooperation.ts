import { service } from '../service.ts';
import { inPath } from '../terms.ts';

/** The platform where projects look for partners. The home hands out its endpoint table. */
export const cooperation = service('/cooperation', { token: inPath }, () => ({}));
