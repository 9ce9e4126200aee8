import type { ReactNode } from 'react';
import { ListCard } from '@/ui/ListCard';
import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { invest } from '../calls';
import type { InvestParams, InvestRole } from '../records';
import { checkQuestion } from './checkQuestion';
import { Remark } from './Remark';
import { statusOf, stepFor, type ReviewedKind, type ReviewedRecord } from './reviewed';
import { StateBadge } from './StateBadge';

/** Who sees which records. Everybody else sees his own. */
const lists: Partial<Record<InvestRole, string>> = {
  manager: 'checkList',
  standardCheckUser: 'checkList',
  salesFinance: 'observerList',
};

/** The records that the user applied for, has to review, or gets a copy of. */
export abstract class ReviewedList<Reviewed extends ReviewedRecord> extends ListScreen<
  Reviewed,
  InvestParams
> {
  protected override backend = invest;
  protected abstract readonly kind: ReviewedKind<Reviewed>;

  protected abstract headingOf(record: Reviewed): string | null | undefined;
  protected abstract renderBody(record: Reviewed): ReactNode;

  /** Whether a row shows its state. */
  protected showsState(_record: Reviewed) {
    return true;
  }

  list = this.paged({
    size: 20,
    load: ({ page, pagesize }) => this.api.get(this.address, { page, pageSize: pagesize }),
  });

  private get address() {
    const own = lists[this.params.roleType!];
    return own && this.endpoints?.[own] ? own : 'myList';
  }

  private openRecord = (route: string, rowData: Reviewed) => {
    const { roleType, userInfo } = this.params;
    this.openModule(route, {
      roleType,
      userInfo,
      urls: this.endpoints,
      rowData,
      refreshCallback: this.refreshData,
    });
  };

  private check = async (record: Reviewed) => {
    const question = checkQuestion(this.api, this.kind, record, 'reply');
    if (await this.askForm(question)) await this.refreshData();
  };

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (record: Reviewed) => {
    const { kind } = this;
    const step = stepFor(record, kind.reviewer, this.params.roleType);
    const status = statusOf(record);
    return (
      <ListCard
        holdsButtons
        onPress={() => this.openRecord(kind.detail, record)}
        title={this.headingOf(record)}
        aside={
          <>
            {this.showsState(record) && <StateBadge text={record.stateText} status={status} />}
            {step && (
              <RowButton
                filled
                text={step}
                onPress={() =>
                  step === '审核' ? void this.check(record) : this.openRecord(kind.form, record)
                }
              />
            )}
          </>
        }
      >
        {this.renderBody(record)}
        <Remark remark={record.reply} status={status} lines={2} />
      </ListCard>
    );
  };
}
