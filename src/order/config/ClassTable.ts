import { Latest, type Pending } from '@/base/outcome';
import { getOrderSysToken } from '@/base/tools/tokens';
import { Api } from '@/kit/Api';
import { Busy } from '@/kit/Busy';
import type { Phase } from '@/kit/Content';
import { Model } from '@/kit/Model';
import type { ConfigMode } from '../records';
import { newClass, valuesIn, type ConfigClass } from './ConfigClass';
import { OrderConfigTools } from './OrderConfigTools';
import type { AttributeClass, ClassValues, ConfigParams } from './records';

/** The door that is configured. */
export interface Door {
  configMode: ConfigMode;
  /** Such as "M7". */
  doorType: string;
  /** The production base. */
  baseText: string;
  params: ConfigParams;
}

const classesPerStep = 5;

const stepsOf = (columns: string[]) =>
  columns.flatMap((_, i) => (i % classesPerStep ? [] : [columns.slice(i, i + classesPerStep)]));

/** The attribute classes of a door type, step by step, each with the values that it shows. */
export abstract class ClassTable extends Model {
  phase: Phase = 'loading';
  errorText = '';
  stepIndex = 0;
  readonly busy = new Busy();
  protected readonly latest = new Latest();
  protected readonly api = new Api('order', () => this.door.params.urls);
  private configListData: string[][] = [];
  private readonly rightMapData = new Map<string, ConfigClass>();

  constructor(
    protected readonly door: Door,
    private readonly tell: (text: string) => void,
  ) {
    super();
    this.busy.subscribe(() => this.changed());
  }

  /** The token that `getUrl` puts into its addresses. */
  protected getToken(): Promise<string> {
    return getOrderSysToken();
  }

  protected loadClasses(): Pending<AttributeClass[]> {
    const { configMode, doorType, params } = this.door;
    return OrderConfigTools.getConfigClass(params.urls, doorType, configMode);
  }

  /** Whether the user sees the class at all. */
  protected isShown(_row: ConfigClass) {
    return true;
  }

  /** A class as it stands before its values have come. */
  protected newClass = (described: AttributeClass): ConfigClass => newClass(described);
  /** The classes have come. */
  protected abstract opened(): Promise<void>;
  /** Another step shows. */
  protected abstract stepChanged(): void;
  /** A filter or a search has changed what the class shows. */
  protected abstract filtered(row: ConfigClass, fromServer: boolean): void;
  /** What a class is after a search that failed. */
  protected readonly searchFailure: Partial<ConfigClass> = { toastText: '搜索失败' };
  /** Where the values of a class are. Without a token for pickers, which add their own page and token. */
  abstract getUrl(row: ConfigClass, token?: string, paged?: boolean, single?: boolean): string;

  /** In the server's order. */
  get configAllData() {
    return [...this.rightMapData.values()];
  }

  find = (column: string) => this.rightMapData.get(column);

  /** Changes a class, which has moved on since the caller was given it. */
  protected update({ order_column_name }: ConfigClass, changes: Partial<ConfigClass>) {
    const row = this.rightMapData.get(order_column_name);
    if (row) this.rightMapData.set(order_column_name, { ...row, ...changes });
  }

  /** Everything from the start. */
  getLeftData = async () => {
    this.phase = 'loading';
    this.changed();
    const outcome = await this.latest.wait(this.loadClasses());
    if (!outcome) return;
    if (outcome.ok && outcome.data.length) return this.setConfigClass(outcome.data);
    this.fail(outcome.ok ? '' : outcome.text);
  };

  protected fail(errorText: string) {
    this.phase = 'failed';
    this.errorText = errorText;
    this.changed();
  }

  private async setConfigClass(classes: AttributeClass[]) {
    this.rightMapData.clear();
    for (const row of classes) this.rightMapData.set(row.order_column_name, this.newClass(row));
    const shown = this.configAllData.filter((row) => this.isShown(row));
    const columns = shown.map(({ order_column_name }) => order_column_name);
    this.configListData = Number(this.door.params.isStep) === 1 ? stepsOf(columns) : [columns];
    this.stepIndex = 0;
    this.phase = 'ready';
    this.changed();
    this.stepChanged();
    await this.opened();
  }

  // Steps

  get stepCount() {
    return this.configListData.length;
  }

  /** The classes of the current step. */
  get rightData() {
    return (this.configListData[this.stepIndex] ?? []).map((column) => this.rightMapData.get(column)!);
  }

  onStepPress = (step: number) => {
    if (step === this.stepIndex || !this.configListData[step]) return;
    this.stepIndex = step;
    this.changed();
    this.stepChanged();
  };

  nextStep = () => {
    if (!this.busy.loadingWait) this.onStepPress(this.stepIndex + 1);
  };

  // What a class shows of its values

  changeOpenState = (row: ConfigClass) => {
    this.update(row, { isOpen: !row.isOpen });
    this.changed();
  };

  /** Shows the loaded values whose name holds the text. */
  filterItem = (searchText: string, { order_column_name }: ConfigClass) => {
    const row = this.find(order_column_name);
    if (!row) return;
    const { data, total } = row;
    const filterData = data.filter(({ attri_name }) => attri_name.includes(searchText));
    const hasMore = !filterData.length && total > data.length;
    const shown = searchText
      ? { count: filterData.length, toastText: hasMore ? '点击搜索图标获取更多' : '暂无数据' }
      : { count: total, toastText: '' };
    this.update(row, { searchText, filterData, ...shown });
    this.changed();
    this.filtered(this.find(order_column_name)!, false);
  };

  /** Shows all values of the server whose name holds the text. */
  searchFromServer = async (searchText: string, row: ConfigClass) => {
    if (!searchText) return this.filterItem('', row);
    if (this.find(row.order_column_name)?.loadingSearch) return;
    this.update(row, { searchText, loadingSearch: true });
    this.changed();
    const address = this.getUrl(row, await this.getToken(), true, true);
    const query = { searchString: searchText };
    const outcome = await this.api.get<ClassValues | null>(address, undefined, { query, token: 'none' });
    // The user may have typed on.
    const isWanted = this.find(row.order_column_name)?.searchText === searchText;
    this.update(row, { loadingSearch: false });
    if (!outcome.ok) {
      this.update(row, this.searchFailure);
      this.tell(outcome.text);
    } else if (isWanted) {
      const count = Number(outcome.data?.total ?? 0);
      const toastText = count ? '' : '没有搜索到对应数据';
      this.update(row, { filterData: valuesIn(outcome.data), count, toastText });
    }
    this.changed();
    if (outcome.ok && isWanted) this.filtered(this.find(row.order_column_name)!, true);
  };

  override dispose() {
    this.latest.abort();
    this.api.abortAll();
    super.dispose();
  }
}
