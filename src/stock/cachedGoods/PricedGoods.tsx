import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, success, type Outcome, type Pending } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { requireLogin } from '@/kit/requireLogin';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { findAgain, nameOf } from '../handInput/offers';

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
  /** Beside an id most may change with a save, such as the time of the last one. */
  private readonly keyOf = (row: Row) => {
    const identity = this.identityOf(row);
    return isDataValid(identity.id) ? nameOf(identity) : JSON.stringify(identity);
  };
  protected readonly typed = this.uses(new Choice<Row, Edits>(this.keyOf));
  /** What was typed since the last save, also of goods that a search has shown and the list doesn't. */
  private readonly changed = new Map<string, Row>();
  protected override searchWait = '搜索中...';

  /** What a row without an id is known by: everything but how many there are and what the user fills in. */
  protected abstract identityOf(row: Row): Record<string, unknown>;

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

  /**
   * Everything that is shown, and what was changed besides. All of it goes out as the server has it by now: what the user
   * has not touched must not undo what others have saved meanwhile.
   */
  private async reloadGoods(): Promise<Outcome<Row[]>> {
    await this.list.reloadShown();
    const { rows, errorText, options } = this.list;
    if (errorText) return failure(errorText);
    const shown = new Set(rows.map(this.keyOf));
    const hidden = [...this.changed.values()].filter((row) => !shown.has(this.keyOf(row)));
    const everything = { searchKey: '', startDate: '', endDate: '' };
    const found = await findAgain(hidden, (page) => options.load({ ...page, ...everything }), this.keyOf);
    if (!found.ok) return found;
    const gone = hidden.map(this.keyOf).filter((key) => !found.data.has(key));
    for (const key of gone) this.changed.delete(key);
    if (gone.length) return failure(`${gone.length}种商品已变动，请核对后提交`);
    return success([...rows, ...found.data.values()]);
  }

  private save = async () => {
    Keyboard.dismiss();
    if (!(await requireLogin())) return;
    const isEmpty = !this.list.dataSize && !this.changed.size;
    if (!isEmpty && this.params.scans > 0) {
      return void this.inform('有未提交的扫码数据，请先提交扫码数据!');
    }
    await this.run({
      check: () => isEmpty && '暂无可提交的数据',
      wait: '提交中',
      send: async () => {
        const goods = await this.reloadGoods();
        return goods.ok ? this.send(goods.data.map((row) => this.edited(row))) : goods;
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
