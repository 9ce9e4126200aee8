import { Choice } from '@/kit/Choice';
import { money } from '@/kit/money';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FootButton } from '@/ui/press/FootButton';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn } from '@/ui/table/columns';
import { EditedCell } from '@/ui/table/EditedCell';

interface Freight {
  code: string;
  state: string;
  freight: number;
  /** What the user agrees to pay. */
  paid: string | number;
}

/** The model of a table: the server names its columns, the user ticks rows, fills in a cell and sends them. */
export class FreightTable extends TableScreen<Freight> {
  override title = '运费核对';

  list = this.paged({ size: 20, load: (page) => this.api.get('freights', page) });

  protected override mayPick = ({ state }: Freight) => state === '待付款';

  protected override choice = this.uses(
    new Choice<Freight, Pick<Freight, 'paid'>>(({ code }) => code).follows(this.list, this.mayPick),
  );

  protected override cells = {
    paid: (row: Freight, column: TableColumn) =>
      this.mayPick(row) ? (
        <EditedCell choice={this.choice} row={row} column={column} keyboardType="decimal-pad" />
      ) : (
        row.paid
      ),
  };

  private pay = () =>
    this.run(
      {
        check: (freights) => !freights.length && '请选择运单',
        wait: '提交中…',
        send: (freights) =>
          this.api.post('payFreights', { data: freights.map(({ code, paid }) => ({ code, paid })) }),
        done: '付款成功',
        then: () => {
          this.choice.clear();
          return this.refreshData();
        },
      },
      this.choice.rows,
    );

  protected override renderFooter() {
    const sum = money(this.choice.sum(({ paid }) => paid));
    return (
      <ChoiceBar choice={this.choice} rows={this.pickable} note={`已选 ${this.choice.count}　￥${sum}`}>
        <FootButton filled text="付款" onPress={this.pay} />
      </ChoiceBar>
    );
  }
}
