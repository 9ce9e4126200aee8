import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { Countdown } from '@/kit/Countdown';
import { pause } from '@/kit/pause';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import type { PlanTipItem } from '../records';

interface Tips {
  items: PlanTipItem[];
  done(): void;
}

/** Time for the dialog to go before another one comes. */
const fading = 600;

/** Tells the user something in passing: it closes by itself. */
export class TipsPopu extends OpenedByRef<{}, Tips> {
  private readonly countdown = this.uses(new Countdown());

  /** Comes back once the tips are gone. */
  async show(items: PlanTipItem[]) {
    await new Promise<void>((done) => {
      this.open({ items, done });
      this.countdown.start(5);
    });
    await pause(fading);
  }

  private end = () => {
    const { isVisible, data } = this.state;
    if (!isVisible) return;
    this.close();
    data?.done();
  };

  override componentDidUpdate() {
    if (!this.countdown.timeOut) this.end();
  }

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={() => {}} style={styles.layer}>
        <DialogBox title="提示" onCloseMark={this.end} style={styles.box}>
          <Text style={[text.note, styles.count]}>{`${this.countdown.timeOut}秒后自动关闭`}</Text>
          {data?.items.map(({ title, text: words, lineHeight }, index) => (
            <View key={index} style={styles.tip}>
              <Text style={text.heading}>{title}</Text>
              <Text style={[text.label, lineHeight ? { lineHeight } : null]}>{words}</Text>
            </View>
          ))}
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.84 * screenWidth, maxHeight: '70%' },
  count: { color: colours.faint, textAlign: 'right' },
  tip: { gap: 2, marginTop: 10 },
});
