import { isDataValid } from '@/base/isDataValid';
import { getProjectSysToken } from '@/base/tools/tokens';
import { Api } from '@/kit/Api';
import { leadingNumber, wholeNumber } from '@/kit/money';
import {
  checkWall,
  getDefaultValue,
  isRemark,
  isSize,
  PlainConfig,
  valueOf,
  type ClassValues,
  type ConfigClass,
  type ConfigHost,
  type Door,
  type Requirement,
} from '@/order/parts';
import type { PrefabOrderRecord, ProjectContractLine, ProjectOrderLine } from '../records';
import { configClasses } from './configClasses';
import { isAccordGuigeRule } from './isAccordGuigeRule';

const size = /^\d+\*\d+$/;

/**
 * The configuration of a door for a project. What its prefab order settles is not asked again, and nothing is picked
 * that nobody has chosen.
 */
export class ProjectConfig extends PlainConfig {
  protected override readonly api = new Api('project', () => this.door.params.urls);
  protected override readonly sizeName = 'pagesize';
  protected override readonly noClass = "''";
  protected override readonly searchFailure = { fetchErr: true };

  constructor(
    door: Door,
    host: ConfigHost,
    private readonly prefab: PrefabOrderRecord,
    private readonly contract: ProjectContractLine,
  ) {
    super(door, host);
    this.changeNumPrice(this.orderCount);
  }

  protected override getToken() {
    return getProjectSysToken();
  }

  protected override loadClasses() {
    return configClasses(this.api, this.door.doorType, 2);
  }

  protected override startOf({ class_id }: ConfigClass, single: boolean) {
    const { getConfigAttriurl, getbanhou, ConfigAttriurl } = this.door.params.urls;
    if (!single) return `${ConfigAttriurl}/appver/v1/`;
    return class_id === 'banhou' ? getbanhou : getConfigAttriurl;
  }

  /** The size may still differ a little, and there is always something to remark. */
  protected override isShown(row: ConfigClass) {
    return isRemark(row) || isSize(row) || !isDataValid(this.prefab[row.order_column_name]);
  }

  protected override firstValue() {
    return [];
  }

  protected override setData(row: ConfigClass, entry?: ClassValues) {
    const chosen = getDefaultValue(row, this.defaultData);
    const settled = getDefaultValue(row, this.prefab);
    const stored = chosen.length ? chosen : settled;
    if (!this.isShown(row)) return this.update(row, { loaded: true, data: stored, selData: stored });
    // What it offered before is better than nothing.
    if (!entry) return this.update(row, { loaded: true, fetchErr: true });
    const isSettled = isSize(row) && row.is_required === 1 && settled.length > 0;
    super.setData(row, isSettled ? { data: stored, total: stored.length } : entry);
  }

  protected override filtered(row: ConfigClass, fromServer: boolean) {
    if (fromServer) this.update(row, { fetchErr: false });
  }

  /** Without a rule that fits, a door of type "M7" needs everything. */
  protected override isRequiredColumn(row: ConfigClass, needed: string[]): Requirement {
    if (!this.isShown(row)) return 0;
    const needsAll = this.doorType === 'M7' && !needed.length && !isRemark(row);
    return needsAll ? 1 : super.isRequiredColumn(row, needed);
  }

  /** What may still be ordered, and what this order has already. */
  override get maxCount() {
    const { maxProductNum, amount } = (this.defaultData ?? {}) as ProjectOrderLine;
    return (leadingNumber(maxProductNum) ?? Infinity) + wholeNumber(amount);
  }

  protected override findProblem() {
    const rows = this.configAllData.filter((row) => this.isShown(row));
    if (rows.some((row) => row.is_required === 1 && !isRemark(row) && !valueOf(row) && !row.file)) {
      return '请将必选参数选择完整';
    }
    const ordered = rows.find((row) => isSize(row) && row.is_required !== -1);
    if (ordered && !size.test(valueOf(ordered))) return '输入的规格格式不对';
    if (ordered && !isAccordGuigeRule(valueOf(ordered), this.contract)) return '下单规格不在合同规格范围内！';
    return checkWall(rows, this.doorType);
  }
}
