import type { OptionSource } from '@/ui/form/rows';
import type { ContractParams } from '../records';

/** A contract that has been signed, with its parties. */
export interface MainContract {
  mainContractNo: string;
  mainPartA?: string;
  mainPartC?: string;
}

interface Host {
  params: ContractParams;
}

/** The main contract that this one belongs to. The service answers a bare list of some of them, and finds the others. */
export function mainContractRow(
  { params: { contractTypeId } }: Host,
  url: 'queryMainContract' | 'queryMainContractCollection',
) {
  const from: OptionSource = {
    url,
    localFilter: false,
    load: (api, { searchKey }) => api.get(url, { contractTypeId, mainContractNo: searchKey || undefined }),
  };
  return {
    kind: 'choice',
    title: '主合同编号',
    field: 'mainContractNo',
    from,
    label: 'mainContractNo',
    keeps: 'mainContractNo',
  } as const;
}
