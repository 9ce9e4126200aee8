import type { Urls } from '@/base/records';
import { strHumpToUnderline } from '@/base/tools/keyCase';
import { listOf } from '@/kit/listOf';
import type { StockMainData, StockTypeClass, StockTypeData, StockTypeSelection } from '../types';

/** What a screen was opened with, as far as it tells the kind of business. */
export interface TypeParams {
  classId?: number | '';
  typename?: string;
  typeId?: string | number;
  mainData?: StockMainData;
}

/** The kinds of business as their loader gets them. */
export interface ClassTypeInfo {
  subItem?: object[] | null;
  subUrl?: Urls;
  nickname?: string;
  [field: string]: unknown;
}

/** `methodName` to `method_name`, also in the records of lists. What is below a key of `keepKeys` stays as it is. */
export function humpToUnderlineDeep(object: object, keepKeys: string[] = []): Record<string, unknown> {
  const convert = (value: unknown) =>
    typeof value === 'object' && value !== null ? humpToUnderlineDeep(value, keepKeys) : value;
  return Object.fromEntries(
    Object.entries(object).map(([key, value]) =>
      keepKeys.includes(key)
        ? [key, value]
        : [strHumpToUnderline(key), Array.isArray(value) ? value.map(convert) : value],
    ),
  );
}

/** Gives what the loader got the form of the menu's data. */
export function formatInitData({ subItem, subUrl, ...info }: ClassTypeInfo): StockMainData {
  const subitem = listOf(subItem).map((type) => {
    const { class_type, delivery_method, ...fields } = humpToUnderlineDeep(type, [
      'salesRelation',
      'routePlan',
      'scrapExpensesDrop',
    ]);
    return { ...fields, classtype: class_type, deliveryMethod: delivery_method } as StockTypeClass;
  });
  return { ...info, subitem, suburl: subUrl };
}

export function formatMainData(
  withOneKeyTypes: boolean,
  { subitem, suburl, nickname }: StockMainData,
  { classId, typename, typeId }: TypeParams,
): StockTypeData {
  const listdata = listOf(subitem);
  const place = classId || 0;
  // The last choice may be of another department, which has other kinds.
  const isOffered =
    !listdata.length ||
    listOf(listdata[place]?.follow).some(({ intype }) => String(intype) === String(typeId));
  const preset = (name: string, word?: string): StockTypeSelection | undefined => {
    const found = listdata.findIndex(({ classtype }) => classtype === name);
    if (found < 0) return undefined;
    const kind = word && listOf(listdata[found]!.follow).find(({ typename }) => typename?.includes(word));
    return {
      classId: found,
      classType: name,
      ...(kind && { typeName: kind.typename, oper_type: kind.intype }),
    };
  };
  return {
    suburl,
    listdata,
    typedata: isOffered ? { classId: place, typeName: typename, oper_type: typeId } : { classId: 0 },
    nickname,
    pricingMethods: listdata.find(({ classtype }) => classtype === '销售')?.pricing_method,
    ...(withOneKeyTypes && {
      // Goods are taken out with it: they must not be booked as income because that comes first.
      inOutTypeData: preset('收支', '支出'),
      saleOutTypeData: preset('销售'),
    }),
  };
}
