/*
 * Builds a one-line title from 花色, 开向 and 规格, using the dealer names or else the baseStore names,
 * never a mix; 其它 and then "暂无信息" step in when both give nothing.
 */
import { isDataValid } from '@/base/isDataValid';
import { productFields } from './productFields';

const { 花色, 开向, 规格, 其它 } = productFields;

/** A product in one line, whichever family of names its record has. */
export function formatProInfoTitle(product?: object | null) {
  const record = (product ?? {}) as Record<string, unknown>;
  // Drops gaps but keeps the order: without 开向 the title is "古铜/2050×960".
  const valuesOf = (...fields: string[]) => fields.map((field) => record[field]).filter(isDataValid);
  const attributes = [花色, 开向, 规格];
  return (
    valuesOf(...attributes.map(({ dealer }) => dealer)).join('/') ||
    valuesOf(...attributes.map(({ baseStore }) => baseStore)).join('/') ||
    String(valuesOf(其它.dealer, 其它.baseStore)[0] ?? '暂无信息')
  );
}
