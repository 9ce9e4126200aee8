import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import type { ScrapForm } from './ContentIndexList';

/** How many pieces an application is about: its total, or else what its rows add up to. */
export function calculateNumCount({ wfTotalQuantity, lbScrapDetail }: ScrapForm): number | string {
  const rows = listOf(lbScrapDetail?.data);
  const sum = rows.reduce((count, row) => count + wholeNumber(row.lbScrapQuantity), 0);
  return wfTotalQuantity || sum;
}
