import { backends, type BackendName } from '../src/base/backends.ts';
import type { Person } from './people.ts';
import { on, refuse, type Answer } from './service.ts';
import { inPath, type Terms } from './terms.ts';

/** How long a token is good, where it says so. */
const hour = 3600_000;

/**
 * Hands out a system's own token for the main one, and what `beside` adds to it:
 *
 *     token: tokenOf('notice', () => ({ new_route: world.urls('/notices') })),
 */
export function tokenOf(
  system: BackendName,
  beside: (person: Person) => object = () => ({}),
  token: Terms['token'] = inPath,
): Answer {
  const backend = backends[system];
  return on({ system: 'platform', token }, (call) =>
    call.person
      ? {
          [backend.kept === 'text' ? 'newToken' : 'token']: `${system}-${call.token}`,
          ...('expires' in backend && { expiration: Date.now() + hour }),
          ...beside(call.person),
        }
      : refuse('登录已过期', -2),
  );
}
