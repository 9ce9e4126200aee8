import { settings } from '@/base/settings';
import { downloadAndOpen } from '@/system/parts';
import type { Holder } from '@/ui/Holder';

/** A known risk, how to meet it, and a case in which it came true. */
export interface RiskEntry {
  riskCategories?: string;
  riskMemo?: string;
  measuresAndRecommendations?: string;
  riskDivide?: string;
  riskRank?: string;
  riskType?: string;
  analogyCase?: string;
  /** The file of the case; empty where it has none. */
  analogyCaseUrl?: string;
}

/** Where a phone finds the file of a case, which may be filed under its address in the maker's own network. */
export const caseAddress = ({ analogyCaseUrl }: RiskEntry) =>
  (analogyCaseUrl ?? '').replace(settings.caseFilePrefix, () => settings.caseFileUrl);

export const downloadCase = (
  screen: Pick<Holder, 'busy' | 'tell'>,
  entry: RiskEntry,
  name = entry.analogyCase,
) => downloadAndOpen(screen, { address: caseAddress(entry), name });
