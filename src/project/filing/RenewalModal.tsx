import { Keyboard, StyleSheet, Text } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { ChipSelectList } from '@/ui/pickers/ChipSelectList';
import { text } from '@/ui/text';
import { filingService, tokenInPath, type ProjectReportRecord, type ReportOption } from './filing';

interface Renewal {
  id: ProjectReportRecord['report_id'];
  /** Called once it is renewed. */
  callback(): void;
  progress?: ReportOption;
}

interface RenewalModalProps {
  urls?: Urls;
  progressData: ReportOption[];
}

/** Renews a filing before it expires: the user says how far the project has come. */
export class RenewalModal extends OpenedByRef<RenewalModalProps, Renewal> {
  protected override backend = filingService;

  show = (id: Renewal['id'], callback: Renewal['callback']) => this.open({ id, callback });

  private renew = ({ id, callback, progress }: Renewal) => {
    if (!progress) return;
    Keyboard.dismiss();
    void this.run({
      ask: {
        title: '续期',
        text: '是否确认续期？',
        ok: { text: '确定', color: colours.white, backgroundColor: colours.blue },
      },
      wait: '',
      send: () => this.api.post('renewalUrl', { id, project_progress: progress.id }, tokenInPath),
      then: () => {
        this.close();
        callback();
      },
    });
  };

  override render() {
    const { isVisible, data } = this.state;
    const color = data?.progress ? AppColor : colours.hint;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.leave} style={styles.layer}>
        {data && (
          <DialogBox
            title="续期"
            onCloseMark={this.leave}
            buttons={[
              { text: '取消', callback: this.leave },
              { text: '确定续期', style: { color }, callback: () => this.renew(data) },
            ]}
            onButton={(button) => this.answer({ ...button, notClose: true })}
            style={styles.box}
          >
            <Text style={styles.hint}>请选择工程进度</Text>
            <ChipSelectList
              data={this.props.progressData}
              selectValue={data.progress}
              onclick={(progress) => this.open({ ...data, progress })}
            />
          </DialogBox>
        )}
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.8 * screenWidth, maxHeight: 0.6 * screenHeight },
  hint: { ...text.label, marginBottom: 10 },
});
