import { PictureMenuScreen } from '@/ui/screen/PictureMenuScreen';

/** Where a quality case begins: with the kind of product that it is about. */
export class AfterSaleMain extends PictureMenuScreen {
  override title = '质量售后';
  protected override entries = [
    {
      title: '门产品',
      subtitle: '门产品质量售后',
      picture: 'aftersaledoor' as const,
      route: 'AfterSaleIndex',
      params: { type: 'door', pageTitle: '门产品' },
    },
    {
      title: '门配产品（电子锁、自产拉手、自产闭门器）',
      subtitle: '销售售后',
      picture: 'aftersaledoorpei' as const,
      route: 'AfterSaleIndex',
      params: { type: 'doorparts', pageTitle: '门配产品（电子锁、自产拉手、自产闭门器）' },
    },
    {
      title: '中间产品',
      subtitle: '生产售后',
      picture: 'aftersaledoormiddle' as const,
      route: 'AfterSaleDoorMiddleMy',
      params: { type: 'doormiddle', pageTitle: '中间产品' },
    },
  ];
}
