import { nav } from '@/base/nav/nav';

/** The address of the page can name a screen to start at: `#showcase?section=NavBar`. */
export function openStartLink() {
  const [name, query] = decodeURIComponent(window.location.hash.slice(1)).split('?');
  if (name) nav.openModule(name, Object.fromEntries(new URLSearchParams(query)));
}
