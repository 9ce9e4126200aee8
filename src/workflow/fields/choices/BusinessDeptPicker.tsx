import { useState } from 'react';
import { pending, success } from '@/base/outcome';
import type { TreeNode } from '@/ui/pickers/MutilTreeSelect';
import { TreePicker } from '@/ui/pickers/tree/TreePicker';
import { fetchHttpData } from '../../fetchHttpData';
import { ChoiceRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { shownValue } from '../shownValue';

/**
 * A department of the tree at the address of the item. The form keeps what it likes of it: the record holds its `name`,
 * and the name above it as `pName`. Nothing is given when the user takes his choice back.
 */
export function BusinessDeptPicker(item: Partial<FormItem>) {
  const { url, tokenName, disabled, content, labelName } = item;
  const [chosen, setChosen] = useState<string[]>([]);
  const load = (address: string) =>
    pending<TreeNode[]>(async () => {
      const tree = await fetchHttpData<TreeNode[] | null>(address, tokenName, 'post');
      return tree.ok ? success(tree.data ?? []) : tree;
    });
  const choose = (ids: string[], [department]: TreeNode[]) => {
    setChosen(ids);
    item.onSelect?.(department);
  };
  return (
    <TreePicker
      load={url ? () => load(url) : undefined}
      isSingle
      title="选择经营部"
      chosen={chosen}
      onChoose={choose}
      disabled={Boolean(disabled)}
      renderFace={(_, hasFailed) => (
        <ChoiceRow
          item={hasFailed ? { ...item, placeholder: '加载失败，点击重试' } : item}
          chosen={shownValue(content, labelName)}
        />
      )}
    />
  );
}
