/** How a label is described: bands below each other, each with its cells. All measures are millimetres. */

export type Rotation = 0 | 90 | 180 | 270;

export interface LabelPageOptions {
  pageWidth?: number;
  pageHeight?: number;
  /** Dots per inch. */
  dpi?: number;
  /** Copies. */
  times?: number;
  /** Of the cells that name none. */
  fontSize?: number;
  /** Of rules and boxes, in dots. */
  lineWidth?: number;
  /** Of the bands that name none. */
  width?: number;
  height?: number;
}

export interface LabelRow {
  x?: number;
  y: number;
  width?: number;
  height?: number;
  /** Closed on all sides; else the band above it is its top. */
  box?: boolean;
  columns?: LabelColumn[];
}

/** A line of a cell. */
export interface LabelTextItem {
  text: string;
  fontSize?: number;
  bold?: 0 | 1;
  underline?: boolean;
  paddingTop?: number;
  paddingBottom?: number;
}

/** A part of a cell that is divided into equal ones below each other. */
export interface LabelSubRow {
  text: string | string[];
  fontSize?: number;
  /** Has a frame of its own inside its part. */
  box?: boolean;
  /** Its lines are printed as one block. */
  mutilne?: boolean;
  rotate?: Rotation;
  fontType?: number;
}

export interface LabelColumn {
  width: number;
  text?: string | (string | LabelTextItem)[];
  fontSize?: number;
  bold?: 0 | 1;
  underline?: boolean;
  rotate?: Rotation;
  /** White on black. */
  reverse?: boolean;
  /** The lines of `text` are printed as one block. */
  mutilne?: boolean;
  /** How far that block is moved down. Without it the block stands in the middle. */
  paddingY?: number;
  fontType?: number;
  rows?: LabelSubRow[];
  /** Stands below the text. */
  value?: string;
  /** Puts a box around the value, and the text at the top of the cell. */
  valueBox?: boolean;
  boxHeight?: number;
  paddingTop?: number;
  /** Stands behind the value. */
  unitText?: string;
  unitfontSize?: number;
}
