import { createRef, Fragment, type ReactNode } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native';
import { screenHeight } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { failure, pending, success, type Failure, type Outcome } from '@/base/outcome';
import { getFileExtensionByPath, getFileIcon } from '@/base/tools/files';
import { listOf } from '@/kit/listOf';
import type { RemoteFile } from '@/kit/LocalFiles';
import { basestyle } from '@/ui/basestyle';
import { CommentBar } from './CommentBar';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Screen } from '@/ui/screen/Screen';
import { attachmentsIn, downloadZip } from '../attachments';
import { blocksOf } from '../blocks';
import { serviceOf, type WorkflowProcess } from '../process';
import { callWorkflow, loadTemplate, protocolOf } from '../protocol';
import type {
  FieldValues,
  InstanceForm,
  TaskHistoryEntry,
  WorkflowFile,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import { ApprovalProgressView } from './ApprovalProgressView';
import { BaseDetailLinearView } from './BaseDetailLinearView';
import { DetailCard } from './DetailCard';
import { DetailFieldView } from './DetailFieldView';
import { detailBlock, displayItem, isShown, type DetailBlock, type DisplayItem } from './displayItem';

type FieldMap = NonNullable<WorkflowParams['dropDownDataMap']>;

interface DetailLook {
  /** Of every card. */
  blockStyle?: StyleProp<ViewStyle>;
  /** Of the page, over the colour of the status. */
  bgColor?: string;
  labelWidth?: number;
  navBgColor?: string;
}

export interface DetailParams extends WorkflowParams, DetailLook {
  /** Loads the application anew before it is shown. */
  requestDetail?: boolean;
  /** Its map goes before `dropDownDataMap`. */
  item?: { dataFileds?: FieldMap };
  /** Shown after the fields of the template. */
  AppendOtherFields?: WorkflowTemplateField[];
  /** Stands above the cards. */
  renderTopContent?: ReactNode;
}

/**
 * An application as everybody may read it: its values in cards, its history, comments.
 *
 * The details of processes extend it. Mostly they change items in `buildObj`, draw cards of their own in
 * `renderBlockViews`, and set `title`, `OtherSetting` or `AppendOtherFields`.
 */
export class WorkflowDetailView<
  Form extends InstanceForm = InstanceForm,
  Params extends DetailParams = DetailParams,
  State = {},
> extends Screen<Params, State> {
  override title = this.params.title || '详情';
  /** Whose token its calls carry, and where its files lie. Without it they are those of the workflow service. */
  protected readonly process?: WorkflowProcess;
  protected readonly templateId = this.params.templateId ?? '0';
  protected readonly urls = this.params.urls ?? {};
  /** The fields of each template. Openers share theirs. */
  protected readonly dropDownDataMap: FieldMap =
    this.params.item?.dataFileds ?? this.params.dropDownDataMap ?? {};
  /** The kinds of `showOrHide` that it shows. */
  protected readonly shownKinds: readonly number[] = [0, 4];
  /** Stands where a value is missing. */
  protected readonly emptyText: string = '';
  /** Loads the application anew before it is shown. */
  protected readonly requestDetail: boolean = Boolean(this.params.requestDetail);
  protected AppendOtherFields = this.params.AppendOtherFields ?? [];
  protected OtherSetting: DetailLook = this.params;

  protected data = (this.params.rowData ?? {}) as WorkflowInstanceRow<Form>;
  protected readonly instanceId = this.detailData.id ?? '';

  protected readonly formBlock = this.loads<DetailBlock[]>(() => pending(() => this.loadBlocks()), {
    isEmpty: () => false,
  });
  protected readonly logData = this.loads<TaskHistoryEntry[]>(() => this.getTaskHistory(), {
    isEmpty: () => false,
    later: true,
  });

  /** What the user types. The page stands still meanwhile. */
  protected comment = '';
  private readonly commentInput = createRef<TextInput>();
  private readonly viewer = createRef<ImageViewer>();
  /** Where the zips lie that were fetched since the screen opened, by the keys of their files. */
  private readonly isExistFileAll: Record<string, string> = {};

  /** The values of the application. */
  protected get detailData(): Form {
    return this.data.form ?? ({} as Form);
  }

  /** A local template takes no steps. */
  protected get hasHistory() {
    return !String(this.templateId).startsWith('local');
  }

  protected get currentNode(): WorkflowNode {
    return this.data.currentNode ?? {};
  }

  protected override get calledAs() {
    return serviceOf(this.process);
  }

  private get protocol() {
    return protocolOf(this.process, this.urls, this.params.apiVer);
  }

  /** Brings the application and the fields of its template, and makes the cards. */
  protected async loadBlocks(): Promise<Outcome<DetailBlock[]>> {
    const failed = ({ text }: Failure) => failure(`获取详情数据失败！${text}`);
    if (this.requestDetail) {
      const detail = await this.getDetail();
      if (!detail.ok) return failed(detail);
      if (!Object.keys(detail.data ?? {}).length) return failure('该申请不存在或已被删除');
      this.data = detail.data!;
    }
    const fields = await this.getFieldData();
    return fields.ok ? success(this.setFieldData(listOf(fields.data))) : failed(fields);
  }

  protected getDetail(): Promise<Outcome<WorkflowInstanceRow<Form> | null>> {
    const { templateId, instanceId, currentNode } = this;
    return callWorkflow(this.protocol, 'detail', {
      query: { templateId, instanceId },
      data: { templateId, instanceId, currentNodeId: currentNode.nodeId },
    });
  }

  /** The fields of the template, as the opener loaded them or else from the service. */
  protected async getFieldData(): Promise<Outcome<WorkflowTemplateField[]>> {
    const known = this.dropDownDataMap[this.templateId];
    return known ? success(known) : this.getField();
  }

  protected async getField() {
    const fields = await loadTemplate(this.protocol, this.templateId, this.instanceId);
    if (fields.ok) this.dropDownDataMap[this.templateId] = fields.data;
    return fields;
  }

  /** Makes the cards, and goes on to the history. */
  protected setFieldData(fields: WorkflowTemplateField[]) {
    if (this.hasHistory) void this.getLog();
    return this.reduceFieldsBlock([...fields, ...this.AppendOtherFields]);
  }

  protected getLog() {
    return this.logData.reload();
  }

  protected getTaskHistory() {
    const { templateId, instanceId, currentNode } = this;
    return callWorkflow<TaskHistoryEntry[]>(this.protocol, 'history', {
      query: { templateId, instanceId, nodeId: currentNode.nodeId },
      data: { templateId, instanceId },
    });
  }

  protected reduceFieldsBlock(fields: WorkflowTemplateField[]): DetailBlock[] {
    return blocksOf(fields, (field) => this.buildShown(field, this.detailData as FieldValues)).map(
      detailBlock,
    );
  }

  private buildShown = (field: WorkflowTemplateField, values: FieldValues) =>
    // The opener goes on using its fields, whatever a process changes in `buildObj`.
    isShown(field, this.shownKinds) ? this.buildObj({ ...field }, values) : undefined;

  /** What is shown of a field, or of a column of a list box, whose row then is `values`. Nothing leaves it out. */
  protected buildObj(field: WorkflowTemplateField, values: FieldValues): DisplayItem | undefined {
    const item = displayItem(field, values);
    return item.content === '' ? { ...item, content: this.emptyText } : item;
  }

  protected override get isUnsent() {
    return super.isUnsent || Boolean(this.comment.trim());
  }

  protected changeValue(value: string, key: 'comment') {
    this[key] = value;
  }

  protected toComment() {
    Keyboard.dismiss();
    if (!this.comment.trim()) return this.tell('请输入评论内容！');
    void this.doPost();
  }

  protected doPost() {
    const { templateId, instanceId, currentNode, comment } = this;
    const step = { templateId, instanceId, currentNodeId: currentNode.nodeId ?? null };
    return this.run({
      wait: '',
      send: () =>
        callWorkflow(this.protocol, 'comment', {
          body: { ...step, commentText: comment },
          data: { ...step, checkParamDTO: { remark: comment } },
        }),
      done: '操作成功',
      then: () => {
        this.changeValue('', 'comment');
        this.commentInput.current?.clear();
        return this.busy.during(this.getLog(), '');
      },
      unanswered: () => this.checkOutcome(this.logData),
    });
  }

  protected getFilePath(file: RemoteFile) {
    return attachmentsIn(this.process?.folder).pathOf(file);
  }

  /** Opens a zip of all these files. The same `key` does not load it again. */
  protected async toDownloadAll(files: WorkflowFile[] | null | undefined, key: string, prefix = '') {
    const { createUser, createTime } = this.detailData;
    const originalFilename = `${prefix}${createUser || ''}_${createTime || ''}_files_all.zip`;
    const open = (path: string) => this.openFile({ originalFilename }, path);
    const known = this.isExistFileAll[key];
    if (known) return open(known);
    await this.run({
      reads: true,
      check: () => !listOf(files).length && '没有文件需要下载',
      wait: '下载中',
      send: () =>
        downloadZip(this.protocol.urls.imgdownloadAll, listOf(files), originalFilename, {
          folder: this.process?.folder,
          onProgress: this.busy.progress,
        }),
      done: '下载成功',
      failed: (text) => `下载失败${text}`,
      then: (path) => {
        this.isExistFileAll[key] = path;
        open(path);
      },
    });
  }

  private downloadAll = (files: WorkflowFile[]) =>
    void this.toDownloadAll(files, files.map(({ fileId }) => fileId).join());

  /** Opens a copy on this phone. */
  protected openFile(
    file: RemoteFile,
    path = this.getFilePath(file),
    extension = getFileExtensionByPath(file.originalFilename ?? path),
  ) {
    if (getFileIcon(`.${extension}`) === 'png') this.viewer.current?.open([`file://${path}`]);
    else PluginList.openFile(path, extension);
  }

  protected renderTopContent(): ReactNode {
    return this.params.renderTopContent;
  }

  protected renderBlockViews(block: DetailBlock, _index: number): ReactNode {
    const { views, blockType, blockTitle, subBlockTitle, style, showCondition } = block;
    if (!views.length || (showCondition && !showCondition(this.detailData as FieldValues))) return null;
    const { blockStyle, labelWidth } = this.OtherSetting;
    const fields = views.map((view, position) => (
      <DetailFieldView
        key={position}
        field={view}
        detailData={this.detailData}
        labelWidth={labelWidth}
        blockStyle={blockStyle}
        folder={this.process?.folder}
        downloadAll={this.downloadAll}
        buildColumn={this.buildShown}
      />
    ));
    // Each row of a list box is a card of its own.
    if (blockType === 'listBox') return fields;
    return (
      <DetailCard {...{ blockTitle, subBlockTitle }} style={[blockStyle, style]}>
        {fields}
      </DetailCard>
    );
  }

  protected renderLog(): ReactNode {
    if (!this.hasHistory) return null;
    return (
      <DetailCard style={this.OtherSetting.blockStyle}>
        {this.renderLoadable(this.logData, () => (
          <ApprovalProgressView data={this.logData.data} />
        ))}
      </DetailCard>
    );
  }

  protected renderCommentInput(): ReactNode {
    return (
      <CommentBar
        ref={this.commentInput}
        onChangeText={(text) => this.changeValue(text, 'comment')}
        onSend={() => this.toComment()}
      />
    );
  }

  protected override renderContent() {
    const { phase, data: blocks } = this.formBlock;
    const canComment = phase === 'ready' && this.data.operateList?.includes('comment');
    return (
      <>
        <ScrollView
          contentContainerStyle={[styles.page, !canComment && basestyle.bottomPadding]}
          keyboardShouldPersistTaps="handled"
        >
          {this.renderTopContent()}
          {phase === 'ready' ? (
            <>
              {blocks!.map((block, index) => (
                <Fragment key={index}>{this.renderBlockViews(block, index)}</Fragment>
              ))}
              {this.renderLog()}
            </>
          ) : (
            <DetailCard style={styles.waiting}>{this.renderLoadable(this.formBlock, () => null)}</DetailCard>
          )}
        </ScrollView>
        {canComment && this.renderCommentInput()}
      </>
    );
  }

  protected override navBar() {
    return { backgroundColor: this.OtherSetting.navBgColor ?? 'transparent' };
  }

  protected override pageStyle() {
    return { backgroundColor: this.OtherSetting.bgColor ?? 'transparent' };
  }

  override render() {
    return (
      <BaseDetailLinearView status={this.detailData.status}>
        {super.render()}
        <ImageViewer ref={this.viewer} coverScreen />
      </BaseDetailLinearView>
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingVertical: 4 },
  waiting: { minHeight: 0.8 * screenHeight },
});
