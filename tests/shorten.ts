/** What the app waits for so long comes sooner, in milliseconds, until the returned function is called. */
export function shorten(wait: number, sooner: number) {
  const later = globalThis.setTimeout;
  globalThis.setTimeout = ((then: () => void, time?: number) =>
    later(then, time === wait ? sooner : time)) as typeof later;
  return () => void (globalThis.setTimeout = later);
}
