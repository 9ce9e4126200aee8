import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { Countdown } from '@/kit/Countdown';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';

export interface TimedNotice {
  content?: string;
  /** After so many seconds it closes by itself. */
  showtime?: number | string;
  /** 1: the user may close it. */
  manual?: number | string;
}

/** A notice of the server, which closes by a button or after a while. */
export class TimedNoticeModal extends OpenedByRef<{}, TimedNotice> {
  private readonly countdown = this.uses(new Countdown());

  override componentDidMount() {
    super.componentDidMount();
    this.countdown.subscribe(() => this.countdown.timeOut === 0 && this.close());
  }

  show = (notice: TimedNotice) => {
    this.open(notice);
    const seconds = Math.floor(Number(notice.showtime));
    if (seconds > 0) this.countdown.start(seconds);
  };

  override render() {
    const { isVisible, data } = this.state;
    const { timeOut } = this.countdown;
    // Nobody may be left with a notice that nothing closes.
    const mayClose = String(data?.manual) === '1' || !(Number(data?.showtime) >= 1);
    return (
      <OverlayModal visible={isVisible} onRequestClose={() => undefined} style={styles.layer}>
        <View style={styles.place}>
          <DialogBox
            title="提示"
            buttons={mayClose ? [{ text: '关闭' }] : []}
            onButton={() => this.answer({})}
            style={styles.box}
          >
            <Text style={styles.content}>{data?.content}</Text>
          </DialogBox>
          {timeOut > 0 && <Text style={styles.seconds}>{timeOut}s</Text>}
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  place: { width: screenWidth - 100, maxHeight: '80%' },
  box: { width: '100%' },
  content: text.body,
  seconds: {
    ...text.tag,
    position: 'absolute',
    top: 14,
    right: 12,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colours.blue,
  },
});
