import type { ReactNode } from 'react';

export interface Drawing {
  /** Width and height of the sheet on which it is drawn. */
  box: [width: number, height: number];
  art: ReactNode;
  /** Fills its place and may lose its edges; others are always shown whole. */
  cover?: true;
  /** Fills its place in whatever proportions that has. */
  stretch?: true;
}

/** The lead colour of all pictures. */
export const blue = '#58A0FF';
/** Ground and lines of what stands in for a missing picture. */
export const ground = '#F1F5FA';
export const faint = '#C7D4E4';
