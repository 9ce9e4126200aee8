import { filePart } from '@/base/files/filePart';
import { isDataValid } from '@/base/isDataValid';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { mediaAddress, mediaName, type MediaItem } from '@/ui/media/mediaItem';
import { isVisa, type VisaParams, type VisaRecord, type VisaType } from './visa';

export interface AddVisaParams extends VisaParams {
  type: VisaType;
  /** The record to change or to look at; an empty one for a new one. */
  oldData: VisaRecord;
  code: '' | 'onlyRead';
  /** Called after every record that was saved. */
  reBack?(): void;
}

interface VisaForm {
  /** The id of a visa's category; of another kind the reason. */
  category: string;
  matters: string;
  money: string;
  files: MediaItem[];
}

const missing = '请录入完整信息';
const textRow = { kind: 'text', multiline: true, maxLength: 999, missing } as const;

/** Adds, changes or shows a visa, a deduction or a fine. */
export class AddVisa extends RowFormScreen<AddVisaParams> {
  protected override readOnly = this.params.code === 'onlyRead';
  private readonly isEdit = !this.readOnly && isDataValid(this.params.oldData.id);
  private readonly isVisa = isVisa(this.params.type);
  private readonly kind = this.isVisa ? '签证' : (this.params.type.typename ?? '');
  override title = this.readOnly ? `${this.kind}详情` : `${this.isEdit ? '编辑' : '添加'}${this.kind}`;
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  protected override form = this.rowForm<VisaForm>(this.start(), () => [
    this.categoryRow(),
    { ...textRow, title: `${this.kind}事项`, field: 'matters' },
    {
      kind: 'number',
      title: `${this.kind}金额`,
      field: 'money',
      decimals: 2,
      negative: true,
      hint: `请输入${this.kind}金额（元）`,
      missing,
    },
    {
      kind: 'files',
      title: '附件',
      field: 'files',
      max: 1,
      required: false,
      picker: { fileType: 'all', hideAddText: true, showTxt: '上传附件' },
    },
  ]);

  private start(): VisaForm {
    const { category, matters, money, make, filename } = this.params.oldData;
    const hasFile = isDataValid(make) || isDataValid(filename);
    const files = hasFile ? [{ url: make, originalFilename: filename }] : [];
    return {
      category: String(category ?? ''),
      matters: matters ?? '',
      money: String(money ?? ''),
      files,
    };
  }

  private categoryRow(): Row<VisaForm> {
    if (!this.isVisa) return { ...textRow, title: `${this.kind}原因`, field: 'category' };
    return {
      kind: 'choice',
      title: '签证类别',
      field: 'category',
      missing,
      options: this.params.type.leibie,
      label: 'name',
      keeps: 'id',
      text: this.params.oldData.name,
    };
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ files: [file], ...visa }) => {
      const { pjId: projectid, type, oldData } = this.params;
      const isStored = typeof file === 'object' && 'url' in file;
      const chosen = isStored ? '' : mediaAddress(file);
      return this.api.form(
        this.isEdit ? 'updateurl' : 'addurl',
        {
          ...visa,
          file: chosen && filePart(chosen, 'file'),
          fileName: chosen && mediaName(file),
          // The one before stays named beside a new one.
          imageUrl: (file && oldData.make) ?? '',
          id: oldData.id,
          type: type.typeid,
          projectid,
        },
        { path: { projectid } },
      );
    },
    done: '提交成功',
    then: () => {
      this.params.reBack?.();
      if (this.isEdit) this.back();
      else this.form.reset();
    },
  });

  protected override renderFooter() {
    return !this.readOnly && <CusBottomButton text={this.isEdit ? '确定' : '添加'} onClick={this.submit} />;
  }
}
