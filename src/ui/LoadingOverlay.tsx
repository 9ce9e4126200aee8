import { Component, useContext, useEffect, useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { onEvent } from '@/base/events';
import { LinkContext, type ScreenLink } from '@/base/nav/link';
import { nav } from '@/base/nav/nav';
import { percent } from '@/kit/percent';
import { colours } from './colours';
import { OverlayModal, WindowLeave } from './overlay/OverlayModal';
import { PressText } from './press/PressText';
import { Spinner } from './spinners/Spinner';
import { text } from './text';

/** Nobody may leave earlier what is being sent. */
const patience = 20_000;

interface LoadingOverlayProps {
  loading?: boolean;
  /** Without it the overlay says "加载中.."; an empty one leaves the spinner alone. */
  text?: string | null;
  color?: string;
  /** The large look on a white box. */
  largeCenter?: boolean;
  /** Lies over the modals of the screen as well. The back key does what it does on the screen. */
  nativemodal?: boolean;
  /** Ends what the user waits for. */
  onLeave?(): void;
  /** The box. */
  style?: StyleProp<ViewStyle>;
  /** The layer around it. */
  parentStyle?: StyleProp<ViewStyle>;
}

/** Blocks the screen while a request runs. */
export class LoadingOverlay extends Component<LoadingOverlayProps, { show: boolean; text: string }> {
  static override contextType = LinkContext;
  override state = { show: false, text: '' };

  show = (text = '') => this.setState({ show: true, text });
  close = () => this.setState({ show: false, text: '' });

  private leaveScreen = () => {
    if (!(this.context as ScreenLink).pressBack()) nav.back();
  };

  private renderBox() {
    const { text, color = colours.blue, largeCenter, style } = this.props;
    const words = text || this.state.text || (text === undefined && '加载中..');
    if (largeCenter) {
      return (
        <View style={[styles.whiteBox, style]}>
          <View style={styles.circle}>
            <Spinner type="FadingCircleAlt" size={100} color={colours.blue} />
          </View>
          <Text style={styles.darkText}>{words}</Text>
          <UploadProgress style={styles.darkText} />
        </View>
      );
    }
    return (
      <View style={[styles.box, style]}>
        {words ? <Text style={styles.text}>{words}</Text> : null}
        <UploadProgress style={styles.text} />
        <ActivityIndicator size="large" color={color} />
      </View>
    );
  }

  override render() {
    const { loading, largeCenter, nativemodal, parentStyle, onLeave } = this.props;
    const visible = Boolean(loading || this.state.show);
    const layer = [styles.layer, largeCenter && styles.dimmed, parentStyle];
    const content = (
      <View style={layer}>
        {this.renderBox()}
        <WayOut onLeave={onLeave} />
      </View>
    );
    if (!nativemodal) return visible ? content : null;
    return (
      <OverlayModal
        visible={visible}
        animationType="none"
        overlayStyle={styles.clear}
        onRequestClose={onLeave ?? this.leaveScreen}
      >
        {content}
      </OverlayModal>
    );
  }
}

/** Files may take minutes on a slow network. */
function UploadProgress({ style }: { style: StyleProp<TextStyle> }) {
  const [part, setPart] = useState<number>();
  useEffect(() => onEvent('uploading', setPart), []);
  return part !== undefined && <Text style={style}>已上传{percent(part)}</Text>;
}

/** An iPhone has no back key, and what else leads out of a window is covered. */
function WayOut({ onLeave }: Pick<LoadingOverlayProps, 'onLeave'>) {
  const leaveWindow = useContext(WindowLeave);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, []);
  const leave = onLeave ?? (isLate ? leaveWindow : undefined);
  return (
    leave && (
      <PressText onPress={leave} style={styles.wayOut}>
        取消
      </PressText>
    )
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.4)' },
  clear: { backgroundColor: 'transparent' },
  box: {
    minWidth: 100,
    maxWidth: '70%',
    gap: 10,
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 18,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  text: { ...text.body, color: colours.white, fontWeight: 'bold', textAlign: 'center' },
  wayOut: {
    ...text.body,
    marginTop: 10,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderRadius: 8,
    overflow: 'hidden',
    color: colours.white,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  whiteBox: { alignItems: 'center', padding: 16, borderRadius: 8, backgroundColor: colours.white },
  circle: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  darkText: { ...text.body, textAlign: 'center' },
});
