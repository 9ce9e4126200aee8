import type { Ref } from 'react';

export interface VideoSurfaceRef {
  seek(seconds: number): void;
}

/** The moving picture alone. It plays once, as soon as it can, for as long as `playing` holds. */
export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceRef>;
  address: string;
  playing: boolean;
  /** Where it begins, in seconds. */
  start: number;
  onLoad(duration: number): void;
  onProgress(seconds: number): void;
  onEnd(): void;
  onError(): void;
}
