import { money, sum } from '@/kit/money';
import type { DictEntry } from '../records';

export const adds = '增加';
export const adjusts = '调整';

/** What a supplementary agreement does to the list of the main contract, and what comes of it. */
export interface Supplement {
  addOrUpdate: string;
  mainContractAmount?: string;
  addResultAmount?: string;
  updateResultAmount?: string;
}

/** The entries of the dictionary that word the clause, and what stands in for them. */
const templates = {
  [adds]: {
    id: 6,
    builtIn:
      '甲、乙双方完全同意对主合同基础清单上增加以上清单，并一致同意按照增加后的总价： ${mainAmount} +  ${bcAmount}  =  ${totalAmount}  （元）（主合同价款+补充协议价款=总价）执行。',
  },
  [adjusts]: {
    id: 7,
    builtIn:
      '甲、乙双方完全同意对主合同基础清单进行调整，并一致同意按照调整后的清单总价    ${totalAmount}  （元）执行。',
  },
};

/** The price after the change, for a list with this total. */
export const resultsOf = ({ addOrUpdate, mainContractAmount, ...before }: Supplement, total: string) => ({
  addResultAmount:
    addOrUpdate === adds ? money(sum([mainContractAmount, total])) : (before.addResultAmount ?? ''),
  updateResultAmount: addOrUpdate === adjusts ? total : (before.updateResultAmount ?? ''),
});

/** What the parties agree to. */
export function clauseOf(supplement: Supplement, total: string, entries: DictEntry[] = []) {
  const { addOrUpdate, mainContractAmount } = supplement;
  const template = templates[addOrUpdate as keyof typeof templates];
  if (!template) return '';
  const { addResultAmount, updateResultAmount } = resultsOf(supplement, total);
  const words = entries.find(({ id }) => Number(id) === template.id)?.dictValue || template.builtIn;
  return words
    .replace('${mainAmount}', mainContractAmount || '0')
    .replace('${bcAmount}', total)
    .replace('${totalAmount}', addOrUpdate === adds ? addResultAmount : updateResultAmount);
}
