import { people, type Person } from './people.ts';

/** What the services of one backend remember, in memory: what is saved shows at the next load. */
export class World {
  /** Where the app reaches this backend, for the addresses that it hands out. */
  origin = '';
  readonly people: Person[] = structuredClone(people);
  private readonly endedLogins = new Set<string>();
  private readonly shelves = new Map<string, unknown>();
  private logins = 0;

  /** A module's own records, made at the first use. */
  shelf<T>(name: string, make: () => T): T {
    if (!this.shelves.has(name)) this.shelves.set(name, make());
    return this.shelves.get(name) as T;
  }

  /** The token names its person, so that a login outlives a restart of the demo. */
  login(person: Person) {
    this.logins += 1;
    return `${person.uid}.${Date.now()}${this.logins}`;
  }

  logout(token: string) {
    this.endedLogins.add(token);
  }

  /** A backend's own token is the main token with the backend's name in front: `order-u1.17`. */
  personOf(token: string): Person | undefined {
    const login = token.split('-').at(-1) ?? '';
    return this.endedLogins.has(login)
      ? undefined
      : this.people.find(({ uid }) => uid === login.split('.')[0]);
  }
}
