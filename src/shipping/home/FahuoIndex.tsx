import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { ScreenProps } from '@/base/nav/routes';
import type { TodoCount } from '@/base/records';
import { Content } from '@/kit/Content';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';
import { text } from '@/ui/text';
import { ShipPlanTools } from '../kit/ShipPlanTools';
import type { PlanPushTarget } from '../records';
import { shipping } from '../shipping';
import { followNotices } from './planNotices';

interface FahuoIndexParams extends PlanPushTarget {
  /** How many discount and scrap applications wait for the user. */
  workflowUndoNum?: number;
}

/** The workflow template of these applications. */
const discountTemplate = 34;

const entries: MenuEntry[] = [
  { id: 'plans', title: '发货计划单', icon: 'wodefahuodan', pageName: 'fahuoPlanList' },
  {
    id: 'joinCheck',
    title: '拼借库存发货单审核',
    icon: 'zijinshenhe',
    pageName: 'fahuoPlanList',
    params: { plantype: 'joinStorageCheck' },
  },
  {
    id: 'moneyCheck',
    title: '资金审核',
    icon: 'zijinshenhe',
    pageName: 'fahuoPlanList',
    params: { plantype: 'moneyCheck' },
  },
  {
    id: 'fittings',
    title: '制作配件发货单',
    icon: 'zhizuopeijianfahuodan',
    pageName: 'fahuoPlanList',
    params: { plantype: 'peijian' },
  },
  {
    id: 'baseStock',
    title: '基地总库发货计划单',
    icon: 'zhizuopeijianfahuodan',
    pageName: 'addJidiFahuoPlan',
  },
  {
    id: 'discount',
    title: '折价报废申请',
    icon: 'zhizuopeijianfahuodan',
    pageName: 'FahuoDiscountedScrap',
  },
];

/** The way into shipping: its menu, and where the notices of plans lead. */
export class FahuoIndex extends MenuListScreen<MenuEntry, FahuoIndexParams, { discountUndoNum: number }> {
  override title = this.params.pageTitle || '发货管理';
  override state = { discountUndoNum: Number(this.params.workflowUndoNum ?? 0) };
  protected override backend = shipping;
  protected override readonly entry = this.enters({
    tokenUrl: this.params.urls?.tokenurl ?? '',
    table: () => this.params.urls?.newUrl,
  });
  /** A notice that came before the endpoint table did. */
  private target: PlanPushTarget = this.params;
  /** How many demands for borrowed stock wait for their audit. Without it there is no note. */
  private readonly waiting = this.uses(
    new Content(() => this.api.get<number | string | null>('queryJoinWaitCount')),
  );

  constructor(props: ScreenProps<FahuoIndexParams>) {
    super(props);
    ShipPlanTools.clearTempStorage();
    this.endsWith(followNotices(this.follow));
    this.listen('refreshWaitCount', (payload) => Number(payload) === 1 && void this.waiting.reload());
    this.listen('workFlowTodoNumRefresh', this.countDiscounts);
  }

  protected override opened() {
    void this.waiting.reload();
    void ShipPlanTools.getJidiDropData(this.endpoints!);
    const { label, id, pagetype } = this.target;
    if (label === 'fahuoPlanList') this.openPlans(pagetype === 'checklist' ? 'moneyCheck' : undefined);
    if (label === 'confirmCar' && isDataValid(id)) this.confirmCar(id);
  }

  private follow = (target: PlanPushTarget = {}) => {
    if (this.entry.phase !== 'ready') this.target = target;
    else if (isDataValid(target.id)) this.confirmCar(target.id);
    else this.openPlans();
  };

  private openPlans(plantype?: 'moneyCheck') {
    this.push('fahuoPlanList', { plantype });
  }

  private confirmCar(rowId: string) {
    this.push('confirmCar', { pagetype: 'confirmCar', rowId });
  }

  private countDiscounts = (counts: TodoCount[]) => {
    const found = counts.find(({ templateId }) => Number(templateId) === discountTemplate);
    this.setState({ discountUndoNum: Number(found?.count ?? 0) });
  };

  protected override entries = () =>
    entries.filter(({ id }) => id !== 'moneyCheck' || Number(this.endpoints?.logisticPlanner) === 1);

  protected override countOf({ id }: MenuEntry) {
    return id === 'discount' ? this.state.discountUndoNum : 0;
  }

  protected override noteOf(entry: MenuEntry): ReactNode {
    if (entry.id === 'joinCheck') {
      const { data: count, errorText } = this.waiting;
      if (errorText || !isDataValid(count)) return null;
      return <Text style={text.label}>{`待审核(${Number(count) > 0 ? '+' : ''}${count})`}</Text>;
    }
    return super.noteOf(entry);
  }

  protected override navBar() {
    return { rightButtonTitle: 'v2.0.1' };
  }
}
