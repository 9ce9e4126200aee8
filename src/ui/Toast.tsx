import { Component } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/app/constStr';

/** A duration in milliseconds, or the bottom edge instead of the middle. */
type ToastOption = number | 'bottom';

interface Message {
  text: string;
  bottom: boolean;
}

const normal = 1000;
const long = 3000;

/**
 * The toast of one layer. Inside a full-screen modal it is the last child, so that its texts lie over the modal.
 * While it is there, the app-wide `Toast` shows its texts in it as well.
 */
export class ToastView extends Component<{}, { message?: Message }> {
  override state: { message?: Message } = {};
  private readonly opacity = new Animated.Value(0);
  private hiding?: ReturnType<typeof setTimeout>;
  private fadingIn = false;

  override componentDidMount() {
    layers.push(this);
  }

  override componentWillUnmount() {
    layers.splice(layers.indexOf(this), 1);
    clearTimeout(this.hiding);
  }

  /** A newer text replaces the older one. */
  show = (text: string, option: ToastOption = normal) => {
    if (!text) return;
    clearTimeout(this.hiding);
    this.setState({ message: { text: String(text), bottom: option === 'bottom' } });
    this.fadingIn = true;
    this.fade(1, 500, () => {
      this.fadingIn = false;
      this.hiding = setTimeout(this.hide, option === 'bottom' ? normal : option);
    });
  };

  /** The same, but a text that is just coming in is left alone. */
  _show = (text: string) => {
    if (!this.fadingIn) this.show(text);
  };

  private hide = () => this.fade(0, 200, () => this.setState({ message: undefined }));

  private fade(toValue: number, duration: number, then: () => void) {
    Animated.timing(this.opacity, {
      toValue,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver: true,
    }).start(({ finished }) => finished && then());
  }

  override render() {
    const { message } = this.state;
    if (!message) return null;
    return (
      <View style={[styles.layer, message.bottom && styles.bottom]}>
        <Animated.View style={[styles.box, { opacity: this.opacity }]} accessibilityLiveRegion="polite">
          <Text style={styles.text}>{message.text}</Text>
        </Animated.View>
      </View>
    );
  }
}

/** The layers that can show a toast, the topmost last. */
const layers: ToastView[] = [];

/** A short message over whatever is on top. The caller goes on at once. */
export const Toast = {
  show: (text: string, option?: ToastOption) => layers.at(-1)?.show(text, option),
  /** For refusals that the user must read. */
  showLong: (text: string) => layers.at(-1)?.show(text, long),
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: 80 },
  box: {
    maxWidth: '80%',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 5,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  text: { color: '#fff', fontSize: Size(14), lineHeight: Size(20), textAlign: 'center' },
});
