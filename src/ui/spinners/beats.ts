/** How one piece of a spinner moves: up to its full size and back, then a rest. */
export interface Beat {
  /** Milliseconds from one beat to the next. */
  period: number;
  /** The share of the period after which the piece is at its fullest; the way back takes as long. */
  peak: number;
  low: number;
  moves: 'scaleY' | 'scale' | 'opacity';
}

export const beats = {
  wave: { period: 1200, peak: 0.2, low: 0.4, moves: 'scaleY' },
  bounce: { period: 1400, peak: 0.4, low: 0, moves: 'scale' },
  fade: { period: 1200, peak: 0.5, low: 0.1, moves: 'opacity' },
} satisfies Record<string, Beat>;

export interface BeatingProps {
  beat: keyof typeof beats;
  /** How far into its beat the piece starts, from 0 to 1. */
  phase: number;
}
