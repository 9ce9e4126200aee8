import { listOf } from '@/kit/listOf';
import type { PagedList } from '@/kit/PagedList';
import { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FilterRow } from '@/ui/FilterRow';
import { FootButton } from '@/ui/press/FootButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { ProjectMenuParams } from '../../kit/menu';
import type { OrderHeaderColumn } from '../records';
import { PreOrderCard, type ReviewedOrder } from './PreOrderCard';

export interface PreOrderListParams extends ProjectMenuParams {
  /** The product model to search for, and to open. */
  productXh?: string;
  /** Some were reviewed. */
  reBack?(): void;
}

interface ReviewState {
  id: number | string;
  name: string;
}

interface PreOrderPage {
  data?: {
    info?: ReviewedOrder[] | null;
    cnt?: number | string;
    /** By door type. */
    headerall?: Record<string, OrderHeaderColumn[]> | null;
    /** 1 = the user may do the last review. */
    manager_check_auth?: number | string;
  } | null;
  checkarr?: ReviewState[] | null;
}

type Query = { searchKey: string; checkstate: string };

/** The prefab orders of a project with their reviews, and the way to the last one. */
export class PreOrderList extends ListScreen<ReviewedOrder, PreOrderListParams> {
  override title = '预制订单';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  protected override searchWait = '搜索中...';
  private readonly choice = this.uses(new Choice<ReviewedOrder>(({ id }) => id));
  /** The row that is open, by its id. */
  private openId?: ReviewedOrder['id'];

  list: PagedList<ReviewedOrder, Query, PreOrderPage> = this.paged<Query, PreOrderPage>({
    size: 40,
    query: { searchKey: this.params.productXh ?? '', checkstate: '' },
    onFirstFailure: 'keep',
    load: ({ searchKey, checkstate, ...page }) =>
      this.api.get(
        'yzorderqueryurl',
        {
          project_id: this.params.pjId,
          appver: 'v1',
          ...page,
          searchkey: searchKey || undefined,
          checkstate: checkstate || undefined,
        },
        { token: { query: 'token' } },
      ),
    rows: (reply) => listOf(reply.data?.info),
    total: (reply) => reply.data?.cnt,
  });

  protected override opened() {
    const { productXh } = this.params;
    let turn = 0;
    this.list.subscribe(() => {
      if (this.list.turn === turn) return;
      // Nobody reviews what he doesn't see any more.
      this.choice.clear();
      const wanted = turn === 0 && productXh && this.list.rows.find((row) => row.productXh === productXh);
      this.openId = wanted ? wanted.id : undefined;
      turn = this.list.turn;
    });
  }

  private get states() {
    const states = listOf(this.list.reply?.checkarr);
    return [{ id: '', name: '全部状态' }, ...states.map(({ id, name }) => ({ id: String(id), name }))];
  }

  protected override renderHeader() {
    return (
      <FilterRow
        list={this.list}
        placeholder="请输入搜索关键字"
        options={this.states}
        field="checkstate"
        keeps="id"
      />
    );
  }

  private changeOpenState({ id }: ReviewedOrder) {
    this.openId = this.openId === id ? undefined : id;
    this.redraw();
  }

  private goCheck = () => {
    // In the order of the list.
    const ids = this.list.rows.filter(this.choice.has).map(({ id }) => id);
    const mayCheck = Number(this.list.reply?.data?.manager_check_auth) === 1;
    if (!mayCheck) return this.tell('暂无复审权限');
    if (!ids.length) return this.tell('请先选择订单');
    this.push('reviewCheck', { ids, callback: this.reviewed });
  };

  private reviewed = () => {
    this.choice.clear();
    void this.refreshData();
    this.params.reBack?.();
  };

  /** The attributes to show of a door type: a page may name those of its own doors alone. */
  private headerOf(doorType = '') {
    const pages = [this.list.reply, this.list.first];
    return pages.map((page) => page?.data?.headerall?.[doorType]).find(Boolean);
  }

  override renderRow = (order: ReviewedOrder) => (
    <PreOrderCard
      order={order}
      header={this.headerOf(order.door_type)}
      isOpen={order.id === this.openId}
      isChosen={this.choice.has(order)}
      onPress={() => this.changeOpenState(order)}
      onChoose={() => this.choice.toggle(order)}
    />
  );

  protected override renderFooter() {
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows}>
        <FootButton filled text="复审" onPress={this.goCheck} />
      </ChoiceBar>
    );
  }
}
