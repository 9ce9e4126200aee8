import { storeFile } from '@/base/tools/uploads';
import { needed } from '@/kit/needed';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { MediaItem } from '@/ui/media/mediaItem';
import { storeAttachment } from '@/ui/media/storeAttachment';
import { ownProducts } from '../library/ownProducts';
import type { MaterialParams, PublicityItem } from './materials';

interface Material {
  title: string;
  classid: string;
  piclist: MediaItem[];
  attachment_list: MediaItem[];
  content: string;
}

const missing = (title: string) => `请将${title}补充完整!`;

/** Adds a material, or changes one. */
export class PublicityEditor extends RowFormScreen<MaterialParams> {
  private readonly id = this.params.rowData?.id;
  override title = this.id === undefined ? '创建资料' : '编辑资料';
  protected override backend = ownProducts;
  private readonly material = this.loads<PublicityItem>(
    () => needed(this.api.get('getPublicizeDetail', { id: this.id })),
    { later: true },
  );
  protected override readonly entry = this.id === undefined ? undefined : this.material;

  form = this.rowForm<Material>(
    { title: '', classid: '', piclist: [], attachment_list: [], content: '' },
    () => [
      {
        kind: 'text',
        title: '资料名称',
        field: 'title',
        hint: '请输入资料名称',
        missing: missing('资料名称'),
        maxLength: 50,
      },
      {
        kind: 'choice',
        title: '产品分类',
        field: 'classid',
        missing: missing('产品分类'),
        options: this.params.extraInfo,
        label: 'name',
        keeps: 'id',
        chips: true,
      },
      {
        kind: 'files',
        title: '图片',
        field: 'piclist',
        note: '（说明：最多选9张）',
        required: false,
        max: 9,
        store: (picture) => storeFile(this.params.urls?.uploadcontent ?? '', picture, 'base64'),
        picker: { pickOption: { enableBase64: true } },
      },
      {
        kind: 'files',
        title: '附件',
        field: 'attachment_list',
        note: '（说明：最多选5个）',
        required: false,
        max: 5,
        store: (file, position) => storeAttachment(this.params.urls?.uploadfile, file, position, 'name'),
        picker: { fileType: 'all', label: 'url', fileNameLable: 'name', hideAddText: true },
      },
      {
        kind: 'text',
        title: '资料描述',
        field: 'content',
        hint: '请输入资料描述',
        missing: missing('资料描述'),
        multiline: true,
        maxLength: 500,
      },
    ],
  );

  private submit = this.sends(this.form, {
    wait: '正在提交…',
    send: (material) => this.api.post('addOrUpdatePublicize', { id: this.id, ...material, state: '' }),
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override opened() {
    const { title, classid, piclist, attachment_list, content } = this.material.data ?? {};
    this.form.restore({ title, classid: String(classid ?? ''), piclist, attachment_list, content });
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
