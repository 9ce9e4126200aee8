/** The screens of the frame, which come to the browser as one file. */
export { FileBrowse } from './FileBrowse';
export { HttpDnsSetting } from './HttpDnsSetting';
export { NetTrace } from './NetTrace';
export { PdfView } from './pdf/PdfView';
export { CommonWebPage } from './web/CommonWebPage';
