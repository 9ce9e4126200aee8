import { readJson } from '@/base/json';
import { listOf } from '@/kit/listOf';
/** Barcodes of one product that were refused for one reason. */
interface SubmitErrorEntry {
  errDetail?: string | null;
  barcodeList?: string[];
  /** The product: a text, or its attributes as JSON. */
  attribute?: string | number;
}

/** What came of a submission. */
export interface BaseStoreSubmitReply {
  /** How many barcodes were taken, and how many refused. */
  okNum?: number | string | null;
  errNum?: number | string | null;
  errType?: SubmitErrorEntry[] | null;
}

/** The barcodes that were refused for one reason. */
export interface FailGroup {
  title: string;
  data: { barcode: string; attribute?: string | number }[];
}

export function failGroups({ errType }: BaseStoreSubmitReply): FailGroup[] {
  const groups = new Map<string, Map<string, FailGroup['data'][number]>>();
  for (const { errDetail, barcodeList, attribute } of listOf(errType)) {
    const title = errDetail ?? '';
    const group = groups.get(title) ?? new Map();
    groups.set(title, group);
    for (const barcode of listOf(barcodeList)) {
      if (!group.has(barcode)) group.set(barcode, { barcode, attribute });
    }
  }
  return [...groups].map(([title, codes]) => ({ title, data: [...codes.values()] }));
}

/** A product in one word. */
export function attributeText(attribute?: string | number) {
  const text = String(attribute ?? '');
  if (!text.trim().startsWith('{')) return text;
  const product = readJson(text);
  return product ? [product.huase, product.kaixiang, product.guige].join('') : text;
}
