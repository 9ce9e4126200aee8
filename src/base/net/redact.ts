const blank = '***';
/** Looked for from the start of a word alone: a picture in Base64 is a single word of a million letters. */
const name = '(?<![\\w-])[\\w-]*(?:token|pwd|password|yzm|authCode)';

/** A sign as it stands, or percent-encoded once or more, as an address inside an address has it. */
const sign = (plain: string, code: string) => `(?:${plain}|%(?:25)*${code})`;

/** A quotation mark in JSON; JSON inside JSON escapes it. */
const quote = `\\\\*"|(?:%(?:25)*5C)*%(?:25)*22`;

/** `"pwd":"…"`, up to the quotation mark that matches the opening one, and `"yzm":8888`. */
const inJson = new RegExp(
  `(${name}(${quote})\\s*${sign(':', '3A')}\\s*)(?:\\2[^]*?(?:(?<!\\\\|5C)\\2|$)|[^\\s"\\\\,}\\]%]+)`,
  'gi',
);
/** `/token/…`. A path like `/getToken/token/…` has the secret behind the second name. */
const inPath = new RegExp(`(${name}${sign('/', '2F')}+)(?!${name}[/%])[^/?#&"\\s]+`, 'gi');
const inQuery = new RegExp(`(${name}${sign('=', '3D')})[^&#"\\s]+`, 'gi');
/** Base64 of a JSON record: the fields of a user-centre call, passwords among them, or a signed token. */
const inBase64 = /eyJ[\w+/=.-]{10,}/g;
/** WeChat's code for one login. Short codes are those of replies and goods. */
const weChatCode = /("code"\s*:\s*")[^"]{20,}/g;
/** The number of an identity card has a date of birth in it. The sign before it may be encoded, and end in a digit. */
const idCard =
  /(?<=^|\W|%(?:25)*[\dA-F]{2})[1-9]\d{5}(?:19|20)\d{2}(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\d|3[01])\d{3}[\dX](?!\w)/gi;

/**
 * Blanks passwords, codes, tokens and identity cards in an address, a JSON text or a text that holds such, and leaves the
 * rest.
 */
export const redact = (text: string) =>
  text
    .replace(inBase64, blank)
    .replace(inJson, `$1$2${blank}$2`)
    .replace(idCard, blank)
    .replace(weChatCode, `$1${blank}`)
    .replace(inPath, `$1${blank}`)
    .replace(inQuery, `$1${blank}`);
