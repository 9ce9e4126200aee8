import { byteLength } from '@/base/native/printerBridge';
import { isDataValid } from '@/base/isDataValid';
import { dotsOf, fontOf, usualDpi } from './labelFonts';
import type { LabelPageOptions, Rotation } from './labelTable';

const textWords = { 0: 'T', 90: 'VT', 180: 'T180', 270: 'T270' };
const blockWords = { 0: 'T', 90: 'T90', 180: 'T180', 270: 'T270' };

/** A line break would end the command, and what follows it would be read as one of its own. */
const onOneLine = (text: string) => text.replace(/[\u0000-\u001f\u007f-\u009f\u2028\u2029]+/g, ' ');

/** The commands of one page for the label printer. Positions are dots. */
export class LabelCommands {
  /** The page under construction. */
  printStr = '';
  private dpi = usualDpi;

  /** Starts a page. */
  init({ pageWidth = 75, pageHeight = 120, dpi = usualDpi, times = 1 }: LabelPageOptions = {}) {
    this.dpi = dpi;
    this.printStr = '';
    this.add(`! 0 200 200 ${this.mmToPx(pageHeight)} ${times} `);
    this.add(`PAGE-WIDTH ${this.mmToPx(pageWidth)}`);
  }

  add(command: string) {
    this.printStr += `${command}\r\n`;
  }

  mmToPx(mm: number) {
    return dotsOf(mm, this.dpi);
  }

  /** Also switches the magnification of the size on, on which a block relies. */
  getFontSize(size?: number) {
    const font = fontOf(size);
    if (font.magnification) this.setMag(font.magnification, font.magnification);
    return font;
  }

  setMag(width: number, height: number) {
    this.add(`SETMAG ${width} ${height}`);
  }

  setBold(bold: 0 | 1) {
    this.add(`SETBOLD ${bold}`);
  }

  underLine(isOn: boolean) {
    this.add(`UNDERLINE ${isOn ? 'ON' : 'OFF'}`);
  }

  drawBox(x0: number, y0: number, x1: number, y1: number, thickness = 1) {
    this.add(`BOX ${x0} ${y0} ${x1} ${y1} ${thickness}`);
  }

  drawLine(x0: number, y0: number, x1: number, y1: number, thickness: number) {
    this.add(`LINE ${x0} ${y0} ${x1} ${y1} ${thickness}`);
  }

  /** Inverts the area from a line down to `depth`. */
  drawINVERSE(x0: number, y0: number, x1: number, y1: number, depth: number) {
    this.add(`INVERSE-LINE ${x0} ${y0} ${x1} ${y1} ${depth}`);
  }

  drawText(
    x: number,
    y: number,
    text: string | undefined,
    size = 1,
    rotation: Rotation = 0,
    bold: 0 | 1 = 0,
    inverse = false,
    underline = false,
  ) {
    if (!isDataValid(text)) return;
    this.setBold(bold);
    if (underline) this.underLine(true);
    const { f_size, f_height } = this.getFontSize(size);
    this.add(`${textWords[rotation]} 0 ${f_size}  ${x} ${y} ${onOneLine(text)}`);
    this.setMag(0, 0);
    if (underline) this.underLine(false);
    if (inverse) this.drawINVERSE(x, y, x + (f_height / 2) * byteLength(text), y, f_height);
  }

  /** Lines as one block, in the weight of the text before it. */
  mutilne(
    size: number | undefined,
    x: number,
    y: number,
    rotation: Rotation = 0,
    lines: string[],
    fontType = 0,
    offsetY = 0,
  ) {
    const { f_size, f_height } = this.getFontSize(size);
    this.add(`ML ${f_height + 4}`);
    this.add(`${blockWords[rotation]} ${fontType} ${f_size} ${x} ${y + offsetY}`);
    // A line of this text would end the block.
    for (const line of lines) this.add(onOneLine(line).replace(/^ENDML/, ' $&'));
    this.add('ENDML');
  }
}
