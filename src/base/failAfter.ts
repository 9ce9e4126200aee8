/** The answer of a promise, or a failure when it takes longer than that. */
export const failAfter = <T>(milliseconds: number, promise: Promise<T>, text = 'No answer in time') =>
  new Promise<T>((done, fail) => {
    const timer = setTimeout(() => fail(new Error(text)), milliseconds);
    promise.then(done, fail).finally(() => clearTimeout(timer));
  });
