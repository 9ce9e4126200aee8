import { StyleSheet, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Period } from '@/kit/period';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FilterRow } from '@/ui/FilterRow';
import { PeriodBar } from '@/ui/PeriodBar';
import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { doors, type DoorType, type DoorUrls } from '../service';
import type { SporadicCaseRow } from './records';
import { SporadicCaseCard } from './SporadicCaseCard';
import { getCheckButtonColor } from './sporadicStatus';

interface SporadicListParams {
  urls: DoorUrls;
  doortype: DoorType;
  /** Names the tab of who handles the cases. Without it their declarer looks after his own. */
  tabLabel?: string;
}

const hints = { startDate: '开始时间', endDate: '截止时间' };

/** Sporadic cases: all of them for who handles them, his own for an external user. */
export class SporadicProblemList extends ListScreen<SporadicCaseRow, SporadicListParams> {
  protected override backend = doors;
  private readonly isDeclarer = !this.params.tabLabel;

  list = this.paged<Period & { searchKey: string }>({
    query: { searchKey: '' },
    load: ({ page, pagesize, startDate, endDate, searchKey }) =>
      this.api.get(this.isDeclarer ? 'getListOut' : 'listOfHandler', {
        page,
        pageSize: pagesize,
        sDate: startDate,
        eDate: endDate,
        searchKey: searchKey || undefined,
        applyType: this.params.doortype,
      }),
    onFirstFailure: 'keep',
  });

  private changed = () => {
    void this.refreshData();
  };

  private doCancel = ({ applyId }: SporadicCaseRow) =>
    this.run({
      ask: { text: '是否确定取消申报？', ok: '是', cancel: '否' },
      wait: '取消中…',
      send: () => this.api.post('cancelUrl', { applyId }),
      done: '已取消申报！',
      then: this.refreshData,
    });

  private openForm(rowData: SporadicCaseRow, mode: { isEdit?: boolean; secondFlag?: boolean }) {
    const { doortype } = this.params;
    this.push('AfterSaleAddOut', { doortype, rowData, ...mode, callback: this.changed });
  }

  private accept = ({ applyId }: SporadicCaseRow) =>
    this.push('AfterSaleAcceptance', { applyId, callback: this.changed });

  private review = (rowData: SporadicCaseRow) => {
    const { applyId } = rowData;
    this.push('AfterSaleReview', { rowData, applyId, callback: this.changed });
  };

  /** What the user can do with a case now. */
  private renderButtons(row: SporadicCaseRow, status: string) {
    if (!this.isDeclarer) {
      return isDataValid(row.checkAuth) && <RowButton filled text="审核" onPress={() => this.review(row)} />;
    }
    if (status === '待处理') {
      return (
        <>
          <RowButton text="取消" onPress={() => void this.doCancel(row)} />
          <RowButton
            text="编辑"
            onPress={() => this.openForm(row, { isEdit: true, secondFlag: Boolean(row.second?.length) })}
          />
        </>
      );
    }
    return (
      status === '未解决' && (
        <RowButton text="二次反馈" onPress={() => this.openForm(row, { secondFlag: true })} />
      )
    );
  }

  override renderRow = (row: SporadicCaseRow) => {
    const status = getCheckButtonColor(row, this.isDeclarer);
    return (
      <SporadicCaseCard
        row={row}
        status={status}
        onStatus={status.text === '验收' ? () => this.accept(row) : undefined}
        onPress={() =>
          this.push('AfterSaleDetailExternal', {
            rowData: row,
            isShowFee: !this.isDeclarer,
          })
        }
        buttons={this.renderButtons(row, status.text)}
      />
    );
  };

  protected override renderHeader() {
    if (!this.isDeclarer) return <FilterRow list={this.list} />;
    return (
      <>
        <View style={styles.band} />
        <View style={styles.search}>
          <PeriodBar period={this.list.query} onPress={this.changeDate} hints={hints} style={styles.dates} />
          <FilterRow list={this.list} style={styles.key} />
        </View>
      </>
    );
  }

  protected override listLook = () => ({
    showNew: true,
    footerStyle: this.isDeclarer ? undefined : basestyle.underFloating,
  });
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 22, backgroundColor: colours.blue },
  search: { ...basestyle.card, marginTop: 6, marginBottom: 10, overflow: 'hidden' },
  dates: { marginBottom: 0 },
  key: {
    marginTop: 0,
    marginBottom: 0,
    marginHorizontal: 0,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
});
