import { Component, type ReactNode } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { filterOptions } from '@/kit/options';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BelowBar } from '@/ui/pickers/BelowBar';
import { PopupSearchBox } from '@/ui/popups/PopupSearchBox';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Zone } from './priceFilter';

interface SearchListProps {
  data: Zone[];
  current?: Zone;
  onSelect(zone: Zone): void;
}

/** Chooses a price zone below the top bar. Typing narrows the list. */
export class SearchListModal extends Component<SearchListProps, { isOpen: boolean; searchKey: string }> {
  override state = { isOpen: false, searchKey: '' };

  /** Keeps what was typed, unlike `close`. */
  toggle = () => this.setState(({ isOpen }) => ({ isOpen: !isOpen }));

  close = () => this.setState({ isOpen: false, searchKey: '' });

  private renderZone = ({ item }: { item: Zone }) => (
    <Touch
      style={styles.row}
      onPress={() => {
        this.close();
        this.props.onSelect(item);
      }}
    >
      <Text numberOfLines={1} style={styles.name}>
        {item.areaname}
      </Text>
      {item === this.props.current && <IconFont name="gou" size={16} color={colours.blue} />}
    </Touch>
  );

  override render() {
    const { isOpen, searchKey } = this.state;
    const { data, current } = this.props;
    return (
      <BelowBar visible={isOpen && data.length > 0} onClose={this.close} onTapBeside={this.close} dim={0.4}>
        <Panel>
          <PopupSearchBox
            value={searchKey}
            placeholder="请输入关键字筛选"
            onChangeText={(typed) => this.setState({ searchKey: typed })}
            onSearch={() => undefined}
          />
          <FlatList
            data={filterOptions(data, searchKey, { label: 'areaname' })}
            extraData={current}
            keyExtractor={({ id }) => String(id)}
            renderItem={this.renderZone}
            keyboardShouldPersistTaps="handled"
          />
        </Panel>
      </BelowBar>
    );
  }
}

const Panel = ({ children }: { children: ReactNode }) => {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.panel, { minHeight: height / 3 - 30, maxHeight: (2 * height) / 3 - 30 }]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { backgroundColor: colours.white },
  row: {
    ...basestyle.item_space_between_row,
    height: 40,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  name: { ...text.body, flex: 1 },
});
