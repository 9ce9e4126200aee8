import { service } from '../service.ts';
import { leafletTerms } from './store.ts';

/** Who a leaflet is for: staff, departments, assignments and their groups. */
export const audience = service('/leaflets/people', leafletTerms, () => ({}));
