/** Leaves the user time to see what is going on, or to read what was told, before the screen changes. */
export const pause = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));
