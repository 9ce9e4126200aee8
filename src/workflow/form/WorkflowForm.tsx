import { createRef, type ReactNode } from 'react';
import { Keyboard, ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { failure, pending, type Outcome } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { PromptModal } from '@/ui/PromptModal';
import { Screen } from '@/ui/screen/Screen';
import { blocksOf } from '../blocks';
import { fetchHttpData } from '../fetchHttpData';
import type { BoxRow, FormItem } from '../fields/FormItem';
import { OrderNoInputModal } from '../fields/OrderNoInputModal';
import { WorkFlowFormView } from '../fields/WorkFlowFormView';
import { mainUrl } from '../login';
import { declareProcess, type WorkflowProcess } from '../process';
import type { Protocol } from '../protocol';
import type { InstanceForm, WorkflowParams, WorkflowTemplateField, WorkflowUrls } from '../records';
import { workflowUrls } from '../urls';
import { WorkflowTools } from '../WorkflowTools';
import type { ListBoxInfo } from './formData';
import { FormPickers } from './FormPickers';
import { applyRules, defaultOf, fillListBox, isShown, itemRules, startItem, type ItemRules } from './items';
import { findApplicant, loadOptions, type FieldHttpParams } from './loading';

/** A template that can't be read must not leave the user waiting; the failure handler still sees it. */
function broken(error: unknown) {
  setTimeout(() => {
    throw error;
  });
  return failure('操作错误');
}

/**
 * What the forms of a process have in common: they are drawn from fields that an administrator designed.
 *
 * Whoever changes values calls `redraw`, which builds the items anew. That is also when values come by themselves,
 * such as defaults; nothing is written while the form is drawn.
 */
export abstract class WorkflowForm<Params extends WorkflowParams, State = {}> extends Screen<Params, State> {
  protected readonly process: WorkflowProcess = declareProcess;
  /** A process whose files go another way has a copy of its own. */
  protected readonly tools: typeof WorkflowTools = WorkflowTools;
  readonly fetchHttpData = fetchHttpData;

  protected readonly templateId = String(this.params.templateId ?? 0);
  protected readonly apply_id = this.params.apply_id;
  /** The addresses of remote fields are added to it, where the form view and later screens find them. */
  protected readonly urls: WorkflowUrls = this.params.urls ?? {};
  protected rowData = this.params.rowData ?? {};

  /** The rows of the list boxes. */
  protected listBoxInfo: ListBoxInfo = {};
  /** The items, as they were built last. */
  protected content: FormItem[][] = [];
  /** A process sets it while it works on something that a submit has to wait for. */
  protected inFocus = false;
  /** Why fields that depend on a choice could not be loaded. */
  error?: string | null;

  protected blockStyle?: StyleProp<ViewStyle>;
  protected listBoxBlockStyle?: StyleProp<ViewStyle>;
  protected readonly prompt = createRef<PromptModal>();
  protected readonly orderNumbers = createRef<OrderNoInputModal>();
  protected readonly pickers = createRef<FormPickers>();
  protected readonly loading = this.loads(() => pending(() => this.getData().catch(broken)), {
    isEmpty: () => false,
  });

  private building = false;

  /** What is filled in, by `showColumn`. */
  protected abstract get values(): Record<string, any>;

  protected get protocol(): Protocol {
    return { urls: (this.urls.workflow ??= workflowUrls(mainUrl())), apiVer: this.params.apiVer };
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
      this.content = this.getContent();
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
    return loadOptions(fields, this.urls, (field) => this.getFieldHttpParams(field, this.rowData.form));
  }

  protected getFieldHttpParams(_field: WorkflowTemplateField, _saved?: InstanceForm): FieldHttpParams {
    return { method: 'get' };
  }

  /** Options against which a saved value is tested, where the field itself doesn't hold them. */
  protected getOptionsFormExternalUrl(field: WorkflowTemplateField, form: InstanceForm): Promise<any> {
    return findApplicant(field, form);
  }

  /** Loads fields that depend on a choice. */
  protected readonly getDynamicFields = this.tools.getDynamicFields;

  // Items

  protected readonly itemRules: ItemRules = itemRules;

  /** The item of a field, or of a column of a list box. */
  protected abstract buildObj(field: WorkflowTemplateField, inListBox?: boolean): FormItem | undefined;

  /** A row was pressed. `values` holds its value: those of the form, or a row of a list box. */
  protected abstract onPress(
    key: string,
    fieldType: string | undefined,
    values: BoxRow,
    item: FormItem,
    extra?: any,
  ): void;

  protected blocksOf(fields: WorkflowTemplateField[]) {
    return blocksOf(fields.filter(isShown), (field) => this.buildObj(field));
  }

  protected startObj(field: WorkflowTemplateField, inListBox: boolean) {
    const { showColumn: key, fieldType } = field;
    const item = startItem(field, this.values[key]);
    if (inListBox) item.initValue = defaultOf(field);
    item.onPress = (extra) => this.onPress(key, fieldType, this.values, item, extra);
    return item;
  }

  /** Makes of an item what the type of its field asks for. */
  protected shapeObj(item: FormItem, field: WorkflowTemplateField) {
    applyRules(item, field, this.itemRules);
    if (field.fieldType !== 'listBox' || field.showContent === 0) return;
    fillListBox(item, field, {
      listBoxInfo: this.listBoxInfo,
      buildColumn: (column) => this.buildObj(column, true),
      onPress: (...pressed) => this.onPress(...pressed),
    });
  }

  // Sending

  /** A process's own last check. It tells the user why it refuses. */
  protected otherItemCheck(_values: Record<string, any>, _listBoxInfo: ListBoxInfo): boolean {
    return true;
  }

  protected submit(): void {
    Keyboard.dismiss();
    if (!this.tools.checkEmptyData(this.content)) return;
    if (!this.otherItemCheck(this.values, this.listBoxInfo)) return;
    void this.run({ wait: '提交中', send: () => this.send() });
  }

  /** Uploads what is attached, and sends the rest. */
  protected abstract send(): Promise<Outcome<unknown>>;

  /** The user is told by the way which attachment failed. */
  protected async upload(blocks: FormItem[][]) {
    return this.tools.checkPhoto(blocks, this.values, this.protocol.urls.upload);
  }

  protected goBack(): void {
    // Somebody else may have dealt with it. The opener then shows what is out of date.
    if (this.loading.phase === 'failed') this.params.callback?.();
    this.back();
  }

  protected override backPressed() {
    this.goBack();
    return true;
  }

  // Drawing

  protected renderNavbar(): ReactNode {
    return super.renderNavBar();
  }

  protected override renderNavBar() {
    return this.renderNavbar();
  }

  /** Stands above the form and scrolls with it: a summary of the application. */
  protected renderTopData(): ReactNode {
    return null;
  }

  protected abstract renderBottomButton(): ReactNode;

  protected renderForm(): ReactNode {
    return (
      <>
        <ScrollView style={basestyle.scrollview} keyboardShouldPersistTaps="handled">
          {this.renderTopData()}
          <WorkFlowFormView
            data={this.content}
            urls={this.urls}
            blockStyle={this.blockStyle}
            listBoxBlockStyle={this.listBoxBlockStyle}
          />
        </ScrollView>
        {this.renderBottomButton()}
      </>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(this.loading, () => (
      <>
        {this.renderForm()}
        <FormPickers ref={this.pickers} />
        <OrderNoInputModal ref={this.orderNumbers} />
        <PromptModal ref={this.prompt} />
      </>
    ));
  }
}
