import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS, Size } from '@/base/constStr';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { OpenedByRef } from '../overlay/OpenedByRef';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { text } from '../text';

export interface SourceQuestion {
  title: string;
  sources: { text: string; choose(): void }[];
  cancelText: string;
}

/** An iPhone opens no window of its own while ours is closing. */
const closing = isIOS ? 400 : 0;

class SourceSheet extends OpenedByRef<{}, SourceQuestion> {
  choose = (question: SourceQuestion) => this.open(question);

  private renderRow = (text: string, choose = () => {}) => (
    <Touch
      key={text}
      style={styles.row}
      onPress={() => this.answer({ callback: () => void setTimeout(choose, closing) })}
    >
      <Text style={styles.text}>{text}</Text>
    </Touch>
  );

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} animationType="slide" onClose={this.close} style={styles.layer}>
        <View style={[styles.sheet, basestyle.bottomPadding0]}>
          <Text style={styles.title}>{data?.title}</Text>
          {data?.sources.map(({ text, choose }) => this.renderRow(text, choose))}
          <View style={styles.gap} />
          {this.renderRow(data?.cancelText ?? '')}
        </View>
      </OverlayModal>
    );
  }
}

const sheet = createRef<SourceSheet>();

/** The sheet behind `askSource`. The root draws it once. */
export const SourceHost = () => <SourceSheet ref={sheet} />;

/** Asks where a picture shall come from. The user may leave without an answer. */
export const askSource = (question: SourceQuestion) => sheet.current?.choose(question);

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colours.white },
  title: { ...text.label, paddingVertical: 14, textAlign: 'center' },
  row: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  text: { color: colours.ink, fontSize: Size(17) },
  gap: { height: 8, backgroundColor: colours.tint },
});
