import { Component, createRef, type Ref } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colours } from '../colours';
import { channelScript, frameDocument } from './frameScript';
import type { WebPageHandle, WebPageProps } from './WebPage';

type PageWindow = Window & typeof globalThis;

/** Stands for the address of another site that a page has led to: the browser keeps it to itself. */
const elsewhere = 'https://elsewhere.invalid/';

/** Each source has a frame of its own: a frame that changes its address leaves a step in the browser's history. */
export function WebPage({ ref, ...props }: WebPageProps & { ref?: Ref<WebPageHandle> }) {
  const { source } = props;
  const key = source && ('html' in source ? source.html : source.uri);
  return <Frame key={key} ref={ref as Ref<Frame>} {...props} />;
}

/**
 * The phone's web view as a frame, with the same events. HTML runs in a world of its own, where it can't reach the
 * app. Of a page of another site the browser tells no title, history or status, and it hears and is heard only if
 * it brings the message channel itself.
 */
class Frame extends Component<WebPageProps, { loading: boolean }> implements WebPageHandle {
  override state = { loading: true };
  private readonly frame = createRef<HTMLIFrameElement>();

  injectJavaScript = (script: string, origin = '*') =>
    this.frame.current?.contentWindow?.postMessage({ run: script }, origin);
  goBack = () => {
    const { away } = this;
    // Another site hears nothing, but makes room for the page that led there.
    if (away) this.frame.current?.contentWindow?.location.replace(away);
    else this.injectJavaScript('navigation.back()');
  };
  goForward = () => this.injectJavaScript('navigation.forward()');
  reload = () => this.injectJavaScript('location.reload()');
  stopLoading = () => this.injectJavaScript('stop()');

  override componentDidMount() {
    window.addEventListener('message', this.heard);
    // The first page of the same site takes over the empty frame's window, and with it the channel.
    this.openChannel();
    this.props.onLoadStart?.(this.event());
  }

  override componentWillUnmount() {
    window.removeEventListener('message', this.heard);
  }

  /** The window of a page that the app may look into. */
  private get page() {
    const frame = this.frame.current;
    return frame?.contentDocument ? (frame.contentWindow as PageWindow) : null;
  }

  /** The page that the user has left for another site, if he has. */
  private get away() {
    const { source } = this.props;
    const start = source && 'uri' in source ? source.uri : '';
    return start.startsWith(`${location.origin}/`) && !this.page ? start : undefined;
  }

  private get earlyScript() {
    return `${channelScript}\n${this.props.injectedJavaScriptBeforeContentLoaded ?? ''}`;
  }

  private openChannel() {
    if (this.page && !('ReactNativeWebView' in this.page)) this.page.eval(this.earlyScript);
  }

  private place() {
    const { page, away } = this;
    const { source } = this.props;
    const start = source && 'uri' in source ? source.uri : 'about:blank';
    return {
      url: page?.location.href ?? (away ? elsewhere : start),
      title: page?.document.title ?? '',
      loading: this.state.loading,
      canGoBack: page?.navigation?.canGoBack ?? Boolean(away),
      canGoForward: page?.navigation?.canGoForward ?? false,
    };
  }

  /** Only what the phone's events carry themselves; the rest of a native event has no counterpart here. */
  private event(detail = {}): any {
    return { nativeEvent: { ...this.place(), ...detail } };
  }

  private heard = ({ source, data, origin }: MessageEvent) => {
    if (source !== this.frame.current?.contentWindow || typeof data !== 'string') return;
    this.props.onMessage?.(this.event({ data, url: origin }));
  };

  private moved = () => this.props.onNavigationStateChange?.(this.event().nativeEvent);

  private loaded = () => {
    const { page, props } = this;
    this.openChannel();
    page?.navigation?.addEventListener('currententrychange', this.moved);
    if (props.injectedJavaScript) this.injectJavaScript(props.injectedJavaScript);
    this.setState({ loading: false }, () => {
      this.tellFailure();
      props.onLoadEnd?.(this.event());
      this.moved();
    });
  };

  private tellFailure() {
    const { page } = this;
    const { source, onError, onHttpError } = this.props;
    // A text is there without a server.
    if (!source || !('uri' in source)) return;
    if (page) {
      const [answer] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
      const statusCode = answer?.responseStatus ?? 200;
      if (statusCode >= 400) onHttpError?.(this.event({ statusCode, description: '' }));
    } else {
      // A foreign page and the browser's own failure page look alike from here: ask whether anybody answers.
      fetch(source.uri, { method: 'HEAD', mode: 'no-cors', credentials: 'omit' }).catch(
        ({ message }) => this.frame.current && onError?.(this.event({ code: -1, description: message })),
      );
    }
  }

  override render() {
    const { source, style, containerStyle, scrollEnabled, startInLoadingState, renderLoading } = this.props;
    const content =
      source && 'html' in source
        ? {
            srcDoc: frameDocument(source.html, source.baseUrl, this.earlyScript),
            sandbox: 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox',
          }
        : { src: source?.uri };
    return (
      <View style={[styles.area, style, containerStyle]}>
        <iframe
          ref={this.frame}
          {...content}
          // The app's page is isolated: it only shows frames that come without the site's cookies.
          {...{ credentialless: '' }}
          scrolling={scrollEnabled === false ? 'no' : undefined}
          allowFullScreen
          onLoad={this.loaded}
          style={{ border: 0, width: '100%', height: '100%' }}
        />
        {startInLoadingState && this.state.loading && (
          <View style={styles.loading}>{renderLoading?.() ?? <ActivityIndicator />}</View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', backgroundColor: colours.white },
  loading: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
});
