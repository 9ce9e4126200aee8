import { createRef } from 'react';
import type { NavBarProps } from '@/ui/NavBar';
import { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import { AfterSaleForm } from '../AfterSaleForm';
import { doors, type DoorType, type DoorUrls } from '../service';

export interface DeclarationParams<Case> {
  urls: DoorUrls;
  doortype: DoorType;
  /** The case that is edited, or followed up. */
  rowData?: Case;
  isEdit?: boolean;
  /** It is a second feedback on a case whose handling is over. */
  secondFlag?: boolean;
  callback?(): void;
}

/** What all declaration forms have in common: their modes, and the way to the case. */
export abstract class DeclarationForm<
  Case extends object,
  Params extends DeclarationParams<Case> = DeclarationParams<Case>,
> extends AfterSaleForm<Params> {
  protected override backend = doors;
  protected readonly picker = createRef<QualityProblemPicker>();
  protected readonly isEdit = Boolean(this.params.isEdit);
  protected secondFlag = Boolean(this.params.secondFlag);

  /** Shows the case. */
  protected abstract goOtherPage(): void;

  protected override navBar(): NavBarProps {
    if (!this.secondFlag) return { title: this.isEdit ? '编辑' : '新建申报' };
    return {
      title: `二次反馈${this.isEdit ? '编辑' : '申报'}`,
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.goOtherPage(),
    };
  }

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <QualityProblemPicker ref={this.picker} />
      </>
    );
  }
}
