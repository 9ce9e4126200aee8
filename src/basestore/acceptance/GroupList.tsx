import type { Values } from '@/base/net/address';
import { success } from '@/base/outcome';
import {
  DiaoboCheck,
  type DiaoboCheckParams,
  type GroupPage,
  type GroupQuery,
  type PendingAcceptGroup,
} from '@/stock/parts';
import type { Page } from '@/kit/PagedList';
import { listedPage, ownOf, type AcceptGroupPage } from './groups';

/** Groups of goods from the servers of the base general store. */
export abstract class GroupList<
  Params extends DiaoboCheckParams = DiaoboCheckParams,
> extends DiaoboCheck<Params> {
  protected override backend = 'stores' as const;

  /** What a page of them is asked for with. */
  protected asked({ page, pagesize, searchKey, startDate, endDate }: Page & GroupQuery): Values {
    return { page, pageSize: pagesize, keyWord: searchKey, startDate, endDate };
  }

  protected override async getData(page: Page & GroupQuery) {
    const reply = await this.api.get<AcceptGroupPage | null>(this.params.url, this.asked(page));
    return reply.ok ? success<GroupPage>(listedPage(reply.data ?? {})) : reply;
  }

  protected override getMapKey(group: PendingAcceptGroup) {
    const { invoiceNumber = '', sourceDeptId = '', customerName, date } = ownOf(group);
    return this.params.label === 'HQ' ? invoiceNumber : `${sourceDeptId}${customerName ?? ''}_${date}`;
  }

  protected override getSubmitData(): object[] {
    return this.choice!.rows.map(ownOf);
  }

  protected override get actionUrls() {
    const { one_click_delivery_url, one_click_sales_url } = this.list.reply ?? {};
    return { one_click_delivery_url, one_click_sales_url };
  }
}
