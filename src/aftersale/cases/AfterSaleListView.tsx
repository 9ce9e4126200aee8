import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { ListScreen } from '@/ui/screen/ListScreen';
import { doors, type AfterSaleEntryReply, type DoorType, type DoorUrls } from '../service';
import { BatchCaseCard } from './BatchCaseCard';
import type { AfterSaleCaseRow } from './records';

interface AfterSaleListParams {
  urls: DoorUrls;
  /** "待审核" has those that the user has to handle. */
  tabLabel: '批量问题' | '待审核';
  doortype: DoorType;
  isApplicant: boolean;
  baseInfo: AfterSaleEntryReply;
  /** A case was declared, changed or handled. */
  callback(): void;
}

/** Batch cases. */
export class AfterSaleListView extends ListScreen<AfterSaleCaseRow, AfterSaleListParams> {
  protected override backend = doors;
  protected override searchBox = { placeholder: '搜索关键字 ...' };

  list = this.paged({
    query: { searchKey: '' },
    load: ({ searchKey, ...page }) =>
      this.api.get('getList', {
        ...page,
        searchKey: searchKey || undefined,
        canCheck: this.params.tabLabel === '待审核' ? 1 : undefined,
        applyType: this.params.doortype,
      }),
  });

  protected override listLook = () => ({ footerStyle: basestyle.underFloating });

  private openDetail = (rowData: AfterSaleCaseRow) => this.push('AfterSaleDetail', { rowData });

  private handle = (rowData: AfterSaleCaseRow) => {
    const { doortype, callback } = this.params;
    if ('aduit_label' in rowData) this.push('AfterSaleOperaNew', { rowData, doortype, callback });
    else this.openDetail(rowData);
  };

  private cancel = ({ apply_id }: AfterSaleCaseRow) =>
    this.run({
      ask: '是否确定取消申报？',
      wait: '取消中…',
      send: () => this.api.post('cancel', { applyid: apply_id }),
      done: '已取消申报！',
      then: this.params.callback,
    });

  private doEdit = (rowData: AfterSaleCaseRow) => {
    const { doortype, baseInfo, isApplicant, callback } = this.params;
    this.push('AfterSaleAdd', {
      rowData,
      doortype,
      userInfo: baseInfo,
      secondFlag: rowData.edit_apply === 'second_upd',
      isEdit: true,
      isApplicant: rowData.edit_apply === 'handler_check' || isApplicant,
      callback,
    });
  };

  override renderRow = (row: AfterSaleCaseRow) => (
    <BatchCaseCard
      row={row}
      onPress={() => this.openDetail(row)}
      onStep={() => this.handle(row)}
      onCancel={this.params.isApplicant ? () => void this.cancel(row) : undefined}
      onEdit={this.params.isApplicant || isDataValid(row.edit_apply) ? () => this.doEdit(row) : undefined}
    />
  );
}
