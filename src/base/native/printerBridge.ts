import type { Outcome } from '../outcome';

/** A Bluetooth printer, which its address tells from others. */
export interface PrinterDevice {
  name: string;
  address: string;
}

/** The label printer. There is one link, whoever opens it, and it takes one page at a time. */
export interface PrinterBridge {
  /** Nothing is printed: the pages are only looked at. */
  isPreview?: true;
  /** The printer at the other end of the link. */
  readonly device?: PrinterDevice;
  /** Whether the app may use Bluetooth. */
  checkPermission(): Promise<boolean>;
  requestPermission(): void;
  /** The printers that the phone knows. */
  paired(): Promise<Outcome<PrinterDevice[]>>;
  /** Those that are switched on around it. A search takes some seconds. */
  nearby(): Promise<Outcome<PrinterDevice[]>>;
  /** A newer call, or the end of the link, makes an older one fail. */
  connect(name: string, address: string): Promise<Outcome<PrinterDevice>>;
  disconnect(): void;
  /** -1 when the printer can't be reached. Waits no longer than so many milliseconds. */
  GetStatus(wait: number): Promise<number>;
  /** Hands over the commands of one whole page. */
  print(page: string): Promise<Outcome<unknown>>;
}

/** How many bytes a text has for the printer, which writes Chinese with two each. */
export const byteLength = (text: string) =>
  [...text].reduce((length, character) => length + (/[\u0000-\u007f]/.test(character) ? 1 : 2), 0);
