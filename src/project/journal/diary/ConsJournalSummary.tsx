import { tokenInQuery } from '@/kit/Api';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableRow } from '@/ui/table/columns';
import type { SummaryFilter } from './ConsJournalSummaryFilter';
import type { JournalParams } from './record';

const everything = {
  process: '',
  productCategories: '',
  productClass: '',
  shigongType: '',
  projectXh: '',
  projectName: '',
  specifications: '',
};

/** The journal added up. */
export class ConsJournalSummary extends TableScreen<TableRow, JournalParams> {
  protected override backend = 'project' as const;

  list = this.paged({
    size: 20,
    query: everything,
    load: ({ shigongType: constructionType, ...page }) =>
      this.api.get('journalSummary', { ...page, constructionType }, tokenInQuery),
  });

  doSearch = (filter: SummaryFilter | null) => void this.list.search({ ...everything, ...filter });

  protected override tableLook() {
    return { labelWidth: widths };
  }
}

const widths = {
  projectXh: 70,
  contractNum: 70,
  shigongNum: 70,
  guige: 95,
  projectCode: 130,
  projectDeptName: 130,
  projectName: 150,
  productFenlei: 150,
};
