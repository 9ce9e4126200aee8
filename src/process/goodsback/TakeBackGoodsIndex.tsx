import {
  ContentIndexList,
  ContentWorkFlowIndex,
  getVlaue,
  type Card,
  type RowCode,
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

  protected override stateOf(form: GoodsReturn) {
    const state = super.stateOf(form);
    return { ...state, text: form.statusName || state.text };
  }

  protected override card(form: GoodsReturn, row: WorkflowInstanceRow<GoodsReturn>): Card {
    return {
      title: getVlaue(form.wfApplyUserName),
      aside: <OperateView btns={this.getOperateList(row)} />,
      fields: [
        ['审批编号', form.billNo],
        ['退回日期', form.wfReturnDate],
        ['联系电话', form.wfApplyUserPhone],
        ['所在一级部门', getVlaue(form.wfFirstLevelDept)],
        ['所属部门/片区', getVlaue(form.wfSecondLevelDept)],
        ['所属科室/经营部', getVlaue(form.wfOffice)],
      ],
    };
  }

  protected override below({ form = {} }: WorkflowInstanceRow<GoodsReturn>) {
    const files = filesOf(form);
    return (
      <>
        <ReturnTags form={form} />
        {files.length > 0 && <HorizontalFileListView content={files} canDownload disabled />}
        <GoodsLines form={form} />
      </>
    );
  }

  /** They stand at the top. */
  protected override renderOperateView() {
    return null;
  }
}

export class TakeBackGoodsIndex extends ContentWorkFlowIndex {
  protected override process = goodsReturn;
  protected override list = TakeBackGoodsList;
}
