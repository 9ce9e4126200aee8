import { listOf } from '@/kit/listOf';

/** A barcode that the server refused to book. */
export interface RefusedCode {
  barcode: string;
  errdetail?: string;
}

/** The barcodes in a group of a submission's reply, which holds records or the codes alone. */
export const refusedIn = (entries?: unknown[] | null): RefusedCode[] =>
  listOf(entries).flatMap((entry) => {
    const { barcode, errdetail } = Object(entry) as Partial<RefusedCode>;
    if (typeof entry === 'string') return { barcode: entry };
    return barcode ? { barcode, errdetail } : [];
  });

/** How many barcodes a submission's reply says were refused. The base general store has its own spelling. */
export function refusedNum(reply: object | null) {
  const { errnum, errNum } = Object(reply);
  return Number(errnum ?? errNum) || 0;
}
