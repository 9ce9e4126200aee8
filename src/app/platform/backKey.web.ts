import { nav, navigationRef } from '../nav/nav';

type Handler = () => boolean;
const handlers: Handler[] = [];

/** Stands for what the phone does between the screens' handlers and the root's: a step back in the stack. */
const stepBack: Handler = () => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  nav.back();
  return true;
};

export function onBackKey(handler: Handler) {
  handlers.push(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}

function press() {
  const [root, ...screens] = handlers;
  for (const handler of [...screens.reverse(), stepBack, root]) if (handler?.()) return;
}

/** A page can't leave itself; going back to where it was opened from comes nearest. */
export const leaveApp = () => window.history.go(-2);

// The browser's back button is the back key: it only ever leaves this one entry, which is put back at once.
window.history.pushState('app', '');
window.addEventListener('popstate', () => {
  window.history.pushState('app', '');
  press();
});
window.addEventListener('keydown', (event) => event.key === 'Escape' && press());
window.addEventListener(
  'message',
  (event) => event.source === window.parent && event.data === 'back' && press(),
);
