/** A text as a script can hold it. Old web views end a line at two characters that JSON leaves as they are. */
const literal = (text: string) =>
  JSON.stringify(text).replace(/[\u2028\u2029]/g, (sign) => (sign === '\u2028' ? '\\u2028' : '\\u2029'));

/**
 * Hands a value to the page as data. It is meant for a page of `origin`: by now another one may stand in its place.
 */
export const answerScript = (origin: string, name: string, value: unknown) =>
  `if (location.origin === ${literal(origin)} && window.triggerCustomEvent) triggerCustomEvent(${literal(name)}, JSON.parse(${literal(JSON.stringify(value ?? null))}));
true;`;
