interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

/** Takes over every script failure that nothing caught. */
export const onUncaughtFailure = (handler: (error: unknown) => void) =>
  (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils.setGlobalHandler((error) =>
    handler(error),
  );
