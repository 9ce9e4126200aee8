import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { Pending } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { requireLogin } from '@/kit/requireLogin';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { ListScreen } from '@/ui/screen/ListScreen';

export interface PricedGoodsParams {
  /** How many barcodes of this half are on the phone and not submitted yet. */
  scans: number;
}

/** Goods with prices to fill in. What was typed stays over searches and reloads, until it is saved. */
export abstract class PricedGoods<
  Row extends object,
  Edits extends object,
  Params extends PricedGoodsParams,
> extends ListScreen<Row, Params> {
  /** No field tells two rows apart for sure. What was saved comes back as another row. */
  protected readonly typed = this.uses(new Choice<Row, Edits>(JSON.stringify));
  /** What was typed since the last save, also of goods that a search has shown and the list doesn't. */
  private readonly changed = new Map<string, Row>();
  protected override searchWait = '搜索中...';
  /** The lists that ask do so by what they show. */
  protected override readonly leavesFreely = true;

  /** Has the server keep the prices of these goods. */
  protected abstract send(rows: Row[]): Pending<unknown>;

  protected edit = (row: Row, changes: Partial<Edits>) => {
    this.changed.set(JSON.stringify(row), row);
    this.typed.edit(row, changes);
  };

  /** Everything that is shown, and what was changed besides. */
  private get goods() {
    const { rows } = this.list;
    const shown = new Set(rows.map((row) => JSON.stringify(row)));
    return [...rows, ...[...this.changed].flatMap(([key, row]) => (shown.has(key) ? [] : row))];
  }

  private save = async () => {
    Keyboard.dismiss();
    if (!(await requireLogin())) return;
    const { goods } = this;
    if (goods.length && this.params.scans > 0) {
      return void this.inform('有未提交的扫码数据，请先提交扫码数据!');
    }
    await this.run({
      check: () => !goods.length && '暂无可提交的数据',
      wait: '提交中',
      send: () => this.send(goods.map(this.typed.edited)),
      done: '提交完成',
      then: async () => {
        this.changed.clear();
        await this.busy.during(this.list.reload(), '刷新中');
        // A row that comes back as it was before would have the price that it got then.
        if (!this.list.errorText) this.typed.clear();
      },
    });
  };

  protected override renderFooter(): ReactNode {
    return (
      <CusBottomButton
        text="保存刷新"

        delayPressOut={500}
        onPressOut={() => void this.save()}
        btnStyle={{ flexGrow: 0, width: '60%' }}
      />
    );
  }
}
