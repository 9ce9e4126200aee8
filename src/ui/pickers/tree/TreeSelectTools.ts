import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';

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
    eachNode(listOf(node.children), visit);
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
      const { children: sent, ...record } = node;
      const children = listOf(sent);
      tempIdData[node[label]] = children;
      tempObj[node[label]] = { ...record, ...(parent && { pName: parent[nameLabel] }), ...top };
      for (const child of children) lay(child, node, top);
    };

    for (const node of tree) lay(node);
    return { tempIdData, tempObj };
  },

  /** What is chosen where these ids are, each with all below it unless it `isSingle`. One that the tree lacks stays. */
  selectionOf(
    ids: (string | number)[],
    { tempIdData, tempObj }: FlatTree,
    label: string,
    isSingle?: boolean,
  ) {
    const selection: TreeSelection = new Map();
    for (const id of ids) {
      selection.set(String(id), tempObj[id] ?? {});
      if (!isSingle) TreeSelectTools.setAll(tempIdData[id] ?? [], label, tempObj, selection);
    }
    return selection;
  },

  /** What a choice reads. A node that is chosen with all below it stands for them; `withWay`: with those above it. */
  textOf(ids: string[], { tempObj }: FlatTree, nameLabel: string, withWay?: boolean) {
    const nameOf = (id: string) => tempObj[id]?.[nameLabel] ?? id;
    const above = (id: string) => (tempObj[id]?.parentIds ?? []).map(String);
    const chosen = new Set(ids);
    return ids
      .filter((id) => !chosen.has(above(id).at(-1) ?? ''))
      .map((id) => [...(withWay ? above(id) : []), id].map(nameOf).join('-'))
      .join('、');
  },

  /** The nodes to open in the columns, so that `id` is in sight. */
  wayTo(id: string, tree: TreeNode[], { tempObj }: FlatTree, label: string) {
    const way: TreeNode[] = [];
    let nodes = tree;
    for (const step of [...(tempObj[id]?.parentIds ?? []), id]) {
      const next = nodes.find((node) => String(node[label]) === String(step));
      if (!next?.children?.length) break;
      way.push(next);
      nodes = next.children;
    }
    return way;
  },

  /** Chooses every node of `list` and all below them. */
  setAll(list: TreeNode[], label: string, tempObj: FlatTree['tempObj'], selection: TreeSelection) {
    eachNode(list, (node) => {
      const record = tempObj[node[label]];
      if (record) selection.set(String(node[label]), record);
    });
  },
};
