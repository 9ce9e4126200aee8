import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { navheight } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { turnBack } from '@/base/platform/turnBack';
import { colours } from '@/ui/colours';
import { NavBar } from '@/ui/NavBar';
import { BarButton, type NavBarButton } from '@/ui/NavBarButton';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { ConsJournalCheckList } from './ConsJournalCheckList';
import { ConsJournalSummary } from './ConsJournalSummary';
import { ConsJournalSummaryFilter, type SummaryFilter } from './ConsJournalSummaryFilter';
import type { JournalOptions, JournalParams } from './record';

interface JournalState {
  filter: SummaryFilter | null;
  isFiltering?: boolean;
}

/** What is done on the sites of all projects: the journal itself, and its sums. */
export class ConsJournal extends Screen<JournalParams, JournalState> {
  override state: JournalState = { filter: null };
  protected override backend = 'project' as const;
  private readonly journal = createRef<ConsJournalCheckList>();
  private readonly summary = createRef<ConsJournalSummary>();
  private readonly hasSummary = isDataValid(this.params.urls?.journalSummary);
  private readonly options = this.loads<JournalOptions | null>(() => this.api.get('getProcess'), {
    later: !this.hasSummary,
  });

  private add = async () => {
    await turnBack();
    this.push('ConsJournalAdd', {
      callback: () => {
        void this.journal.current?.refreshData();
        this.refreshSummary();
      },
    });
  };

  private refreshSummary = () => void this.summary.current?.refreshData();

  private openFilter = () => {
    if (this.options.phase === 'failed') void this.options.reload();
    this.setState({ isFiltering: true });
  };
  private closeFilter = () => this.setState({ isFiltering: false });

  private setFilter = (filter: SummaryFilter | null) => {
    this.setState({ filter, isFiltering: false });
    this.summary.current?.doSearch(filter);
  };

  private rightButton(page: number): NavBarButton | false {
    if (page === 1) {
      const isFiltered = Object.keys(this.state.filter ?? {}).length > 0;
      return { buttonTitle: isFiltered ? '取消筛选' : '筛选', onButtonPress: this.openFilter };
    }
    return isDataValid(this.endpoints?.addUrl) && { iconName: 'plus-square', onButtonPress: this.add };
  }

  protected override renderNavBar() {
    return null;
  }

  private renderTabBar = (pager: Pager) => {
    const right = this.rightButton(Number(pager.activeTab));
    const isSingle = pager.tabs.length === 1;
    return (
      <NavBar>
        <>
          <View style={styles.side}>
            <BarButton iconName="return" onButtonPress={this.leave} />
          </View>
          <CusDefaultTabBar
            {...pager}
            autoSize
            backgroundColor="transparent"
            activeTextColor={colours.white}
            inactiveTextColor="rgba(255,255,255,0.6)"
            underlineStyle={{ backgroundColor: isSingle ? 'transparent' : colours.white }}
            style={styles.tabs}
          />
          <View style={[styles.side, styles.right]}>{right && <BarButton {...right} />}</View>
        </>
      </NavBar>
    );
  };

  protected override renderContent() {
    const { filter, isFiltering } = this.state;
    const journal = {
      title: '施工日记账',
      render: () => this.renderPart(ConsJournalCheckList, { changed: this.refreshSummary }, this.journal),
    };
    const summary = {
      title: '汇总表',
      render: () => this.renderPart(ConsJournalSummary, {}, this.summary),
    };
    return (
      <>
        <TabPages
          locked
          pages={this.hasSummary ? [journal, summary] : [journal]}
          renderTabBar={this.renderTabBar}
        />
        <OverlayModal visible={Boolean(isFiltering)} onClose={this.closeFilter} style={styles.panel}>
          {this.renderPart(ConsJournalSummaryFilter, {
            filter,
            options: this.options,
            callback: this.setFilter,
          })}
        </OverlayModal>
      </>
    );
  }
}

const styles = StyleSheet.create({
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  // The underline is not told when a turned phone moves the tabs.
  tabs: { width: 156, borderBottomWidth: 0 },
  panel: { paddingTop: navheight },
});
