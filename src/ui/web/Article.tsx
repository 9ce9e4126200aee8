import { useRef } from 'react';
import { setWebHtmlContent } from '@/base/tools/webHtml';
import { ImageViewer } from '../media/ImageViewer';
import { AutoResizeHeightWebView } from './AutoResizeHeightWebView';

interface ArticleProps {
  /** A piece of a web page. */
  content?: string | null;
  /** Some services hand their pictures only to browsers that they know. */
  userAgent?: string;
  /** The width of the screen, unless a card has less. */
  width?: number;
}

/** What the page tells of a tapped picture. */
interface TappedPicture {
  label?: string;
  src: string;
  /** All pictures of the page. */
  list?: string[];
}

const picturesScript = `
document.querySelectorAll('img').forEach((picture, _, all) => {
  picture.addEventListener('click', () => window.ReactNativeWebView.postMessage(
    JSON.stringify({ label: 'img', src: picture.src, list: [...all].map(({ src }) => src) })));
});`;

/** Rich text of a server inside a scrolling screen. A tap on a picture shows it large, and the others beside it. */
export function Article({ content, userAgent, width }: ArticleProps) {
  const viewer = useRef<ImageViewer>(null);
  const heard = (_: unknown, { label, src, list }: TappedPicture) => {
    if (label === 'img' && list?.length) viewer.current?.open(list, Math.max(list.indexOf(src), 0));
  };
  return (
    <>
      <AutoResizeHeightWebView
        source={{ html: setWebHtmlContent(content) }}
        domStorageEnabled
        userAgent={userAgent}
        injectedScript={picturesScript}
        onMessage={heard}
        style={width !== undefined && { width }}
      />
      <ImageViewer ref={viewer} />
    </>
  );
}
