import { pending, type Pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import type { ConfiguredProduct } from '../records';
import {
  hasValues,
  heldPicks,
  isMultiple,
  isPanel,
  isRemark,
  isSize,
  namesOf,
  splitNames,
  takesTyping,
  valueOf,
  withValues,
  type ConfigClass,
} from './ConfigClass';
import { dependentsOf, isGradeColumn, isHasNoDependency, isMustDangciFunc } from './dependencies';
import { DoorConfig, isProduct } from './DoorConfig';
import type { AttributeQueryReply, AttributeValue, GradeRecord, NextClassValues } from './records';
import { getDefaultValue, isSetDefaultIput } from './storedProduct';
import { nothing, valuesUrl } from './valuesUrl';

/** The door has none of it. */
const isOff = ({ is_required }: ConfigClass) => is_required === -1;

/** What a class holds once its values have come anew. */
interface Match
  extends
    Pick<ConfigClass, 'selData'>,
    Partial<Pick<ConfigClass, 'inputValue' | 'lastSelData' | 'isChosen'>> {
  /** Its pick is gone, and what later classes offer hangs on it: they must be asked for again. */
  askAgain?: boolean;
}

/**
 * The configuration of regular and special orders. Whatever is picked narrows what later classes offer: one query
 * brings the values of a class and of all behind it. Picks that are still offered stay, the others move to the first
 * value.
 */
export class OrderConfig extends DoorConfig {
  private dangci: GradeRecord = {};
  /** All classes still wait for their values. */
  private isFristQuery = true;
  /** The picks, by name, that the next values are matched against. The query takes them along. */
  private changeSelData?: ConfiguredProduct;
  /** They are those of a stored product: the user hears of each that is no longer offered. */
  private queryByPost = false;
  /** What the user reads of picks that his newest one has cost him. */
  private losses: string[] = [];
  /** Settled once the rules of the door type are there. */
  private rules?: Promise<void>;

  private get isMustDangci() {
    return isMustDangciFunc(this.configAllData);
  }

  private placeOf = (row: ConfigClass) =>
    this.configAllData.findIndex(({ order_column_name }) => order_column_name === row.order_column_name);

  private getClearDependency = (row: ConfigClass) => dependentsOf(row, this.configAllData);

  protected override loadValues = () => this.fillAll(this.defaultData);

  /** Asks for the values of all classes, and puts the picks of a stored product into them if there is one. */
  private fillAll(product?: ConfiguredProduct) {
    const { dang_ci, ...picks } = product ?? {};
    this.dangci = {};
    this.isFristQuery = true;
    this.queryByPost = isProduct(product);
    this.changeSelData = !this.queryByPost ? undefined : this.isMustDangci ? picks : product;
    this.rules = this.getRequireColumnData();
    const rows = this.configAllData;
    const dependents = rows.filter((row) => !isHasNoDependency(row));
    return this.getRightAllData(rows[0]!, dependents);
  }

  // Queries

  getUrl(row: ConfigClass, token?: string, paged = true, single = false) {
    const grade = this.isMustDangci && !isGradeColumn(row) ? this.dangci.attri_id : undefined;
    return valuesUrl(row, { ...this.door, rows: this.configAllData, grade, token, paged, single });
  }

  /** Asks for the values of a class and of all behind it. `toClear` can't stay as they are when that fails. */
  private async getRightAllData(
    from: ConfigClass,
    toClear: ConfigClass[] = [],
    isAgain = false,
  ): Promise<void> {
    const outcome = await this.busy.during(this.latest.wait(this.queryFrom(from)));
    if (!outcome) return;
    if (!outcome.ok) return this.setErrResultData(outcome.text, toClear);
    await this.rules;
    const lost = await this.setResultData(from, outcome.data ?? {}, isAgain);
    if (lost) {
      // What stands behind it still holds the values of before.
      const open = toClear.filter((row) => this.placeOf(row) > this.placeOf(lost));
      return this.getRightAllData(lost, [...open, ...this.getClearDependency(lost)], true);
    }
    if (this.losses.length) this.host.tell(this.losses.splice(0).join('\n'));
    await this.doOpreateCheckDangci(from);
    this.getPrcie();
  }

  private queryFrom = (from: ConfigClass): Pending<AttributeQueryReply | null> =>
    pending(async () => {
      const address = this.getUrl(from, await this.getToken());
      const [product, token] = [this.changeSelData, 'none'] as const;
      return product
        ? this.api.post(address, { data: { product } }, { token })
        : this.api.get(address, undefined, { token });
    });

  private setErrResultData(text: string, toClear: ConfigClass[]) {
    const waiting = this.configAllData.filter((row) => !row.loaded);
    for (const { order_column_name } of [...toClear, ...waiting]) {
      const row = this.find(order_column_name)!;
      this.update(row, { ...withValues(), selData: [], missed: heldPicks(row) });
    }
    this.getPrcie();
    this.host.tell([...this.losses.splice(0), text].join('\n'));
  }

  /** Takes in a reply. Gives the class from which to ask again, if any. */
  private async setResultData(from: ConfigClass, reply: AttributeQueryReply, isAgain: boolean) {
    const { next_attri, dang_ci, dang_ci_name, ...own } = reply;
    const { order_column_name } = from;
    const lost = await this.rebuildData([{ ...own, order_column_name }, ...listOf(next_attri)], isAgain);
    this.dangci = { attri_id: dang_ci ?? '', attri_name: dang_ci_name ?? '' };
    this.updateIsRequired();
    this.isFristQuery = false;
    if (!lost) {
      this.changeSelData = undefined;
      this.queryByPost = false;
    }
    this.changed();
    return lost;
  }

  // Matching

  private async rebuildData(entries: NextClassValues[], isAgain: boolean) {
    for (const [place, entry] of entries.entries()) {
      const row = this.find(entry.order_column_name);
      if (!row) continue;
      const values = withValues(entry);
      const mayAsk = place > 0 || !(isAgain || this.isFristQuery || this.queryByPost);
      const held = { ...row, ...values, selData: heldPicks(row) };
      const { askAgain, ...match } = await this.match(held, listOf(entry.youxiao), mayAsk);
      this.update(row, { ...values, inputValue: '', lastSelData: undefined, missed: undefined, ...match });
      // The classes behind it are left to the next reply.
      if (askAgain && mayAsk) return row;
    }
    return undefined;
  }

  private async match(row: ConfigClass, further: AttributeValue[], mayAsk: boolean): Promise<Match> {
    const { inputValue, lastSelData } = row;
    if (!hasValues(row)) return { selData: [], inputValue };
    const offered = [...row.data, ...further];
    const isOffered = ({ attri_name }: AttributeValue) =>
      offered.some((value) => value.attri_name === attri_name);
    if (inputValue && !this.queryByPost) {
      return { selData: [], inputValue, lastSelData: lastSelData?.filter(isOffered) };
    }

    const filledIn = { selData: row.data.slice(0, 1), isChosen: false };
    const picks = this.changeSelData;
    if (!picks) {
      if (isHasNoDependency(row)) return row.selData.length ? { selData: row.selData } : filledIn;
      // The first values of all classes came without a pick in any: what hangs on picks is asked for once more.
      return { ...filledIn, askAgain: this.isFristQuery && row.is_required === 1 && !takesTyping(row) };
    }
    const name = picks[row.order_column_name];
    if (isMultiple(row) && row.isChosen) {
      return this.rebuildMutilRow(row, splitNames(name), offered, mayAsk);
    }
    const pick = offered.find(({ attri_name }) => attri_name === name);
    if (pick) return { selData: [pick] };
    if (!name) return filledIn;
    if (this.queryByPost) {
      if (isSetDefaultIput(row, this.defaultData)) return { selData: [], inputValue: String(name) };
      if (isSize(row) || this.isSilent) return { selData: getDefaultValue(row, this.defaultData) };
      if (mayAsk && row.isChosen) await this.showTips(String(name), row);
    }
    // What never changes was only picked beyond its first page.
    else if (isHasNoDependency(row)) return { selData: row.selData };
    else if (row.isChosen) {
      this.losses.push(`未匹配到${String(name)}的${row.class_name},已设置为默认值`);
    }
    return this.giveUpPick(row);
  }

  /** Names that are no longer offered stay in sight, unless the user wants them gone. */
  private async rebuildMutilRow(
    row: ConfigClass,
    picked: string[],
    offered: AttributeValue[],
    mayAsk: boolean,
  ): Promise<Match> {
    const selData = this.getMutilSelDataEditValue(row, picked, offered);
    const lapsed = selData.filter(({ inValid }) => inValid).map(({ attri_name }) => attri_name);
    const known = row.selData.filter(({ inValid }) => inValid);
    if (!this.queryByPost && lapsed.length > known.length) {
      this.losses.push(`${row.class_name}：${picked.join('+')}中的${lapsed.join('、')}已失效！`);
    }
    const asks = lapsed.length > 0 && this.queryByPost && !this.isSilent && mayAsk;
    if (!asks || !(await this.showMutilCheckInvalidTips(row, picked, lapsed))) return { selData };
    const valid = selData.filter(({ inValid }) => !inValid);
    return valid.length || row.is_required !== 1 ? { selData: valid } : this.giveUpPick(row);
  }

  /** The picks of those names. What is not offered has lapsed, unless it may have been typed. */
  private getMutilSelDataEditValue = (
    row: ConfigClass,
    picked: string[],
    offered: AttributeValue[],
  ): AttributeValue[] =>
    picked.map(
      (attri_name) =>
        offered.find((value) => value.attri_name === attri_name) ?? {
          attri_name,
          inValid: !takesTyping(row),
        },
    );

  /** The first value takes the place of a pick. Of a stored product that goes for all that hung on the pick. */
  private giveUpPick(row: ConfigClass): Match {
    const selData = row.data.slice(0, 1);
    const dependents = this.getClearDependency(row);
    const picks = { ...this.changeSelData, [row.order_column_name]: namesOf(selData) };
    if (this.queryByPost) for (const { order_column_name } of dependents) delete picks[order_column_name];
    this.changeSelData = picks;
    return { selData, isChosen: false, askAgain: dependents.length > 0 && selData.length > 0 };
  }

  private get isSilent() {
    return Boolean(this.door.params.setDefaultByEditData);
  }

  private showTips = (value: string, { class_name }: ConfigClass) =>
    this.host.tip(`未匹配到${value}的${class_name},已将相关属性均设置为默认值`);

  private showMutilCheckInvalidTips = ({ class_name }: ConfigClass, picked: string[], lapsed: string[]) =>
    this.host.ask(
      `${class_name}：‘${picked.join('+')}’ 中的‘${lapsed.join('、')}’已失效，可能会导致下单失败,是否移除失效值？`,
      '移除失效',
      '保留',
    );

  // Picks

  protected override async onAfterChooseItem(row: ConfigClass, direct: boolean) {
    const before = this.configAllData;
    this.updateIsRequired();
    this.changed();

    const rows = this.configAllData;
    const dependents = this.getClearDependency(row);
    const isRow = (each: ConfigClass) => each.order_column_name === row.order_column_name;
    const isChanged = (each: ConfigClass, place: number) => valueOf(each) !== valueOf(before[place]!);
    if (rows.some((each, place) => isGradeColumn(each) && (isRow(each) || isChanged(each, place)))) {
      this.dangci = {};
    }
    // What a rule brings back begins anew, like all that hangs on the pick or on what a rule takes away. Before
    // anything came, everything does.
    const switched = rows.filter((each, place) => isOff(each) !== isOff(before[place]!));
    const hanging = switched.filter(isOff).flatMap(this.getClearDependency);
    const asked = [...(direct ? dependents : rows.filter(isRow)), ...switched, ...hanging];
    const due = rows.findIndex((each) => this.isFristQuery || (!isOff(each) && asked.includes(each)));
    if (due < 0) {
      await this.doOpreateCheckDangci(row);
      return this.getPrcie();
    }
    // What failed before it is asked for along with it.
    const from = rows.find((each, place) => (each.fetchErr && !isOff(each)) || place === due)!;
    if (!this.isFristQuery) {
      // Between two parts of the grade there is none: the second may still change.
      if (!isGradeColumn(from)) await this.doOpreateCheckDangci(row);
      this.changeSelData = this.getDraft().product;
      this.queryByPost = false;
    } else if (direct && this.changeSelData) {
      this.changeSelData = { ...this.changeSelData, [row.order_column_name]: valueOf(row) };
    }
    await this.getRightAllData(from, [...new Set([...dependents, ...switched, ...hanging])]);
  }

  protected override async applyProduct(product: ConfiguredProduct, before: ConfiguredProduct) {
    const rows = this.configAllData.filter((row) => !isRemark(row));
    const changesOthers = rows.some(
      (row) =>
        before[row.order_column_name] !== product[row.order_column_name] &&
        (!isHasNoDependency(row) || this.getClearDependency(row).length > 0),
    );
    this.takePicks();
    if (changesOthers) return this.fillAll(product);
    this.updateIsRequired();
    this.changed();
    this.getPrcie();
  }

  // The grade

  private get_attri_name = (column: string) => namesOf(this.find(column)?.selData ?? []) || nothing;

  /** Sees to it that there is a grade. The frame's or the panel's pick always asks for a new one. */
  private async doOpreateCheckDangci(row: ConfigClass) {
    const { attri_id, attri_name } = this.dangci;
    if (!this.isMustDangci || (!isGradeColumn(row) && attri_id && attri_name)) return;
    const [panel] = this.configAllData.find(isPanel)?.selData ?? [];
    const query = {
      base: this.door.baseText,
      menkuang: this.get_attri_name('menkuang'),
      mkhoudu: this.get_attri_name('mkhoudu'),
      qmenbhd: panel?.qmenbhd || nothing,
      hmenbhd: panel?.hmenbhd || nothing,
    };
    const { configMode } = this.door;
    // What is picked meanwhile gets a grade of its own, in another record.
    const before = (this.dangci = { ...this.dangci });
    const grade = await this.busy.during(
      this.api.get<GradeRecord | null>('product_getDangci', { configMode }, { query }),
    );
    if (this.dangci !== before) return;
    this.dangci = (grade.ok && grade.data) || {};
    if (!grade.ok) this.host.tell('没有查询到档次信息');
  }

  protected override get lacksGrade() {
    return this.isMustDangci && !this.dangci.attri_name;
  }

  protected override get waitText() {
    return this.lacksGrade ? '档次获取中，请稍等...' : '属性加载中，请稍等...';
  }

  protected override findProblem() {
    return this.lacksGrade ? '无档次信息，请重新选择属性' : super.findProblem();
  }

  protected override productOf(rows: ConfigClass[]): ConfiguredProduct {
    const { attri_name } = this.dangci;
    return { ...(attri_name && { dang_ci: attri_name }), ...super.productOf(rows) };
  }
}
