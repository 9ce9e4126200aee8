import { people, type Person } from './people.ts';
import type { HomeModule } from './service.ts';

/** What the services of one backend remember, in memory: what is saved shows at the next load. */
export class World {
  /** Where the app reaches this backend, for the addresses that it hands out. */
  origin = '';
  /** Everything that is answered. */
  addresses: string[] = [];
  /** The modules of the home, by code. */
  home: Record<string, HomeModule> = {};
  readonly people: Person[] = structuredClone(people);
  private readonly endedLogins = new Set<string>();
  private readonly shelves = new Map<string, unknown>();
  private logins = 0;

  /** A module's own records, made at the first use. */
  shelf<T>(name: string, make: () => T): T {
    if (!this.shelves.has(name)) this.shelves.set(name, make());
    return this.shelves.get(name) as T;
  }

  /** The whole address of a place on this backend. */
  at = (address: string) => `${this.origin}/demo${address}`;

  /** The endpoint table of a service: what is answered below its base, by name. */
  urls(base: string): Record<string, string> {
    const names = this.addresses.flatMap((address) => {
      const name = address.startsWith(`${base}/`) ? address.slice(base.length + 1) : '';
      return name && !name.includes('/') ? [name] : [];
    });
    return Object.fromEntries(names.map((name) => [name, this.at(`${base}/${name}`)]));
  }

  /** The token names its person, so that a login outlives a restart of the demo. */
  login(person: Person) {
    this.logins += 1;
    return `${person.uid}.${Date.now()}${this.logins}`;
  }

  /** Whether this demo, or an earlier one, gave the login. That of a real service doesn't end in a number. */
  isOwn = (token: string) => /\.\d+$/.test(token);

  logout(token: string) {
    this.endedLogins.add(token);
  }

  /** A system's own token is the main token with the system's name in front: `order-u1.17`. */
  personOf(token: string): Person | undefined {
    const login = token.split('-').at(-1) ?? '';
    return this.endedLogins.has(login)
      ? undefined
      : this.people.find(({ uid }) => uid === login.split('.')[0]);
  }
}
