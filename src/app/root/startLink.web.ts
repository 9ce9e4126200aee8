import { decoded } from '@/base/files/localPath';
import { isMakerPage } from '@/base/makerPages';
import { nav } from '@/base/nav/nav';

/** Screens take addresses among their parameters, and send the login there. Anybody can write a link. */
const leadsAway = (value: string) => /^\s*https?:/i.test(value) && !isMakerPage(value);

/** The address of the page can name a screen to start at: `#showcase?section=NavBar`. */
export function openStartLink() {
  const [name, query] = decoded(window.location.hash.slice(1)).split('?');
  const params = Object.fromEntries(new URLSearchParams(query));
  if (name && !Object.values(params).some(leadsAway)) nav.openModule(name, params);
}
