import { formatNewsTime } from './dateTexts';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => escapes[sign]!);

const signs: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'", '#039': "'" };

/** Turns escaped markup back into markup. What was escaped twice stays escaped once. */
export const escape2Html = (text: string | null | undefined) =>
  (text ?? '').replace(/&(amp|lt|gt|quot|#0?39);/g, (_, name: string) => signs[name]!);

/** Editors give pictures and boxes the widths of a desk; here nothing may be wider than the phone. */
const style = `
  * { max-width: 100% !important; box-sizing: border-box; }
  body { margin: 0; padding: 12px 15px; color: #333; font: 16px/1.7 sans-serif; overflow-wrap: break-word; }
  img, video { height: auto !important; vertical-align: middle; }
  table { display: block; overflow-x: auto; border-collapse: collapse; }
  td, th { min-width: 4em; padding: 4px; }
  h1 { margin: 0 0 6px; font-size: 20px; line-height: 1.4; }
  time { display: block; margin-bottom: 12px; color: #999; font-size: 13px; }
`;

/** A whole page around rich text, below a title and a time where they are given. */
export function setWebHtml(content: string | null | undefined, title?: string | null, time?: string | null) {
  const heading =
    (title ? `<h1>${escapeHtml(title)}</h1>` : '') +
    (time ? `<time>${escapeHtml(formatNewsTime(time))}</time>` : '');
  return `<!DOCTYPE html><html lang="zh-CN"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><style>${style}</style></head><body>${heading}${content ?? ''}</body></html>`;
}

export const setWebHtmlContent = (content: string | null | undefined) => setWebHtml(content);
