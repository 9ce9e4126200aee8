import { wholeNumber } from '@/kit/money';

/** A line of a delivery note: doors of one kind. */
export interface DeliveryNoteLine {
  productxh?: string;
  product?: string;
  unit?: string;
  /** How many were sent. */
  num?: number | string;
  /** How many were scanned, and how many counted by hand. */
  scan_num?: number | string;
  input_num?: number | string;
  /** By which a barcode belongs to it. The phone keeps it as a text. */
  gongdanh?: number | string;
  oeb01?: number | string;
  oeb03?: number | string;
  price?: number | string;
  barcode?: string | unknown[];
}

export const isComplete = ({ num, scan_num, input_num }: DeliveryNoteLine) =>
  wholeNumber(scan_num) + wholeNumber(input_num) >= wholeNumber(num);

export const isTooMany = ({ num, scan_num, input_num }: DeliveryNoteLine) =>
  wholeNumber(scan_num) + wholeNumber(input_num) > wholeNumber(num);

/** A line as its acceptance is sent. */
export function acceptanceLine(line: DeliveryNoteLine, asWhole: boolean) {
  const { num, oeb01, oeb03, price, product, productxh, unit } = line;
  return {
    num,
    scan_num: asWhole ? (line.barcode?.length ?? 0) : line.scan_num,
    input_num: wholeNumber(line.input_num),
    gongdanh: line.gongdanh ?? '',
    oeb01,
    oeb03,
    price,
    product,
    productxh,
    unit,
  };
}

/** How many doors of each line were scanned. */
export const scannedIn = (lines: Pick<DeliveryNoteLine, 'scan_num'>[]) =>
  lines.map(({ scan_num }) => wholeNumber(scan_num));
