/** Scripts that `AutoResizeHeightWebView` runs in its page. */

const post = 'window.ReactNativeWebView.postMessage';

/** Runs before the page. It listens at the window, so links that a script adds later are covered too. */
export const linksScript = `
addEventListener('click', (event) => {
  const link = event.target.closest && event.target.closest('a[href]');
  if (!link) return;
  event.preventDefault();
  ${post}(JSON.stringify({ label: 'href', value: link.href }));
}, true);`;

/** Without a height of its own the page can be measured. */
export const fitScript = `
document.documentElement.style.height = 'auto';
Object.assign(document.body.style, { maxWidth: '100%', height: 'auto' });`;

export interface Measurement {
  /** Which measuring this answers; tells it from every message of the owner's script. */
  measurement: number;
  height: number;
  width: number;
}

/** A page that keeps its place in the fragment keeps it. */
export const measuringScript = (measurement: number) => `(() => {
  if (!location.hash) location.replace(location.href.replace('#', '') + '#1');
  const { offsetHeight: height, offsetWidth: width } = document.documentElement;
  ${post}(JSON.stringify({ measurement: ${measurement}, height, width }));
})(); true;`;
