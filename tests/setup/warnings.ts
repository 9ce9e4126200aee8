/**
 * What is warned of, though it is meant: addresses that a test leaves out, functions in route parameters, a driver that
 * only phones have, and gestures that are compiled for phones alone.
 */
const meant =
  /^(The endpoint table has no|Non-serializable values were found in the navigation|Animated: `useNativeDriver` is not supported|\[react-native-gesture-handler\] Some of the callbacks)/;

for (const kind of ['warn', 'error'] as const) {
  const write = console[kind];
  console[kind] = (...words: unknown[]) => void (meant.test(String(words[0])) || write(...words));
}

export {};
