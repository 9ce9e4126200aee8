import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { JoinStorageFilterModal } from '../kit/JoinStorageFilterModal';
import { oneBaseOnly } from '../kit/planChecks';
import type { AddPlanParams } from '../records';
import { shipping } from '../shipping';
import { BorrowRow, type BorrowLine } from './BorrowRow';
import { StockFilter, type StockQuery } from './StockFilter';

const withAmount = (line: BorrowLine): BorrowLine =>
  isDataValid(line.borrowAmount) ? line : { ...line, borrowAmount: 1, initAmount: true };

/** Asks for stock that other orders have. */
export class AddJoinStoragePlan extends ListScreen<BorrowLine, AddPlanParams> {
  override title = '添加拼借库存需求';
  protected override backend = shipping;

  override list = this.paged<StockQuery, { list?: BorrowLine[] | null; total?: number } | null>({
    size: 20,
    query: { filter: {} },
    load: ({ page, pagesize, filter }) =>
      // There is too much of it to show all.
      Object.keys(filter).length
        ? this.api.post('borrowFilterQuery', { page, pageSize: pagesize, ...filter })
        : pending(async () => success(null)),
    rows: (reply) => listOf(reply?.list).map(withAmount),
  });
  private readonly choice = this.uses(
    new Choice<BorrowLine, Pick<BorrowLine, 'borrowAmount'>>(({ oebLot }) => String(oebLot)),
  ).follows(this.list);
  private readonly filter = this.uses(new StockFilter(this.list));

  private get isFiltered() {
    return Object.keys(this.list.query.filter).length > 0;
  }

  private doSubmit = () => {
    const { rows } = this.choice;
    if (rows.some(({ proBaseName }) => proBaseName !== rows[0]!.proBaseName)) {
      return void this.inform(oneBaseOnly);
    }
    void this.run({
      check: () => !rows.length && '请选择需要提交的数据！',
      wait: '',
      elsewhere: true,
      send: () => this.api.post('addBorrow', rows),
      done: '提交成功',
      then: () => {
        this.choice.clear();
        this.params.reBack?.();
      },
    });
  };

  protected override navBar() {
    return { rightBtns: [this.filter.button] };
  }

  protected override renderHeader() {
    return (
      <Text style={styles.tip}>提示：不同基地的订单无法一起提交拼接需求。请注意选择相同基地的订单！</Text>
    );
  }

  protected override listLook = () => ({
    toastText: this.isFiltered ? '暂无数据' : '请先筛选属性后查询',
  });

  override renderRow = (row: BorrowLine) => {
    const line = this.choice.edited(row);
    return (
      <BorrowRow
        line={line}
        isPicked={this.choice.has(row)}
        onPress={() => this.choice.toggle(row)}
        onAmount={(borrowAmount) => this.choice.edit(row, { borrowAmount })}
      />
    );
  };

  protected override renderFooter() {
    return (
      this.isFiltered && (
        <ChoiceBar choice={this.choice} rows={this.list.rows} note={<PickedNote choice={this.choice} />}>
          <FootButton filled text="提交" onPress={this.doSubmit} />
        </ChoiceBar>
      )
    );
  }

  protected override renderContent() {
    return (
      <>
        {super.renderContent()}
        <JoinStorageFilterModal
          urls={this.endpoints}
          open={this.filter.isOpen}
          onClose={this.filter.close}
          onOk={this.filter.apply}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  tip: { ...text.note, paddingHorizontal: 12, paddingVertical: 8, color: colours.warning },
});
