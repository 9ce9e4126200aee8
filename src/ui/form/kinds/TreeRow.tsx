import { pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import type { TreeNode } from '../../pickers/MutilTreeSelect';
import { TreePicker } from '../../pickers/tree/TreePicker';
import type { RowProps } from '../FormRow';
import { FixedRow, RowFace } from '../RowFace';
import type { OptionSource } from '../rows';

export function TreeRow(props: RowProps<'tree'>) {
  const { row, values, host, change } = props;
  const { from, several, title = '' } = row;
  const chosen = [values[row.field] || []].flat().map(String);
  const fixed = host.readOnly || Boolean(row.locked);
  const load = ({ list, params = {}, ...source }: OptionSource) =>
    pending<TreeNode[]>(async () => {
      const reply = await host.loadOptions(source, params);
      return reply.ok ? success(listOf(list ? reply.data?.[list] : reply.data)) : reply;
    });
  return (
    <TreePicker
      // Another address, or other values, bring another tree.
      key={JSON.stringify(from)}
      nodes={row.nodes}
      load={from && (() => load(from))}
      label={row.id}
      nameLabel={row.label}
      columns={row.columns}
      isSingle={!several}
      title={`选择${title}`}
      chosen={chosen}
      onChoose={(ids, nodes) => (several ? change(ids, nodes) : change(ids[0] ?? '', nodes[0] ?? {}))}
      disabled={fixed}
      renderFace={(known, hasFailed) => {
        const text = known ?? row.text ?? (hasFailed ? '加载失败，点击重试' : '加载中...');
        return fixed ? (
          <FixedRow {...props} row={{ ...row, text }} />
        ) : (
          <RowFace row={row} isHasRightIcon content={text} />
        );
      }}
    />
  );
}
