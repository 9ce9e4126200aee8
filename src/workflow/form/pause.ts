/** Time to read what was told before the screen changes. */
export const pause = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));
