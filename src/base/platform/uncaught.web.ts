/** Takes over every script failure that nothing caught. */
export function onUncaughtFailure(handler: (error: unknown) => void) {
  window.addEventListener('error', (event) => handler(event.error));
  window.addEventListener('unhandledrejection', (event) => handler(event.reason));
}
