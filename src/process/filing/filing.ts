import type { Choice, InstanceForm, ListBoxValue, WorkflowProcess } from '@/workflow/parts';

/** Business that was brokered and lies outside central purchasing. */
export const filing: WorkflowProcess = {
  templateId: '35',
  title: '非集采居间业务备案申请',
  list: 'nonPurchaseList',
  form: 'NonCentralizedAdd',
  approval: 'NonCentralizedApproval',
  detail: 'NonCentralizedDetail',
};

type Amount = string | number | null;

export interface Product {
  lbSalesUnitPrice?: Amount;
  lbContractQuantity?: Amount;
  /** The fee for one piece. */
  lbIntermediaryFeeStandard?: Amount;
  lbIntermediaryFeeAmount?: Amount;
  lbGuidingPrice?: Amount;
  lbFreightEstimation?: Amount;
  lbInstallationCostEstimation?: Amount;
  lbTaxEstimation?: Amount;
  lbOtherEstimation?: Amount;
  lbGrossMargin?: Amount;
  /** Whether price and margin meet the standard, in the words of the service. */
  lbYesOrNoSalesPrice?: string;
  lbYesOrNoGrossMargin?: string;
}

export interface Filing extends InstanceForm {
  wfBusinessArea?: Choice;
  wfContractAmount?: Amount;
  wfIntermediaryFee?: Amount;
  wfTotalGrossProfit?: Amount;
  wfIsInvoiced?: Choice;
  wfIsIncludeInstallation?: Choice;
  wfIncludeShippingCosts?: Choice;
  lbProductList?: ListBoxValue<Product>;
  wfCondition1?: string;
  wfCondition2?: string;
  wfCondition3?: string;
  wfFilingStatus?: string;
}
