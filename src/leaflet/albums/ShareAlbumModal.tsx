/*
 * Slides up a sheet with one button for each entry of `shareTypes` and hands the type behind the
 * tapped button to the function that open() was given. That function travels as the `data` of the
 * modal's state, so each opening brings its own. A tap goes through answer(), while closing the
 * overlay goes through close() with no type chosen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AlbumShareType } from './records';
import { shareTypes } from './sharing';

type OnChosen = (type: AlbumShareType) => void;

/** Lets the user choose how the receiver of an album reads it. */
export class ShareAlbumModal extends OpenedByRef<{}, OnChosen> {
  /**
   * The argument is required here, so a caller can't open the sheet without saying what follows a
   * choice.
   */
  override open(onChosen: OnChosen) {
    super.open(onChosen);
  }

  override render() {
    // The function is read at render and called as the callback of answer(), not directly by the
    // press; the optional call covers a state that holds none.
    const { isVisible, data: onChosen } = this.state;
    return (
      <OverlayModal visible={isVisible} onClose={this.close} animationType="slide" style={styles.layer}>
        <View style={[styles.sheet, basestyle.bottomPadding]}>
          <Text style={styles.caption}>选择分享模式</Text>
          <View style={basestyle.row}>
            {shareTypes.map(({ type, title, glyph }) => (
              <Touch
                key={type}
                onPress={() => this.answer({ callback: () => onChosen?.(type) })}
                style={styles.option}
              >
                <IconFont name={glyph} size={Size(40)} color={colours.blue} />
                <Text style={text.body}>{title}</Text>
              </Touch>
            ))}
          </View>
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 10, borderTopRightRadius: 10, backgroundColor: colours.white },
  caption: { ...text.heading, paddingVertical: 14, textAlign: 'center' },
  option: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 18 },
});
