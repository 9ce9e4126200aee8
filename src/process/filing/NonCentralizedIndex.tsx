import { getVlaue, IndexList, WorkFlowIndex, type Card } from '@/workflow/parts';
import { filing, type Filing } from './filing';

class FilingList extends IndexList<Filing> {
  protected override card(form: Filing): Card {
    return {
      fields: [
        ['业务区域', getVlaue(form.wfBusinessArea)],
        ['业务合同金额', form.wfContractAmount],
        ['居间费', form.wfIntermediaryFee],
        ['备案状态', form.wfFilingStatus],
      ],
    };
  }
}

export class NonCentralizedIndex extends WorkFlowIndex {
  protected override process = filing;
  protected override list = FilingList;
}
