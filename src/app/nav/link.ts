/** A screen's own place in the navigation. */
export interface ScreenLink {
  name: string;
  isFocused(): boolean;
  /** Takes this very screen out of the stack, whatever stands above it by now. */
  close(): void;
  /** Called whenever the screen comes to the front or is covered. Returns the function that stops listening. */
  on(event: 'focus' | 'blur', listener: () => void): () => void;
}
