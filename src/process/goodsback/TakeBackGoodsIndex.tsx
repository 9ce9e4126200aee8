import {
  ContentIndexList,
  ContentWorkFlowIndex,
  getVlaue,
  RowCard,
  statusBadgeColors,
  type ContentIndexListParams,
  type RowCode,
  type StatusEntry,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { GoodsLines } from './GoodsLines';
import { filesOf, goodsReturn, type GoodsReturn } from './goodsReturn';
import { HorizontalFileListView } from './HorizontalFileListView';
import { OperateView } from './OperateView';
import { ReturnTags } from './ReturnTags';

class TakeBackGoodsList extends ContentIndexList<GoodsReturn> {
  protected override get operations(): RowCode[] {
    return ['check', ...super.operations];
  }

  override renderRow = (row: WorkflowInstanceRow<GoodsReturn>) => {
    const { form = {} } = row;
    const { statusMap, statusName } = this.params;
    const files = filesOf(form);
    return (
      <RowCard
        status={{
          text: form.statusName || statusMap[String(form.status)] || statusName,
          colors: statusBadgeColors(form.status),
        }}
        title={getVlaue(form.wfApplyUserName)}
        aside={<OperateView btns={this.getOperateList(row)} />}
        holdsButtons
        fields={[
          ['审批编号', form.billNo],
          ['退回日期', form.wfReturnDate],
          ['联系电话', form.wfApplyUserPhone],
          ['所在一级部门', getVlaue(form.wfFirstLevelDept)],
          ['所属部门/片区', getVlaue(form.wfSecondLevelDept)],
          ['所属科室/经营部', getVlaue(form.wfOffice)],
        ]}
        onPress={() => this.toDetail(row)}
      >
        <ReturnTags form={form} />
        {files.length > 0 && <HorizontalFileListView content={files} canDownload disabled />}
        <GoodsLines form={form} />
      </RowCard>
    );
  };
}

export class TakeBackGoodsIndex extends ContentWorkFlowIndex {
  protected override process = goodsReturn;

  protected override renderContentIndexListItem(
    _entry: StatusEntry,
    _index: number,
    params: ContentIndexListParams,
  ) {
    return this.renderPart(TakeBackGoodsList, params);
  }
}
