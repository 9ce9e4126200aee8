import type { AnyBackend } from '@/base/backends';
import { pending, success, type Pending } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import {
  AreaPriceTable,
  getHeader,
  type AreaPrice,
  type LinesPage,
  type PendingAcceptGroup,
  type PendingAcceptItem,
  type PendingAcceptLines,
  type PendingAcceptRowProps,
} from '@/stock/parts';

interface GoodsPage {
  list?: PendingAcceptItem[];
  total?: number;
  /** What is known for the whole group. */
  customerName?: string;
  handledBy?: string;
  positionCode?: string;
  /** Options of the price editor. */
  pricingMethod?: string[];
  /** Takes what is chosen for the whole group. */
  saveAdditionalUrl?: string;
}

/** The goods of a group. They keep the names that they have here; what stands beside them gets those of the stock. */
const loadGoods = (
  api: Api,
  { detail_url = '', customer_name }: PendingAcceptGroup,
  { page, pagesize, searchKey }: Page & { searchKey: string },
): Pending<LinesPage> =>
  pending(async () => {
    const asked = { page, pageSize: pagesize, keyWord: searchKey, userName: customer_name };
    const reply = await api.get<GoodsPage | null>(detail_url, asked);
    if (!reply.ok) return reply;
    const { list, total, ...group } = reply.data ?? {};
    return success({
      // A product without an order has no department.
      list: listOf(list).map((line) => ({ ...line, zhizaobm: line.manufacturingSector as string })),
      total,
      income_expend_customer: group.customerName,
      handled_by: group.handledBy,
      position_code: group.positionCode,
      pricing_method: group.pricingMethod,
      saveCustomerUrl: group.saveAdditionalUrl,
    });
  });

const numbers = new WeakMap<object, number>();
let count = 0;

/** Goods are known by what the server calls them; those that it gives no id, by themselves. */
function keyOfGoods(line: PendingAcceptItem) {
  const ids = [line.list_id, line.record_id, line.dataId, line.dataIdSplit].filter(Boolean);
  if (ids.length) return ids.join();
  if (!numbers.has(line)) numbers.set(line, (count += 1));
  return `goods ${numbers.get(line)}`;
}

type LinesClass = abstract new (...args: any[]) => PendingAcceptLines<any>;

/** Makes a page of goods that wait for acceptance one of the base general store: its servers, its names, its prices. */
export function ofBaseStore<Lines extends LinesClass>(Lines: Lines) {
  abstract class BaseStoreLines extends Lines {
    protected override backend: AnyBackend = 'stores';
    protected override readonly columns = getHeader(this.params.currentPage, true);
    protected override keyOf = keyOfGoods;

    protected override get family() {
      return 'baseStore' as const;
    }

    /** The goods are those of its customer, until the server names somebody else. */
    protected override get head() {
      const head = super.head;
      return { ...head, income_expend_customer: head.customer_name };
    }

    protected override getData(page: Page & { searchKey: string }) {
      return loadGoods(this.api, this.params.itemData, page);
    }

    protected override rowLook({ regionPrice }: PendingAcceptItem): Partial<PendingAcceptRowProps> {
      const prices = regionPrice as AreaPrice[] | undefined;
      return {
        onEdit: undefined,
        below: (isOpen) => isOpen && <AreaPriceTable data={prices} style={{ marginTop: 8 }} />,
      };
    }
  }
  return BaseStoreLines;
}
