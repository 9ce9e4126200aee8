import { createRef } from 'react';
import { failure, pending, type Outcome } from '@/base/outcome';
import { withdrawnText } from '@/kit/options';
import { looksSame } from '@/ui/looksSame';
import { Screen } from '@/ui/screen/Screen';
import { blocksOf } from '../blocks';
import { FormItemType, type AddressValue, type FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { serviceOf, tokenKeyOf, type WorkflowProcess } from '../process';
import { protocolOf } from '../protocol';
import type {
  Choice,
  FieldKey,
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
  WorkflowUrls,
} from '../records';
import { eventsIn } from '../urls';
import { WorkflowTools } from '../WorkflowTools';
import type { FormPickers } from './FormPickers';
import { applyRules, defaultOf, fillListBox, isShown, itemRules, startItem, type ItemRules } from './items';
import { findApplicant, loadOptions, type FieldHttpParams } from './loading';

/** A template that can't be read must not leave the user waiting; the failure handler still sees it. */
function broken(error: unknown) {
  setTimeout(() => {
    throw error;
  });
  return failure('操作错误');
}

/** How often rules may change values by what other rules have changed. */
const mostBuilds = 3;

/**
 * A form that consists of fields which an administrator designed: it loads them, makes items of them, and takes what the
 * user gives. `Form` names those that the process itself has to do with; inside, the engine knows values only by the keys
 * of the template.
 *
 * Whoever changes values calls `redraw`, which builds the items anew. That is also when values come by themselves,
 * such as defaults; nothing is written while the form is drawn.
 */
export abstract class TemplateForm<
  Form extends InstanceForm,
  Params extends WorkflowParams,
  State = {},
> extends Screen<Params, State> {
  protected abstract readonly process: WorkflowProcess;
  /** A process whose files go another way has a copy of its own. */
  protected readonly tools: typeof WorkflowTools = WorkflowTools;

  protected readonly templateId = String(this.params.templateId ?? 0);
  protected readonly apply_id = this.params.apply_id;
  /** The addresses of remote fields are added to it, where the form view and later screens find them. */
  protected readonly urls: WorkflowUrls = this.params.urls ?? {};
  protected rowData = (this.params.rowData ?? {}) as WorkflowInstanceRow<Form>;

  /** The most characters of a text whose field sets no limit. */
  protected readonly longestText: number = 8000;

  /** The rows of the list boxes. */
  protected listBoxInfo = {} as ListBoxInfo<Form>;
  /** The items, as they were built last. */
  protected content: FormItem[][] = [];

  protected readonly pickers = createRef<FormPickers>();
  protected isFilledIn = false;
  protected readonly loading = this.loads(() => pending(() => this.getData().catch(broken)), {
    isEmpty: () => false,
  });

  private building = false;

  /** What is filled in, by `showColumn`. */
  protected abstract get values(): FieldValues;

  protected get tokenKey() {
    return tokenKeyOf(this.process);
  }

  protected override get calledAs() {
    return serviceOf(this.process);
  }

  protected get protocol() {
    return protocolOf(this.process, this.urls, this.params.apiVer);
  }

  /** What the field of an item asks when something happens to it. */
  protected eventsOf({ fieldLabel }: Pick<FormItem, 'fieldLabel'>) {
    return eventsIn(this.urls, fieldLabel);
  }

  /** The applicant's own node, with which every process begins. */
  protected isFirstNode(node?: WorkflowNode | null) {
    return Number(node?.nodeId) % 100 === 1;
  }

  protected override redraw() {
    // A rule that changes a value while the items are built changes them by that.
    if (this.building) return;
    if (this.loading.phase === 'ready') this.build();
    super.redraw();
  }

  private build() {
    this.building = true;
    try {
      this.fillDefaults();
      let before: FieldValues;
      let builds = 0;
      // What a rule fills in may belong to items that were built before it.
      do {
        before = { ...this.values };
        this.content = this.getContent();
        builds += 1;
      } while (builds < mostBuilds && !looksSame(this.values, before));
    } finally {
      this.building = false;
    }
  }

  /** Gives empty fields what they start with. */
  protected abstract fillDefaults(): void;
  protected abstract getContent(): FormItem[][];

  // Loading

  protected abstract getData(): Promise<Outcome<unknown>>;

  /** Loads the options of fields; `WorkflowTools` has a check of that name. */
  protected checkFieldValue(fields: WorkflowTemplateField[]): Promise<Outcome<unknown>> {
    return loadOptions(this.api, fields, this.urls, (field) =>
      this.getFieldHttpParams(field, this.rowData.form),
    );
  }

  protected getFieldHttpParams(_field: WorkflowTemplateField, _saved?: Form): FieldHttpParams {
    return { method: 'get' };
  }

  /** Options against which a saved value is tested, where the field itself doesn't hold them. */
  protected getOptionsFormExternalUrl(
    field: WorkflowTemplateField,
    saved: FieldValues,
  ): Promise<unknown[] | undefined> {
    return findApplicant(this.api, field, saved);
  }

  /** Else what may stay empty would go out so without a word. */
  protected tellWithdrawn(fields: WorkflowTemplateField[]) {
    if (fields.length) this.tell(withdrawnText(fields.map(({ fieldName = '' }) => fieldName)));
  }

  // Items

  /** What becomes of a field. A process adds its own to those of `super`. */
  protected get itemRules(): ItemRules {
    return itemRules;
  }

  /** The item of a field, or of a column of a list box. */
  protected abstract buildObj(field: WorkflowTemplateField, inListBox?: boolean): FormItem | undefined;

  /** What is special about single items. Processes run the base's rules first. */
  protected abstract buildEvent(item: FormItem<Form>, values: Form, inListBox?: boolean): void;

  /** Runs the rules for an item. `values` are those among which its own stands. */
  protected runRules(item: FormItem, values: object = this.values, inListBox = false) {
    item.tokenName ??= this.tokenKey;
    this.buildEvent(item as unknown as FormItem<Form>, values as Form, inListBox);
    return item;
  }

  protected blocksOf(fields: WorkflowTemplateField[]) {
    return blocksOf(fields.filter(isShown), (field) => this.buildObj(field));
  }

  protected startObj(field: WorkflowTemplateField, inListBox: boolean) {
    const { showColumn: key, fieldType } = field;
    const item = startItem(field, this.values[key]);
    if (inListBox) item.initValue = defaultOf(field);
    item.onPress = (given) => this.onPress(key as FieldKey<Form>, fieldType, this.values, item, given);
    return item;
  }

  private get customer() {
    const { customerName }: FieldValues = { ...this.rowData.form, ...this.values };
    return chosenText(customerName);
  }

  /** Makes of an item what the type of its field asks for. */
  protected shapeObj(item: FormItem, field: WorkflowTemplateField) {
    applyRules(item, field, this.itemRules);
    if (item.edit) item.maxLength ||= this.longestText;
    if (item.type === FormItemType.orders) item.customer = this.customer;
    if (field.fieldType !== 'listBox' || field.showContent === 0) return;
    fillListBox(item, field, {
      listBoxInfo: this.listBoxInfo as ListBoxInfo,
      buildColumn: (column) => this.buildObj(column, true),
      onPress: (key, ...pressed) => this.onPress(key as FieldKey<Form>, ...pressed),
    });
  }

  // Pickers

  /**
   * A row was pressed. `values` holds its value: those of the form, or a row of a list box. `given` is what its field
   * tells.
   */
  protected onPress(
    key: FieldKey<Form>,
    fieldType: string | undefined,
    values: FieldValues,
    item: FormItem,
    given?: unknown,
  ): void {
    const current = values[key];
    if (fieldType === 'date' || fieldType === 'datetime') void this.selDate(current, key, values, fieldType);
    if (fieldType === 'address') this.showAddrSel(current, key, String(given ?? ''), values);
    if (fieldType === 'selectLayer') {
      const take = (chain: Choice) => this.pick(chain, key, values);
      this.pickers.current?.pickLayer(item, current as Choice | undefined, take);
    }
  }

  protected async selDate(
    current: unknown,
    key: string,
    values = this.values,
    mode: 'date' | 'datetime' = 'date',
  ) {
    const date = await this.pickDate(current as string | undefined, { mode, titleIOS: '选择日期' });
    if (date) this.pick(date, key, values);
  }

  /** The region is picked; `detail` was typed before. */
  protected showAddrSel(current: unknown, key: string, detail = '', values = this.values): void {
    const take = (address: AddressValue) => this.pick(address, key, values);
    this.pickers.current?.pickAddress(current as AddressValue | undefined, detail, take);
  }

  /** Stores what a picker gave. */
  protected abstract takePicked(value: unknown, key: string, values: FieldValues): void;

  protected readonly markFilledIn = () => void (this.isFilledIn = true);

  private pick(value: unknown, key: string, values: FieldValues) {
    this.markFilledIn();
    this.takePicked(value, key, values);
  }

  protected override get isUnsent() {
    return this.isFilledIn;
  }
}
