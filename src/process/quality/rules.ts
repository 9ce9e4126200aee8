import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import type { Choice, FormItem, WorkflowTemplateField } from '@/workflow/parts';
import type { Case } from './quality';

/** Rules that the form of a case and its approval share. */

const keyProduct = '重点产品';

export const isKeyProduct = ({ lbProductCategory }: { lbProductCategory?: Choice } = {}) =>
  lbProductCategory?.text === keyProduct;

/** Retail sells without orders. */
export const isRetail = (nature?: Choice) => nature?.text === '渠道零售';

/** A row names its product where that is a key product, and the orders that it is about. */
export function askForProblem(item: FormItem<Case>, nature?: Choice) {
  if (item.postLabel === 'lbKeyProducts') {
    item.notRequired = Boolean(item.disabled);
    item.checkIsHidden = (row) => !isKeyProduct(row);
  }
  if (item.postLabel === 'lbOrder') item.notRequired = Boolean(item.disabled) || isRetail(nature);
}

/** What the options of a field are asked for with. Those of "later" come with another choice. */
type OptionRequest = 'category' | 'problemCategory' | 'alone' | 'later';

/** How the options of a field are asked for, where `requests` are the labels of those that don't simply have some. */
export function optionsRequest(
  requests: Record<string, OptionRequest | undefined>,
  { fieldLabel = '', showColumn }: WorkflowTemplateField,
  { templateId, applyType: category }: { templateId: string; applyType?: string | number },
) {
  const request = requests[fieldLabel];
  if (!request) return { method: 'get' as const };
  if (request === 'later') return { method: 'none' as const };
  const form = request === 'category' ? { category } : undefined;
  const dictType = request === 'problemCategory' ? 'PROBLEM_CATEGORY' : undefined;
  return { method: 'post' as const, body: { data: { templateId, showColumn, form, dictType } } };
}

interface Loss {
  nature?: Choice;
  losses: unknown;
  /** Stays while one of the others is missing. */
  level?: string;
}

/** How bad a loss is. */
export const levelOf = (api: Api, address: unknown, { nature, losses, level = '' }: Loss) =>
  pending<string>(async () => {
    if (![address, nature?.text, losses].every(isDataValid)) return success(level);
    const query = { businessNature: nature?.text, estimatedLosses: losses };
    const reply = await api.get<string>(String(address), query);
    return reply.ok ? reply : failure(`质量事故等级计算失败：${reply.text}`, reply);
  });
