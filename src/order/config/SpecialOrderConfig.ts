import { withQuery } from '@/base/net/address';
import {
  heldPicks,
  isPanel,
  isRemark,
  valueOf,
  withValues,
  type ConfigClass,
  type Requirement,
} from './ConfigClass';
import { DoorConfig } from './DoorConfig';
import { checkSize, checkWall } from './doorRules';
import type { AttributeQueryReply, ClassValues } from './records';
import { nothing } from './valuesUrl';

/**
 * The configuration of special orders alone: the values of all classes come with one request, and a pick changes no
 * other class, except by the rules of the door type.
 */
export class SpecialOrderConfig extends DoorConfig {
  getUrl({ class_id }: ConfigClass, token?: string, paged = true, single = false) {
    const { params, baseText, doorType } = this.door;
    const { product_getBanhou, product_getConfigAttri, product_queryConfigAttri } = params.urls;
    const values = class_id === 'banhou' ? product_getBanhou : product_getConfigAttri;
    const page = paged ? `/page/1/pageSize/20/${token ? `token/${token}` : ''}` : '';
    const door = `base/${encodeURIComponent(baseText)}/doorType/${encodeURIComponent(doorType)}`;
    return withQuery(`${single ? values : product_queryConfigAttri}${page}/configMode/2/${door}`, {
      classID: class_id || nothing,
    });
  }

  private async queryFrom(row: ConfigClass) {
    const address = this.getUrl(row, await this.getToken());
    return this.busy.during(this.api.get<AttributeQueryReply>(address, undefined, { token: 'none' }));
  }

  protected override async loadValues() {
    const [first] = this.configAllData;
    await this.getRequireColumnData();
    const reply = await this.queryFrom(first!);
    const { next_attri, ...own } = (reply.ok && reply.data) || {};
    if (!next_attri) return this.fail(reply.ok ? '' : reply.text);
    const entries = [{ ...own, class_id: first!.class_id }, ...next_attri];
    for (const row of this.configAllData) {
      this.setData(
        row,
        entries.find(({ class_id }) => class_id === (isPanel(row) ? 'banhou' : row.class_id)),
      );
    }
    this.takePicks();
    this.rulesChanged();
  }

  private setData(row: ConfigClass, entry?: ClassValues) {
    const values = withValues(entry);
    const held = heldPicks(row);
    if (!entry) return this.update(row, { ...values, selData: [], missed: held });
    // What nothing else changes is not worth another try.
    const toastText = '暂无结果';
    const selData = held.length || row.inputValue ? held : values.data.slice(0, 1);
    this.update(row, { ...values, toastText, selData, missed: undefined });
  }

  private rulesChanged() {
    this.updateIsRequired();
    this.changed();
    this.getPrcie();
  }

  protected override async onAfterChooseItem(row: ConfigClass, direct: boolean) {
    if (!direct) await this.getItemData(row);
    this.rulesChanged();
  }

  private async getItemData(row: ConfigClass) {
    const reply = await this.queryFrom(row);
    this.setData(row, reply.ok ? (reply.data ?? {}) : undefined);
    if (!reply.ok) this.host.tell(reply.text);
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

  protected override async applyProduct() {
    this.takePicks();
    this.rulesChanged();
  }

  protected override findProblem() {
    const rows = this.configAllData;
    if (rows.some((row) => row.is_required === 1 && !isRemark(row) && !valueOf(row)))
      return '请将必选参数选择完整';
    const size = checkSize(this.find('guige')) && '输入的规格格式不对';
    return size || (this.doorType === 'M7' ? checkWall(rows, 'M7') : '');
  }
}
