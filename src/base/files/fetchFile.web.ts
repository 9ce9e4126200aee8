/**
 * Hands its arguments to the browser's `fetch`, looked up at each call.
 */
export const fetchFile: typeof fetch = (...request) => fetch(...request);
