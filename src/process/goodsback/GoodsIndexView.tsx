import { Component, createRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface GoodsIndexViewProps {
  /** The lines of goods, a tab each. */
  menus: readonly unknown[];
  locationToItem(index: number): void;
}

const tabWidth = 70;

/** A strip of tabs that leads through many goods, and tells which of them the user sees. */
export class GoodsIndexView extends Component<GoodsIndexViewProps, { index: number }> {
  override state = { index: 0 };
  private readonly strip = createRef<ScrollView>();

  selectIndex = (index: number) => {
    if (index === this.state.index) return;
    this.setState({ index });
    // The one before it stays in sight.
    this.strip.current?.scrollTo({ x: (index - 1) * tabWidth, animated: true });
  };

  private choose(index: number) {
    this.selectIndex(index);
    this.props.locationToItem(index);
  }

  override render() {
    const { menus } = this.props;
    const current = Math.min(this.state.index, menus.length - 1);
    return (
      <ScrollView ref={this.strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {menus.map((_, index) => (
          <Touch
            key={index}
            role="tab"
            aria-selected={index === current}
            onPress={() => this.choose(index)}
            style={[styles.tab, index === current && styles.chosen]}
          >
            <Text style={[text.value, styles.text, index === current && styles.chosenText]}>
              商品{index + 1}
            </Text>
          </Touch>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, height: 40, marginHorizontal: 10 },
  tab: { width: tabWidth, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  chosen: { backgroundColor: colours.white },
  text: { color: colours.white },
  chosenText: { color: colours.blue, fontWeight: 'bold' },
});
