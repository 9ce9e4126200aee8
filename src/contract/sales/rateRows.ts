import type { Row } from '@/ui/form/rows';

/** The fees of a contract that is made for a customer, in percent. */
export const noRates = {
  invoicingManagementRate: '',
  customerOutsourcingRate: '',
  refundManagementRate: '',
};

export type RateFields = typeof noRates;

const titles: Record<keyof RateFields, [title: string, atLeast: number]> = {
  invoicingManagementRate: ['开票费率', 0],
  customerOutsourcingRate: ['客户外购产品费率', 8],
  refundManagementRate: ['退款费率', 2],
};

export const rateRows = (rates: RateFields): Row<RateFields>[] =>
  Object.entries(titles).map(([name, [title, min]]) => {
    const field = name as keyof RateFields;
    const told = `请输入正确的${title}${min ? `(不低于${min}%)` : ''}`;
    const rate = Number(rates[field]);
    return {
      kind: 'number',
      title,
      field,
      decimals: 4,
      unit: '%',
      missing: told,
      wrong: !(rate >= min && rate <= 100) && told,
    };
  });
