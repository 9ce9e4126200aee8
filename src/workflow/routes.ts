import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';
import type { SelApproverParams } from './detail/SelApprover';
import type { DetailParams } from './detail/WorkflowDetailView';
import type { ApplyParams } from './form/WorkflowApplyForm';
import type { ApprovalParams } from './form/WorkflowApprovalForm';
import type { WorkFlowIndexParams } from './list/WorkFlowIndex';
import type { WorkflowTransferParams } from './list/WorkflowTransfer';

declare module '@/base/nav/routes' {
  interface Routes {
    DeclareIndex: WorkFlowIndexParams;
    FahuoDiscountedScrap: WorkFlowIndexParams;
    WorkflowTransfer: WorkflowTransferParams;
    DeclareAdd: ApplyParams;
    DeclareApproval: ApprovalParams;
    DeclareDetail: DetailParams;
    selApprover: SelApproverParams;
  }
}

const screen = screensOf(() => import('./screens'));

export const routes = {
  DeclareIndex: screen('WorkFlowIndex'),
  FahuoDiscountedScrap: screen('ContentWorkFlowIndex'),
  WorkflowTransfer: screen('WorkflowTransfer'),
  DeclareAdd: screen('WorkflowApplyForm'),
  DeclareApproval: screen('WorkflowApprovalForm'),
  DeclareDetail: screen('WorkflowDetailView'),
  selApprover: screen('SelApprover'),
} satisfies Partial<RouteTable>;
