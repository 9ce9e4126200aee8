import { isPanel, isRemark, valueOf, type ConfigClass, type Requirement } from './ConfigClass';
import { checkSize, checkWall } from './doorRules';
import { PlainConfig } from './PlainConfig';
import type { NextClassValues } from './records';

/** The configuration of special orders alone. */
export class SpecialOrderConfig extends PlainConfig {
  protected override readonly sizeName = 'pageSize';

  protected override startOf({ class_id }: ConfigClass, single: boolean) {
    const { product_getBanhou, product_getConfigAttri, product_queryConfigAttri } = this.door.params.urls;
    if (!single) return product_queryConfigAttri;
    return class_id === 'banhou' ? product_getBanhou : product_getConfigAttri;
  }

  protected override valuesOf(row: ConfigClass, entries: NextClassValues[]) {
    return entries.find(({ class_id }) => class_id === (isPanel(row) ? 'banhou' : row.class_id));
  }

  protected override filtered(row: ConfigClass, fromServer: boolean) {
    const [only, other] = row.filterData;
    if (fromServer && only && !other) void this.chooseItem(only, row);
  }

  /** Without a rule that fits, a door of type "M7" needs everything. */
  protected override isRequiredColumn(row: ConfigClass, needed: string[]): Requirement {
    return this.doorType === 'M7' && !needed.length ? 1 : super.isRequiredColumn(row, needed);
  }

  override get remarkIsSel() {
    return false;
  }

  protected override findProblem() {
    const rows = this.configAllData;
    if (rows.some((row) => row.is_required === 1 && !isRemark(row) && !valueOf(row)))
      return '请将必选参数选择完整';
    const size = checkSize(this.find('guige')) && '输入的规格格式不对';
    return size || (this.doorType === 'M7' ? checkWall(rows, 'M7') : '');
  }
}
