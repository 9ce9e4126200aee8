/*
 * Builds the table of contract lines of a building that can still be ordered, with its column
 * headings. Each line is joined to its prefab by productXh and its open quantity is worked out
 * anew, so lines ordered in full drop out.
 */
import type { World } from '../../world.ts';
import { linesOf } from './contract.ts';
import { orderedOf } from './placed.ts';
import { prefabsOf, sizeOf } from './prefabs.ts';

const column = (field: string, headerName: string, more: object = {}) => ({ field, headerName, ...more });

export const waitingColumns = [
  column('operate', '操作', { canOperate: true }),
  column('productXh', '产品型号'),
  column('productLb', '产品类别'),
  column('guige', '规格'),
  column('kqfs', '开启方式'),
  column('contractNum', '合同量'),
  column('num', '未下单'),
  column('contractType', '合同清单'),
];

/** The lines that still wait for orders. */
export function waitingLines(world: World, project: string, building: string) {
  const prefabs = prefabsOf(world, project);
  return linesOf(world, project, building)
    .map(({ name, ...line }) => {
      const prefab = prefabs.find(({ productXh }) => productXh === line.productXh);
      // 0 means no prefab was entered, 2 that the manager's review is passed, and 1 that it is
      // pending or failed.
      const yzorderstate = !prefab ? 0 : prefab.manager_check_state === '10' ? 2 : 1;
      return {
        ...line,
        num: line.contractNum - orderedOf(world, line.id),
        guige: sizeOf(name),
        yzorderstate,
        yzordercode: prefab?.yzordercode ?? '',
        operate: '添加订单',
        contractType: '标准清单',
        productLb: /^[^\s\d]+/.exec(name)?.[0],
        kqfs: /[左右][内外]开/.exec(name)?.[0] ?? '左外开',
      };
    })
    .filter(({ num }) => num > 0);
}
