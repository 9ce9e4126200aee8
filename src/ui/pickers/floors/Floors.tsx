import { useEffect, useRef } from 'react';
import {
  FlatList,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../../colours';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';
import { text } from '../../text';

/** A node as the server sends it; its text and children lie under names that the caller gives. */
export type FloorNode = Record<string, any>;

const rowHeight = 28;

interface FloorProps {
  nodes: FloorNode[];
  /** The position of the chosen node; -1 for none. */
  chosen: number;
  width: number;
  maxWidth: number;
  label: string;
  childLabel: string;
  itemStyle?: StyleProp<ViewStyle>;
  onChoose(node: FloorNode): void;
}

interface FloorsProps extends Omit<FloorProps, 'nodes' | 'chosen' | 'width' | 'maxWidth' | 'onChoose'> {
  floors: FloorNode[][];
  /** The chosen position of each floor. */
  chosen: number[];
  minWidth?: number;
  onChoose(node: FloorNode, floor: number): void;
}

/** The floors of a tree side by side, each to the right of the node that it belongs to. */
export const Floors = ({ floors, chosen, minWidth, onChoose, ...rest }: FloorsProps) => {
  const { width } = useWindowDimensions();
  const shares = floors.length > 2 ? floors.map(() => 1 / 2.5) : floors.length > 1 ? [0.4, 0.6] : [1];
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {floors.map((nodes, floor) => (
        <Floor
          key={floor}
          {...rest}
          nodes={nodes}
          chosen={chosen[floor] ?? -1}
          width={minWidth ?? width * shares[floor]!}
          // A long name must not push the next floor out of sight.
          maxWidth={floors.length > 1 ? 0.75 * width : width}
          onChoose={(node) => onChoose(node, floor)}
        />
      ))}
    </ScrollView>
  );
};

const Floor = ({ nodes, chosen, width, maxWidth, label, childLabel, itemStyle, onChoose }: FloorProps) => {
  const list = useRef<FlatList<FloorNode>>(null);
  useEffect(() => {
    const scrolling = setTimeout(() => {
      if (chosen > 10 && chosen > nodes.length - 10) list.current?.scrollToEnd();
      else list.current?.scrollToOffset({ offset: chosen > 10 ? rowHeight * (chosen - 2) : 0 });
    }, 100);
    return () => clearTimeout(scrolling);
  }, [nodes, chosen]);

  return (
    <FlatList
      nestedScrollEnabled
      ref={list}
      data={nodes}
      extraData={chosen}
      keyExtractor={(_, index) => String(index)}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      style={[styles.floor, { minWidth: width, maxWidth }]}
      renderItem={({ item, index }) =>
        isDataValid(item?.[label]) ? (
          <Touch style={[styles.row, itemStyle]} onPress={() => onChoose(item)}>
            <Text numberOfLines={1} style={[styles.text, index === chosen && styles.chosen]}>
              {item[label]}
            </Text>
            {index === chosen && item[childLabel]?.length > 0 && (
              <IconFont name="return-01" size={12} color={colours.blue} />
            )}
          </Touch>
        ) : null
      }
    />
  );
};

const styles = StyleSheet.create({
  floor: { flexGrow: 0, borderRightWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  row: { flexDirection: 'row', alignItems: 'center', height: rowHeight, paddingHorizontal: 12 },
  text: { ...text.body, flexShrink: 1, color: '#666' },
  chosen: { color: colours.blue },
});
