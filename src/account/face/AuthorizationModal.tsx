/*
 * Shows a web page over the whole screen, under a bar with its title and a close button. `show`
 * puts the document and the optional callback into one piece of data, which `render` reads from
 * the state. The close button and the system's back both end in `leave`.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { navTop, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { WebPage } from '@/ui/web/WebPage';

interface Document {
  title?: string;
  url: string;
}

/** A document to read over the whole screen. */
export class AuthorizationModal extends OpenedByRef<{}, Document & { closed?(answer: 1): void }> {
  /**
   * The callback travels with the document, so each opening brings its own, and an opening without
   * one sets it to undefined.
   */
  show = (document: Document, closed?: (answer: 1) => void) => this.open({ ...document, closed });

  /**
   * `closed` is looked up only when the answer is given, and nothing is called where `show` got no
   * callback.
   */
  protected override leave = () => this.answer({ callback: () => this.state.data?.closed?.(1) });

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} animationType="slide" onRequestClose={this.leave}>
        <View style={styles.page}>
          <View style={styles.header}>
            <Touch onPress={this.leave} style={styles.close} aria-label="关闭">
              <IconFont name="guanbi" color={colours.label} size={Size(20)} />
            </Touch>
            <Text style={styles.title}>{data?.title ?? '提示'}</Text>
            <View style={styles.close} />
          </View>
          {data && (
            <WebPage
              source={{ uri: data.url }}
              startInLoadingState
              renderLoading={() => <ActivityIndicator color={colours.blue} style={StyleSheet.absoluteFill} />}
            />
          )}
        </View>
      </OverlayModal>
    );
  }
}

/**
 * `close` is used twice in the header: around the button, and for an empty box on the right. Both
 * are 48 wide, so the title stays in the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: navTop, backgroundColor: colours.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  title: text.heading,
});
