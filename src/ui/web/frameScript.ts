/** Gives a framed page the message channel that the phone's web view gives every page. */
export const channelScript = `
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
addEventListener('message', (event) => {
  if (event.source !== parent || typeof event.data?.run !== 'string') return;
  event.stopImmediatePropagation();
  (0, eval)(event.data.run);
});`;

/**
 * HTML as the document of a frame, with a script that runs before it. Without a base of its own a frame takes the
 * app's address, and a link to a place in the page would open the app inside the frame.
 */
export function frameDocument(html: string, baseUrl: string | undefined, script: string) {
  const base = /<base\s/i.test(html) ? '' : `<base href="${encodeURI(baseUrl || 'about:srcdoc')}">`;
  return `${base}<script>${script.replace(/<\/script/gi, '<\\/script')}</script>${html}`;
}
