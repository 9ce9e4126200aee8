import type { ReactNode } from 'react';
import { FlatList, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { listOf } from '@/kit/listOf';
import { Touch } from '../../press/Touch';
import { text } from '../../text';
import type { TreeNode } from './TreeSelectTools';

interface Row {
  node: TreeNode;
  /** For each level below the top, down to the row's own: whether siblings follow there. */
  goesOn: boolean[];
}

/** What is open, row by row. */
const openRows = (nodes: TreeNode[], above?: boolean[], rows: Row[] = []) => {
  nodes.forEach((node, i) => {
    const goesOn = above ? [...above, i < nodes.length - 1] : [];
    rows.push({ node, goesOn });
    if (node.isOpen) openRows(listOf(node.children), goesOn, rows);
  });
  return rows;
};

interface TreeRowsProps {
  data: TreeNode[];
  /** Where the boxes of a level stand. */
  indentOf(level: number): number;
  /** Has a box to open it; anything else gets a short line. */
  isParent(node: TreeNode): boolean;
  /** The colours of an open box, where they differ from those of a closed one. */
  openBox?: { backgroundColor: string; color: string };
  onToggle(node: TreeNode): void;
  /** What stands behind the box. */
  renderNode(node: TreeNode): ReactNode;
  style?: StyleProp<ViewStyle>;
}

const rowHeight = 40;
const boxSize = 14;
const middle = (rowHeight - 1) / 2;

/** An indented tree. It may hold thousands of nodes: only the rows in sight are drawn. */
export const TreeRows = ({ data, style, ...row }: TreeRowsProps) => (
  <FlatList
    nestedScrollEnabled
    data={openRows(data)}
    windowSize={5}
    keyExtractor={(_, index) => String(index)}
    getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
    style={[styles.tree, style]}
    renderItem={({ item }) => <TreeRow {...item} {...row} />}
  />
);

const TreeRow = ({
  node,
  goesOn,
  indentOf,
  isParent,
  openBox,
  onToggle,
  renderNode,
}: Row & Omit<TreeRowsProps, 'data' | 'style'>) => {
  const level = goesOn.length;
  const left = indentOf(level);
  const centreOf = (above: number) => indentOf(above) + boxSize / 2;
  const opened = Boolean(node.isOpen);
  return (
    <View style={[styles.row, { paddingLeft: left }]}>
      {goesOn.map((more, above) =>
        more || above === level - 1 ? (
          <Line key={above} left={centreOf(above)} width={1} top={0} height={more ? rowHeight : middle} />
        ) : null,
      )}
      {level > 0 && (
        <Line left={centreOf(level - 1)} width={left - centreOf(level - 1)} top={middle} height={1} />
      )}
      {opened && Boolean(node.children?.length) && (
        <Line left={centreOf(level)} width={1} top={middle} height={rowHeight - middle} />
      )}
      <Line left={left} width={boxSize + 6} top={middle} height={1} />
      {isParent(node) ? (
        <Touch
          hitSlop={12}
          aria-expanded={opened}
          style={[styles.box, opened && openBox]}
          onPress={() => onToggle(node)}
        >
          <Text style={[styles.sign, opened && openBox && { color: openBox.color }]}>
            {opened ? '-' : '+'}
          </Text>
        </Touch>
      ) : (
        <View style={styles.leaf} />
      )}
      {renderNode(node)}
    </View>
  );
};

const Line = (place: { left: number; width: number; top: number; height: number }) => (
  <View style={[styles.line, place]} />
);

const styles = StyleSheet.create({
  tree: { flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', height: rowHeight },
  line: { position: 'absolute', backgroundColor: '#7A8AA5', opacity: 0.5 },
  box: {
    width: boxSize,
    height: boxSize,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 6,
    borderRadius: 3,
    backgroundColor: '#E4E9F1',
  },
  leaf: { width: boxSize + 6 },
  sign: { ...text.note, color: '#000', lineHeight: boxSize },
});
