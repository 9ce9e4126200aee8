interface Engine {
  ErrorUtils: { setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: true;
      onUnhandled(id: number, error: unknown): void;
    }): void;
  };
}

/** Takes over every script failure that nothing caught. */
export function onUncaughtFailure(handler: (error: unknown) => void) {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Engine;
  ErrorUtils.setGlobalHandler((error) => handler(error));
  // Those of promises the engine keeps to itself unless it is asked.
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => handler(error),
  });
}
