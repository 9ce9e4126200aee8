import type { TreeNode, TreeSelection, TreeSelectProps } from './MutilTreeSelect';
import { OrganisationTree } from './OrganisationTree';

interface DeptTreeSelectProps extends Pick<TreeSelectProps, 'defaultSelArray' | 'style'> {
  data?: TreeNode[] | null;
  /** What is chosen, by department id. It changes in place. */
  selDataMap?: TreeSelection;
}

const noDepartments: TreeNode[] = [];

/** The departments with their people, of which one can be chosen from the start. */
export function DeptTreeSelect({ data, selDataMap, ...look }: DeptTreeSelectProps) {
  const keep = (selection: TreeSelection) => {
    for (const [id, department] of selection) selDataMap?.set(id, department);
  };
  return (
    <OrganisationTree
      {...look}
      isSingle
      data={Array.isArray(data) ? data : noDepartments}
      label="id"
      nameLabel="deptName"
      showType="vertical"
      defaultSelMap={selDataMap}
      onChangeSelect={keep}
    />
  );
}
