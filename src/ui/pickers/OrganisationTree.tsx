import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { Picture } from '../pictures/Picture';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { MutilTreeSelect, type TreeNode, type TreeSelectProps } from './MutilTreeSelect';
import { TreeRows } from './tree/TreeRows';

const isPerson = (node: TreeNode) => isDataValid(node.userName);

/** A copy to open and close, with the people of each department in front of those below it. */
const withPeople = (nodes: TreeNode[], isTop = true): TreeNode[] =>
  nodes.map((node) => ({
    ...node,
    isOpen: isTop || node.isOpen,
    children: [...listOf<TreeNode>(node.users), ...withPeople(listOf(node.children), false)],
  }));

/** Departments with their people, to look through. In columns it chooses like any other tree. */
export class OrganisationTree extends MutilTreeSelect {
  override componentDidUpdate(before: TreeSelectProps) {
    if (before.data === this.props.data) return;
    this.tree = this.readTree();
    this.chooseDefaults();
  }

  protected override readTree() {
    return withPeople(super.readTree());
  }

  protected override renderRows(): ReactNode {
    return (
      <TreeRows
        data={this.tree}
        indentOf={(level) => (level ? 33 + 32 * (level - 1) : 0)}
        isParent={(node) => !isPerson(node)}
        openBox={{ backgroundColor: colours.blue, color: colours.white }}
        onToggle={this.toggle}
        renderNode={(node) => (
          <Touch style={styles.node} onPress={() => this.toggle(node)}>
            <Picture
              name={isPerson(node) ? 'icontextfile' : node.isOpen ? 'iconfolderextend' : 'iconfolder'}
              size={16}
            />
            <Text numberOfLines={1} style={styles.text}>
              {isPerson(node) ? node.userName : node[this.nameLabel]}
            </Text>
          </Touch>
        )}
        style={this.props.style}
      />
    );
  }
}

const styles = StyleSheet.create({
  node: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: 40 },
  text: { ...text.body, flexShrink: 1, color: '#7A8AA5' },
});
