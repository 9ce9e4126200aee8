/** What libraries warn of, though it is meant: functions in route parameters, and a driver that only phones have. */
const meant =
  /^(Non-serializable values were found in the navigation|Animated: `useNativeDriver` is not supported)/;

const { warn } = console;
console.warn = (...words: unknown[]) => void (meant.test(String(words[0])) || warn(...words));

export {};
