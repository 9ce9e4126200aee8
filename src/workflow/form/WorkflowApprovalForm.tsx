import { Platform } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { inTurn, pending, success, type Outcome } from '@/base/outcome';
import { doDownload } from '@/base/tools/files';
import { getStorageToken } from '@/base/tools/tokens';
import { listOf } from '@/kit/listOf';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';
import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';
import type { FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { withNumbers } from '../protocol';
import type {
  FieldKey,
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import { DecisionForm } from './DecisionForm';
import type { Decision } from './decisionItems';
import { filesUpTo, isReadOnly, itemRules, lockItem, missingDefaults, type ItemRules } from './items';
import { loadCopyUsers, loadNodes, loadPreCheck } from './loading';
import { restoreForm } from './restore';
import { TemplateLink } from './TemplateLink';
import type { Ending } from './WorkflowForm';

export interface ApprovalParams extends WorkflowParams {
  /** The form from which the application was just saved. It closes with this screen. */
  listPageKey?: string;
}

/** Needed only from whom the shipping costs fall to. */
const transportFields = [
  'nfTransportCompany',
  'nfTransportMoney',
  'nfDriverName',
  'nfDriverPhone',
  'nfTransportFile',
];

const templates = new LocalFiles();

/**
 * What a user decides on an application at its present step: the fields of that step, his opinion, and who is next.
 * Without a node the fields of a step are shown and nothing is decided.
 *
 * The approvals of processes extend it. They state their `process` and change items in `buildEvent`, also those that
 * are no fields, which they know by their titles.
 */
export abstract class WorkflowApprovalForm<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
  State = {},
> extends DecisionForm<Form, Params, State> {
  protected readonly nodeId = this.params.nodeId;
  /** Right after a save the pre-check depends on what was filled in, and gets it. */
  protected readonly postsForm: boolean = false;
  protected subformFields: WorkflowTemplateField[] = [];

  /** The values of the sub-form. */
  protected subFormFiled = {} as Form;
  private emptied = '';
  protected override readonly buttonText: string = '确认';

  protected override get values() {
    return this.subFormFiled as FieldValues;
  }

  protected get hasNode() {
    return isDataValid(this.nodeId);
  }

  /** An empty field gets its default again, but not while the user is about to type something else. */
  protected override fillDefaults() {
    if (!this.hasNode) return;
    const { emptied } = this;
    for (const { key, text } of missingDefaults(this.subformFields, this.values)) {
      if (key !== emptied) void this.changeInput(text, key as FieldKey<Form>, this.values);
    }
    this.takeOnlyWay();
  }

  // Loading

  protected override async getData(): Promise<Outcome<unknown>> {
    if (!this.hasNode) {
      const { subformFields, subformData } = this.rowData;
      this.subformFields = structuredClone(listOf(subformFields)).map(withNumbers);
      return success(await this.getRowDataState(subformData ?? {}, this.subformFields));
    }
    return inTurn(
      () => this.preCheck(),
      () => this.checkFieldListData(this.preCheckData.returnNodeList),
      () => this.checkFieldListData(this.preCheckData.nextNodeList),
      () => loadCopyUsers(this.api, this.currentNode, this.urls),
      () => this.checkFieldValue(this.subformFields),
      async () => success(await this.getRowDataState(this.rowData.form ?? {}, this.subformFields)),
    );
  }

  /** Learns from the service what can be decided. */
  protected async preCheck(): Promise<Outcome<unknown>> {
    const { templateId, apply_id: instanceId, nodeId } = this;
    const { form } = this.rowData;
    const isJustSaved = Boolean(this.params.listPageKey);
    const reply = await loadPreCheck(this.protocol, {
      query: { templateId, instanceId: instanceId || 0, nodeId },
      body: this.postsForm && isJustSaved ? { templateId, form } : undefined,
      data: { templateId, instanceId, currentNodeId: nodeId, form },
    });
    if (reply.ok) {
      this.preCheckData = reply.data;
      this.subformFields = listOf(this.currentNode.subformFields).map(withNumbers);
    }
    return reply;
  }

  /** Completes the people of nodes. */
  protected checkFieldListData(nodes?: WorkflowNode[]): Promise<Outcome<unknown>> {
    return loadNodes(this.api, nodes);
  }

  /** Where the value of a field is saved, if not under its own key. */
  protected getRowDataKey(
    _field: WorkflowTemplateField,
    _values: FieldValues,
    _source: FieldValues,
  ): string | undefined {
    return undefined;
  }

  /** The rows of list boxes are only there to be read. */
  protected get keepsRows() {
    return !this.hasNode;
  }

  protected async getRowDataState(source: object, fields: WorkflowTemplateField[] = []): Promise<void> {
    const { form, listBoxInfo, withdrawn } = await restoreForm(source as FieldValues, fields, {
      optionsOf: (field, values) => this.getOptionsFormExternalUrl(field, values),
      keyOf: (...place) => this.getRowDataKey(...place),
      keepRows: this.keepsRows,
    });
    if (this.hasNode) this.tellWithdrawn(withdrawn);
    this.subFormFiled = form as Form;
    this.listBoxInfo = listBoxInfo as ListBoxInfo<Form>;
  }

  // Items

  private readonly approvalRules: ItemRules = {
    fields: {
      ...itemRules.fields,
      nf_packing_images: filesUpTo(16, { tipsOrangeText: '所有的照片都请横拍' }),
      nf_download_template: (item) => ({
        content: '查看模板 》',
        valueColor: colours.label,
        noIcon: true,
        noWap: true,
        onPress: () => void this.download(this.packingTemplate(item)),
        rightView: () => (
          <TemplateLink onPress={() => void this.download(this.packingTemplate(item), true)} />
        ),
      }),
    },
    types: {
      ...itemRules.types,
      file: filesUpTo(16),
      billNo: ({ content }, { textTips }) => ({
        edit: false,
        disabled: true,
        placeholder: String(content || textTips || ''),
      }),
    },
  };

  protected override get itemRules() {
    return this.approvalRules;
  }

  protected override buildObj(field: WorkflowTemplateField, inListBox = false): FormItem | undefined {
    const key = field.showColumn as FieldKey<Form>;
    const item = this.startObj(field, inListBox);
    item.onChangeText = (value) => void this.changeInput(value, key, this.values, item);
    item.onclick = item.onSelect = (value) => this.selectSingle(value, key, this.values, item);
    this.runRules(item, this.values, inListBox);
    this.shapeObj(item, { ...field, notInitDefault: false });
    if (isReadOnly(field) || !this.hasNode) lockItem(item, field.textTips || '-');
    if (!this.hasNode) item.initValue = undefined;
    return item;
  }

  /** The items that are no fields pass here as well. One for an approver has the values of his node. */
  protected override buildEvent(item: FormItem<Form>, values: Form, _inListBox = false): void {
    if (transportFields.includes(String(item.postLabel))) {
      item.notRequired = chosenText((values as FieldValues).nfShippingCostBearer) !== '是';
    }
    this.takeCandidates(item, values as WorkflowNode);
  }

  protected override getContent(): FormItem[][] {
    const subform = () => this.blocksOf(this.subformFields);
    return this.hasNode ? this.decisionBlocks(subform) : subform();
  }

  // Changes

  protected override async changeInput(
    value: unknown,
    key: FieldKey<Form> | keyof Decision,
    values?: FieldValues,
    _item?: FormItem,
  ): Promise<void> {
    const name: string = key;
    if (name === 'nfAfterSalesMethod2205') this.values.nfEntrustedDept2205 = undefined;
    if (name === 'nfResponsibility') await this.checkResponsibility(name, value, this.subFormFiled);
    if (key === 'next_check') this.next_check_user = undefined;
    if (key === 'returnStep') this.return_check_user = undefined;
    Object.assign(values ?? this, { [key]: value });
    this.emptied = isDataValid(value) ? '' : key;
    this.redraw();
  }

  /** Runs before a new responsibility is stored. */
  protected async checkResponsibility(_key: string, _value: unknown, _values: Form): Promise<void> {}

  protected selectSingle(value: unknown, key: FieldKey<Form>, values?: FieldValues, item?: FormItem): void {
    void this.changeInput(value, key, values, item);
  }

  protected override takePicked(value: unknown, key: string, values: FieldValues) {
    void this.changeInput(value, key as FieldKey<Form>, values);
  }

  // Files

  private packingTemplate = (item: FormItem): RemoteFile => ({
    originalFilename: '装箱明细模板.xlsx',
    downloadUrl: this.eventsOf(item).onClick,
  });

  protected getFilePath(file: RemoteFile) {
    return templates.pathOf(file);
  }

  protected openFile(file: RemoteFile) {
    PluginList.openFile(this.getFilePath(file));
  }

  /**
   * Brings a file anew, as its owner may have changed it. A mere download does not open it on Android, whose users find
   * it in their folders; elsewhere they get it no other way.
   */
  protected download(file: RemoteFile, isDownload = false) {
    return this.run({
      reads: true,
      wait: isDownload ? '下载中' : '预览中',
      send: () =>
        pending(async (signal) => {
          const headers = { token: await getStorageToken(this.tokenKey) };
          const options = { headers, signal, onProgress: this.busy.progress };
          return doDownload(file.downloadUrl ?? '', this.getFilePath(file), options);
        }),
      done: (path) => `已下载到：${path}`,
      failed: (text) => `下载失败${text}`,
      then: () => (!isDownload || Platform.OS !== 'android') && this.openFile(file),
    });
  }

  // Sending

  protected override submit() {
    this.emptied = '';
    this.redraw();
    return super.submit();
  }

  /** The fields of a refused step are hidden, but sent. */
  protected override get sentItems() {
    return [...(this.isRefusal() ? this.blocksOf(this.subformFields) : []), ...this.content];
  }

  protected override send() {
    return this.doPost();
  }

  protected async doPost(): Promise<Outcome<Ending>> {
    const posted = await this.postDecision(this.posted);
    return posted.ok ? success(() => this.finish('操作成功')) : posted;
  }

  /** The values of the sub-form, as the service takes them. */
  protected get posted(): FieldValues {
    return this.formDataOf(this.subformFields).formData;
  }

  /** Tells that it is done, and goes back to a list that shows it. */
  protected async finish(words: string) {
    await this.tellDone(words, 1000);
    this.params.callback?.();
    this.goBack();
  }

  // Drawing

  protected toDetail(route: string = this.process.detail): void {
    const { templateId, rowData, nodeId, urls } = this;
    const { dropDownDataMap, userInfo, apiVer } = this.params;
    const params = {
      templateId,
      rowData,
      nodeId,
      urls,
      dropDownDataMap,
      userInfo,
      apiVer,
      apply_id: rowData.form?.id,
      formWhere: 'approval',
      callback: () => void this.busy.during(this.loading.reload()),
    };
    this.openModule(route, params);
  }

  protected override goBack(): void {
    const { listPageKey } = this.params;
    if (listPageKey) this.link.close(listPageKey);
    super.goBack();
  }

  protected override navBar(): NavBarProps {
    const { listPageKey, title } = this.params;
    return {
      title: listPageKey ? '发起流程' : this.currentNode.nodeName || title || '流程审核',
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.toDetail(),
    };
  }

  protected override renderBottomButton() {
    return this.hasNode && super.renderBottomButton();
  }
}
