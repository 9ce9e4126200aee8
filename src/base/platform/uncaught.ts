interface Engine {
  ErrorUtils: { setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: true;
      onUnhandled(id: number, error: unknown): void;
    }): void;
  };
}

/**
 * Expo tells a page of the app its properties once before the phone has the view for it, and doesn't catch the refusal
 * (expo/expo#49173). The page asks for them again by itself. Of the refusal's words Android and iPhone share these.
 */
const isTooEarly = (error: unknown) =>
  ['DomWebView', 'Unable to find'].every((part) => String(error).includes(part));

/** Takes over every script failure that nothing caught. */
export function onUncaughtFailure(handler: (error: unknown) => void) {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Engine;
  ErrorUtils.setGlobalHandler((error) => handler(error));
  // Those of promises the engine keeps to itself unless it is asked.
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => isTooEarly(error) || handler(error),
  });
}
