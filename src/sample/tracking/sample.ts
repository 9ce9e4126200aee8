import type { Option } from '@/kit/options';

type Named = Option & { name: string };

/** What samples can be narrowed to. */
export interface SampleDropDownData {
  trackStatusList?: Named[] | null;
  orderAgencyList?: Named[] | null;
}

/** The status in which samples can be overdue. */
export const keepTracking = '请持续跟踪';
export const noTracking = '不用跟踪';

/** A project to which samples went. */
export interface SampleProjectRow {
  project_name?: string;
  /** "1": something about it is overdue. */
  expire?: string;
}

export interface SampleRow {
  id: number | string;
  work_order_number?: string;
  tracking_state?: string;
  expire?: string;
  project_number?: string;
  order_number?: string;
  customer_name?: string;
  update_date?: string;
}

/** What a list of samples is narrowed to. */
export interface SampleFilter {
  trackStatus: string;
  /** Only what is overdue. It counts in one status alone, and is kept for the next return to it. */
  expire?: boolean;
  orderAgency: string;
  orderDept: string;
  clientName: string;
}

/** Left out where nothing can be overdue. */
export const expireIn = ({ trackStatus, expire }: Pick<SampleFilter, 'trackStatus' | 'expire'>) =>
  trackStatus === keepTracking ? Number(Boolean(expire)) : undefined;
