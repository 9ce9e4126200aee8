import { TemplateFieldsForm } from '@/workflow/parts';
import { subsidyProcess, type Subsidy } from './subsidy';

/** What the maker notes about a subsidy for itself. */
export class SalesSubsidiesAddInnerInfo extends TemplateFieldsForm<Subsidy> {
  protected override process = { ...subsidyProcess, detail: 'SalesSubsidiesInnerInfoDetail' };
  protected override edited = { nfInnerInfo: { mustHaveValue: 1 }, nfInnerFile: {} };
}
