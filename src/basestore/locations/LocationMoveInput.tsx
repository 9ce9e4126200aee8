import { isDataValid } from '@/base/isDataValid';
import { PositionLines, ScanInputSubpage, type Booking, type Submission } from '@/stock/parts';

/** Takes in what is put on another storage location: a stocktaking of today that names the new one. */
export class LocationMoveInput extends ScanInputSubpage {
  protected override problem() {
    if (!this.successData.length) return '暂无可提交的数据';
    return !isDataValid(this.typeData.position_code) && '请选择仓位';
  }

  protected override submissionOf(data: object[], booking: Booking): Submission {
    const { body, ...submission } = super.submissionOf(data, booking);
    return { ...submission, body: { ...body, sdate: body.edate } };
  }

  protected override renderProTableOther() {
    return (
      <PositionLines
        selection={this.typeData}
        valueOf={this.getProVal}
        urls={this.endpoints}
        onPosition={this.changePosition}
      />
    );
  }

  protected override renderPartsAction() {
    return null;
  }
}
