import { Component, createRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { basestyle } from './basestyle';
import { measure } from './overlay/measure';

/** The page that the fields of a form scroll on. It finds the way to any of them. */
export class FieldsPage extends Component<ScrollViewProps, { scrolls: boolean }> {
  override state = { scrolls: true };
  private readonly page = createRef<ScrollView>();
  /** How far the fields are scrolled. */
  private offset = 0;

  /** Scrolls to a field that can't be seen, with room below it for the keyboard. */
  async reveal(field: View) {
    const page = this.page.current;
    if (!page) return;
    const { top, height } = await measure(field);
    const shown = await measure(page as unknown as View);
    if (top >= shown.top && top + height <= shown.top + shown.height) return;
    page.scrollTo({ y: this.offset + top - shown.top - 0.1 * shown.height, animated: true });
  }

  scrollToTop = () => this.page.current?.scrollTo({ y: 0, animated: false });

  /** It must not scroll while the user drags something on it. */
  letScroll = (scrolls: boolean) => this.setState({ scrolls });

  override render() {
    return (
      <ScrollView
        {...this.props}
        scrollEnabled={this.state.scrolls}
        ref={this.page}
        onScroll={({ nativeEvent }) => (this.offset = nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
        style={basestyle.scrollview}
        keyboardShouldPersistTaps="handled"
      />
    );
  }
}
