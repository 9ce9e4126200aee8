import { Keyboard, type View } from 'react-native';
import type { Rect } from './place';

/** Longer than any keyboard takes to go. */
const patience = 500;

const keyboardGone = () =>
  new Promise<void>((gone) => {
    const visible = Keyboard.isVisible();
    Keyboard.dismiss();
    if (!visible) return gone();
    const done = () => {
      listener.remove();
      clearTimeout(timer);
      requestAnimationFrame(() => gone());
    };
    const listener = Keyboard.addListener('keyboardDidHide', done);
    const timer = setTimeout(done, patience);
  });

/** Where a view stands in the window. The keyboard goes first, since what gave way to it moves back. */
export async function measure(view: View) {
  await keyboardGone();
  return new Promise<Rect>((done) =>
    view.measureInWindow((left, top, width, height) => done({ left, top, width, height })),
  );
}
