/*
 * Puts a `ScanInput` between the Bluetooth switch, which iOS does not get, and a search button.
 * Text changes pass through here on their way to the caller, which tells the bar whether the line
 * is empty. From that it decides what search does and whether the button inside the box opens the
 * camera or clears the line. Camera codes and typed ones both go through the field's `enter`, so
 * they reach the same `onEnterPress`.
 */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isIOS, Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { BluetoothSwitch } from './BluetoothSwitch';
import { ScanInput, type ScanInputProps } from './ScanInput';

interface ScanBarProps extends Omit<ScanInputProps, 'style'> {
  ref?: Ref<ScanInput>;
  /** The user searches, and nothing stands in the line. */
  onEmptySearch?(): void;
  style?: StyleProp<ViewStyle>;
}

/** Longer than a scanner needs for a code, in milliseconds: what stands in the line then was typed by hand. */
const standing = 300;

/** The bar above a list of scans: the Bluetooth switch, the line, the camera, and what a typed code needs. */
export function ScanBar({ ref, style, onChangeText, onEmptySearch, ...input }: ScanBarProps) {
  const line = useRef<ScanInput>(null);
  // The field is always rendered and is mounted before this handle is made, so `line.current` is
  // set by then.
  useImperativeHandle(ref, () => line.current!, []);
  const [isEmpty, setEmpty] = useState(true);
  const [stands, setStands] = useState(false);
  // The timer starts with the first character and is not restarted by later ones, as only
  // `isEmpty` counts. A code that fills and empties the line within 100 ms cancels it, so the
  // button does not flicker; text still there after 300 ms turns it into the clear button.
  useEffect(() => {
    if (isEmpty) return setStands(false);
    const timer = setTimeout(() => setStands(true), standing);
    return () => clearTimeout(timer);
  }, [isEmpty]);

  const search = () => (isEmpty ? onEmptySearch?.() : line.current?.enter());
  const scanByCamera = () => PluginList.startBarCode((code) => line.current?.enter(code));
  const button = (name: GlyphName, label: string, press: () => void, delay = 0) => (
    <Touch delayPressOut={delay} onPressOut={press} aria-label={label} style={styles.button}>
      <IconFont name={name} color={colours.blue} size={Size(18)} />
    </Touch>
  );
  return (
    <View style={[basestyle.horizontal, styles.bar, style]}>
      {!isIOS && <BluetoothSwitch />}
      <View style={[basestyle.horizontal, styles.box]}>
        <ScanInput
          {...input}
          ref={line}
          onChangeText={(text) => {
            // An emptied line arrives here as well, after `clear` or `enter`, and brings the
            // camera button back.
            setEmpty(!text);
            onChangeText?.(text);
          }}
        />
        {stands
          ? button('guanbi1', '清空', () => line.current?.clear())
          : button('saoma', '扫一扫', scanByCamera, 500)}
      </View>
      {button('sousuo1', '查询', search)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingLeft: 12, paddingVertical: 8, backgroundColor: colours.white },
  box: {
    flex: 1,
    minWidth: 0,
    marginLeft: 8,
    paddingLeft: 8,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colours.blue,
  },
  button: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
});
