import { Component, createRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { colours } from '@/ui/colours';
import { isRemark, type ConfigClass } from '../ConfigClass';
import type { DoorConfig } from '../DoorConfig';
import { ClassBlock, type ClassPickers } from './ClassBlock';
import { ClassEntry } from './ClassEntry';
import { leftWidth } from './widths';

interface ConfigPanesProps {
  config: DoorConfig;
  pickers: ClassPickers;
}

/** Where a row of a pane lies. */
interface Place {
  y: number;
  height: number;
}

/** How long the right pane moves by itself after a tap on the left. */
const ride = 600;

/** The classes of a step on the left, what each offers on the right. Each pane follows the other. */
export class ConfigPanes extends Component<ConfigPanesProps, { selectedLeftItem: number }> {
  override state = { selectedLeftItem: 0 };
  private readonly left = createRef<ScrollView>();
  private readonly right = createRef<ScrollView>();
  private readonly entries: Place[] = [];
  private readonly heights: Place[] = [];
  private leftHeight = 0;
  private rideUntil = 0;

  private chooseLeftItem = (index: number) => {
    this.rideUntil = Date.now() + ride;
    this.setState({ selectedLeftItem: index });
    this.right.current?.scrollTo({ y: this.heights[index]?.y ?? 0 });
  };

  private onEntryLayout = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    this.entries[index] = nativeEvent.layout;
  };

  private onViewLayout = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    this.heights[index] = nativeEvent.layout;
  };

  private rightListScrolling = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (Date.now() < this.rideUntil) return;
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 2;
    // The last blocks never come to the top.
    const line = isAtEnd ? contentSize.height : contentOffset.y + 40;
    const current = Math.max(
      this.heights.findLastIndex(({ y }) => y <= line),
      0,
    );
    if (current === this.state.selectedLeftItem) return;
    this.setState({ selectedLeftItem: current });
    const { y = 0, height = 0 } = this.entries[current] ?? {};
    this.left.current?.scrollTo({ y: y - (this.leftHeight - height) / 2 });
  };

  private renderEntry = (row: ConfigClass, index: number) => (
    <ClassEntry
      key={row.order_column_name}
      row={row}
      remark={isRemark(row) ? this.props.config.remark : undefined}
      isCurrent={index === this.state.selectedLeftItem}
      index={index}
      chooseLeftItem={this.chooseLeftItem}
      onLayout={this.onEntryLayout}
    />
  );

  override render() {
    const { config, pickers } = this.props;
    return (
      <View style={styles.panes}>
        <ScrollView
          ref={this.left}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onLayout={({ nativeEvent }) => (this.leftHeight = nativeEvent.layout.height)}
          style={styles.left}
        >
          {config.rightData.map(this.renderEntry)}
        </ScrollView>
        <ScrollView
          ref={this.right}
          scrollEnabled={!config.busy.loadingWait}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={50}
          onScroll={this.rightListScrolling}
          style={styles.right}
        >
          {config.rightData.map((row, index) => (
            <View key={row.order_column_name} onLayout={(event) => this.onViewLayout(index, event)}>
              <ClassBlock
                row={row}
                config={config}
                pickers={pickers}
                remark={isRemark(row) ? config.remark : ''}
              />
            </View>
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row', borderTopWidth: 1, borderColor: colours.rule },
  left: { flexGrow: 0, width: leftWidth, backgroundColor: colours.lightBlue },
  right: { flex: 1, backgroundColor: colours.white },
});
