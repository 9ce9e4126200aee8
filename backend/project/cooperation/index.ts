import { service } from '../../service.ts';
import { inPath } from '../../terms.ts';
import { bids } from './bids.ts';
import { inspections } from './inspections.ts';
import { notices } from './notices.ts';
import { ratings } from './ratings.ts';

/** The platform where projects look for partners. The home hands out its endpoint table. */
export const cooperation = service('/cooperation', { token: inPath }, (world) => ({
  ...bids(world),
  ...notices(world),
  ...inspections(world),
  ...ratings(world),
}));
