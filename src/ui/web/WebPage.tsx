import type { ComponentType, Ref } from 'react';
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

/**
 * A web page by its address, or a text of HTML. The page speaks with `window.ReactNativeWebView.postMessage(text)`
 * and the owner hears it in `onMessage`; the owner speaks with `injectJavaScript`.
 */
export const WebPage: ComponentType<WebPageProps & { ref?: Ref<WebPageHandle> }> = WebView;
