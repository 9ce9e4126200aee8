import { nav, navigationRef } from '../nav/nav';

type Handler = () => boolean;

/** The first is the root's. */
const handlers: Handler[] = [];

/** Stands for what the phone does between the screens' handlers and the root's: a step back in the stack. */
const stepBack: Handler = () => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  nav.back();
  return true;
};

export function onBackKey(handler: Handler) {
  const entry = () => handler();
  handlers.push(entry);
  return () => {
    const place = handlers.indexOf(entry);
    if (place >= 0) handlers.splice(place, 1);
  };
}

function press() {
  const [root, ...screens] = handlers;
  for (const handler of [...screens.reverse(), stepBack, root]) if (handler?.()) return;
}

/** A page can't leave itself; going back to where it was opened from comes nearest. */
export const leaveApp = () => window.history.go(-2);

// The browser's back button is the back key: it only ever leaves this one entry, which is put back at once.
const { hash } = window.location;
window.history.pushState('app', '');
window.addEventListener('popstate', () => {
  // Somebody typed the address of another screen.
  if (window.location.hash !== hash) return window.location.reload();
  window.history.pushState('app', '');
  press();
});
// Listens on the way down, because text inputs keep their keys to themselves.
const pressed = (event: KeyboardEvent) => {
  // In a text that is being composed the key only drops the suggestions.
  if (event.key === 'Escape' && !event.isComposing) press();
};
window.addEventListener('keydown', pressed, true);
window.addEventListener(
  'message',
  (event) => event.source === window.parent && event.data === 'back' && press(),
);
