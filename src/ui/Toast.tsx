import { Component } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { tellThrough, type TellOption } from '@/base/tell';
import { colours } from './colours';
import { text } from './text';

interface Message {
  text: string;
  bottom: boolean;
}

/** How long a text stays: time enough to read it, but no refusal covers the screen for minutes. */
const readingTime = (text: string) => Math.min(Math.max(1000, 150 * text.length), 15_000);

/** A toast of its own for the inside of a modal: the last child of its content, reached through a reference. */
export class ToastView extends Component<{}, { message?: Message }> {
  override state: { message?: Message } = {};
  protected newest?: { text: string; option?: TellOption; shownAt: number };
  private readonly opacity = new Animated.Value(0);
  private hiding?: ReturnType<typeof setTimeout>;
  private fadingIn = false;

  override componentWillUnmount() {
    clearTimeout(this.hiding);
  }

  /** A newer text replaces the older one. */
  show = (text: string, option?: TellOption) => {
    if (!text) return;
    clearTimeout(this.hiding);
    this.newest = { text, option, shownAt: Date.now() };
    this.fadingIn = true;
    // A busy phone may draw it late. Its time begins then.
    this.setState({ message: { text: String(text), bottom: option === 'bottom' } }, () =>
      this.fade(1, 500, () => {
        this.fadingIn = false;
        this.hiding = setTimeout(this.hide, typeof option === 'number' ? option : readingTime(String(text)));
      }),
    );
  };

  /** The same, but a text that is just coming in is left alone. */
  _show = (text: string) => {
    if (!this.fadingIn) this.show(text, 1000);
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
          <Text numberOfLines={10} style={styles.text}>
            {message.text}
          </Text>
        </Animated.View>
      </View>
    );
  }
}

/** The layers of the app, the topmost last. */
const layers: LayerToast[] = [];

/** Where the app-wide `Toast` shows its texts while this layer is the topmost. */
export class LayerToast extends ToastView {
  override componentDidMount() {
    layers.push(this);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    layers.splice(layers.indexOf(this), 1);
    // A dialog often closes in the moment in which its answer is told: the layer below goes on telling it.
    const { newest } = this;
    if (newest && Date.now() - newest.shownAt < 500) layers.at(-1)?.show(newest.text, newest.option);
  }
}

/** A short message over whatever is on top. The caller goes on at once. */
export const Toast = {
  show: (text: string, option?: TellOption) => layers.at(-1)?.show(text, option),
  /** For refusals that the user must read. */
  showLong: (text: string) => layers.at(-1)?.show(text, Math.max(3000, readingTime(String(text)))),
};

tellThrough((text, option) => Toast.show(text, option));

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    // As high as the pop-ups that are drawn before it.
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // Above the middle, where the screen may show at the same time what it waits for.
    paddingBottom: 200,
    pointerEvents: 'none',
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: 80 },
  box: {
    maxWidth: '80%',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 5,
    backgroundColor: 'rgba(0,0,0,0.85)',
  },
  text: { ...text.body, color: colours.white, textAlign: 'center' },
});
