import type { InstanceForm } from '../records';

/** How many pieces an application is about: its total, or else what its rows add up to. */
export function calculateNumCount({ wfTotalQuantity, lbScrapDetail }: InstanceForm): number | string {
  const rows: { lbScrapQuantity?: unknown }[] = lbScrapDetail?.data ?? [];
  const sum = rows.reduce((count, row) => count + (parseInt(String(row.lbScrapQuantity), 10) || 0), 0);
  return wfTotalQuantity || sum;
}
