import { createRef, type ReactNode } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Values } from '@/base/net/address';
import type { Pending } from '@/base/outcome';
import type { Page } from '@/kit/PagedList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FilterRow } from '@/ui/FilterRow';
import { IconFont } from '@/ui/IconFont';
import { PeriodBar } from '@/ui/PeriodBar';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { filingService, optionWith, type ProjectReportRecord, type ReportOption } from './filing';

/** A type, so that it can be handed on as the values of a request. */
export type ReportQuery = {
  searchKey: string;
  /** Ids, empty for all of them. */
  state: ReportOption['id'];
  /** Missing while the user has not chosen any. */
  demand?: ReportOption['id'];
  startDate: string;
  endDate: string;
  province: string;
  city: string;
  area: string;
};

interface ReportReply {
  list?: ProjectReportRecord[];
  count?: number;
  /** What the server was asked for; missing while the user has not said enough to ask it. */
  searchedKey?: string;
}

const nothingChosen: ReportQuery = {
  searchKey: '',
  state: '',
  startDate: '',
  endDate: '',
  province: '',
  city: '',
  area: '',
};

const regionOf = ({ province, city, area }: ReportQuery) => province + city + area;

interface DownProps {
  /** Stands there while nothing is chosen. */
  hint: string;
  chosen?: string;
}

const Down = ({ hint, chosen }: DownProps) => (
  <>
    <Text numberOfLines={2} style={styles.chosen}>
      {chosen || hint}
    </Text>
    <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
  </>
);

/** A list of filings with everything that it can be narrowed to. */
export abstract class ReportSearchScreen<Params extends object> extends ListScreen<
  ProjectReportRecord,
  Params
> {
  protected override backend = filingService;
  protected override searchWait = '查询中…..';
  protected override readonly periodTitles = { startDate: '选择起始时间', endDate: '选择截止时间' };
  private readonly regions = createRef<AddressPicker>();

  /** What the filters offer, "all" first. */
  protected abstract readonly stateList: ReportOption[];
  protected abstract readonly invoicingDemandList: ReportOption[];

  list = this.paged<ReportQuery, ReportReply>({
    size: 20,
    query: nothingChosen,
    load: (query) => this.find(query),
  });

  protected find({ page, pagesize, ...query }: Page & ReportQuery, more?: Values): Pending<ReportReply> {
    return this.api.get<ReportReply>('getReportList', {
      querykey: query.searchKey,
      // "All" has an empty id, which is none to ask for.
      state: isDataValid(query.state) ? query.state : null,
      invoicingDemand: isDataValid(query.demand) ? query.demand : null,
      stime: query.startDate,
      etime: query.endDate,
      address: regionOf(query),
      page,
      pagesize,
      ...more,
    });
  }

  private pickRegion = () => {
    Keyboard.dismiss();
    this.regions.current?.show(
      (province, city, area) => void this.list.filter({ province, city, area }),
      this.list.query,
    );
  };

  private renderFilter(name: 'state' | 'demand', options: ReportOption[], hint: string): ReactNode {
    const chosen = optionWith(options, this.list.query[name]);
    return (
      <MenuTriggerView
        data={options}
        currentValue={chosen}
        onSelect={(option: ReportOption) => void this.list.filter({ [name]: option.id })}
        minHeight={0}
        ContextMenuStyle={styles.menu}
        style={styles.filter}
      >
        <Down hint={hint} chosen={chosen?.name} />
      </MenuTriggerView>
    );
  }

  protected override renderHeader() {
    const { list } = this;
    return (
      <>
        <View style={styles.line}>
          {this.renderFilter('state', this.stateList, '全部状态')}
          {this.renderFilter('demand', this.invoicingDemandList, '开票需求')}
          <PeriodBar period={list.query} onPress={this.changeDate} style={styles.period} />
        </View>
        <View style={[styles.line, styles.search]}>
          <Touch onPress={this.pickRegion} style={[styles.filter, basestyle.menutab]}>
            <Down hint="省市区/县" chosen={regionOf(list.query)} />
          </Touch>
          <FilterRow
            list={list}
            placeholder="搜索关键字"
            onType={() => this.redraw()}
            style={styles.keyword}
          />
        </View>
        <AddressPicker ref={this.regions} showReset />
      </>
    );
  }
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', backgroundColor: colours.white },
  search: { marginBottom: 10, borderTopWidth: 1, borderColor: colours.rule },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    width: '26%',
    minHeight: 44,
    paddingHorizontal: 4,
  },
  chosen: { ...text.value, flexShrink: 1 },
  menu: { width: 150 },
  period: { flex: 1, marginBottom: 0 },
  keyword: { flex: 1, margin: 0, marginHorizontal: 0, marginTop: 0, marginBottom: 0 },
});
