import { ListScreen } from '@/ui/screen/ListScreen';
import { tokenAmongValues } from '../calls';
import type { Id } from '../records';
import { downloadCase, type RiskEntry } from './risk';
import { RiskCard } from './RiskCard';

interface RiskPageParams {
  type?: Id;
  token: string;
}

/** The risks of one type. */
export class RiskPage extends ListScreen<RiskEntry, RiskPageParams> {
  protected override searchWait = '搜索中';

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize: pageSize, searchKey }) =>
      this.api.post(
        'getRiskListUrl',
        { page, pageSize, ...this.asked, searchKey: searchKey || undefined },
        tokenAmongValues,
      ),
  });

  private get asked() {
    const { type = '', token } = this.params;
    return { type, token };
  }

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (entry: RiskEntry, index: number) => {
    const params = { urls: this.endpoints, data: entry };
    return (
      <RiskCard
        entry={entry}
        index={index}
        onOpen={() => this.push('riskDetail', params)}
        onPreview={() => this.push('riskPreView', { ...params, fileName: entry.analogyCase })}
        onDownload={() => void downloadCase(this, entry)}
      />
    );
  };
}
