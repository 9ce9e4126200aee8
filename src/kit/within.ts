/** For so long the user waits for a server before what the phone knows has to do. */
const patience = 5000;

/** What comes of `work` in time; undefined when it takes longer. */
export const within = <T>(work: Promise<T>, time = patience) =>
  new Promise<T | undefined>((done) => {
    const timer = setTimeout(done, time, undefined);
    void work.then((result) => {
      clearTimeout(timer);
      done(result);
    });
  });
