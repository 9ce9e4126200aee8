import { isDataValid } from '@/base/isDataValid';

/** A node as the server sends it: its id and its text lie under names that the caller gives. */
export type TreeNode = Record<string, any> & {
  children?: TreeNode[] | null;
  /** The ids above it, the top one first. */
  parentIds?: (string | number)[];
  isOpen?: boolean;
};

/** The chosen nodes without their children, by id, in the order in which they were chosen. */
export type TreeSelection = Map<string, TreeNode>;

export interface FlatTree {
  /** The children of each node, by its id. */
  tempIdData: Record<string, TreeNode[]>;
  /** Each node without its children, by its id. */
  tempObj: Record<string, TreeNode>;
}

/** Visits the nodes of a list and all below them. */
export function eachNode(list: TreeNode[], visit: (node: TreeNode) => void) {
  for (const node of list) {
    visit(node);
    eachNode(node.children ?? [], visit);
  }
}

const firstOf = (key: string) => `first${key.charAt(0).toUpperCase()}${key.slice(1)}`;

export const TreeSelectTools = {
  /**
   * Lays a tree flat. Nodes without an id get the path of their texts as one; it is written into the nodes, as are
   * the ids above each. Records also know the text of their parent and the node at the top, if that has an id.
   */
  formatInitData(tree: TreeNode[], label = 'deptId', nameLabel = 'deptName'): FlatTree {
    const tempIdData: FlatTree['tempIdData'] = {};
    const tempObj: FlatTree['tempObj'] = {};

    const lay = (node: TreeNode, parent?: TreeNode, top?: object) => {
      if (!parent && isDataValid(node[label])) {
        top = { [firstOf(label)]: node[label], [firstOf(nameLabel)]: node[nameLabel] };
      }
      if (!isDataValid(node[label])) {
        node[label] = parent ? `${parent[label]}-${node[nameLabel]}` : node[nameLabel];
      }
      node.parentIds = parent ? [...parent.parentIds!, parent[label]] : [];
      const { children, ...record } = node;
      tempIdData[node[label]] = children ?? [];
      tempObj[node[label]] = { ...record, ...(parent && { pName: parent[nameLabel] }), ...top };
      for (const child of children ?? []) lay(child, node, top);
    };

    for (const node of tree) lay(node);
    return { tempIdData, tempObj };
  },

  /** Chooses every node of `list` and all below them. */
  setAll(list: TreeNode[], label: string, tempObj: FlatTree['tempObj'], selection: TreeSelection) {
    eachNode(list, (node) => {
      const record = tempObj[node[label]];
      if (record) selection.set(String(node[label]), record);
    });
  },
};
