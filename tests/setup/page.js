const { TestEnvironment } = require('jest-environment-jsdom');

/** A page without layout, completed by what every browser has: the fetch family, from Node, and resize events. */
module.exports = class Page extends TestEnvironment {
  constructor(...args) {
    super(...args);
    Object.assign(this.global, {
      Blob,
      fetch,
      File,
      FormData,
      Headers,
      Request,
      Response,
      structuredClone,
      TextDecoder,
      TextEncoder,
      ReadableStream,
      TransformStream,
      WritableStream,
      ResizeObserver: class {
        observe() {}
        unobserve() {}
        disconnect() {}
      },
    });
  }
};
