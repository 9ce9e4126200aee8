import { defaultH5Url } from '@/base/constStr';
import { ProcessMenu, type ProcessEntry } from './ProcessMenu';

/** What the project office does for the sales side. */
export class ProjectBackOfficeMenu extends ProcessMenu {
  override title = '工程后台资料';

  protected override entries = (): ProcessEntry[] => {
    const { applyFile, bid, fkDzd = `${defaultH5Url}/fk-dzd/list` } = this.params.urls ?? {};
    return [
      {
        id: 'paradigm',
        title: '销售范式',
        subtitle: '合同申请、异常主体投标签约审批',
        icon: 'order',
        templates: [47],
        pageName: 'saleParadigmMenu',
      },
      {
        id: 'files',
        title: '资料申请',
        subtitle: '资质资料、工程资料、消防标签重出...',
        icon: 'folder',
        templates: [1, 2, 3, 4, 5, 52],
        url: applyFile,
      },
      {
        id: 'bid',
        title: '投标申请',
        subtitle: '资格预审申请、投标申请流程',
        icon: 'jingpai',
        templates: [58, 59],
        url: bid,
      },
      {
        id: 'refunds',
        title: '返款对账申请',
        subtitle: '返款对账单申请流程',
        icon: 'jine',
        templates: [101],
        url: fkDzd,
      },
    ];
  };
}
