import { defaultH5Url } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { ProcessMenu, type ProcessEntry } from './ProcessMenu';

/** A process that runs on the web alone. */
const onTheWeb = (templateId: number, title: string): Pick<ProcessEntry, 'title' | 'templates' | 'url'> => ({
  title,
  templates: [templateId],
  url: withQuery(`${defaultH5Url}/workflow-startlist/index`, { templateId, title }),
});

export class SaleParadigmMenu extends ProcessMenu {
  override title = '销售范式';

  protected override entries = (): ProcessEntry[] => [
    { id: 'contracts', title: '合同申请', icon: 'yonghuxieyi', pageName: 'saleParadigmIndex' },
    { id: 'exceptions', icon: 'warning-circle', ...onTheWeb(93, '合约异常申请') },
    { id: 'bodies', icon: 'office', ...onTheWeb(47, '异常主体投标签约审批') },
  ];
}
