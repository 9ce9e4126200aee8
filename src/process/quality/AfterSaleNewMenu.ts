import { PictureMenuScreen } from '@/ui/screen/PictureMenuScreen';

const route = 'AfterSaleNewIndex';

/** Where a quality case on the workflow service begins: with the kind of product that it is about. */
export class AfterSaleNewMenu extends PictureMenuScreen {
  override title = '新质量售后';
  protected override entries = [
    {
      title: '门产品',
      subtitle: '门产品质量售后',
      picture: 'aftersaledoor' as const,
      route,
      params: { type: '门', templateId: '22' },
    },
    {
      title: '门配产品（电子锁、自产拉手、自产闭门器）',
      subtitle: '销售售后',
      picture: 'aftersaledoorpei' as const,
      route,
      params: { type: '门配', templateId: '22' },
    },
    {
      title: '中间产品',
      subtitle: '生产售后',
      picture: 'aftersaledoormiddle' as const,
      route,
      params: { type: '中间产品', templateId: '23' },
    },
  ];
}
