import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { pending, success } from '@/base/outcome';
import { sum } from '@/kit/money';
import type { PagedList } from '@/kit/PagedList';
import { isReversed, type Period, type PeriodEnd } from '@/kit/period';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { MyListComponent } from '@/ui/list/MyListComponent';
import type { NavBarProps } from '@/ui/NavBar';
import { PeriodBar } from '@/ui/PeriodBar';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { Found } from '../cache/ScanCache';
import { lastDay, minutePicker, toMinute } from '../minutes';
import { ScanRecordRow } from './ScanRecordRow';
import { clearRecords, countRecords, findRecords, type ScanRecord } from './records';

const tabs: [title: string, found: Found][] = [
  ['匹配失败', 0],
  ['查询失败', -1],
  ['匹配成功', 1],
];

interface RecordPage {
  list: ScanRecord[];
  total: number;
  counts: Partial<Record<string, number>>;
}

/** Which barcode with this outcome the user has jumped to, in the list that began with this turn. */
interface Jump {
  found?: Found;
  place: number;
  turn: number;
}

/** What the phone remembers of the barcodes that it has submitted. */
export class ScanRecordList extends ListScreen<ScanRecord, {}, Jump> {
  override title = '扫码记录';
  override state: Jump = { place: -1, turn: 0 };
  private readonly view = createRef<MyListComponent<ScanRecord>>();

  list: PagedList<ScanRecord, Required<Period>, RecordPage> = this.paged({
    size: 20,
    query: lastDay,
    load: ({ page, pagesize, ...period }) =>
      pending(async () => {
        const list = await findRecords(period, page, pagesize);
        if (page > 1) return success({ ...this.list.first!, list });
        const rows = await countRecords(period);
        const counts = Object.fromEntries(rows.map(({ issuccess, count }) => [issuccess, count]));
        return success({ list, counts, total: sum(Object.values(counts)) });
      }),
  });

  private get jump(): Jump {
    const { turn } = this.list;
    return this.state.turn === turn ? this.state : { place: -1, turn };
  }

  private totalOf = (found: Found) => this.list.first?.counts[found] ?? 0;

  /** To the next barcode with this outcome, and from the last one to the first. */
  private toNext = async (found: Found) => {
    const { turn } = this.list;
    const total = this.totalOf(found);
    const next = this.jump.found === found ? this.jump.place + 1 : 0;
    const place = total ? next % total : -1;
    const row = await this.busy.during(this.rowOf(found, place));
    if (turn === this.list.turn) {
      this.setState({ found, place, turn }, () => this.view.current?.scrollToRow(Math.max(row, 0)));
    }
  };

  /** Where the barcode stands in the list, which loads as far as that. */
  private async rowOf(found: Found, place: number) {
    const { list } = this;
    const rows = () => list.rows.flatMap(({ issuccess }, index) => (issuccess === found ? [index] : []));
    while (rows().length <= place && list.hasMore && !list.busy) await list.more(2 * list.page);
    return rows()[place] ?? -1;
  }

  private changeTime = async (end: PeriodEnd) => {
    const time = await this.pickDate(this.list.query[end], minutePicker(end));
    if (!time) return;
    this.list.query = { ...this.list.query, [end]: toMinute(time) };
    this.redraw();
  };

  private find = () => {
    if (isReversed(this.list.query)) return this.tell('开始时间不能大于结束时间');
    void this.list.search();
  };

  private clear = () =>
    this.run({
      ask: '确定要清除所有扫码记录吗？',
      wait: '删除中...',
      reads: true,
      send: clearRecords,
      failed: '记录清除失败',
      then: () => this.list.search({ startDate: '', endDate: '' }),
      otherwise: () => this.list.reload(),
    });

  protected override navBar(): NavBarProps {
    return { rightButtonTitle: '清除', onRightButtonPress: this.clear };
  }

  protected override renderHeader() {
    const { jump } = this;
    return (
      <View style={styles.header}>
        <View style={basestyle.horizontal}>
          <PeriodBar period={this.list.query} onPress={this.changeTime} style={styles.period} />
          <Touch aria-label="查询" onPress={this.find} style={basestyle.searchBtn}>
            <IconFont name="search" size={Size(18)} color={colours.blue} />
          </Touch>
        </View>
        <View style={basestyle.row}>
          {tabs.map(([title, found]) => {
            const isChosen = jump.found === found;
            return (
              <Touch key={title} onPress={() => void this.toNext(found)} style={styles.tab}>
                <Text style={[text.label, isChosen && styles.chosen]}>
                  {title}({isChosen ? jump.place + 1 : 0}/{this.totalOf(found)})
                </Text>
                <View style={[styles.bar, isChosen && { backgroundColor: styles.chosen.color }]} />
              </Touch>
            );
          })}
        </View>
      </View>
    );
  }

  protected override listLook = () => ({ ref: this.view });

  override renderRow = (record: ScanRecord) => <ScanRecordRow record={record} />;
}

const styles = StyleSheet.create({
  header: { marginBottom: 8, backgroundColor: colours.white },
  period: { flex: 1, marginBottom: 0 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'space-between', height: 40, paddingTop: 10 },
  chosen: { color: '#2D83F6' },
  bar: { width: '75%', height: 3 },
});
