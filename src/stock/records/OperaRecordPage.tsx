import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { Period, PeriodEnd } from '@/kit/period';
import type { NavBarProps } from '@/ui/NavBar';
import { PeriodBar } from '@/ui/PeriodBar';
import { Screen } from '@/ui/screen/Screen';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import type { StockTypeClass } from '../types';
import { lastDay, minutePicker, toMinute } from '../minutes';
import { OperaTypeFilter, type KindId } from './OperaTypeFilter';
import { SubContent, type SubContentParams } from './SubContent';

export interface OperaRecordPageParams {
  searchUrls?: Urls;
  /** What the filter offers; without any there is no filter. */
  typeData?: StockTypeClass[];
}

interface RecordFilter extends Required<Period> {
  /** Empty until the user picks one: the period goes on with the time. */
  endDate: string;
  /** Up to when the list in front has asked meanwhile. */
  asked: string;
  /** The kinds of business that are shown; all of them while it is empty. */
  kinds: KindId[];
}

/** What was done with the stock, by the way in which it was done. */
export class OperaRecordPage extends Screen<OperaRecordPageParams, RecordFilter> {
  override title = '操作记录';
  override state: RecordFilter = { ...lastDay(), endDate: '', asked: '', kinds: [] };
  private readonly filter = createRef<OperaTypeFilter>();

  /** The tabs, with what the server calls them. */
  protected get operations(): [title: string, opertype: number][] {
    return [
      ['扫码录入', 0],
      ['手动录入', 1],
      ['直发验收', 2],
      ['库房验收', 3],
      ['经营部验收', 4],
      ['结存验收', 6],
    ];
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '操作记录列表' });
  }

  private get period() {
    const { startDate, endDate, asked } = this.state;
    return { startDate, endDate: endDate || asked };
  }

  private editDate = async (end: PeriodEnd) => {
    const time = await this.pickDate(this.period[end], minutePicker(end));
    if (time) this.setState({ ...this.state, [end]: toMinute(time) });
  };

  private showFilter = () => this.filter.current?.show(this.state.kinds);

  private doFilter = (kinds: KindId[]) => this.setState({ kinds });

  protected renderItemPage(page: SubContentParams) {
    return this.renderPart(SubContent, page);
  }

  protected override navBar(): NavBarProps {
    if (!listOf(this.params.typeData).length) return {};
    return {
      rightButtonTitle: this.state.kinds.length ? '已筛选' : '筛选',
      onRightButtonPress: this.showFilter,
    };
  }

  protected override renderContent() {
    const { startDate, endDate, kinds } = this.state;
    const { searchUrls: urls, typeData } = this.params;
    const onAsk = (asked: string) => this.setState({ asked });
    return (
      <>
        <PeriodBar period={this.period} onPress={this.editDate} style={styles.period} />
        <TabPages
          pages={this.operations.map(([title, opertype]) => ({
            title,
            render: () =>
              this.renderItemPage({ urls, opertype, startDate, endDate, oper_id: kinds.join(','), onAsk }),
          }))}
          renderTabBar={(pager) => <CusScrollableTabBar {...pager} />}
          locked
        />
        <OperaTypeFilter ref={this.filter} typeData={typeData} callback={this.doFilter} />
      </>
    );
  }
}

const styles = StyleSheet.create({ period: { marginBottom: 1 } });
