/** The answer of a promise, or a failure when it takes longer than that. */
export const failAfter = <T>(milliseconds: number, promise: Promise<T>) =>
  new Promise<T>((done, fail) => {
    const timer = setTimeout(() => fail(new Error('No answer in time')), milliseconds);
    promise.then(done, fail).finally(() => clearTimeout(timer));
  });
