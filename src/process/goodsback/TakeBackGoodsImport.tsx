import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { FieldsPage } from '@/ui/FieldsPage';
import { mediaIcon, type MediaItem } from '@/ui/media/mediaItem';
import { ImageView, type FormItem, type WorkflowFile } from '@/workflow/parts';
import { GoodsPage } from './GoodsPage';
import type { GoodsReturn } from './goodsReturn';
import { TableUploadView } from './TableUploadView';

const isPicture = (file: MediaItem) => mediaIcon(file) === 'png';
const isTable = (file: MediaItem) => !isPicture(file);

/** The goods in a table of the user's own, with pictures. */
export class TakeBackGoodsImport extends GoodsPage {
  override title = `${this.isEdit ? '编辑—' : ''}表格导入`;
  protected override readonly field = this.params.fileField;

  protected override buildEvent(item: FormItem<GoodsReturn>) {
    item.notRequired = false;
    item.placeholder = '请上传表格';
    item.checkValue = () => this.files.some(isTable);
  }

  private get files() {
    return (this.form.wfReturnDetailsFile ?? []) as MediaItem[];
  }

  private take(files: MediaItem[]) {
    this.form.wfReturnDetailsFile = files as WorkflowFile[];
    this.markFilledIn();
    this.redraw();
  }

  protected override renderForm() {
    const tables = this.files.filter(isTable);
    const pictures = this.files.filter(isPicture);
    return (
      <>
        <FieldsPage>
          <View style={styles.card}>
            <TableUploadView
              title="上传表格"
              textTips="上传excel、文档等附件"
              content={tables}
              canDownload
              hasBottomLine={false}
              callback={(changed) => this.take([...changed, ...pictures])}
            />
          </View>
          <View style={styles.card}>
            <ImageView
              title="上传图片"
              subTitle="上传图片资源"
              notRequired
              fileTypeImg="picture"
              maxLength={9}
              hasBottomLine={false}
              content={pictures}
              onclick={(changed) => this.take([...tables, ...(changed as MediaItem[])])}
            />
          </View>
        </FieldsPage>
        {this.renderBottomButton()}
      </>
    );
  }
}

const styles = StyleSheet.create({ card: { ...basestyle.card, marginTop: 10, paddingHorizontal: 12 } });
