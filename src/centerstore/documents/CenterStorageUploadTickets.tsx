import { failure, pending, success, type Outcome } from '@/base/outcome';
import { today } from '@/base/tools/days';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import type { Period } from '@/kit/period';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { missingIn, sendFile } from '../plans/planFiles';
import type { PlanFile } from '../records';
import { PlanCard } from './PlanCard';
import { hasArrived, type PlanAttachmentsRecord } from './planAttachments';
import { TicketFilter, type TicketTexts } from './TicketFilter';

interface TicketQuery extends Period, TicketTexts {}

const noTexts: TicketTexts = { vehicle: '', planno: '', customerName: '' };
const hints = { startDate: '开始日期', endDate: '截止日期' };

/** What of the filter is filled in. */
const filledIn = (filter: TicketQuery): Partial<TicketQuery> =>
  Object.fromEntries(
    Object.entries(filter)
      .map(([name, value]) => [name, value?.trim()])
      .filter(([, value]) => value),
  );

/** Why the plans can't be asked for. */
function problemOf(filter: Partial<TicketQuery>) {
  if (!Object.keys(filter).length) return '请先关键字或选择日期筛选！';
  return filter.startDate ? '' : '请必须至少选择开始日期';
}

/** Pictures of the signed papers go to their shipping plans. */
export class CenterStorageUploadTickets extends ListScreen<PlanAttachmentsRecord> {
  override title = '发货单据上传';
  protected override backend = 'stores' as const;
  private readonly today = today();
  /** The plans whose papers the user has changed. */
  private readonly changes = this.uses(
    new Choice<PlanAttachmentsRecord, Pick<PlanAttachmentsRecord, 'fileList'>>(({ planno = '' }) => planno),
  );

  /** Why nothing was asked for: the user has to say more first, and another try of the same would not help. */
  private problem = '';

  list = this.paged<TicketQuery>({
    size: 20,
    query: { startDate: this.today, endDate: this.today, ...noTexts },
    load: ({ page, pagesize, ...query }) => {
      const filter = filledIn(query);
      this.problem = problemOf(filter);
      return this.problem
        ? pending(async () => success([]))
        : this.api.get('getplanattachmentslist', { page, pageSize: pagesize, ...filter });
    },
  });

  protected override opened() {
    let { turn, rows } = this.list;
    this.list.subscribe(() => {
      if (turn !== this.list.turn) this.changes.clear();
      else if (rows !== this.list.rows) this.takeOver(rows);
      ({ turn, rows } = this.list);
    });
  }

  /** A plan takes all of its papers at once, so those that others have added since `before` have to go along. */
  private takeOver(before: PlanAttachmentsRecord[]) {
    for (const plan of this.list.rows.filter(this.changes.has)) {
      const mine = listOf(this.changes.edited(plan).fileList);
      const { fileList: known } = before.find(({ planno }) => planno === plan.planno) ?? plan;
      const added = missingIn([...listOf(known), ...mine], plan.fileList);
      if (added.length) this.edit(plan, [...mine, ...added]);
    }
    this.dropArrived();
  }

  /** After an answer that got lost the list tells what the server has taken. */
  private dropArrived() {
    const arrived = this.list.rows.filter(
      (plan) => this.changes.has(plan) && hasArrived(this.changes.edited(plan), plan),
    );
    if (!arrived.length) return;
    this.changes.markSent(arrived);
    for (const plan of arrived) this.changes.set(plan, false);
  }

  /** A new search ends what the user has changed. */
  private renews = async (load: () => unknown) => {
    const isSure = !this.changes.count || (await this.ask('有未提交的单据修改，重新加载后将丢失，是否继续?'));
    if (isSure) await load();
  };

  private type = (name: keyof TicketTexts, typed: string) => {
    this.list.query = { ...this.list.query, [name]: typed };
    this.redraw();
  };

  private reset = () =>
    this.renews(() => this.list.search({ startDate: undefined, endDate: undefined, ...noTexts }));

  private edit(plan: PlanAttachmentsRecord, fileList: PlanFile[]) {
    this.changes.edit(plan, { fileList });
    this.changes.set(plan, true);
  }

  /** The changed plans from top to bottom. The service takes new papers only of plans that are marked. */
  private get changed() {
    const { list, changes } = this;
    const shown = list.rows.filter(changes.has);
    // Newer plans may have moved one out of the pages that are loaded.
    const moved = changes.rows.filter(({ planno }) => !shown.some((plan) => plan.planno === planno));
    return [...shown, ...moved].map((plan) => ({ ...changes.edited(plan), hasChanged: true }));
  }

  /** Brings the new pictures of the changed plans to the server. Gives the text of the first that did not arrive. */
  private async postImages() {
    for (const plan of this.changed) {
      const files = listOf(plan.fileList);
      const sent: Outcome<PlanFile>[] = await Promise.all(
        files.map((file) => sendFile(this.endpoints?.uploadfileurl, file)),
      );
      // Another try sends only the rest.
      this.edit(
        plan,
        sent.map((outcome, index) => (outcome.ok ? outcome.data : files[index]!)),
      );
      const position = sent.findIndex(({ ok }) => !ok);
      const lost = sent[position];
      if (lost && !lost.ok) return `计划单-${plan.planno}中第${position + 1}张图片上传失败！${lost.text}`;
    }
    return '';
  }

  private submit = async () => {
    let lost = '';
    // Even of a list that has only just come: whoever sends last would drop what the others have added.
    if (this.changes.count) {
      if (!(await this.lookAgain(() => this.list.reloadShown()))) return;
      if (this.list.busy) return this.tell('单据列表尚未刷新，请稍后重试');
      if (this.list.errorText) return this.tell(this.list.errorText);
    }
    await this.run({
      check: () => !this.changes.count && '没有需要更新的计划单单据！',
      wait: '上传中',
      send: async () => {
        lost = await this.postImages();
        if (lost) return failure(lost);
        return this.api.post('commitplanattachments', { list: this.changed, type: '发货单据' });
      },
      done: '单据保存成功!',
      failed: (text) => (lost ? '' : `单据保存失败!${text}`),
      then: () => this.list.search(),
      otherwise: () => lost && this.inform(lost),
    });
  };

  protected override navBar() {
    return {
      rightIconName: 'qingchu' as const,
      rightButtonTitle: ' 重置筛选',
      onRightButtonPress: () => void this.reset(),
    };
  }

  protected override renderHeader() {
    const { query } = this.list;
    return (
      <>
        <PeriodBar
          period={query}
          hints={hints}
          onPress={(end) => void this.renews(() => this.changeDate(end))}
          style={{ marginBottom: 1 }}
        />
        <TicketFilter values={query} onType={this.type} onSearch={() => void this.renews(this.searchTyped)} />
      </>
    );
  }

  protected override listLook = () =>
    this.problem
      ? { onRefresh: undefined, toastText: this.problem }
      : { onRefresh: () => void this.renews(() => this.list.reload()) };

  override renderRow = (plan: PlanAttachmentsRecord) => (
    <PlanCard
      plan={this.changes.has(plan) ? this.changes.edited(plan) : plan}
      viewfile={this.endpoints?.viewfile}
      onChange={(files) => this.edit(plan, files)}
    />
  );

  protected override renderFooter() {
    return (
      this.list.phase !== 'failed' && !this.problem && <CusBottomButton text="提交" onClick={this.submit} />
    );
  }
}
