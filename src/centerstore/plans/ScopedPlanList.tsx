import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FilterRow } from '@/ui/FilterRow';
import { IconFont } from '@/ui/IconFont';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { SidePopupList } from '@/ui/pickers/SidePopupList';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { Greeting } from '../home/Greeting';
import { noBase } from '../noBase';
import type { CenterDemandPlan, OwnOfficeEntry, PlanListParams, PlanStatus, StoreDept } from '../records';
import { firstScope, ownOffices, storeScope, type PlanScope } from './planScope';

interface PlanQuery {
  searchKey: string;
  status: PlanStatus;
  scope: PlanScope;
  /** The office by which a base narrows the plans. */
  office: StoreDept;
}

const allStatuses: PlanStatus = { value: '', label: '全部' };
const allOffices: StoreDept = { deptid: 'all', dname: '全部' };

/**
 * The demand plans of one base and one office. An office user acts for one of his offices, to which the bases belong; a
 * base sees the plans of all offices, or of one.
 */
export abstract class ScopedPlanList extends ListScreen<CenterDemandPlan, PlanListParams> {
  override title = '发货需求计划单';
  protected override backend = 'stores' as const;
  protected readonly isOffice = this.params.usertype === 'office';
  protected readonly isBase = this.params.usertype === 'base';
  protected readonly statuses = [allStatuses, ...listOf(this.params.statuData)];
  private readonly offices = [allOffices, ...listOf(this.params.offices)];
  /** What an office user may switch to. */
  private ownOffices = ownOffices(this.params, []);
  /** It is known whose plans to ask for. */
  private isStarted = false;

  private readonly officeMenu = createRef<SidePopupList<StoreDept>>();

  list = this.paged<PlanQuery>({
    later: true,
    size: 20,
    query: {
      searchKey: this.params.searchKey ?? '',
      status: allStatuses,
      scope: { office: this.ownOffices[0]! },
      office: allOffices,
    },
    load: ({ page, pagesize, searchKey, status, scope, office }) =>
      isDataValid(scope.base?.deptid)
        ? this.api.get('getplanlist_url', {
            page,
            pagesize,
            base: scope.base.deptid,
            office_id:
              (this.isOffice ? scope.office.office_id : office !== allOffices && office.deptid) || '',
            searchkey: searchKey,
            state: status.value,
            page_type: this.params.usertype ?? '',
          })
        : pending(async () => failure(noBase)),
  });

  protected override opened() {
    this.listen('refreshCenterStorageList', () => {
      if (this.isStarted) void this.busy.during(this.list.reloadShown(), '');
    });
    void this.start();
  }

  private async start() {
    if (this.isOffice) {
      const offices = await this.api.get('getofficestorelist');
      if (offices.ok) this.ownOffices = ownOffices(this.params, offices.data);
    }
    const scope = await firstScope(this.ownOffices, this.params);
    if (!this.here) return;
    this.isStarted = true;
    this.list.query = { ...this.list.query, scope };
    void this.list.reload();
  }

  protected get scope() {
    return this.list.query.scope;
  }

  private show(scope: PlanScope) {
    void storeScope(scope, this.params.usertype);
    void this.list.search({ scope });
  }

  private chooseBase = (base: StoreDept) => {
    if (String(base.deptid) !== String(this.scope.base?.deptid)) this.show({ ...this.scope, base });
  };

  private chooseOwnOffice = (office: OwnOfficeEntry) => this.show({ office, base: office.store_houses?.[0] });

  /** Starts a plan for goods of this base. */
  protected abstract add: (base: StoreDept) => void;

  protected override renderNavBar() {
    const { base, office } = this.scope;
    return (
      <NavBarSelBase
        goback={this.leave}
        title={this.title}
        baseData={this.isStarted ? listOf(office.store_houses) : undefined}
        selBase={base}
        onSelect={this.chooseBase}
        rightIcon={this.isOffice && isDataValid(base?.deptid) ? 'add-to' : undefined}
        onRightPress={() => base && this.add(base)}
      />
    );
  }

  private renderOffice() {
    const { office } = this.list.query;
    return (
      <Touch
        onPress={() => this.officeMenu.current?.toggle(this.offices, office)}
        style={styles.office}
        aria-label="办事处"
      >
        <Text style={text.label}>办事处：</Text>
        <Text style={[text.body, styles.name]}>{office.dname}</Text>
        <IconFont name="drop-down" size={Size(10)} color={colours.faint} />
      </Touch>
    );
  }

  private renderOwnOffice() {
    const { office_name } = this.scope.office;
    const { dept_name, userInfo } = this.params;
    return (
      <>
        <MenuTriggerView
          data={this.ownOffices}
          label="office_name"
          currentValue={office_name}
          onSelect={this.chooseOwnOffice}
          minHeight={0}
          ContextMenuStyle={styles.menu}
          style={styles.office}
        >
          <Text style={text.label}>切换办事处:</Text>
          <Text numberOfLines={2} style={[text.body, styles.name]}>
            {office_name}
          </Text>
          <IconFont name="drop-down" size={Size(10)} color={colours.faint} />
        </MenuTriggerView>
        <Greeting department={dept_name} name={userInfo?.name} />
      </>
    );
  }

  protected override renderHeader() {
    return (
      <>
        {this.isBase && this.renderOffice()}
        {this.isOffice && this.renderOwnOffice()}
        {this.isStarted && (
          <FilterRow
            list={this.list}
            options={this.statuses}
            label="label"
            field="status"
            placeholder="请输入搜索关键字"
          />
        )}
      </>
    );
  }

  protected override renderFooter() {
    return (
      <SidePopupList
        ref={this.officeMenu}
        label="dname"
        isFull
        onItemClick={(office) => void this.list.filter({ office })}
      />
    );
  }
}

const styles = StyleSheet.create({
  office: {
    ...basestyle.horizontal,
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 12,
    backgroundColor: colours.white,
  },
  name: { flexShrink: 1 },
  menu: { marginLeft: 10, width: screenWidth - 20 },
});
