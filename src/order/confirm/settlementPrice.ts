import { isDataValid } from '@/base/isDataValid';
import { strHumpToUnderline } from '@/base/tools/keyCase';

/** What makes up the settlement price of an order line. Lines and services write the names in snake_case. */
export interface SettlementPriceData {
  priceMethod?: '按樘计价' | '按平计价' | '' | null;
  squarePrice?: Price;
  accessoryPrice?: Price;
  salesPrice?: Price;
  componentPrice?: Price;
  isIncludeTax?: string | null;
  isFreight?: string | null;
  isAccessories?: string | null;
  priceRemark?: string | null;
}

/** A typed text, or a number from the service. */
type Price = string | number | null;

export type PriceField = 'squarePrice' | 'accessoryPrice' | 'salesPrice' | 'componentPrice';

const fields: (keyof SettlementPriceData)[] = [
  'priceMethod',
  'squarePrice',
  'accessoryPrice',
  'salesPrice',
  'componentPrice',
  'isIncludeTax',
  'isFreight',
  'isAccessories',
  'priceRemark',
];

/** The method that prices a door by the square metre. */
export const bySquare = '按平计价';

type AnyRecord = Record<string, any>;

/** Copies the settlement price from one record to another; what the source lacks becomes absent. */
export function getDefault<Target extends object>(
  target: Target = {} as Target,
  source: object = {},
  underline = false,
): Target & AnyRecord {
  const names = underline ? fields.map(strHumpToUnderline) : fields;
  return Object.assign(target, Object.fromEntries(names.map((name) => [name, (source as AnyRecord)[name]])));
}

/** A price that was typed without its zero. */
export const withZero = <T>(price: T) =>
  typeof price === 'string' && /^\.\d/.test(price) ? `0${price}` : price;

interface EndPriced {
  ywy_endprice?: Price;
  component_price?: Price;
}

const priceColumns = ['ywy_endprice', 'square_price', 'accessory_price', 'sales_price', 'component_price'];

/**
 * A line with its prices as they can be typed: a service may write "1,280.00". Older lines hold their settlement price
 * as that of the component alone.
 */
export function withEndPrice<Line extends EndPriced>(line: Line): Line {
  const entries = Object.entries(line).map(([name, value]) => {
    const hasCommas = typeof value === 'string' && priceColumns.includes(name);
    return [name, hasCommas ? value.replace(/,/g, '') : value];
  });
  const plain: Line = Object.fromEntries(entries);
  const { ywy_endprice, component_price } = plain;
  return isDataValid(ywy_endprice) || !Number(component_price)
    ? plain
    : { ...plain, ywy_endprice: component_price };
}

/** The first three settlement prices of an order, and whether there are more. */
export function formatEndPrice(lines: { ywy_endprice?: Price }[]) {
  const prices = lines
    .slice(0, 4)
    .map(({ ywy_endprice }) => (Number(ywy_endprice) ? `￥${withZero(ywy_endprice)}` : ''));
  return prices.slice(0, 3).filter(Boolean).join(',') + (prices[3] ? '...' : '');
}
