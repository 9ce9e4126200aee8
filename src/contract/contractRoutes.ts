import type { ContractParams } from './records';

/** How a type of contract is applied for. */
export interface ContractRoute {
  route: string;
  /** The variant of a form that serves several types. */
  type?: string;
  /** Above the form, where that is not the name of the type. */
  title?: string;
}

/** Which form a type opens. No form knows its number: it comes with the parameters. */
const contractRoutes: Record<number, ContractRoute> = {
  1: { route: 'joinContract', title: '联合经营合作合同' },
  2: { route: 'invoiceBus' },
  3: { route: 'productSale', type: 'person' },
  4: { route: 'supplyInstall' },
  5: { route: 'intermediary', type: 'contain', title: '居间合同(有具体项目)' },
  6: { route: 'accepPrompt', title: '验收提示函' },
  7: { route: 'projectCooperation', type: 'project', title: '项目配合函' },
  8: { route: 'projectCooperation', type: 'lock', title: '锁具配合函' },
  9: { route: 'paymentNoti', type: 'person', title: '付款通知函（个人）' },
  10: { route: 'productSale', type: 'company' },
  11: { route: 'paymentNoti', type: 'company', title: '付款通知函（公司）' },
  12: { route: 'intermediary', type: 'unContain', title: '居间合同(无具体项目)' },
  13: { route: 'agentSales', type: 'noProject', title: '代理销售协议-无项目版' },
  14: { route: 'agentSales', type: 'haveProject', title: '代理销售协议-有项目版' },
  15: { route: 'riskLiability', title: '风险责任书' },
  16: { route: 'certificate' },
  17: { route: 'certificate' },
  18: { route: 'certificate' },
  19: { route: 'supplyInstallNoModel' },
  20: { route: 'productSaleDirectProject' },
  21: { route: 'projectPromise' },
  22: { route: 'storeAgent' },
  23: { route: 'hireContract' },
  24: { route: 'cooperateLetter' },
  25: { route: 'productSaleCollective' },
  26: { route: 'riskLiabilityCollective' },
  27: { route: 'dataAgreement' },
  28: { route: 'supplementaryAgreement', type: 'person' },
  29: { route: 'supplementaryAgreement', type: 'company' },
  30: { route: 'collectionAgreement' },
};

/** Ids come as numbers and as texts. */
export const routeOfType = (typeId: number | string): ContractRoute | undefined =>
  contractRoutes[Number(typeId)];

export const titleOf = ({ contractTypeId, contractTypeName }: ContractParams) =>
  routeOfType(contractTypeId)?.title ?? contractTypeName ?? '';
