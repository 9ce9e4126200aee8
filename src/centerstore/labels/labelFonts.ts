/** How a size of text is printed. */
export interface LabelFont {
  /** The size that a text command names. */
  f_size: number;
  /** How high a line is, in dots. */
  f_height: number;
  /** How many times the printer enlarges it. */
  magnification?: number;
}

const plain: LabelFont = { f_size: 24, f_height: 24 };

const fonts: Record<number, LabelFont> = {
  1: { f_size: 16, f_height: 16 },
  1.5: { f_size: 20, f_height: 20 },
  2: plain,
  3: { f_size: 16, f_height: 32, magnification: 2 },
  4: { f_size: 24, f_height: 48, magnification: 2 },
  5: { f_size: 56, f_height: 64, magnification: 2 },
  6: { f_size: 24, f_height: 72, magnification: 3 },
  7: { f_size: 32, f_height: 96, magnification: 4 },
  8: { f_size: 24, f_height: 120, magnification: 5 },
  9: { f_size: 32, f_height: 192, magnification: 6 },
  10: { f_size: 24, f_height: 168, magnification: 7 },
  11: { f_size: 32, f_height: 256, magnification: 8 },
  12: { f_size: 24, f_height: 216, magnification: 9 },
};

export const fontOf = (size?: number) => fonts[size!] ?? plain;

export const usualDpi = 200;

/** Millimetres as dots of the printer, which knows no parts of a dot. */
export const dotsOf = (mm: number, dpi = usualDpi) => Math.trunc((mm * dpi) / 25.4);
