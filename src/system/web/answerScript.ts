/** A text as a script can hold it. Old web views end a line at two characters that JSON leaves as they are. */
const literal = (text: string) =>
  JSON.stringify(text).replace(/[\u2028\u2029]/g, (sign) => (sign === '\u2028' ? '\\u2028' : '\\u2029'));

/** What is meant for a page of `origin`: by now another one may stand in its place. */
const onlyAt = (origin: string, script: string) =>
  `if (location.origin === ${literal(origin)}) ${script};
true;`;

/** Hands a value to the page as data. */
export const answerScript = (origin: string, name: string, value: unknown) =>
  onlyAt(
    origin,
    `window.triggerCustomEvent && triggerCustomEvent(${literal(name)}, JSON.parse(${literal(JSON.stringify(value ?? null))}))`,
  );

/** The same for pages that listen to messages. */
export const messageScript = (origin: string, message: object) =>
  onlyAt(
    origin,
    `document.dispatchEvent(new MessageEvent('message', { bubbles: true, data: ${literal(JSON.stringify(message))} }))`,
  );
