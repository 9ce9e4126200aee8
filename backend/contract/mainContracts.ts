import type { Answer } from '../service.ts';
import { sale } from './sale.ts';

const ours = ['浙江柘岭门业有限公司', '柘岭工程安装有限公司'];
const theirs = ['杭州滨江建设集团', '金华宏远置业', '宁波甬江地产'];

/** Those of the year before are found by a search alone. */
const signed = Array.from({ length: 40 }, (_, index) => ({
  mainContractNo: `ZHT${index < 20 ? 2027 : 2026}${String((index % 20) + 1).padStart(3, '0')}`,
  mainPartA: ours[index % 2],
  mainPartC: theirs[index % 3],
}));

const find: Answer = ({ value }) =>
  value('contractTypeId')
    ? signed.filter(({ mainContractNo }) => mainContractNo.includes(value('mainContractNo'))).slice(0, 20)
    : [];

/** Contracts that others belong to. */
export const mainContracts = sale(() => ({ queryMainContract: find, queryMainContractCollection: find }));
