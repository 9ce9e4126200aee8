import { StyleSheet, View } from 'react-native';
import { disk } from '@/base/files/disk';
import { decoded, getFileNameByPath } from '@/base/files/localPath';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { failure, success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { spendTap } from '@/base/taps';
import { checkPrice } from '@/base/tools/checks';
import { today } from '@/base/tools/days';
import { postImageList } from '@/base/tools/uploads';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { LocalFiles } from '@/kit/LocalFiles';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { finishedNumber } from '@/ui/form/numbers';
import { FileChooser } from '@/ui/media/FileChooser';
import { ASListRow } from '@/ui/rows/ASListRow';
import { FormScreen } from '@/ui/screen/FormScreen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { FileComponent } from './FileComponent';
import {
  formatTopHeader,
  isAudited,
  type PaymentAuth,
  type PaymentFile,
  type PaymentRecord,
} from './payment';
import { TopTableView } from './TopTableView';

export interface PaymentManageDetailParams {
  urls?: Urls;
  /** The row of the table, and its columns. */
  rowData: TableRow;
  header?: TableColumn[];
  pjName?: string;
  auth?: PaymentAuth;
  /** Called after every save. */
  refreshCallback?(): void;
}

const documents = [
  { field: 'fileList', name: '签字资料', title: '上传签字资料', status: 'auditStatus' },
  {
    field: 'settlementFileList',
    name: '结算资料',
    title: '上传结算书资料',
    status: 'settlementAuditStatus',
  },
] as const;
type FileField = (typeof documents)[number]['field'];

const copies = new LocalFiles('款项资料');

/** A payment request: how much was signed for, and the documents that prove it. */
export class PaymentManageDetail extends FormScreen<PaymentManageDetailParams, { isEditing: boolean }> {
  override title = '款项详情';
  override state = { isEditing: false };
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  private readonly record = this.loads<PaymentRecord>(() =>
    this.api.get('detailUrl', { id: this.params.rowData.id }, tokenInQuery),
  );
  protected readonly form = this.fields<PaymentRecord>({});

  private get shownRecord(): PaymentRecord {
    return (this.state.isEditing ? this.form.values : this.record.data) ?? {};
  }

  private edit = () => {
    const record: PaymentRecord = this.record.data ?? {};
    const files = Object.fromEntries(documents.map(({ field }) => [field, listOf(record[field])]));
    this.form.reset({ ...record, ...files });
    this.setState({ isEditing: true });
  };
  private cancel = () => {
    this.form.reset();
    this.setState({ isEditing: false });
  };

  protected override navBar() {
    return this.state.isEditing
      ? { rightIconName: 'r-cancel' as const, onRightButtonPress: this.cancel }
      : {};
  }

  private chooseFile = (field: FileField) =>
    FileChooser.Show({
      onDone: async (uri) => {
        const file = {
          uri,
          originalFilename: decoded(getFileNameByPath(uri)),
          fileSize: (await disk.info(uri))?.size,
        };
        this.form.set({ [field]: [...(this.form.values[field] ?? []), file] });
      },
    });

  private removeFile = (field: FileField, file: PaymentFile) => {
    // The next one moves under the finger.
    spendTap();
    this.form.set({ [field]: this.form.values[field]?.filter((other: PaymentFile) => other !== file) });
  };

  private download = (file: PaymentFile) =>
    this.run({
      reads: true,
      wait: '下载中',
      send: () => copies.fetch(file, { onProgress: this.busy.progress }),
      then: (path) => PluginList.openFile(path),
    });

  /** The documents of each kind in one request. Those that arrived are kept as such, whatever becomes of the others. */
  private upload = async (): Promise<Outcome<PaymentRecord>> => {
    for (const { field, name } of documents) {
      const files = this.form.values[field] ?? [];
      const stored = await postImageList(this.endpoints?.uploadfileurl ?? '', files);
      if (!stored.ok) return failure(`${name}上传失败！${stored.text}`);
      this.form.set({ [field]: stored.data });
    }
    return success(this.form.values);
  };

  private submit = this.sends(this.form, {
    check: ({ signAmount }) => !isDataValid(signAmount) && '请输入签字金额',
    wait: '上传中',
    upload: this.upload,
    send: async (record) => {
      this.busy.show('提交中');
      const saved = await this.api.post(
        'updateUrl',
        { ...record, signAmount: finishedNumber(String(record.signAmount)) },
        { ...tokenInQuery, header: { method: 'put' } },
      );
      return saved.ok ? saved : failure(`保存失败！${saved.text}`, saved);
    },
    then: (_, record) => {
      this.record.set(record);
      this.setState({ isEditing: false });
      this.params.refreshCallback?.();
      return this.busy.during(this.record.reload(), '');
    },
  });

  private renderAmounts() {
    const { signAmount = '', signAmountTime, auditRemark, settlementAuditRemark } = this.shownRecord;
    const { isEditing } = this.state;
    const amount = String(signAmount ?? '');
    return (
      <View style={styles.amounts}>
        {isEditing ? (
          <ASListRow
            title="签字金额(元)"
            showType="input"
            content={amount}
            value={amount}
            placeholder="请输入签字金额(元)"
            keyboardType="decimal-pad"
            onChangeText={(typed) => this.form.set({ signAmount: checkPrice(typed, amount) })}
          />
        ) : (
          <ASListRow title="签字金额(元)" content={amount} />
        )}
        <ASListRow title="请款签字完成时间" content={signAmountTime || (isEditing ? today() : '')} />
        {isDataValid(auditRemark) && <ASListRow title="签字审核备注" content={auditRemark} />}
        {isDataValid(settlementAuditRemark) && (
          <ASListRow title="结算书审核备注" content={settlementAuditRemark} />
        )}
      </View>
    );
  }

  protected override renderFields() {
    return this.renderLoadable(this.record, () => {
      const { shownRecord } = this;
      const mayDownload = Number(this.params.auth?.isAttachmentDownload) === 1;
      return (
        <>
          <TopTableView headerData={formatTopHeader(this.params.header, shownRecord)} />
          {this.renderAmounts()}
          {documents.map(({ field, title, status }) => (
            <FileComponent
              key={field}
              title={title}
              editable={this.state.isEditing && !isAudited(shownRecord[status])}
              files={shownRecord[field]}
              chooseFile={() => this.chooseFile(field)}
              hasFilesRemark={field === 'fileList'}
              filesRemark={shownRecord.dataRemark}
              changeRemark={(dataRemark) => this.form.set({ dataRemark })}
              onDownloadFile={mayDownload ? this.download : undefined}
              onDelFileItem={(file) => this.removeFile(field, file)}
            />
          ))}
        </>
      );
    });
  }

  protected override renderFooter() {
    if (this.record.phase !== 'ready' || !isDataValid(this.endpoints?.updateUrl)) return null;
    const { isEditing } = this.state;
    return (
      <CusBottomButton
        // A button of its own: the second half of a double tap on one is none on the other.
        key={String(isEditing)}
        text={isEditing ? '保存' : '编辑'}
        onPress={isEditing ? () => void this.submit() : this.edit}
      />
    );
  }
}

const styles = StyleSheet.create({ amounts: { marginBottom: 8 } });
