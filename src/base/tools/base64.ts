/** Only for texts whose characters are single bytes: of any other character just the low eight bits count. */
export const base64encode = (text: string) =>
  btoa(
    Array.from({ length: text.length }, (_, i) => String.fromCharCode(text.charCodeAt(i) & 0xff)).join(''),
  );

export const base64decode = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
