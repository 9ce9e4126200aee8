import { quantityOf } from '@/kit/money';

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
  /** By which a barcode belongs to it. */
  gongdanh?: string;
  oeb01?: number | string;
  oeb03?: number | string;
  price?: number | string;
  barcode?: string | unknown[];
}

export const isComplete = ({ num, scan_num, input_num }: DeliveryNoteLine) =>
  quantityOf(scan_num) + quantityOf(input_num) >= quantityOf(num);

export const isTooMany = ({ num, scan_num, input_num }: DeliveryNoteLine) =>
  quantityOf(scan_num) + quantityOf(input_num) > quantityOf(num);

/** A line as its acceptance is sent. */
export function acceptanceLine(line: DeliveryNoteLine, asWhole: boolean) {
  const { num, oeb01, oeb03, price, product, productxh, unit } = line;
  return {
    num,
    scan_num: asWhole ? (line.barcode?.length ?? 0) : line.scan_num,
    input_num: quantityOf(line.input_num),
    gongdanh: line.gongdanh ?? '',
    oeb01,
    oeb03,
    price,
    product,
    productxh,
    unit,
  };
}
