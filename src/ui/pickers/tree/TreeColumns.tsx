import { FlatList, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '../../colours';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';
import { text } from '../../text';
import { CheckMark, type ChoiceState } from './CheckMark';
import type { TreeNode } from './TreeSelectTools';

interface TreeColumnsProps {
  data: TreeNode[];
  /** The nodes whose children the further columns list. */
  path: TreeNode[];
  label: string;
  nameLabel: string;
  isSingle?: boolean;
  stateOf(node: TreeNode): ChoiceState;
  onChoose(node: TreeNode, column: number): void;
  onOpen(node: TreeNode, column: number): void;
}

const rowHeight = 40;

/** A tree in columns: each lists the children of the node that is open in the one before. */
export const TreeColumns = ({ data, path, label, nameLabel, isSingle, ...actions }: TreeColumnsProps) => {
  const { width } = useWindowDimensions();
  return (
    <ScrollView horizontal style={styles.tree} showsHorizontalScrollIndicator={false}>
      {[data, ...path.map((node) => listOf(node.children))].map((nodes, column) => (
        <FlatList
          nestedScrollEnabled
          key={column}
          data={nodes}
          extraData={actions}
          keyExtractor={(node) => String(node[label])}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          style={[styles.column, { width: 0.33 * width }]}
          renderItem={({ item: node }) => {
            const state = actions.stateOf(node);
            const open = String(path[column]?.[label]) === String(node[label]);
            const parent = Boolean(node.children?.length);
            return (
              <View style={[styles.row, open && styles.open]}>
                <CheckMark
                  name={node[nameLabel]}
                  state={state}
                  isSingle={isSingle}
                  onPress={() => actions.onChoose(node, column)}
                />
                <Touch
                  style={styles.name}
                  onPress={() => (parent ? actions.onOpen : actions.onChoose)(node, column)}
                >
                  <Text numberOfLines={2} style={[styles.text, state && styles.chosen]}>
                    {node[nameLabel]}
                  </Text>
                  {open && parent && (
                    <IconFont name="shang" size={12} color={colours.blue} style={styles.arrow} />
                  )}
                </Touch>
              </View>
            );
          }}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  tree: { flexGrow: 0, maxHeight: 400 },
  column: { flexGrow: 0, borderRightWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  row: { flexDirection: 'row', height: rowHeight },
  open: { backgroundColor: '#F3F8FF' },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 2, paddingRight: 4 },
  text: { ...text.value, flexShrink: 1, color: colours.faint },
  chosen: { color: colours.blue },
  arrow: { transform: [{ rotate: '90deg' }] },
});
