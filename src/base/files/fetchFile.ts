/** The phone's own `fetch` hands out a reply only once it lies in memory whole; this one as it comes. */
export { fetch as fetchFile } from 'expo/fetch';
