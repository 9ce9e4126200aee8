import { Component, createRef } from 'react';
import { Animated, Linking, StyleSheet } from 'react-native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { screenWidth } from '@/base/constStr';
import { looksSame } from '../looksSame';
import { fitScript, linksScript, measuringScript, type Measurement } from './articleScripts';
import { WebPage, type WebPageHandle, type WebPageProps, type WebPageSource } from './WebPage';

interface AutoResizeHeightWebViewProps extends Omit<WebPageProps, 'onMessage' | 'onLoadEnd'> {
  /** The height until the page is measured. */
  defaultHeight?: number;
  needAutoResetHeight?: boolean;
  needAnimate?: boolean;
  AnimationDuration?: number;
  /** The owner's script for the page. */
  injectedScript?: string;
  /** Gets what the page posts already parsed, and the page's `height` and `width` once they are known. */
  onMessage?(event: WebViewMessageEvent, message: any): void;
  onLoadEnd?(): void;
}

interface State {
  source?: WebPageSource;
  height: number;
}

const parse = (text: string) => {
  try {
    const message = JSON.parse(text);
    return message && typeof message === 'object' && !Array.isArray(message) ? message : undefined;
  } catch {
    return undefined;
  }
};

/** Rich text inside a scrolling screen: as high as its page, with links that open in the phone's browser. */
export class AutoResizeHeightWebView extends Component<AutoResizeHeightWebViewProps, State> {
  override state: State = { source: this.props.source, height: this.props.defaultHeight ?? 100 };
  private readonly web = createRef<WebPageHandle>();
  private readonly opacity = new Animated.Value(1);
  private measuring?: ReturnType<typeof setTimeout>;
  private measurement = 0;
  private size?: Measurement;

  goForward = () => this.web.current?.goForward();
  goBack = () => this.web.current?.goBack();
  stopLoading = () => this.web.current?.stopLoading();
  reload = () => this.web.current?.reload();

  /** Shows another page in place of the source. */
  go = (address: string) => this.show({ uri: address });

  private get width() {
    const { width } = StyleSheet.flatten(this.props.style) ?? {};
    return typeof width === 'number' ? width : screenWidth;
  }

  /** Takes the height that the page was measured at. */
  resetHeight = () => {
    if (!this.size) return;
    const factor = Math.round((this.width / this.size.width) * 1000) / 1000;
    this.take(Math.floor(this.size.height * factor));
  };

  resetSmallHeight = () => this.take(this.props.defaultHeight ?? 100);

  override componentDidMount() {
    this.measureSoon();
  }

  override componentDidUpdate(before: AutoResizeHeightWebViewProps) {
    if (!looksSame(before.source, this.props.source)) this.show(this.props.source);
  }

  override componentWillUnmount() {
    clearTimeout(this.measuring);
  }

  private show(source?: WebPageSource) {
    this.setState({ source });
    this.measureSoon();
  }

  /** Asks for the height of a new page at once, as its pictures may take long, and again when all of it is there. */
  private measureSoon() {
    const script = measuringScript((this.measurement += 1));
    clearTimeout(this.measuring);
    this.measuring = setTimeout(() => this.web.current?.injectJavaScript(script), 500);
  }

  private take(height: number) {
    if (height === this.state.height) return;
    this.setState({ height });
    const { needAnimate = true, AnimationDuration: duration = 500 } = this.props;
    if (!needAnimate) return;
    this.opacity.setValue(0);
    Animated.timing(this.opacity, { toValue: 1, duration, useNativeDriver: true }).start();
  }

  private loaded = () => {
    this.measureSoon();
    this.props.onLoadEnd?.();
  };

  private heard = (event: WebViewMessageEvent) => {
    const message = parse(event.nativeEvent.data);
    if (!message) return;
    if ('measurement' in message) return this.measured(event, message);
    if (message.label === 'href' && /^https?:\/\//.test(message.value)) {
      // A phone without a browser stays on the page.
      Linking.openURL(message.value).catch(() => {});
    }
    this.props.onMessage?.(event, message);
  };

  private measured(event: WebViewMessageEvent, size: Measurement) {
    if (size.measurement !== this.measurement || !(size.height > 0)) return;
    this.size = size;
    if (this.props.needAutoResetHeight ?? true) this.resetHeight();
    this.props.onMessage?.(event, { height: size.height, width: size.width });
  }

  override render() {
    const { style, injectedScript = '', scrollEnabled = false, ...rest } = this.props;
    const { source, height } = this.state;
    return (
      <Animated.View style={{ height, marginBottom: 2, opacity: this.opacity }}>
        <WebPage
          {...rest}
          ref={this.web}
          source={source}
          scrollEnabled={scrollEnabled}
          injectedJavaScriptBeforeContentLoaded={linksScript}
          injectedJavaScript={`${fitScript}\n${injectedScript}\ntrue;`}
          onMessage={this.heard}
          onLoadEnd={this.loaded}
          overScrollMode="never"
          // Android crashes now and then over a long web view that it draws straight into its parent.
          style={[{ width: screenWidth, height, opacity: 0.99 }, style]}
        />
      </Animated.View>
    );
  }
}
