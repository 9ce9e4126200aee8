import { service } from '../service.ts';
import { inPath } from '../terms.ts';

/** New projects are filed with a service apart, which takes the main token. */
export const filing = service('/filing', { token: inPath }, (world) => ({
  entry: () => ({ urls: world.urls('/filing') }),
}));
