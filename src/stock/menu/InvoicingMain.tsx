import { isIOS } from '@/base/constStr';
import { goPageByLogin } from '@/base/nav/loginGuard';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuScreen } from '@/ui/screen/MenuScreen';
import { StockTypeTools } from '../business/StockTypeTools';
import { ScanCache } from '../cache/ScanCache';
import type { StockMainData } from '../contract';

export interface InvoicingMainParams {
  /** The address of the menu's data. */
  seltypeurl: string;
}

const orange = '#FFA74A';
const green = '#2BB673';

const entries: MenuEntry[] = [
  { id: 'scanInput', title: '扫码录入', icon: 'saoma', pageName: 'invoicingindex' },
  { id: 'operaRecord', title: '操作记录', icon: 'caozuojilu', bgColor: orange, pageName: 'OperaRecord' },
  {
    id: 'direct',
    title: '直发验收',
    icon: 'zhifayanshou',
    bgColor: green,
    pageName: 'AcceptListIndex',
    params: { isDirect: true },
  },
  { id: 'transfer', title: '调拨验收', icon: 'diaoboguanli', pageName: 'AcceptListIndex' },
  {
    id: 'opening',
    title: '期初数据',
    icon: 'xiaoshoutongji',
    bgColor: orange,
    pageName: 'ScanCacheDetail',
    params: { pageType: '期初' },
  },
  {
    id: 'cachedGoods',
    title: '商品缓存明细',
    icon: 'kucunbaobiao',
    bgColor: green,
    pageName: 'ScanCacheDetail',
  },
  { id: 'scanRecords', title: '扫码记录', icon: 'saomajilu', pageName: 'ScanRecordList' },
  { id: 'track', title: '条码追踪', icon: 'sousuo1', bgColor: orange, pageName: 'trackscan' },
];

/** The way into the stock. */
export class InvoicingMain extends MenuScreen<MenuEntry, InvoicingMainParams> {
  override title = '仓储管理';
  private readonly main = this.loads<StockMainData>(() => this.api.get(this.params.seltypeurl));

  protected override entries = () => entries;

  protected override paramsOf(entry: MenuEntry) {
    const { subitem, suburl } = this.main.data ?? {};
    return {
      ...super.paramsOf(entry),
      urls: suburl,
      searchUrls: suburl,
      seltypeurl: this.params.seltypeurl,
      mainData: this.main.data,
      typeData: subitem,
      pricingMethods: subitem?.find(({ classtype }) => classtype === '销售')?.pricing_method ?? [
        '樘',
        '平方',
      ],
    };
  }

  protected override async openEntry(entry: MenuEntry) {
    ScanCache.init();
    if (entry.id !== 'scanInput') return super.openEntry(entry);
    const last = await new StockTypeTools('stock').lastType();
    goPageByLogin({ name: 'invoicingindex', param: { ...this.paramsOf(entry), ...last } });
  }

  protected override navBar() {
    return isIOS
      ? {}
      : {
          rightIconName: 'installation-technique' as const,
          onRightButtonPress: () => this.push('invoicingSetting'),
        };
  }
}
