import { goPageByLogin, type RouteTarget } from '@/base/nav/loginGuard';
import type { RouteName, Routes } from '@/base/nav/routes';
import type { MessageUrlTable } from '@/base/records';
import { findLocalModuleMaindata } from '@/base/tools/homeModules';
import { WorkflowTools } from '@/workflow';
import type { SystemMessage } from './message';

type JumpUrls = NonNullable<MessageUrlTable['jump_urls']>;
type Target = (id: string, urls: JumpUrls, message: SystemMessage) => RouteTarget;

const to = <Name extends RouteName>(name: Name, param: Routes[Name]): RouteTarget => ({ name, param });

/** By the type of a message: the screen that it is about. */
const targets: Record<string, Target> = {
  taxApply: (_, { taxApply }) => to('taxBusiness', { url: taxApply?.token }),
  notice: (id, { notice }) =>
    to('noticedetail', { id, url: notice?.url, tokenurl: notice?.token, fromOther: true }),
  invoice: (rowId, { delivery }) => to('listDetail', { pagetype: 'detail', urls: delivery, rowId }),
  order: (oea01, { order }) => to('orderState', { code: { oea01 }, tokenurl: order?.token, fromOther: true }),
  progdoor_daylog: (ids, { progdoor_daylog: urls }, { content: pjName }) => {
    const [pjId = '', batch] = ids.split(',');
    return to('IDIndex', { urls, pjId, batch, pjName });
  },
  OpenPlan: (ids, { open_store }) => {
    const [planNo, deptId] = ids.split(',');
    return to('CenterStorageIndex', { url: open_store?.open_store ?? '', planNo, deptId });
  },
};

/** Opens what a message is about, for a logged-in user. Of one that the app doesn't know nothing opens. */
export async function goOtherPage(message: SystemMessage, urls?: JumpUrls) {
  const { type, otherid } = message;
  if (!type || !otherid || !urls) return;
  if (type === 'zhaoshang') {
    const { label, ...param } = await findLocalModuleMaindata({ label: 'contractSysZhaoshang' });
    return goPageByLogin({ name: 'ContractSystemIndex', param });
  }
  const target = targets[type]?.(String(otherid), urls, message);
  if (target) return goPageByLogin(target);
  const template = parseInt(type.split('workflow@')[1] ?? '', 10);
  if (template) await WorkflowTools.goWorkFlowMoudle(message, template, goPageByLogin);
}
