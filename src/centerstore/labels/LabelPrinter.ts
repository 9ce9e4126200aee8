import { isDataValid } from '@/base/isDataValid';
import { EscPrinterModule } from '@/base/native/printer';
import { failure, type Outcome } from '@/base/outcome';
import { LabelCommands } from './LabelCommands';
import type { LabelColumn, LabelPageOptions, LabelRow, LabelSubRow, LabelTextItem } from './labelTable';

/** A cell with its edges, in millimetres. */
interface Cell extends LabelColumn {
  left: number;
  right: number;
  top: number;
  height: number;
}

/** Makes pages for the label printer of bands and cells, and hands them over. */
export class LabelPrinter extends LabelCommands {
  private thickness = 1;

  connect = (name: string, address: string) => EscPrinterModule.connect(name, address);
  disconnect = () => EscPrinterModule.disconnect();
  GetStatus = (wait: number) => EscPrinterModule.GetStatus(wait);

  /** The next page has to wait until this one is taken. */
  async printTable(rows: LabelRow[], options?: LabelPageOptions): Promise<Outcome<unknown>> {
    if (!rows.length) return failure('无数据内容！');
    return EscPrinterModule.print(this.pageOf(rows, options));
  }

  /** The commands of a whole page. */
  pageOf(rows: LabelRow[], options: LabelPageOptions = {}) {
    this.init(options);
    this.thickness = options.lineWidth ?? 1;
    rows.forEach((row, index) => this.drawBand(row, index === 0, options));
    this.add('PRINT');
    return this.printStr;
  }

  private drawBand(row: LabelRow, isFirst: boolean, options: LabelPageOptions) {
    const { x: left = 0, y: top, width = options.width ?? 68, height = options.height ?? 7 } = row;
    const right = left + width;
    const bottom = top + height;
    if (isFirst || row.box) this.box(left, top, right, bottom);
    else {
      this.rule(left, top, left, bottom);
      this.rule(right, top, right, bottom);
      this.rule(left, bottom, right, bottom);
    }
    let start = left;
    for (const column of row.columns ?? []) {
      if (start !== left) this.rule(start, top, start, bottom);
      const end = start + column.width;
      this.drawCell({ fontSize: options.fontSize, ...column, left: start, right: end, top, height });
      start = end;
    }
  }

  private box(x0: number, y0: number, x1: number, y1: number) {
    this.drawBox(this.mmToPx(x0), this.mmToPx(y0), this.mmToPx(x1), this.mmToPx(y1), this.thickness);
  }

  private rule(x0: number, y0: number, x1: number, y1: number) {
    this.drawLine(this.mmToPx(x0), this.mmToPx(y0), this.mmToPx(x1), this.mmToPx(y1), this.thickness);
  }

  private drawCell(cell: Cell) {
    const { text, rows, left, right, top, height, reverse } = cell;
    if (Array.isArray(text)) this.drawLines(cell, text);
    else if (rows?.length) this.drawParts(cell, rows);
    else this.drawValue(cell, text);
    if (!reverse) return;
    const y = this.mmToPx(top) - 1;
    this.drawINVERSE(this.mmToPx(left), y, this.mmToPx(right), y, this.mmToPx(height) + 1);
  }

  private drawLines(cell: Cell, lines: (string | LabelTextItem)[]) {
    if (!lines.length) return;
    const { left, top, height, fontSize, rotate, bold, fontType, paddingY } = cell;
    const x = this.mmToPx(left + 1);
    const { f_height } = this.getFontSize(fontSize);
    if (cell.mutilne) {
      const centred = (this.mmToPx(height) - f_height * lines.length) / 2 / lines.length;
      const offset = paddingY === undefined ? centred : this.mmToPx(paddingY);
      return this.mutilne(fontSize, x, this.mmToPx(top + 1), rotate, lines as string[], fontType, offset);
    }
    let y = this.mmToPx(top);
    // Only a list that begins with a mere text stands in the middle of its cell.
    if (typeof lines[0] === 'string') y += (this.mmToPx(height) - (f_height + 8) * lines.length) / 2;
    for (const line of lines) {
      const item: LabelTextItem = typeof line === 'string' ? { text: line, paddingTop: 1 } : line;
      const size = item.fontSize ?? fontSize;
      y += this.mmToPx(item.paddingTop ?? 0);
      const itemHeight = this.getFontSize(size).f_height;
      this.drawText(x, y, item.text, size, rotate, item.bold ?? bold, false, item.underline);
      y += itemHeight + this.mmToPx(item.paddingBottom ?? 0);
    }
  }

  private drawParts(cell: Cell, parts: LabelSubRow[]) {
    const { left, right, height, fontSize, rotate, bold, underline } = cell;
    const partHeight = height / parts.length;
    parts.forEach((part, index) => {
      const top = cell.top + index * partHeight;
      const bottom = top + partHeight;
      const size = part.fontSize ?? fontSize;
      const room = (this.mmToPx(partHeight) - this.getFontSize(size).f_height) / 2;
      const x = this.mmToPx(left + (part.box ? 2 : 1));
      if (part.box) this.box(left + 0.8, top + 0.8, right - 0.8, bottom - 0.8);
      const lines = [part.text].flat();
      if (part.mutilne) {
        this.getFontSize(fontSize);
        const y = this.mmToPx(top) + room / (lines.length || 1);
        this.mutilne(fontSize, x, y, part.rotate, lines, part.fontType, 1);
      } else this.drawText(x, this.mmToPx(top) + room, lines[0], size, rotate, bold, false, underline);
      if (index < parts.length - 1) this.rule(left, bottom, right, bottom);
    });
  }

  private drawValue(cell: Cell, label?: string) {
    const { left, right, top, fontSize, rotate, bold, underline, value, valueBox, unitText } = cell;
    const write = (x: number, y: number, text?: string, size = fontSize) =>
      this.drawText(this.mmToPx(x), y, text, size, rotate, bold, false, underline);

    const { f_height } = this.getFontSize(fontSize);
    const lines = isDataValid(value) ? 3 : 1;
    const offset = valueBox
      ? this.mmToPx(cell.paddingTop ?? 0)
      : (this.mmToPx(cell.height) - lines * f_height) / 2;
    write(left + 1, this.mmToPx(top) + offset, label);

    const valueTop = this.mmToPx(top + 1) + offset + f_height;
    const valueHeight = this.mmToPx(cell.boxHeight ?? 6);
    const y = valueTop + (valueHeight - f_height) / 2;
    write(left + 2, y, value);
    if (valueBox) {
      const [x0, x1] = [left + 1, right - 5].map((x) => this.mmToPx(x));
      this.drawBox(x0!, valueTop, x1!, valueTop + valueHeight, this.thickness);
    }
    write(right - 4, y, unitText, cell.unitfontSize ?? 1);
  }
}
