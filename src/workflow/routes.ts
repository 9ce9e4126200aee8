import type { RouteTable } from '@/app/nav/routes';
import type { SelApproverParams } from './detail/SelApprover';
import type { DetailParams } from './detail/WorkflowDetailView';
import type { ApplyParams } from './form/WorkflowApplyForm';
import type { ApprovalParams } from './form/WorkflowApprovalForm';
import type { WorkFlowIndexParams } from './list/WorkFlowIndex';
import type { WorkflowTransferParams } from './list/WorkflowTransfer';

declare module '@/app/nav/routes' {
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

type Screens = typeof import('./screens');

/** All screens of the engine come as one file. */
const screen =
  <Name extends keyof Screens>(name: Name) =>
  async () => ({ default: (await import('./screens'))[name] });

export const routes = {
  DeclareIndex: screen('WorkFlowIndex'),
  FahuoDiscountedScrap: screen('ContentWorkFlowIndex'),
  WorkflowTransfer: screen('WorkflowTransfer'),
  DeclareAdd: screen('WorkflowApplyForm'),
  DeclareApproval: screen('WorkflowApprovalForm'),
  DeclareDetail: screen('WorkflowDetailView'),
  selApprover: screen('SelApprover'),
} satisfies Partial<RouteTable>;
