import { useState, type ComponentType, type Ref } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

export type WebPageProps = WebViewProps;
export type WebPageSource = NonNullable<WebViewProps['source']>;

/** What can be done to a page from outside. */
export interface WebPageHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  stopLoading(): void;
  /** Nobody but a page of `origin` hears it in the browser; on the phone the script itself must look where it is. */
  injectJavaScript(script: string, origin?: string): void;
}

type PhonePageProps = WebPageProps & { ref?: Ref<WebPageHandle> };

const PhonePage: ComponentType<PhonePageProps> = WebView;

/** In milliseconds. A page that ends sooner would do so again and again. */
const shortestLife = 5000;

/**
 * A web page by its address, or a text of HTML. The page speaks with `window.ReactNativeWebView.postMessage(text)`
 * and the owner hears it in `onMessage`; the owner speaks with `injectJavaScript`.
 *
 * Phones end the pages of an app that sleeps and leave them blank: such a page begins anew.
 */
export function WebPage(props: PhonePageProps) {
  const [begun, setBegun] = useState(Date.now);
  const ended = () => void (Date.now() - begun > shortestLife && setBegun(Date.now()));
  return (
    <PhonePage {...props} key={begun} onRenderProcessGone={ended} onContentProcessDidTerminate={ended} />
  );
}
