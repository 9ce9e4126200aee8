import { isDataValid } from '@/base/isDataValid';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';

interface PlatformEntry extends MenuEntry {
  /** Who has no address for it does not have the entry either. */
  endpoint: string;
}

const entries: PlatformEntry[] = [
  { id: 'bids', title: '工程合作项目', icon: 'jingpai', pageName: 'projectYwList', endpoint: 'getlist' },
  {
    id: 'info',
    title: '信息公布',
    icon: 'gongsigonggao',
    pageName: 'projectYwInfoList',
    endpoint: 'getListSort',
  },
  {
    id: 'inspections',
    title: '飞检数据公布',
    icon: 'zhifayanshou',
    pageName: 'fjDataList',
    endpoint: 'getFjList',
  },
  { id: 'ratings', title: '分包商评级', icon: 'crown', pageName: 'fbsList', endpoint: 'getFbsList' },
];

/** The entry of the platform where projects look for partners. */
export class CooperationMenu extends MenuListScreen<PlatformEntry> {
  override title = '项目合作';

  protected override entries = () =>
    entries.filter(({ endpoint }) => isDataValid(this.endpoints?.[endpoint]));

  protected override paramsOf() {
    return { urls: this.endpoints, role: this.endpoints?.role };
  }
}
