import { StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import type { PlanDifference } from '../types';
import { DifferenceView } from './DifferenceView';

/** Shows how goods differ from their shipping plan, and lets the user go on with them or not. */
export class ScanDifferenceModal extends OpenedByRef<{}, PlanDifference> {
  private onConfirm?: () => void;
  private onCancel?: () => void;

  /** Without `onConfirm` there is nothing to decide. */
  override open(difference?: PlanDifference | null, onConfirm?: () => void, onCancel?: () => void) {
    this.onConfirm = onConfirm;
    this.onCancel = onCancel;
    super.open(difference ?? {});
  }

  private get buttons() {
    const ok = { text: '确定', callback: this.onConfirm, style: styles.word, bgstyle: styles.ok };
    const cancel = { text: '取消', callback: this.onCancel, style: styles.word, bgstyle: styles.cancel };
    return this.onConfirm ? [cancel, ok] : [ok];
  }

  override render() {
    return (
      <OverlayModal visible={this.state.isVisible} style={styles.layer}>
        <DialogBox
          title="有差异!"
          buttons={this.buttons}
          onButton={this.answer}
          onCloseMark={() => this.answer({ callback: this.onCancel })}
          style={styles.box}
        >
          <View style={styles.content}>
            <Text style={styles.tip}>数据有差异，请确认</Text>
            <DifferenceView
              data={this.state.data}
              hideNumLine
              isModal
              delDataTextStyle={styles.missing}
              newDataTextStyle={styles.extra}
              delBlockTitleStyle={styles.missingTitle}
              newBlockTitleStyle={styles.extraTitle}
            />
          </View>
        </DialogBox>
      </OverlayModal>
    );
  }
}

const title = { marginBottom: 4, fontWeight: '500' } as const;

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 0.83 * screenWidth,
    minHeight: 0.5 * screenHeight,
    maxHeight: 0.65 * screenHeight,
    borderRadius: 4,
  },
  // It begins at the top of a box that is higher.
  content: { flexGrow: 1 },
  tip: {
    ...text.note,
    marginBottom: 10,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: colours.rule,
    textAlign: 'center',
  },
  word: { color: colours.white },
  ok: { backgroundColor: colours.blue },
  cancel: { backgroundColor: '#CAD6E1' },
  missing: { ...text.note, color: '#C49F9F' },
  extra: { ...text.note, color: '#BCCAD7' },
  missingTitle: { ...title, color: '#845A5A' },
  extraTitle: { ...title, color: '#949FB3' },
});
