import { Component } from 'react';
import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from './colours';
import { OverlayModal } from './overlay/OverlayModal';
import { Spinner } from './spinners/Spinner';
import { text } from './text';

interface LoadingOverlayProps {
  loading?: boolean;
  /** Without it the overlay says "加载中.."; an empty one leaves the spinner alone. */
  text?: string | null;
  color?: string;
  /** The large look on a white box. */
  largeCenter?: boolean;
  /** Lies over the modals of the screen as well. */
  nativemodal?: boolean;
  /** The box. */
  style?: StyleProp<ViewStyle>;
  /** The layer around it. */
  parentStyle?: StyleProp<ViewStyle>;
}

/** Blocks the screen while a request runs. */
export class LoadingOverlay extends Component<LoadingOverlayProps, { show: boolean; text: string }> {
  override state = { show: false, text: '' };

  show = (text = '') => this.setState({ show: true, text });
  close = () => this.setState({ show: false, text: '' });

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
        </View>
      );
    }
    return (
      <View style={[styles.box, style]}>
        {words ? <Text style={styles.text}>{words}</Text> : null}
        <ActivityIndicator size="large" color={color} />
      </View>
    );
  }

  override render() {
    const { loading, largeCenter, nativemodal, parentStyle } = this.props;
    const visible = Boolean(loading || this.state.show);
    const layer = [styles.layer, largeCenter && styles.dimmed, parentStyle];
    if (nativemodal) {
      return (
        <OverlayModal visible={visible} animationType="none" overlayStyle={styles.clear}>
          <View style={layer}>{this.renderBox()}</View>
        </OverlayModal>
      );
    }
    return visible ? <View style={layer}>{this.renderBox()}</View> : null;
  }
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
  whiteBox: { alignItems: 'center', padding: 16, borderRadius: 8, backgroundColor: colours.white },
  circle: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  darkText: { ...text.body, textAlign: 'center' },
});
