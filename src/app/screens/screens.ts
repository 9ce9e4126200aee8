/** The screens of the frame, which come to the browser as one file. */
export { default as FileBrowse } from './FileBrowse';
export { default as HttpDnsSetting } from './HttpDnsSetting';
export { default as NetTrace } from './NetTrace';
export { default as PdfView } from './pdf/PdfView';
export { default as CommonWebPage } from './web/CommonWebPage';
