import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { success, pending, type Pending } from '@/base/outcome';
import { drawLoadable } from '../../drawLoadable';
import { Holder } from '../../Holder';
import { PopupTrigger } from '../../overlay/PopupTrigger';
import { RetryView } from '../../RetryView';
import { MutilTreeSelect } from '../MutilTreeSelect';
import { TreeSelectTools, type FlatTree, type TreeNode } from './TreeSelectTools';

export interface TreePickerProps {
  /** The tree, if it is there already. Ids that its nodes lack are written into them: their paths. */
  nodes?: TreeNode[] | null;
  /** Loads it otherwise: as soon as the picker is drawn, and on a tap as long as there is none. */
  load?(): Pending<TreeNode[]>;
  /** Where a node holds its id. */
  label?: string;
  /** Where a node holds its text. */
  nameLabel?: string;
  /** Columns side by side, in place of an indented tree. */
  columns?: boolean;
  isSingle?: boolean;
  title?: string;
  /** The ids of what is chosen. */
  chosen: string[];
  /** Gets the ids and records of all that is chosen then, parents and children alike. */
  onChoose(ids: string[], nodes: TreeNode[]): void;
  disabled?: boolean;
  /** Draws what opens the picker. The text is undefined as long as nobody can tell what the ids stand for. */
  renderFace(text: string | undefined, hasFailed: boolean): ReactNode;
}

const height = 444;

/** Makes anything open a tree to choose from. The screen keeps the choice. */
export class TreePicker extends Holder<TreePickerProps> {
  private readonly trigger = createRef<PopupTrigger>();
  private readonly tree = this.loads(
    () => this.props.load?.() ?? pending(async () => success<TreeNode[]>([])),
    { later: true },
  );
  /** What was open in the columns when the picker was closed. */
  private way?: TreeNode[];
  private laid?: { nodes: TreeNode[]; flat: FlatTree };

  protected override opened() {
    if (this.props.load) void this.tree.reload();
  }

  private get nodes() {
    return this.props.nodes ?? this.tree.data ?? undefined;
  }

  private get label() {
    return this.props.label ?? 'id';
  }

  private get nameLabel() {
    return this.props.nameLabel ?? 'name';
  }

  private flatten(nodes: TreeNode[]) {
    if (this.laid?.nodes !== nodes) {
      this.laid = { nodes, flat: TreeSelectTools.formatInitData(nodes, this.label, this.nameLabel) };
    }
    return this.laid.flat;
  }

  private get text() {
    const { chosen, columns } = this.props;
    if (!chosen.length) return '';
    const { nodes } = this;
    return nodes && TreeSelectTools.textOf(chosen, this.flatten(nodes), this.nameLabel, columns);
  }

  private pressed = () => {
    const { phase } = this.tree;
    if (phase === 'failed' || phase === 'empty') void this.tree.reload();
  };

  private renderTree(nodes: TreeNode[]) {
    const { chosen, columns, isSingle, title, onChoose } = this.props;
    const flat = this.flatten(nodes);
    const [first] = chosen;
    return (
      <MutilTreeSelect
        data={nodes}
        label={this.label}
        nameLabel={this.nameLabel}
        isSingle={isSingle}
        showType={columns ? 'horizontal' : 'vertical'}
        title={title}
        // It reads the following when it opens, and never again.
        defaultSelMap={TreeSelectTools.selectionOf(chosen, flat, this.label, isSingle)}
        currentSelectItem={this.way ?? (first ? TreeSelectTools.wayTo(first, nodes, flat, this.label) : [])}
        onCurrentSelect={(way) => (this.way = way)}
        onChangeSelect={(selection) => {
          onChoose([...selection.keys()], [...selection.values()]);
          if (isSingle) this.trigger.current?.close();
        }}
      />
    );
  }

  private renderPopup = () => (
    <View style={{ minHeight: 100, flexShrink: 1 }}>
      {this.props.nodes
        ? this.renderTree(this.props.nodes)
        : drawLoadable(
            this.tree,
            () => this.renderTree(this.tree.data ?? []),
            () => <RetryView text="暂无数据" onRetry={() => this.tree.reload()} />,
          )}
    </View>
  );

  override render() {
    const { disabled, columns, renderFace } = this.props;
    const face = renderFace(this.text, this.tree.phase === 'failed');
    if (disabled) return face;
    return (
      <PopupTrigger
        ref={this.trigger}
        popupStyle={{ width: columns ? screenWidth : screenWidth - 20, marginLeft: columns ? 0 : 10 }}
        popupHeight={height}
        renderPopup={this.renderPopup}
        onPress={this.pressed}
      >
        {face}
      </PopupTrigger>
    );
  }
}
