import type { ReactNode } from 'react';
import { topLayer } from './LayerHost';

export interface Opened<Answer> {
  /** Undefined when the user closed the dialog without an answer. */
  answer: Promise<Answer | undefined>;
  close(): void;
}

/** Time enough for a dialog to fade out. */
const fading = 400;
let opened = 0;

/** Opens a dialog that nobody draws, over whatever is on top at this moment. */
export function openOnTop<Answer>(draw: (answer: (value?: Answer) => void) => ReactNode): Opened<Answer> {
  const layer = topLayer();
  const key = `onTop${(opened += 1)}`;
  let close = () => {};
  const answer = new Promise<Answer | undefined>((done) => {
    if (!layer) return done(undefined);
    close = () => {
      done(undefined);
      layer.remove(key);
    };
    const answered = (value?: Answer) => {
      done(value);
      setTimeout(() => layer.remove(key), fading);
    };
    layer.draw(key, { content: draw(answered), close });
  });
  return { answer, close: () => close() };
}
