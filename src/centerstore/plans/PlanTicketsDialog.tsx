import { Keyboard, StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { failure, success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { SubmitButton } from '@/ui/SubmitButton';
import type { PlanFile } from '../records';
import { uploadFile } from './planFiles';

interface Tickets {
  files: PlanFile[];
  /** Keeps the files with their plan. Without it they are only looked at. */
  save?(files: PlanFile[]): Promise<Outcome<unknown>>;
}

const width = 0.86 * screenWidth;

/** The shipping tickets of a plan. It stays open until every file of it has arrived and is kept. */
export class PlanTicketsDialog extends OpenedByRef<{ urls?: Urls }, Tickets> {
  show = (files: PlanFile[], save?: Tickets['save']) => this.open({ files, save });

  private keep(files: PlanFile[]) {
    this.setState(({ data }) => ({ data: data && { ...data, files } }));
  }

  private submit = ({ files, save }: Tickets) => {
    const { urls = {} } = this.props;
    Keyboard.dismiss();
    return this.run(
      {
        check: () => (!urls.uploadfileurl && '无上传地址！') || (!files.length && '请选择文件！'),
        wait: '图片上传中',
        upload: async () => success(await Promise.all(files.map((file) => uploadFile(file, urls)))),
        // Not reached where the user has left: the dialog may be open for another plan by now.
        send: async (uploaded) => {
          this.keep(files.map((file, index) => uploaded[index] ?? file));
          const arrived = uploaded.filter((file) => file !== undefined);
          if (!arrived.length) return failure('文件上传失败!');
          const saved = await save!(arrived);
          if (!saved.ok) return failure(`上传失败！${saved.text}`, saved);
          const lost = files.length - arrived.length;
          return lost ? failure(`${lost}个文件上传失败，请重试！`) : success(null);
        },
        done: '上传成功',
        then: this.close,
      },
      files,
    );
  };

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.leave} style={styles.layer}>
        {data && (
          <DialogBox title={data.save ? '选择图片' : '查看图片'} onCloseMark={this.leave} style={styles.box}>
            <AttachmentPicker
              imageArray={data.files}
              callback={(files) => this.keep(files as PlanFile[])}
              maxLength={9}
              column={3}
              width={width - 40}
              returnType="obj"
              showMenu
              hideAddText
              fileNameLable="originalFilename"
              disabled={!data.save}
            />
            {data.save && (
              <SubmitButton text="确定" onClick={() => void this.submit(data)} style={styles.submit} />
            )}
          </DialogBox>
        )}
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width, maxHeight: '80%' },
  submit: { width: 0.5 * screenWidth, marginTop: 10 },
});
