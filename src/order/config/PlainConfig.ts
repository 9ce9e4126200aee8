import { withQuery } from '@/base/net/address';
import { heldPicks, withValues, type ConfigClass } from './ConfigClass';
import { DoorConfig } from './DoorConfig';
import type { AttributeQueryReply, ClassValues, NextClassValues } from './records';
import { nothing } from './valuesUrl';

/**
 * A configuration whose classes don't narrow each other: the values of all of them come with one request, and a pick
 * changes no other class, except by the rules of the door type.
 */
export abstract class PlainConfig extends DoorConfig {
  /** Under which name an address has the size of a page. */
  protected abstract readonly sizeName: string;
  /** Stands for the id of a class that has none. */
  protected readonly noClass: string = nothing;
  /** Where the values of one class are, or those of all. */
  protected abstract startOf(row: ConfigClass, single: boolean): string | undefined;

  getUrl(row: ConfigClass, token?: string, paged = true, single = false) {
    const { baseText, doorType } = this.door;
    const page = paged ? `/page/1/${this.sizeName}/20/${token ? `token/${token}` : ''}` : '';
    const door = `base/${encodeURIComponent(baseText)}/doorType/${encodeURIComponent(doorType)}`;
    return withQuery(`${this.startOf(row, single)}${page}/configMode/2/${door}`, {
      classID: row.class_id || this.noClass,
    });
  }

  private async queryFrom(row: ConfigClass) {
    const address = this.getUrl(row, await this.getToken());
    return this.busy.during(this.api.get<AttributeQueryReply>(address, undefined, { token: 'none' }));
  }

  /** What a reply holds for a class. */
  protected valuesOf(
    { order_column_name }: ConfigClass,
    entries: NextClassValues[],
  ): ClassValues | undefined {
    return entries.find((entry) => entry.order_column_name === order_column_name);
  }

  protected override async loadValues() {
    const [first] = this.configAllData;
    await this.getRequireColumnData();
    const reply = await this.queryFrom(first!);
    const { next_attri, ...own } = (reply.ok && reply.data) || {};
    if (!next_attri) return this.fail(reply.ok ? '' : reply.text);
    const { class_id, order_column_name } = first!;
    const entries = [{ ...own, class_id, order_column_name }, ...next_attri];
    for (const row of this.configAllData) this.setData(row, this.valuesOf(row, entries));
    await this.applyProduct();
  }

  /** Without values the class offers to be loaded again, and keeps what was picked in it. */
  protected setData(row: ConfigClass, entry?: ClassValues) {
    const values = withValues(entry);
    const held = heldPicks(row);
    if (!entry) return this.update(row, { ...values, selData: [], missed: held });
    // What nothing else changes is not worth another try.
    const toastText = '暂无结果';
    const selData = held.length || row.inputValue ? held : this.firstValue({ ...row, ...values });
    this.update(row, { ...values, toastText, selData, missed: undefined });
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

  private rulesChanged() {
    this.updateIsRequired();
    this.changed();
    this.getPrcie();
  }

  protected override async applyProduct() {
    this.takePicks();
    this.rulesChanged();
  }
}
