import { createElement, type ComponentType } from 'react';
import type { TextProps } from 'react-native';

/** Required, not imported: an import would give a copy, whose getters nobody else reads. */
const ReactNative = require('react-native') as typeof import('react-native');

/**
 * The phone's text size never scales the app's texts, which would break its layouts. Every text of the app and of
 * its libraries goes through the two getters replaced here, so this runs before the first screen loads.
 */
export function installTextDefaults() {
  const { FlatList, Text, TextInput, Platform } = ReactNative;
  const base = Platform.OS === 'android' ? { fontFamily: 'System' } : undefined;
  replace('Text', (props: TextProps) =>
    createElement(Text, { ...props, style: [base, props.style], allowFontScaling: false }),
  );
  const Input = (props: object) => createElement(TextInput, { allowFontScaling: false, ...props });
  // Libraries ask the component itself which input has the keyboard.
  replace('TextInput', Object.assign(Input, { State: TextInput.State }));
  // Android would take out the rows that are not seen, and sometimes crash over it.
  Object.assign(FlatList, { defaultProps: { removeClippedSubviews: false } });
}

const replace = (name: 'Text' | 'TextInput', component: ComponentType<any>) =>
  Object.defineProperty(ReactNative, name, { configurable: true, get: () => component });
