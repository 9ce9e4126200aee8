import { LoadingViews } from '@/ui/LoadingViews';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';
import type { CenterStoreSetup, PlanListParams } from '../records';
import { Greeting } from './Greeting';

export interface CenterStorageIndexParams {
  /** The address of the set-up. */
  url: string;
  /** A plan to show at once, and the base that ships it. */
  planNo?: string;
  deptId?: string | number;
}

const openProducts: MenuEntry = {
  id: 'open',
  title: '设置开放产品',
  icon: 'box',
  pageName: 'CenterStorageOpen',
};

const menu: MenuEntry[] = [
  openProducts,
  { id: 'plans', title: '发货需求计划单', icon: 'order', pageName: 'CenterStoragePlan' },
  { id: 'gaps', title: '需求差缺', icon: 'warning-circle', pageName: 'CenterDemandChaque' },
  { id: 'vehicles', title: '车辆登记', icon: 'car', pageName: 'CenterStorageCarRegist' },
  { id: 'tickets', title: '发货单据上传', icon: 'attachment', pageName: 'CenterStorageUploadTickets' },
];

/** The way into the central store. All screens behind it get what it knows. */
export class CenterStorageIndex extends MenuListScreen<MenuEntry, CenterStorageIndexParams> {
  protected override backend = 'stores' as const;
  private readonly setup = this.loads<CenterStoreSetup>(() => this.api.get(this.params.url));

  protected override entries = () => menu;

  /** Who comes from a message about a plan wants to see that plan, and goes back to the message. */
  protected override opened() {
    const { planNo: searchKey, deptId } = this.params;
    if (!searchKey) return;
    this.setup.subscribe(() => {
      if (this.setup.data) this.replace('CenterStoragePlan', { ...this.planParams, searchKey, deptId });
    });
  }

  protected override get endpoints() {
    const { baseData, commonUrls } = this.setup.data ?? {};
    return { ...baseData?.url, ...commonUrls };
  }

  private get planParams(): PlanListParams {
    const { baseData, commonUrls: _, ...known } = this.setup.data!;
    return { ...known, urls: this.endpoints, base: baseData?.base, offices: baseData?.office };
  }

  protected override paramsOf(entry: MenuEntry) {
    const { office_id, base } = this.planParams;
    return entry.id === 'plans' ? this.planParams : { urls: this.endpoints, base, office_id };
  }

  protected override openEntry(entry: MenuEntry) {
    if (entry === openProducts && this.setup.data?.usertype === 'office') this.tell('无权限');
    else super.openEntry(entry);
  }

  protected override renderContent() {
    return this.renderLoadable(this.setup, ({ dept_name, userInfo }) => {
      if (this.params.planNo) return LoadingViews.loadingContent();
      return (
        <>
          <Greeting department={dept_name} name={userInfo?.name} />
          {super.renderContent()}
        </>
      );
    });
  }
}
