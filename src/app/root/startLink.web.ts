import { decoded } from '@/base/files/localPath';
import { isMakerPage } from '@/base/makerPages';
import { nav } from '@/base/nav/nav';

/**
 * Screens take addresses among their parameters, and send the login there. Anybody can write a link, and a browser reads
 * "//other.example" as an address, too.
 */
function leadsAway(value: string) {
  const { protocol, origin, href } = Object.assign(document.createElement('a'), { href: value });
  return /^https?:$/.test(protocol) && origin !== window.location.origin && !isMakerPage(href);
}

/** The address of the page can name a screen to start at: `#showcase?section=NavBar`. */
export function openStartLink() {
  const [name, query] = decoded(window.location.hash.slice(1)).split('?');
  const params = Object.fromEntries(new URLSearchParams(query));
  if (name && !Object.values(params).some(leadsAway)) nav.openModule(name, params);
}
