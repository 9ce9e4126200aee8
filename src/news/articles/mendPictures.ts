import { settings } from '@/base/settings';

/** Some hosts show a picture in an article only by its plain address. */
export const mendPictures = (markup: string) =>
  markup.replace(/(<img\b[^>]*?\ssrc=)(["'])([^"'?]+)\?[^"']*\2/gi, (picture, before, quote, address) =>
    address.startsWith(settings.articleImagePrefix) ? `${before}${quote}${address}.jpg${quote}` : picture,
  );
