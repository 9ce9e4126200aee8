import type { InstanceForm } from '@/workflow/parts';

/** Damaged or old goods that are sold at a discount or scrapped, wherever they lie. */
export interface ScrapApplication extends InstanceForm {
  wfApplyUserPhone?: string;
}

/** The names of a line's values, which differ between the sides. */
export interface LineKeys {
  /** How many pieces are scrapped. */
  quantity: string;
  /** How many there are in the books. */
  balance: string;
}

/** What the field of the goods asks, by the names that its template gives the addresses. */
export type ScrapEvents = Record<string, string | undefined>;
