/** A screen's own place in the navigation. */
export interface ScreenLink {
  name: string;
  key: string;
  isFocused(): boolean;
  /** Takes this very screen, or the one with that key, out of the stack, whatever stands above it by now. */
  close(key?: string): void;
  /** Called whenever the screen comes to the front or is covered. Returns the function that stops listening. */
  on(event: 'focus' | 'blur', listener: () => void): () => void;
}
