import { decoded } from '@/base/files/localPath';
import { isMakerPage } from '@/base/makerPages';
import { nav } from '@/base/nav/nav';

/**
 * Screens take addresses among their parameters, show what lies there and send the login there. Anybody can write a link,
 * and a browser reads "//other.example" as an address, too, and "data:" as a whole page.
 */
function leadsAway(value: string) {
  const { origin, href } = Object.assign(document.createElement('a'), { href: value });
  return origin !== window.location.origin && !isMakerPage(href);
}

/** The address of the page can name a screen to start at: `#showcase?section=NavBar`. */
export function openStartLink() {
  const [name, query] = decoded(window.location.hash.slice(1)).split('?');
  const params = Object.fromEntries(new URLSearchParams(query));
  if (name && !Object.values(params).some(leadsAway)) nav.openModule(name, params);
}
