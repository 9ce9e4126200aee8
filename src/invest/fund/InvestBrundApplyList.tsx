import { createRef } from 'react';
import { Fields } from '@/ui/Fields';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { isWaiting } from '../review/reviewed';
import { ReviewedList } from '../review/ReviewedList';
import { funds, type BrandFundApplication } from './funds';
import { PhotoStrip } from './PhotoStrip';
import { peopleOf } from './peopleOf';

/** Applications for money from a brand's fund. */
export class InvestBrundApplyList extends ReviewedList<BrandFundApplication> {
  override title = this.params.pageTitle || '我的申请';
  protected override kind = funds;
  private readonly viewer = createRef<ImageViewer>();

  protected override headingOf = ({ applyTime }: BrandFundApplication) => applyTime;

  /** The reviewer finds a button in its place. */
  protected override showsState = (application: BrandFundApplication) =>
    this.params.roleType !== funds.reviewer || !isWaiting(application);

  protected override renderBody = (application: BrandFundApplication) => (
    <>
      <Fields columns={2} fields={peopleOf(application)} />
      <PhotoStrip
        application={application}
        onOpen={(photos, position) => this.viewer.current?.open(photos, position)}
      />
    </>
  );

  protected override renderFooter() {
    return <ImageViewer ref={this.viewer} coverScreen />;
  }
}
