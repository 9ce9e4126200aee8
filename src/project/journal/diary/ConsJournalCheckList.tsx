import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PeriodBar } from '@/ui/PeriodBar';
import { Touch } from '@/ui/press/Touch';
import { bottomInset } from '@/ui/WindowInsets';
import { AuditTable, type AuditAnswer, type AuditPage } from '../audit/AuditTable';
import { ConsJournalProcessReminder } from './ConsJournalProcessReminder';
import type { ConsJournalRecord, JournalParams } from './record';

interface CheckListState {
  /** Some projects wait for their processes to be entered. */
  isWaiting?: boolean;
}

interface CheckListParams extends JournalParams {
  changed?(): void;
}

/** The journal: what was done on the sites of all projects, for a stretch of days. */
export class ConsJournalCheckList extends AuditTable<ConsJournalRecord, CheckListParams, CheckListState> {
  override state: CheckListState = {};
  protected override searchBox = { placeholder: '搜索项目序号或项目名称…' };

  list = this.paged<{ searchKey: string; startDate: string; endDate: string }, AuditPage | null>({
    size: 20,
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: ({ startDate: stime, endDate: etime, ...page }) =>
      this.api.get('getListUrl', { ...page, stime, etime }, tokenInQuery),
  });

  private get role() {
    return String(this.list.reply?.auth?.check ?? '');
  }

  protected override keyOf = ({ id }: ConsJournalRecord) => String(id);
  protected override mayPick = ({ check }: ConsJournalRecord) => Boolean(check);
  protected override mayChange = ({ modify }: ConsJournalRecord) => Boolean(modify);

  protected override get mayAudit() {
    return isDataValid(this.endpoints?.checkUrl) && !['', '1'].includes(this.role);
  }

  protected override get auditText() {
    return this.role === '3' ? '项目科长审核' : '项目经理审核';
  }

  protected override edit(record: ConsJournalRecord) {
    if (!isDataValid(this.endpoints?.editUrl)) return this.tell('无可修改的请求地址!');
    this.push('ConsJournalAdd', {
      rowData: structuredClone(record),
      callback: () => void this.reload(),
    });
  }

  protected override changed() {
    this.params.changed?.();
  }

  protected override deleteQuestion = { text: '确定需要删除该条记录？', ok: '确定' };

  protected override deleteRefusal() {
    return isDataValid(this.endpoints?.deleteUrl) ? '' : '无可删除的请求地址!';
  }

  protected override sendDelete = ({ id }: ConsJournalRecord) =>
    this.api.post('deleteUrl', { data: { ids: [id] } });

  /** The journal belongs to no project. */
  protected override sendAudit = (id: string[], { result, auditRemark: remark }: AuditAnswer) =>
    this.api.post('checkUrl', { data: { id, result, remark, auth: this.role } }, { path: { project_id: 0 } });

  private renderAlert = (style: StyleProp<ViewStyle>) => (
    <Touch aria-label="工序详情" onPress={() => this.push('ConsJournalProcessInfo', {})} style={style}>
      <IconFont name="alert" size={18} color={colours.white} />
      {this.state.isWaiting && <View style={styles.dot} />}
    </Touch>
  );

  protected override tableLook() {
    return {
      labelWidth: widths,
      renderBottomMenuView: this.renderAlert,
      // The last row can be scrolled out from under both buttons.
      listViewStyle: { paddingBottom: 100 + bottomInset() },
    };
  }

  protected override renderHeader() {
    return (
      <>
        <PeriodBar period={this.list.query} onPress={this.changeDate} />
        {super.renderHeader()}
      </>
    );
  }

  protected override renderList() {
    const hasTable = this.list.phase !== 'failed' && this.columns().length > 0;
    return (
      <View style={styles.list}>
        {super.renderList()}
        {!hasTable && this.renderAlert(styles.alert)}
      </View>
    );
  }

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <ConsJournalProcessReminder
          urls={this.endpoints}
          updateData={(isWaiting) => this.setState({ isWaiting })}
        />
      </>
    );
  }
}

const widths = {
  project_xh: 70,
  contract_totalnum: 70,
  shigong_num: 70,
  guige: 95,
  project_code: 130,
  keshi: 130,
  project_name: 150,
  product_fenlei: 150,
  manager_check_remark: 150,
  section_chief_remark: 150,
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  alert: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colours.blue,
  },
  dot: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colours.red,
  },
});
