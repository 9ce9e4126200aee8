import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { block, field, listBox, options, required } from '../fields.ts';
import type { Process, Sample } from '../Process.ts';
import { colleague, demoUsers, inDepartment } from '../staff.ts';

const ways = options('折价销售', '报废处理', '返厂维修');
const reasons = options('运输磕碰', '尺寸错误', '色差', '锁孔偏位');

const details = [
  field('产品名称', 'lbProductName', 'text', required),
  field('数量', 'lbScrapQuantity', 'text', required),
  field('原因', 'lbScrapReason', 'select', { fieldOptionalValue: reasons }),
];

const fields = [
  ...block('申请信息', [
    field('申请部门', 'applyDept', 'text', required),
    field('日期', 'wfApplyDate', 'date', required),
    field('处理方式', 'wfProcessingMethod', 'select', { fieldOptionalValue: ways, ...required }),
    field('折价报废数量', 'wfTotalQuantity', 'number'),
  ]),
  field('报废明细', 'lbScrapDetail', 'listBox', { dataBlock: '报废明细', fieldOptionalValue: details }),
  ...block('说明', [
    field('现场照片', 'wfPhotos', 'file'),
    field('原因说明', 'wfReason', 'longText', required),
  ]),
];

function sample(world: World, index: number): Sample {
  const { zhou, chen, sun } = demoUsers(world);
  const by = [zhou, chen, colleague(index)][index % 3]!;
  const checker = [sun, by === zhou ? sun : zhou][index % 5] ?? colleague(index * 5 + 4);
  const { originalFilename, fileId, fileSize } = filesOf(world).sample('door');
  const submit = { by, decision: { result: '同意', to: { nodeId: 3402, checkUserList: [checker] } } };
  const end =
    index % 4 === 3
      ? { result: '同意', remark: '按规定处理', to: { nodeId: 3403 } }
      : { result: '不同意', remark: '照片不清晰', to: { nodeId: 3401 } };
  return {
    by,
    form: {
      applyDept: by.dept,
      wfApplyDate: `2026-12-${String(1 + (index % 28)).padStart(2, '0')}`,
      wfProcessingMethod: ways[index % ways.length],
      wfTotalQuantity: index % 2 ? String(2 + (index % 7)) : null,
      lbScrapDetail: listBox(details, [
        { lbProductName: '钢质防盗门', lbScrapQuantity: `${1 + (index % 3)}樘`, lbScrapReason: reasons[0] },
        { lbProductName: '钢木室内门', lbScrapQuantity: '2', lbScrapReason: reasons[index % 4] },
      ]),
      wfPhotos: [{ originalFilename, fileId, fileSize }],
      wfReason: '卸车时发现门面磕碰，无法按原价销售。',
    },
    decisions: index % 4 < 2 ? [submit] : [submit, { by: checker, decision: end }],
  };
}

/** Goods that were damaged on their way and are sold at a discount or scrapped. */
export const discountScrap: Process = {
  templateId: 34,
  code: 'ZB',
  listPath: 'api/discountScrap/pageListApp',
  design: (_, world) => ({
    fields,
    steps: [
      { nodeId: 3401, nodeName: '发起申请', next: [3402], back: [], resultList: ['同意'] },
      {
        nodeId: 3402,
        nodeName: '仓储审核',
        next: [3403],
        back: [3401],
        resultList: ['同意', '不同意'],
        checkUserList: [...inDepartment(world, '仓储部'), ...inDepartment(world, '华东销售部')],
        refuseRemarkRequire: 1,
      },
      { nodeId: 3403, nodeName: '流程结束', next: [], back: [], resultList: [] },
    ],
    samples: Array.from({ length: 45 }, (_, index) => sample(world, index)),
  }),
};
