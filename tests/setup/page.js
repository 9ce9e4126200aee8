const { TestEnvironment } = require('jest-environment-jsdom');

/** A page without layout, completed by what every browser has: the fetch family, from Node, resize events, dialogs. */
module.exports = class Page extends TestEnvironment {
  constructor(...args) {
    super(...args);
    // The size of a phone, which the sizes of texts and measures follow.
    const { documentElement } = this.global.document;
    Object.defineProperties(documentElement, {
      clientWidth: { value: 375, configurable: true },
      clientHeight: { value: 812, configurable: true },
    });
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
      matchMedia: () => ({ matches: false, addEventListener() {}, removeEventListener() {} }),
      ResizeObserver: class {
        observe() {}
        unobserve() {}
        disconnect() {}
      },
    });
    this.global.Element.prototype.scrollTo = function ({ top = this.scrollTop, left = this.scrollLeft }) {
      Object.assign(this, { scrollTop: top, scrollLeft: left });
      this.dispatchEvent(new this.ownerDocument.defaultView.Event('scroll'));
    };
    Object.assign(this.global.HTMLMediaElement.prototype, { load() {}, pause() {}, play: async () => {} });
    this.global.HTMLDialogElement.prototype.showModal = function () {
      this.open = true;
    };
  }
};
