import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { listOf } from '@/kit/listOf';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { CheckMark, type ChoiceState } from './tree/CheckMark';
import { TreeColumns } from './tree/TreeColumns';
import { TreeRows } from './tree/TreeRows';
import {
  eachNode,
  TreeSelectTools,
  type FlatTree,
  type TreeNode,
  type TreeSelection,
} from './tree/TreeSelectTools';

export { TreeSelectTools, type TreeNode, type TreeSelection };

export interface TreeSelectProps {
  /** The tree, read when the component mounts. Ids that its nodes lack are written into them. */
  data: TreeNode[];
  /** Where a node holds its id. */
  label?: string;
  /** Where a node holds its text. */
  nameLabel?: string;
  /** At most one node is chosen, and nothing above or below follows it. */
  isSingle?: boolean;
  /** Columns side by side, or an indented tree. */
  showType?: 'horizontal' | 'vertical';
  /** The choice to start from. Where it has entries, the component goes on with this very map. */
  defaultSelMap?: TreeSelection;
  /** The nodes to start from otherwise, or their ids. */
  defaultSelArray?: (string | number | TreeNode)[];
  onChangeSelect?(selection: TreeSelection): void;
  /** The nodes that are open in the columns. */
  currentSelectItem?: TreeNode[];
  onCurrentSelect?(path: TreeNode[]): void;
  title?: string;
  /** Shows the header with "清空所选" also without a title. */
  showClear?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Chooses nodes of a tree, one or many. Of many, a chosen node brings all below it, and a node all of whose children
 * are chosen counts as chosen itself.
 */
export class MutilTreeSelect extends Component<TreeSelectProps, { path: TreeNode[] }> {
  override state = { path: this.props.currentSelectItem ?? [] };
  private flat: FlatTree = { tempIdData: {}, tempObj: {} };
  private selection: TreeSelection = new Map();
  /** The ids above the chosen nodes; built anew after a change. */
  private aboveChosen?: Set<string>;
  protected tree = this.readTree();

  override componentDidMount() {
    this.chooseDefaults();
  }

  getSelData = () => this.selection;

  setDefaultSelMap = (selection: TreeSelection) => {
    this.selection = selection;
    this.forceUpdate();
  };

  clearMutilCheck = () => {
    this.selection.clear();
    this.changed();
  };

  /** Chooses a node, or takes it out again. In the columns it opens as well. */
  changeSelect(node: TreeNode, wasChosen: boolean, column?: number) {
    if (this.props.isSingle) this.selection.clear();
    if (this.props.isSingle) this.put(node, !wasChosen);
    else {
      eachNode([node], (each) => this.put(each, !wasChosen));
      for (const id of [...(node.parentIds ?? [])].reverse()) {
        const children = this.flat.tempIdData[id] ?? [];
        this.put(
          { [this.label]: id },
          children.every((child) => this.selection.has(this.idOf(child))),
        );
      }
    }
    this.aboveChosen = undefined;
    if (column !== undefined) this.showItem(node, column);
    this.changed();
  }

  /** Opens a node in the columns, and below it the way down to what is chosen, or else to the first leaf. */
  showItem(node: TreeNode, column: number) {
    const path = this.state.path.slice(0, column);
    let next: TreeNode | undefined = node;
    while (next?.children?.length) {
      path.push(next);
      next = next.children.find((child) => this.isSel(child)) ?? next.children[0];
    }
    if (path.length === column) return;
    this.setState({ path });
    this.props.onCurrentSelect?.(path);
  }

  isSel(node: TreeNode): ChoiceState {
    const id = this.idOf(node);
    if (this.selection.has(id)) return 'chosen';
    this.aboveChosen ??= new Set(
      [...this.selection.keys()].flatMap((chosen) => this.flat.tempObj[chosen]?.parentIds ?? []).map(String),
    );
    return this.aboveChosen.has(id) ? 'partly' : undefined;
  }

  protected get label() {
    return this.props.label ?? 'deptId';
  }

  protected get nameLabel() {
    return this.props.nameLabel ?? 'deptName';
  }

  protected readTree(): TreeNode[] {
    const data = listOf(this.props.data);
    this.flat = TreeSelectTools.formatInitData(data, this.label, this.nameLabel);
    return data;
  }

  protected chooseDefaults() {
    const { defaultSelMap, defaultSelArray, isSingle } = this.props;
    if (defaultSelMap?.size) return this.setDefaultSelMap(defaultSelMap);
    const ids = (defaultSelArray ?? []).map((chosen) =>
      typeof chosen === 'object' ? this.idOf(chosen) : chosen,
    );
    this.selection = TreeSelectTools.selectionOf(ids, this.flat, this.label, isSingle);
    if (defaultSelArray) this.changed();
    else this.forceUpdate();
  }

  protected toggle = (node: TreeNode) => {
    node.isOpen = !node.isOpen;
    this.forceUpdate();
  };

  private idOf(node: TreeNode) {
    return String(node[this.label]);
  }

  private put(node: TreeNode, chosen: boolean) {
    const id = this.idOf(node);
    if (chosen) this.selection.set(id, this.flat.tempObj[id] ?? {});
    else this.selection.delete(id);
  }

  private changed() {
    this.forceUpdate();
    this.props.onChangeSelect?.(this.selection);
  }

  override render() {
    // The screen may have changed the map in place.
    this.aboveChosen = undefined;
    return this.props.showType === 'horizontal' ? this.renderColumns() : this.renderRows();
  }

  private renderColumns() {
    return (
      <TreeColumns
        data={this.tree}
        path={this.state.path}
        label={this.label}
        nameLabel={this.nameLabel}
        isSingle={this.props.isSingle}
        stateOf={(node) => this.isSel(node)}
        onChoose={(node, column) => this.changeSelect(node, this.isSel(node) === 'chosen', column)}
        onOpen={(node, column) => this.showItem(node, column)}
      />
    );
  }

  protected renderRows(): ReactNode {
    const { title, showClear } = this.props;
    return (
      <View style={styles.tree}>
        {(title || showClear) && (
          <View style={styles.header}>
            <Text style={styles.title}>{title}</Text>
            <Touch style={styles.clear} onPress={this.clearMutilCheck}>
              <IconFont name="iconfontlajitong" size={14} color="#7A8AA5" />
              <Text style={styles.clearText}>清空所选</Text>
            </Touch>
          </View>
        )}
        <TreeRows
          data={this.tree}
          indentOf={(level) => 25 * level}
          isParent={hasChildren}
          onToggle={this.toggle}
          renderNode={(node) => this.renderNode(node)}
          style={[styles.rows, this.props.style]}
        />
      </View>
    );
  }

  private renderNode(node: TreeNode) {
    const state = this.isSel(node);
    const choose = () => this.changeSelect(node, state === 'chosen');
    const name = node[this.nameLabel];
    return (
      <>
        <CheckMark name={name} state={state} isSingle={this.props.isSingle} onPress={choose} />
        <Touch style={styles.name} onPress={() => (hasChildren(node) ? this.toggle(node) : choose())}>
          <Text numberOfLines={1} style={styles.text}>
            {name}
          </Text>
        </Touch>
      </>
    );
  }
}

const hasChildren = (node: TreeNode) => Boolean(node.children?.length);

const styles = StyleSheet.create({
  // In a pop-up the room decides how high it is.
  tree: { flexShrink: 1 },
  header: { height: 44, justifyContent: 'center', paddingHorizontal: 80 },
  title: { ...text.body, textAlign: 'center' },
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  clearText: { ...text.tag, marginTop: 2, color: '#7A8AA5' },
  rows: { maxHeight: 400, paddingHorizontal: 12 },
  name: { flex: 1, height: 40, justifyContent: 'center' },
  text: { ...text.body, color: '#7A8AA5' },
});
