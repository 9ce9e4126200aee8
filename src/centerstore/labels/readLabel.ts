import { byteLength } from '@/base/native/printerBridge';

/** What a page of commands puts on the label. Measures are dots. */
export interface LabelMarks {
  width: number;
  height: number;
  lines: { x0: number; y0: number; x1: number; y1: number; thickness: number }[];
  texts: LabelText[];
  /** Areas whose black and white are swapped. */
  inverted: { x: number; y: number; width: number; height: number }[];
}

export interface LabelText {
  x: number;
  y: number;
  text: string;
  size: number;
  width: number;
  bold: boolean;
  rotation: number;
}

const rotations: Record<string, number> = { T: 0, VT: 90, T90: 90, T180: 180, T270: 270 };

/** Reads the commands of one page as the printer does. */
export function readLabel(page: string): LabelMarks {
  const marks: LabelMarks = { width: 0, height: 0, lines: [], texts: [], inverted: [] };
  let magnification = 1;
  let bold = false;
  /** The block that is being read: where its next line stands. */
  let block: (Omit<LabelText, 'text' | 'width'> & { pitch: number }) | undefined;

  const write = (place: Omit<LabelText, 'text' | 'width'>, text: string) =>
    marks.texts.push({ ...place, text, width: (byteLength(text) * place.size) / 2 });

  for (const line of page.split('\r\n')) {
    const [word = '', ...fields] = line.split(' ');
    const numbers = fields.map(Number) as [number, number, number, number, number];
    if (block && word === 'ENDML') block = undefined;
    else if (block?.size) {
      write(block, line);
      block.y += block.pitch;
    } else if (word in rotations) {
      // A text stands behind two blanks and its place.
      const [, size, x, y, text] = /^\S+ \S+ (\S+) +(\S+) (\S+) ?(.*)$/.exec(line)!;
      const place = { x: Number(x), y: Number(y), size: Number(size) * magnification, bold };
      if (block) block = { ...place, rotation: rotations[word]!, pitch: block.pitch };
      else write({ ...place, rotation: rotations[word]! }, text!);
    } else if (word === 'ML') block = { x: 0, y: 0, size: 0, bold, rotation: 0, pitch: numbers[0] };
    else if (word === '!') marks.height = numbers[3];
    else if (word === 'PAGE-WIDTH') marks.width = numbers[0];
    else if (word === 'SETMAG') magnification = numbers[0] || 1;
    else if (word === 'SETBOLD') bold = numbers[0] > 0;
    else if (word === 'LINE') {
      const [x0, y0, x1, y1, thickness] = numbers;
      marks.lines.push({ x0, y0, x1, y1, thickness });
    } else if (word === 'BOX') {
      const [x0, y0, x1, y1, thickness] = numbers;
      const corners = [
        [x0, y0, x1, y0],
        [x1, y0, x1, y1],
        [x0, y1, x1, y1],
        [x0, y0, x0, y1],
      ] as const;
      for (const [a, b, c, d] of corners) marks.lines.push({ x0: a, y0: b, x1: c, y1: d, thickness });
    } else if (word === 'INVERSE-LINE') {
      const [x, y, end, , height] = numbers;
      marks.inverted.push({ x, y, width: end - x, height });
    }
  }
  return marks;
}
