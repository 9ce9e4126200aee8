/**
 * What the library of the PDF pages takes for granted, by the version of Chromium that brought it. The web views of cheap
 * phones are as old as the phones.
 */

/** As the language itself has it: a plain assignment would turn up among the entries of every array. */
function supply(owner: object, name: string, value: (this: any, ...values: any[]) => unknown) {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
}

// 69. Expo's page brings it by a plain assignment.
Object.defineProperty(Array.prototype, 'flat', { enumerable: false });

// 73
supply(Object, 'fromEntries', (entries: Iterable<[string, unknown]>) =>
  Object.assign({}, ...Array.from(entries, ([key, value]) => ({ [key]: value }))),
);

// 76
supply(Promise, 'allSettled', (promises: Iterable<unknown>) => {
  const settle = (promise: unknown) =>
    Promise.resolve(promise).then(
      (value) => ({ status: 'fulfilled', value }),
      (reason) => ({ status: 'rejected', reason }),
    );
  return Promise.all(Array.from(promises, settle));
});

// 85
supply(String.prototype, 'replaceAll', function replaceAll(old: string | RegExp, by: string) {
  return old instanceof RegExp ? this.replace(old, by) : this.split(old).join(by);
});

// 92
supply(Array.prototype, 'at', function at(index: number) {
  return this[index < 0 ? this.length + index : index];
});

function copy(value: any): any {
  if (Array.isArray(value)) return value.map(copy);
  if (Object.prototype.toString.call(value) !== '[object Object]') return value;
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, copy(part)]));
}

// 98. The library sends lists that it then empties; of all else one is enough.
supply(globalThis, 'structuredClone', copy);

// 114. It only ever makes one shorter.
supply(ArrayBuffer.prototype, 'transferToFixedLength', function transferToFixedLength(length: number) {
  return this.slice(0, length);
});

// 116
supply(AbortSignal, 'any', (signals: AbortSignal[]) => {
  const any = new AbortController();
  for (const signal of signals) {
    if (signal.aborted) any.abort();
    else signal.addEventListener('abort', () => any.abort());
  }
  return any.signal;
});

// 119
supply(Promise, 'withResolvers', () => {
  const parts = {};
  const promise = new Promise((resolve, reject) => Object.assign(parts, { resolve, reject }));
  return { promise, ...parts };
});
