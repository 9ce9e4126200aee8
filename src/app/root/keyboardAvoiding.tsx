import { useContext, type ComponentType } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { isIphoneX } from '@/base/constStr';
import { bottomInset, SideInsets } from '@/ui/WindowInsets';

/** What a screen keeps free at its foot for the phone's own keys may go below the keyboard, and nothing else. */
const offset = () => (Platform.OS === 'android' ? -bottomInset() : isIphoneX ? -15 : 0);

/** Draws a screen inside a view that gives way to the keyboard, and to the phone's keys beside it. */
export const wrapKeyboardAvoiding = <Props extends object>(Screen: ComponentType<Props>, routeName: string) =>
  function KeyboardAvoiding(props: Props) {
    const sides = useContext(SideInsets);
    return (
      <KeyboardAvoidingView
        key={routeName}
        style={[styles.fill, sides]}
        behavior="padding"
        keyboardVerticalOffset={offset()}
      >
        <Screen {...props} />
      </KeyboardAvoidingView>
    );
  };

const styles = StyleSheet.create({ fill: { flex: 1 } });
