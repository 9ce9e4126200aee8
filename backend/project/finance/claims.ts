import { on, service } from '../../service.ts';
import { forProject } from '../construction/terms.ts';
import { keepPicture } from '../keepPicture.ts';
import { projectSystem } from '../system.ts';

const named = (...names: string[]) => names.map((name) => ({ name }));
const approvers = ['周敏', '刘芳(工程)', '孙丽（财务）'].map((approver_name, index) => ({
  approver_name,
  approver_id: index + 1,
}));
const steps = ['工程项目管理部科长', '部门经理', '一级主管', '部门财务', '出纳室'];

/** What somebody spent for a project. */
export const claims = service('/project/reimbursement', projectSystem, (world) => ({
  fetchDefaultInfo: () => ({
    apply_main_body: named('本人报销', '他人报销'),
    firstDept: named('工程部', '营销中心', '财务部'),
    cost_type: named('差旅费', '住宿费', '材料费', '搬运费'),
    receipt_method: named('支付宝', '微信', '银行卡'),
    body_position: named('项目经理', '安装队长'),
    process: steps.map((process_name, index) => ({ process_id: index + 1, process_name, approvers })),
  }),
  uploadUrl: keepPicture(world, '凭证.jpg'),
  submitApply: on(forProject, ({ body: { data } }) => {
    world.shelf('project claims', (): unknown[] => []).push(data);
  }),
}));
