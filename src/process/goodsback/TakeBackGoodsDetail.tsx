import {
  WorkflowDetailView,
  type DetailBlock,
  type DisplayItem,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { filesOf, goodsReturn, linesOf, type GoodsReturn } from './goodsReturn';
import { SummaryCard } from './SummaryCard';

export class TakeBackGoodsDetail extends WorkflowDetailView<GoodsReturn> {
  override title = '详情';
  protected override readonly process = goodsReturn;
  protected override OtherSetting = { labelWidth: 110 };

  /** The goods are told in the way that the applicant chose. */
  protected override buildObj(field: WorkflowTemplateField, values: FieldValues): DisplayItem | undefined {
    const item = super.buildObj(field, values)!;
    const { detailData } = this;
    switch (field.showColumn) {
      case 'lbReturnDetails':
        return linesOf(detailData).length ? { ...item, title: '商品' } : undefined;
      case 'wfReturnDetailsFile':
        return filesOf(detailData).length
          ? {
              ...item,
              title: '',
              newDataBlock: true,
              cardTitle: '商品资料',
              subBlockTitle: 'Excel文件（退回清单内容）、图片',
            }
          : undefined;
      default:
        return item;
    }
  }

  private get statusName() {
    const { status, statusName } = this.detailData;
    const known = this.params.userInfo?.statusArr?.find(
      ({ dictValue }) => String(dictValue) === String(status),
    );
    return statusName || known?.dictName;
  }

  /** What the first block of the template asks for stands in the summary. */
  protected override renderBlockViews(block: DetailBlock, index: number) {
    if (index > 0) return super.renderBlockViews(block, index);
    return <SummaryCard form={this.detailData} statusName={this.statusName} />;
  }
}
