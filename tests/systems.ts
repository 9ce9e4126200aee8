import { backends, type BackendName } from '@/base/backends';
import type { Urls } from '@/base/records';
import { setStorage } from '@/base/storage/store';
import { backend } from './backend';

/** Stores the login of a person, without starting the app, and gives its token. */
export async function logIn(as = 'u1') {
  const token = backend.world.login(backend.world.people.find(({ uid }) => uid === as)!);
  await setStorage('token', token);
  return token;
}

/** Stores the token of a system for a person, as the screen in front of it does, and gives a table of its endpoints. */
export async function enter(system: BackendName, service: string, as: string): Promise<Urls> {
  const { key, kept } = backends[system];
  const token = `${system}-${as}.1`;
  const record = JSON.stringify({ token, expiration: Date.now() + 3600_000 });
  await setStorage(key, kept === 'text' ? token : record);
  return backend.world.urls(service);
}
