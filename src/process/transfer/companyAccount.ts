import { settings } from '@/base/settings';
import type { Choice } from '@/workflow/parts';

const words: string[] = settings.companyAccounts.split(',').filter(Boolean);

/** Whether a payment into this account went to the company, which then wants to know what it was for. */
export const isCompanyAccount = (account?: Choice | null) =>
  words.some((word) => account?.text?.includes(word));
