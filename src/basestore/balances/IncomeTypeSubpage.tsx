/*
 * Asks for an income type and a written detail where the base page asks for a customer or
 * department. For the class 收支 the page shrinks to the kinds of business and these two fields,
 * while other classes keep the inherited content. Both fields go through `changeValue`, and their
 * values are read back from `data`.
 */
import { isCurrent } from '@/kit/options';
import { Chips, SelectTypeSubpage, type SubpageProps } from '@/stock/parts';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import type { IncomeType } from './incomeTypes';

interface IncomeTypeSubpageProps extends SubpageProps {
  incomeTypes: IncomeType[];
}

/** The kinds of business of one class for a balance. Its counterpart is known, so it is not asked for. */
export class IncomeTypeSubpage extends SelectTypeSubpage<IncomeTypeSubpageProps> {
  private get isIncome() {
    return this.props.typeData.classtype === '收支';
  }

  /** Income and expense have no vehicle here, so none is missing. */
  protected override get typeData() {
    // A copy is returned, so the vehicle number stays untouched in the props.
    const { typeData } = this.props;
    return this.isIncome ? { ...typeData, car_number_add: undefined } : typeData;
  }

  protected override get hasReset() {
    return !this.isIncome;
  }

  /**
   * An income type chosen earlier stays only if it is among those offered now; otherwise the first
   * one replaces it. With an empty list nothing changes, so `incomeTypes[0]` is not read when
   * there is none.
   */
  protected override opened() {
    super.opened();
    const { incomeTypes } = this.props;
    const isOffered = incomeTypes.some((type) => isCurrent(type, this.data.incomeType as IncomeType));
    if (incomeTypes.length && !isOffered) this.changeValue('incomeType', incomeTypes[0]);
  }

  protected override renderCustomerOrDept() {
    const { incomeType, incomeExpendDetail } = this.data as {
      incomeType?: IncomeType;
      incomeExpendDetail?: string;
    };
    return (
      <>
        <Chips
          title="收入类别"
          data={this.props.incomeTypes}
          selectValue={incomeType}
          onclick={(type) => this.changeValue('incomeType', type)}
        />
        <MultiLineInputBox
          title="收支明细"
          placeholder="输入收支明细"
          value={incomeExpendDetail ?? ''}
          onChangeText={(typed) => this.changeValue('incomeExpendDetail', typed)}
        />
      </>
    );
  }

  protected override renderContent() {
    if (!this.isIncome) return super.renderContent();
    return (
      <>
        {this.renderKinds()}
        {this.renderCustomerOrDept()}
      </>
    );
  }
}
