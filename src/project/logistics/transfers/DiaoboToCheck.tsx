import { failure, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { isBase64Img } from '@/base/tools/files';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { MediaItem } from '@/ui/media/mediaItem';

export interface DiaoboToCheckParams {
  urls?: Urls;
  /** What is still ticked: somebody else may accept some of it meanwhile. */
  batches(): string[];
  /** Loads the list again. These were accepted. */
  refresh?(accepted: string[]): void;
}

/** Accepts batches of transferred goods, with photos of the shipping list that came with them. */
export class DiaoboToCheck extends RowFormScreen<DiaoboToCheckParams> {
  override title = '验收';
  protected override backend = 'project' as const;

  protected override form = this.rowForm<{ photos: MediaItem[] }>({ photos: [] }, () => [
    {
      kind: 'files',
      title: '上传发货清单',
      note: '（最多可上传9张)',
      field: 'photos',
      missing: '请选择至少一张图片',
      max: 9,
      store: this.upload,
      picker: { pickOption: { enableBase64: true } },
    },
  ]);

  private upload = async (photo: unknown) => {
    if (!isBase64Img(photo)) return success(photo as MediaItem);
    const address = { token: { query: 'token' }, query: { token_from: 'progdoor' } };
    const sent = await this.api.post<{ url?: string } | null>('uploadImgUrl', { data: photo }, address);
    return sent.ok ? success(sent.data?.url ?? '') : failure(`图片上传失败:${sent.text}`);
  };

  private doSubmit = this.sends(this.form, {
    check: () => !this.params.batches().length && '所选条目已验收',
    wait: '图片上传中...',
    send: ({ photos }) => {
      this.busy.show('数据上传中...');
      const batch = this.params.batches();
      const data = { batch, check_image_src: photos };
      return this.api.post('isCheckgoods', { data }, { path: { batch: batch.join() } });
    },
    done: '上传成功',
    then: () => {
      this.backTo('diaoboList');
      this.params.refresh?.(this.params.batches());
    },
    otherwise: () => this.params.refresh?.([]),
  });

  protected override renderFooter() {
    return <CusBottomButton text="验收" onClick={this.doSubmit} />;
  }
}
