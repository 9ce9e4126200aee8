import { labels } from '@/base/labels';
import type { MenuItem, TodoCount, Urls } from '@/base/records';
import { readHome } from '@/base/tools/homeModules';
import { listOf } from '@/kit/listOf';

/** By home module code: the workflow templates whose to-do counts belong to that module. */
export const workflowTemplateIdMap: Record<string, number[]> = {
  hsyw: [6],
  loadSample: [10],
  transFile: [16, 17, 18, 19],
  receiptWorkflow: [21],
  salesSubsidies: [32],
  declare: [33],
  nonPurchase: [35],
  skfhjh: [34],
  taxArchives: [27, 28, 29, 30, 31],
};

/** Templates that share their module with others and have a screen of their own. */
const ownScreens: Record<number, { name: string; title: string }> = {
  34: { name: 'FahuoDiscountedScrap', title: '折价报废申请' },
  44: { name: 'ApplyAttributeIndex', title: '甲方色板' },
  47: { name: 'AuthorisationIndex', title: '异常主体投标签约审批' },
  48: { name: 'InvoicingDiscountList', title: '折价报废申请' },
  50: { name: 'ExiteNoteIndex', title: '合作公司大额付款' },
  51: { name: 'ExiteNoteIndex', title: '合作公司费用报销' },
};

export interface WorkflowTarget {
  /** The route. */
  name: string;
  /** What the home calls the module that it belongs to. */
  module: string;
  param: {
    url?: string;
    urls?: Urls;
    pageTitle: string;
    title: string;
    workflow: MenuItem['workflow'];
    navColor?: string;
    noNav: boolean;
    instanceId?: string | number;
    workFlowCountArr?: TodoCount[];
  };
}

/** Finds the screen of a workflow template in the user's home menu; `go` is not called when he has none. */
export async function goWorkFlowMoudle(
  row: { otherid?: string | number; instanceId?: string | number },
  templateId: number,
  go: (target: WorkflowTarget) => void,
): Promise<void> {
  const home = await readHome();
  const code = Object.keys(workflowTemplateIdMap).find((key) =>
    workflowTemplateIdMap[key]!.includes(templateId),
  );
  const module = listOf(home?.function).find(({ label, workflow }) =>
    code ? label === code : listOf(workflow?.templateId).some((id) => Number(id) === templateId),
  );
  if (!module) return;
  const isWebPage = Number(module.module_type) === 1;
  const own = isWebPage ? undefined : ownScreens[templateId];
  const name = isWebPage ? 'commonWebPage' : (own?.name ?? labels.vkq?.[module.label]?.page);
  if (!name) return;
  const title = own?.title ?? module.name;
  const { url, urls, navColor } = module;
  const others = listOf(module.workflow?.templateId).filter((id) => Number(id) !== templateId);
  // Several may share a screen, which takes the first.
  const workflow = module.workflow && { ...module.workflow, templateId: [templateId, ...others] };
  const instanceId = row.otherid || row.instanceId;
  go({
    name,
    module: module.name,
    param: { url, urls, pageTitle: title, title, workflow, navColor, noNav: isWebPage, instanceId },
  });
}
