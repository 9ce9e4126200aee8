import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { failure, type Pending } from '@/base/outcome';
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
  private readonly keyOf = (row: Row) => JSON.stringify(this.identityOf(row));
  protected readonly typed = this.uses(new Choice<Row, Edits>(this.keyOf));
  /** What was typed since the last save, also of goods that a search has shown and the list doesn't. */
  private readonly changed = new Map<string, Row>();
  protected override searchWait = '搜索中...';
  /** The lists that ask do so by what they show. */
  protected override readonly leavesFreely = true;

  /** What a row is known by: everything but how many there are and what the user fills in. No field is enough. */
  protected abstract identityOf(row: Row): object;

  /** Has the server keep the prices of these goods. */
  protected abstract send(rows: Row[]): Pending<unknown>;

  /** The row with what was typed. */
  protected edited(row: Row): Row {
    return this.typed.edited(row);
  }

  protected edit = (row: Row, changes: Partial<Edits>) => {
    this.changed.set(this.keyOf(row), row);
    this.typed.edit(row, changes);
  };

  /** Everything that is shown, and what was changed besides. */
  private get goods() {
    const { rows } = this.list;
    const shown = new Set(rows.map(this.keyOf));
    return [...rows, ...[...this.changed].flatMap(([key, row]) => (shown.has(key) ? [] : row))];
  }

  private save = async () => {
    Keyboard.dismiss();
    if (!(await requireLogin())) return;
    if (this.goods.length && this.params.scans > 0) {
      return void this.inform('有未提交的扫码数据，请先提交扫码数据!');
    }
    await this.run({
      check: () => !this.goods.length && '暂无可提交的数据',
      wait: '提交中',
      send: async () => {
        // All rows go out. Those that the user has not touched must not undo what others have saved meanwhile.
        await this.list.reloadShown();
        const { errorText } = this.list;
        return errorText ? failure(errorText) : this.send(this.goods.map((row) => this.edited(row)));
      },
      done: '提交完成',
      then: async () => {
        // The server has it by now, whether or not the list can be loaded again.
        this.list.update((rows) => rows.map((row) => this.edited(row)));
        this.changed.clear();
        this.typed.clear();
        await this.busy.during(this.list.reload(), '刷新中');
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
