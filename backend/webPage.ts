import { readFileSync } from 'node:fs';

const look = `
  body { margin: 0; background: #f5f6fa; color: #333; font: 15px/1.7 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif; overflow-wrap: anywhere; }
  header { position: sticky; top: 0; z-index: 1; display: flex; align-items: center; height: 48px; background: #fff; font-size: 18px; }
  header button { width: 60px; height: 48px; padding: 0; border: 0; background: none; color: #333; font-size: 30px; line-height: 1; }
  header span { flex: 1; margin-right: 60px; text-align: center; }
  main { padding: 10px; }
  section { margin-bottom: 10px; padding: 12px 16px; border-radius: 8px; background: #fff; }
  h1 { margin: 4px 0 8px; font-size: 18px; }
  h2 { margin: 0 0 6px; font-size: 15px; }
  p { margin: 6px 0; }
  small { color: #999; font-size: 13px; }
  a { color: #3d8bff; }
`;

/**
 * A page of the maker's web pages. Where the app shows no bar of its own the page has one: below the status bar when
 * it fills the screen, or below the strip that the app leaves there.
 */
export function webPage(title: string, html: string, bar?: 'fillsScreen' | 'belowStrip') {
  const back = `ReactNativeWebView.postMessage(JSON.stringify({ type: 'back' }))`;
  const inset = `<script>document.body.style.paddingTop = new URLSearchParams(location.search).get('top') + 'px'</script>`;
  const ownBar = `<header><button aria-label="返回" onclick="${back}">‹</button><span>${title}</span></header>`;
  return new Response(
    `<!DOCTYPE html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title><style>${look}</style><body>${bar === 'fillsScreen' ? inset : ''}${bar ? ownBar : ''}<main>${/<section/.test(html) ? html : `<section>${bar ? '' : `<h1>${title}</h1>`}${html}</section>`}</main>`,
    { headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  );
}

const read = (name: string) => readFileSync(`backend/pages/${name}.html`, 'utf8');

/** A page of buttons, each of which sends the app a message. */
export const pageOfKeys = (name: string) => read('keys') + read(name);
