import { isDataValid } from '@/base/isDataValid';
import type { Pending } from '@/base/outcome';
import type { FileRef } from '@/base/records';
import { wholeNumber } from '@/kit/money';
import type { ConfiguredProduct } from '../records';
import { BudgetPrice, type PriceReply } from './BudgetPrice';
import { ClassTable, type Door } from './ClassTable';
import {
  hasValues,
  heldPicks,
  isDrawing,
  isMultiple,
  isPanel,
  isRemark,
  isSize,
  namesOf,
  newClass,
  chooseItemMutilCgeck,
  valueOf,
  type ConfigClass,
  type Requirement,
} from './ConfigClass';
import { checkNaihuo, checkSize, checkWall, none, withoutGlass } from './doorRules';
import type { AttributeClass, AttributeValue, RequireRule } from './records';
import { getRemarkSelData, remarkOf } from './remarks';
import { getRequireColumn, requirementOf } from './requirements';
import { getDefaultValue, isSetDefaultIput, storedInput } from './storedProduct';

/** Who shows the configuration. */
export interface ConfigHost {
  tell(text: string): void;
  /** Shows a text that the user must close. */
  tip(text: string): Promise<void>;
  /** True for `yes`. */
  ask(question: string, yes: string, no: string): Promise<boolean>;
  /** Prices a product. Without it the door has no price here. */
  getPrcie?(product: ConfiguredProduct): Pending<PriceReply>;
  /** Told of the steps when the classes have come, and of every change of the step. */
  changeStep?(stepIndex: number, stepCount: number): void;
}

/**
 * A door that is put together class by class, without drawing: what is picked and typed, the rules of the door types,
 * and the product that comes of it. Subclasses say where the values come from and what a pick does to other classes.
 */
export abstract class DoorConfig extends ClassTable {
  orderCount = '1';
  remark = '';
  readonly budget: BudgetPrice;
  protected defaultData?: ConfiguredProduct;
  /** The columns that it does not only fill in. */
  private chosen: string[] = [];
  private requireRule: RequireRule[] = [];
  /** What the opening or the last pick has set going. */
  private running: Promise<unknown> = Promise.resolve();
  /** Something was typed since the price was asked for. */
  private unpriced = false;
  /** The measures that were filled because there are no panes. */
  private glassless: string[] = [];

  constructor(
    door: Door,
    protected readonly host: ConfigHost,
  ) {
    super(door, host.tell);
    this.budget = new BudgetPrice(host.tell);
    this.budget.subscribe(() => this.changed());
    if (isProduct(door.params.defaultData)) this.takeProduct(door.params.defaultData);
  }

  /** Loads the values of the classes, which have just come. */
  protected abstract loadValues(): Promise<void>;
  /** What follows a pick. `direct`: the class itself stays as it is. */
  protected abstract onAfterChooseItem(row: ConfigClass, direct: boolean): Promise<void>;
  /** Brings a product into the classes, in place of what they held `before`. */
  protected abstract applyProduct(product: ConfiguredProduct, before: ConfiguredProduct): Promise<void>;

  protected override newClass = (described: AttributeClass) => {
    const row = newClass(described);
    const isChosen = this.chosen.includes(row.order_column_name);
    return { ...row, ...storedInput(row, this.defaultData), isChosen };
  };

  protected override opened() {
    return this.runs(() => this.loadValues());
  }

  protected override stepChanged() {
    this.getCurrentStep();
  }

  /** Reports the step. */
  getCurrentStep = () => this.host.changeStep?.(this.stepIndex, this.stepCount);

  protected get doorType() {
    return this.door.doorType.toUpperCase();
  }

  private runs(work: () => Promise<void>) {
    this.budget.expect();
    const running = work();
    this.running = running;
    return running;
  }

  // Picks

  /** The door's grade could not be had; any pick asks for it again. */
  protected get lacksGrade() {
    return false;
  }

  /** A tap on a value; without one the class is asked for again. */
  chooseItem = async (value: AttributeValue | undefined, { order_column_name }: ConfigClass) => {
    const row = this.find(order_column_name);
    if (!row || row.is_required === -1) return;
    if (!value) this.update(row, { loaded: false });
    else if (isMultiple(row)) {
      this.update(row, { selData: chooseItemMutilCgeck(row.selData, value), isChosen: true });
    } else {
      const isPicked = row.selData[0]?.attri_name === value.attri_name;
      const picked = { selData: [value], inputValue: '', lastSelData: undefined };
      this.update(row, { isOpen: false, isChosen: true, ...(!isPicked && picked) });
      if (isPicked && !this.lacksGrade) return this.changed();
    }
    await this.picked(row, Boolean(value));
  };

  private picked({ order_column_name }: ConfigClass, direct = true) {
    this.changed();
    return this.runs(() => this.onAfterChooseItem(this.find(order_column_name)!, direct));
  }

  /** The choice from the list of all values: one value, or every pick of a class that takes several. */
  chooseFromMore = async (choice: AttributeValue | AttributeValue[], row: ConfigClass) => {
    this.filterItem('', row);
    if (!Array.isArray(choice)) return this.chooseItem(choice, row);
    this.update(row, { selData: choice, isChosen: true });
    await this.picked(row);
  };

  /** Takes out the picks that are no longer offered, once the user agrees. */
  clearMutilInvalid = async (row: ConfigClass) => {
    const lapsed = row.selData.filter(({ inValid }) => inValid).map(({ attri_name }) => attri_name);
    const question = `${row.class_name}：${lapsed.join('、')} 已失效,确定移除失效值？`;
    if (!(await this.host.ask(question, '移除失效', '取消'))) return;
    this.update(row, { selData: row.selData.filter(({ inValid }) => !inValid) });
    await this.picked(row);
  };

  /**
   * Sizes are found by typing: the only one left is picked, and none is when nothing is left. Without the filter the
   * pick is there again.
   */
  protected override filtered(row: ConfigClass, _fromServer: boolean) {
    if (!isSize(row) || isMultiple(row)) return;
    const { searchText, filterData, selData, lastSelData, inputValue } = row;
    const [only, other] = filterData;
    if (!searchText) {
      if (!lastSelData || selData.length || inputValue) return;
      this.update(row, { selData: lastSelData, lastSelData: undefined });
      this.changed();
    } else if (!only) {
      this.update(row, { selData: [], lastSelData: lastSelData ?? selData });
      this.changed();
    } else if (!other && selData[0]?.attri_name !== only.attri_name) void this.chooseItem(only, row);
  }

  // What is typed

  /** A typed text takes the place of the pick, which comes back when it is cleared. */
  onInputItem = (text: string, { order_column_name }: ConfigClass) => {
    const row = this.find(order_column_name);
    if (!row) return;
    const { selData, lastSelData } = row;
    const inputValue = text.trim();
    if (isMultiple(row))
      this.update(row, { selData: chooseItemMutilCgeck(selData, { attri_name: inputValue }) });
    else if (inputValue) this.update(row, { inputValue, lastSelData: lastSelData ?? selData, selData: [] });
    else {
      const earlier = [selData, lastSelData].find((picks) => picks?.length) ?? this.firstValue(row);
      this.update(row, { inputValue, selData: earlier, lastSelData: undefined });
    }
    this.fillNaihuo();
    this.unpriced = true;
    this.changed();
  };

  /** The user has left the input. */
  endInput = () => {
    if (this.unpriced || this.budget.hasFailed) this.getPrcie();
  };

  setDate = (row: ConfigClass, inputValue: string) => {
    this.update(row, { inputValue });
    this.changed();
  };

  setDrawing = (file?: FileRef) => {
    this.update(this.find('drawing_path')!, { file });
    this.changed();
  };

  /** Panes that a door doesn't have measure nothing; once it has them, their measures are asked for. */
  private fillNaihuo() {
    const rows = withoutGlass(this.configAllData, this.doorType);
    for (const row of this.configAllData) {
      const isOut = rows.includes(row);
      const wasOut = this.glassless.includes(row.order_column_name);
      if (isOut === (valueOf(row) === none) || !(isOut || wasOut)) continue;
      this.update(row, { inputValue: isOut ? none : '', selData: [] });
    }
    this.glassless = rows.map(({ order_column_name }) => order_column_name);
  }

  // Remark and count

  /** The remark is put together from options. */
  get remarkIsSel() {
    const input = this.find('remark')?.is_input;
    return ['M9', 'M8', 'M3'].includes(this.doorType) || (isDataValid(input) && Number(input) === 0);
  }

  get remarkSelData() {
    return this.remarkIsSel ? getRemarkSelData(this.find('remark')?.data ?? [], this.remark) : [];
  }

  setRemark = (remark: string | AttributeValue[]) => {
    this.remark = typeof remark === 'string' ? remark : remarkOf(remark);
    this.changed();
  };

  /** How many may be ordered. */
  get maxCount() {
    return Infinity;
  }

  changeNumPrice = (count: number | string) => {
    const wanted = wholeNumber(count) || 1;
    if (wanted > this.maxCount) this.host.tell(`最多可下单${this.maxCount}樘`);
    this.orderCount = String(Math.max(1, Math.min(wanted, this.maxCount)));
    this.changed();
  };

  // Rules of the door types

  protected async getRequireColumnData() {
    if (this.doorType !== 'M7' || this.requireRule.length) return;
    const { doorType, configMode } = this.door;
    const values = { doorType, configMode, version: 'v1' };
    const rules = await this.api.get<RequireRule[] | null>('product_getRequireColumn', values);
    if (rules.ok) this.requireRule = rules.data ?? [];
  }

  protected isRequiredColumn(row: ConfigClass, needed: string[]): Requirement {
    if (this.doorType === 'M7') return requirementOf(row, needed);
    return row.isNeeded ? 1 : 0;
  }

  /** A class that must have a value begins with it. */
  protected firstValue({ filterData }: ConfigClass) {
    return filterData.slice(0, 1);
  }

  /** Applies the rules to the picks as they are. */
  protected updateIsRequired() {
    const needed = getRequireColumn(this.requireRule, this.configAllData);
    for (const row of this.configAllData) {
      const is_required = this.isRequiredColumn(row, needed);
      const isWanted = row.is_required === -1 || needed.includes(row.order_column_name);
      if (is_required === -1) {
        this.update(row, { is_required, selData: [], isChosen: false, missed: undefined });
      } else if (isWanted && hasValues(row) && !valueOf({ ...row, is_required })) {
        this.update(row, { is_required, selData: this.firstValue(row) });
      } else if (is_required !== row.is_required) this.update(row, { is_required });
    }
  }

  // The product

  /** Takes over a product that another configuration made. What is not `chosen` was only filled in there. */
  setDefaultData = async (product: ConfiguredProduct, chosen?: string[]) => {
    if (!isProduct(product)) return;
    const before = this.getSelData();
    this.takeProduct(product, chosen);
    if (this.phase !== 'ready') return;
    for (const row of this.configAllData) {
      this.update(row, { isChosen: this.chosen.includes(row.order_column_name) });
    }
    await this.runs(() => this.applyProduct(product, before));
  };

  private takeProduct(product: ConfiguredProduct, chosen = Object.keys(product)) {
    this.defaultData = product;
    this.chosen = chosen;
    this.remark = product.remark ?? '';
    if (isDataValid(product.amount)) this.orderCount = String(product.amount);
  }

  /** Brings the stored product into the classes as their values are. */
  protected takePicks() {
    for (const row of this.configAllData) {
      const stored = getDefaultValue(row, this.defaultData);
      if (!hasValues(row)) this.update(row, storedInput(row, this.defaultData));
      else if (isSetDefaultIput(row, this.defaultData)) {
        this.update(row, { inputValue: namesOf(stored), selData: [] });
      } else if (stored.length) {
        const selData = stored.map(
          (value) => row.data.find(({ attri_name }) => attri_name === value.attri_name) ?? value,
        );
        this.update(row, { inputValue: '', selData });
      }
    }
  }

  getSelData = () => this.productOf(this.configAllData);

  /** The door for another configuration, with what was picked where the values are missing now. */
  getDraft = () => ({
    product: this.productOf(this.configAllData.map((row) => ({ ...row, selData: heldPicks(row) }))),
    chosen: this.configAllData.filter(({ isChosen }) => isChosen).map((row) => row.order_column_name),
  });

  protected productOf(rows: ConfigClass[]): ConfiguredProduct {
    const product: ConfiguredProduct = {};
    for (const row of rows) {
      if (isPanel(row)) {
        product.qmenbhd = row.selData[0]?.qmenbhd ?? '';
        product.hmenbhd = row.selData[0]?.hmenbhd ?? '';
      }
      product[row.order_column_name] = isDrawing(row) ? (row.file ?? '') : valueOf(row);
    }
    return { ...product, remark: this.remark, remarkSelData: this.remarkSelData, amount: this.orderCount };
  }

  /** Told to a user who is faster than the values. */
  protected get waitText() {
    return '';
  }

  /** What keeps the product from being ordered. */
  protected findProblem(): string {
    const rows = this.configAllData;
    const missing = rows.find((row) => row.is_required === 1 && !isRemark(row) && !valueOf(row) && !row.file);
    if (missing) return missing.class_name ? `${missing.class_name}必填` : '请将必选参数选择完整';
    return checkSize(rows.find(isSize)) || checkWall(rows, this.doorType) || checkNaihuo(rows, this.doorType);
  }

  /** What the user picked is not left out because its values failed to come. */
  private findMissed() {
    const missed = this.configAllData.find((row) => !valueOf(row) && heldPicks(row).length > 0);
    return missed ? `${missed.class_name}加载失败，请刷新` : '';
  }

  /** Whether the product may be used. With `show` the user reads what is in the way. */
  checkConfirm = (show = true) => {
    // What is on its way may still change the picks.
    const isWaiting = this.phase !== 'ready' || this.busy.loadingWait || this.busy.isLookingUp;
    this.fillNaihuo();
    const problem = isWaiting ? this.waitText : this.findProblem() || this.findMissed();
    if (problem && show) this.host.tell(problem);
    return !isWaiting && !problem;
  };

  // The price

  protected getPrcie() {
    this.unpriced = false;
    const { getPrcie } = this.host;
    if (getPrcie && this.checkConfirm(false)) this.budget.ask(getPrcie(this.getSelData()));
    else this.budget.keep();
  }

  /** Waits until everything that was picked has settled. */
  settled = async () => {
    let running;
    do {
      running = this.running;
      await running;
    } while (running !== this.running);
  };

  /** The unit price, once everything that was picked and typed has settled. */
  getSettledPrice = async () => {
    await this.settled();
    this.endInput();
    return this.budget.settled();
  };

  override dispose() {
    this.budget.dispose();
    super.dispose();
  }
}

export const isProduct = (product?: ConfiguredProduct): product is ConfiguredProduct =>
  Object.keys(product ?? {}).length > 0;
