import { createRef, type ReactNode } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import type { Values } from '@/base/net/address';
import { failure, pending, success, type Outcome, type Pending } from '@/base/outcome';
import { pause } from '@/kit/pause';
import { FieldsPage } from '@/ui/FieldsPage';
import { keepsUnsent } from '@/ui/overlay/keepsUnsent';
import { OrderNoInputModal } from '@/ui/orders/OrderNoInputModal';
import { PromptModal } from '@/ui/overlay/PromptModal';
import { CusBottomButton } from '../fields/CusBottomButton';
import { FormItemType, type FormItem } from '../fields/FormItem';
import { shownValues } from '../fields/hiding';
import { WorkFlowFormView } from '../fields/WorkFlowFormView';
import type {
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import { Derivations } from './Derivations';
import { placeFields, type FieldPlace } from './dynamicFields';
import { FormPickers } from './FormPickers';
import { TemplateForm } from './TemplateForm';

/** What follows once something was sent: a way back, or to the next screen. */
export type Ending = () => unknown;

interface DeriveSettings {
  /** The row that the values belong to. */
  of?: object;
  /** Its failure holds nothing up. */
  mayFail?: true;
}

/** What the forms of a process have in common: how they are checked, sent and left, and how they look. */
export abstract class WorkflowForm<
  Form extends InstanceForm,
  Params extends WorkflowParams,
  State = {},
> extends TemplateForm<Form, Params, State> {
  protected blockStyle?: StyleProp<ViewStyle>;
  protected listBoxBlockStyle?: StyleProp<ViewStyle>;
  protected readonly prompt = createRef<PromptModal>();
  protected readonly orderNumbers = createRef<OrderNoInputModal>();
  private readonly page = createRef<FieldsPage>();
  protected readonly formView = createRef<WorkFlowFormView>();
  /** False where an optional list box passes whole, whatever its rows leave open. */
  protected readonly checksOptionalRows: boolean = true;
  /** What the button at the foot says. */
  protected abstract readonly buttonText: string;
  /** Something that was sent failed, perhaps since what the opener shows is out of date. */
  private hasFailed = false;
  /** It was sent, and the screen is about to go. */
  private isEnding = false;
  private readonly derivations = new Derivations();

  // Values that follow from others

  /**
   * Has the server work out values from others. Of a `key` only the newest answer counts, and nothing is sent until it
   * is there. Ends with it; false after a failure, which the user is told.
   */
  protected derive<T>(
    key: string,
    send: () => Pending<T>,
    take: (reply: T) => void,
    { of, mayFail }: DeriveSettings = {},
  ): Promise<boolean> {
    return this.derivations.run(key, of, send, (outcome) => {
      if (outcome.ok) take(outcome.data);
      else this.tell(outcome.text);
      if (mayFail) this.derivations.forgive(key, of);
      this.redraw();
    });
  }

  /** The user is about to change what the key depends on. Who says so derives it anew when he has. */
  protected expect(key: string, of?: object) {
    this.derivations.expect(key, of);
  }

  /** Why nothing is sent yet: a derived value is on its way, or failed. */
  protected whyNotYet(failure?: string) {
    return failure === undefined
      ? `正在处理，请稍候再点击${this.buttonText}！`
      : `${failure}\n请修改相关选项后再试！`;
  }

  /** Whether all derived values are there. If not, the user is told. */
  protected isDerived() {
    const rows = Object.values(this.listBoxInfo as ListBoxInfo).flat() as object[];
    const open = this.derivations.open((row) => rows.includes(row));
    if (open) this.tell(this.whyNotYet(open.isExpected || open.isRunning ? undefined : open.failure));
    return !open;
  }

  /** Loads fields that depend on a choice, as columns of a list box or for a single row. */
  protected async getDynamicFields(
    _item: unknown,
    row: FieldValues,
    url: string,
    params: Values = {},
    place: FieldPlace = {},
    fields: WorkflowTemplateField[] = [],
    { mayFail }: Pick<DeriveSettings, 'mayFail'> = {},
  ) {
    const take = (loaded: WorkflowTemplateField[] | null) => placeFields(loaded, row, place, fields);
    const send = () =>
      pending(async () => {
        const reply = await this.api.get<WorkflowTemplateField[] | null>(url, params);
        return reply.ok ? reply : failure(`操作失败：${reply.text}`, reply);
      });
    const key = `${place.target} ${place.subTarget}`;
    const isLoaded = await this.derive(key, send, (reply) => take(reply ?? []), { of: row, mayFail });
    if (!isLoaded) take(null);
  }

  // Sending

  /** A process's own last check. It tells the user why it refuses. */
  protected otherItemCheck(_values: Form, _listBoxInfo: ListBoxInfo<Form>): boolean {
    return true;
  }

  /** False where it didn't come to an end: the button may then be pressed again at once. */
  protected async submit(): Promise<boolean> {
    if (this.isEnding) return false;
    Keyboard.dismiss();
    if (!this.tools.checkEmptyData(this.checkedItems, (...place) => this.reveal(...place))) return false;
    if (!this.isDerived()) return false;
    if (!this.otherItemCheck(this.values as Form, this.listBoxInfo)) return false;
    this.hasFailed = false;
    return this.run({
      wait: '提交中',
      // Told by the way.
      upload: async () => ((await this.upload(this.sentItems)) ? success(undefined) : failure('')),
      send: () => this.send(),
      then: async (end) => {
        this.isFilledIn = false;
        this.isEnding = true;
        await end();
        this.isEnding = false;
      },
      otherwise: () => void (this.hasFailed = true),
    });
  }

  private get checkedItems() {
    if (this.checksOptionalRows) return this.content;
    const isChecked = ({ type, notRequired }: FormItem) => type !== FormItemType.listBox || !notRequired;
    return this.content.map((block) => block.filter(isChecked));
  }

  /** Scrolls to an item; in a list box to that of a row. */
  protected reveal(item: FormItem, row?: FieldValues) {
    const view = this.formView.current?.viewOf(item, row);
    if (view) void this.page.current?.reveal(view);
  }

  /** The items whose attachments go along. */
  protected get sentItems() {
    return this.content;
  }

  /** What is filled in, as the service takes it. What is hidden now has no value. */
  protected formDataOf(fields: WorkflowTemplateField[]) {
    const { values, listBoxInfo } = shownValues(this.sentItems, this.values, this.listBoxInfo as ListBoxInfo);
    return this.tools.getFormData(fields, values, listBoxInfo);
  }

  /** Sends what is filled in, once its attachments are uploaded. */
  protected abstract send(): Promise<Outcome<Ending>>;

  /** Leaves the user the time to read what was done before the screen goes. */
  protected async tellDone(words: string, time: number) {
    this.tell(words);
    const release = this.hold();
    await pause(time);
    release();
  }

  /** The user is told by the way which attachment failed. */
  protected async upload(blocks: FormItem[][]) {
    return this.tools.checkPhoto(blocks, this.values, this.protocol.urls.upload);
  }

  protected goBack(): void {
    // Somebody else may have dealt with it. The opener then shows what is out of date.
    if (this.loading.phase === 'failed' || this.hasFailed) this.params.callback?.();
    this.back();
  }

  protected override backPressed() {
    if (this.isUnsent) return keepsUnsent(this.ask, () => this.goBack());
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

  /** Stands below the form and scrolls with it: how the application came here. */
  protected renderBelow(): ReactNode {
    return null;
  }

  protected renderBottomButton(): ReactNode {
    return <CusBottomButton text={this.buttonText} onClick={() => this.submit()} />;
  }

  protected renderForm(): ReactNode {
    return (
      <>
        <FieldsPage ref={this.page}>
          {this.renderTopData()}
          <WorkFlowFormView
            ref={this.formView}
            onGive={this.markFilledIn}
            data={this.content}
            urls={this.urls}
            blockStyle={this.blockStyle}
            listBoxBlockStyle={this.listBoxBlockStyle}
          />
          {this.renderBelow()}
        </FieldsPage>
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
