import { pinyin } from 'pinyin-pro';

/** The capital letter with which each character is spoken, such as "ZGQ" for 张国强; a point for what has none. */
export const initialsOf = (text: string, isPerson: boolean) =>
  // Some characters are spoken in another way where they are a surname.
  pinyin(text, { pattern: 'first', toneType: 'none', type: 'array', surname: isPerson ? 'head' : 'off' })
    .map((initial) => (/^[a-z]$/i.test(initial) ? initial.toUpperCase() : '.'))
    .join('');
