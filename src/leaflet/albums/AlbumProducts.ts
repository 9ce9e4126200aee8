import { pending, success } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { pickForAlbum } from '@/product/parts';
import type { AlbumProductRow } from './records';

interface AlbumProductsReply {
  list?: AlbumProductRow[] | null;
  /** The user may recommend albums. */
  set_recommand_auth?: boolean;
}

type ProductId = AlbumProductRow['productid'];

const isOne = (id: ProductId) => (product: AlbumProductRow) => String(product.productid) === String(id);

/** The server sends as many as are wanted, and an album needs all. */
const everything = { page: 1, pagesize: 1e8 };

/** The products that the user has gathered for his next album. Maker, preview and save form show and change the same. */
export class AlbumProducts extends Content<AlbumProductsReply> {
  /** The user has sorted them, and the server doesn't know. */
  isSorted = false;
  /** An album has this order, so that nobody loses it by leaving. */
  isUsed = false;
  /** What the screen below the albums shows of them is old. */
  isChanged = false;
  /** The page at which the user left the preview. */
  page = 0;
  /** Loads on their way. */
  private running = 0;

  constructor(
    private readonly api: Api,
    tell: (text: string) => void,
  ) {
    super(
      () =>
        pending(async () => {
          this.running += 1;
          const reply = await api.get<AlbumProductsReply | null>('getTempShareList', everything);
          this.running -= 1;
          return reply.ok ? success({ ...reply.data, list: this.inOrder(listOf(reply.data?.list)) }) : reply;
        }),
      undefined,
      tell,
    );
  }

  override get isUnsent() {
    return this.isSorted && !this.isUsed && this.rows.length > 1;
  }

  get rows() {
    const { list } = this.data ?? {};
    return list ?? [];
  }

  get mayRecommend() {
    return Boolean(this.data?.set_recommand_auth);
  }

  get ids() {
    return this.rows.map(({ productid }) => productid);
  }

  sort = (list: AlbumProductRow[]) => {
    this.isSorted = true;
    this.isUsed = false;
    this.set({ ...this.data, list });
  };

  /** The server has it no more. */
  drop(id: ProductId) {
    this.isChanged = true;
    this.confirm(this.rows.filter((product) => !isOne(id)(product)));
  }

  /** The server has the same list by now. What is on its way may be older. */
  private confirm(list: AlbumProductRow[]) {
    this.set({ ...this.data, list });
    if (this.running) void this.reload();
  }

  removal = (id: ProductId): ActionSteps<void, unknown> => ({
    wait: '移除中…',
    send: () => pickForAlbum(this.api, id, 'cancel'),
    done: '移除成功！',
    failed: (reason) => `移除失败！${reason}`,
    then: () => this.drop(id),
  });

  clearing: ActionSteps<void, unknown> = {
    ask: { text: '确认清除全部已选产品？', cancel: '关闭' },
    wait: '清除中…',
    send: () => this.api.post('clearTempShare'),
    done: '清除成功！',
    failed: (reason) => `清除失败！${reason}`,
    then: () => {
      this.isChanged = true;
      this.confirm([]);
    },
  };

  /** An order that was never loaded would empty the list of the server. */
  saving: ActionSteps<void, unknown> = {
    check: () => this.phase !== 'ready' && (this.errorText || '正在加载，请稍候'),
    wait: '保存中..',
    send: () => this.api.post('sortTempShare', { data: this.ids }),
    done: '保存成功！',
    failed: (reason) => `保存失败！${reason}`,
    then: () => {
      this.isSorted = false;
      this.confirm(this.rows);
    },
  };

  /** What the user has sorted stays as it is, with new products behind. */
  private inOrder(fresh: AlbumProductRow[]) {
    if (!this.isSorted) return fresh;
    const known = this.ids.flatMap((id) => fresh.find(isOne(id)) ?? []);
    const sorted = [...known, ...fresh.filter((product) => !known.includes(product))];
    // The server may have taken the order without an answer.
    this.isSorted = sorted.some((product, index) => product !== fresh[index]);
    return sorted;
  }
}
