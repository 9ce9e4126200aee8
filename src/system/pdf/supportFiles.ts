/** What PDF files from China need beside the library: encodings of their texts, and codecs of scanned pictures. */
const files: Record<string, string> = {
  'Adobe-GB1-UCS2.bcmap': require('pdfjs-dist/cmaps/Adobe-GB1-UCS2.bcmap'),
  'GB-EUC-H.bcmap': require('pdfjs-dist/cmaps/GB-EUC-H.bcmap'),
  'GBK-EUC-H.bcmap': require('pdfjs-dist/cmaps/GBK-EUC-H.bcmap'),
  'GBKp-EUC-H.bcmap': require('pdfjs-dist/cmaps/GBKp-EUC-H.bcmap'),
  'GBK2K-H.bcmap': require('pdfjs-dist/cmaps/GBK2K-H.bcmap'),
  'UniGB-UCS2-H.bcmap': require('pdfjs-dist/cmaps/UniGB-UCS2-H.bcmap'),
  'UniGB-UTF16-H.bcmap': require('pdfjs-dist/cmaps/UniGB-UTF16-H.bcmap'),
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
  'qcms_bg.wasm': require('pdfjs-dist/wasm/qcms_bg.wasm'),
};

/** Hands them to the library. On the phone they are files beside the page, which `fetch` refuses to read. */
export class SupportFiles {
  fetch = ({ filename }: { filename: string }) =>
    new Promise<Uint8Array>((done, fail) => {
      const request = new XMLHttpRequest();
      request.open('GET', files[filename] ?? '');
      request.responseType = 'arraybuffer';
      request.onload = () => done(new Uint8Array(request.response));
      request.onerror = () => fail(new Error(filename));
      if (files[filename]) request.send();
      else fail(new Error(filename));
    });
}
