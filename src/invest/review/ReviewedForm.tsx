import type { RouteName } from '@/base/nav/routes';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { keepsUnsent } from '@/ui/overlay/keepsUnsent';
import type { NavBarProps } from '@/ui/NavBar';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { invest } from '../calls';
import type { InvestParams } from '../records';
import type { ReviewedKind, ReviewedRecord } from './reviewed';

export interface InvestUser {
  userName: string;
}

/** Whom an applicant can name, by role. */
interface RoleGroup {
  roleName: string;
  list?: InvestUser[] | null;
}

interface ReviewedFormParams<Reviewed> extends InvestParams {
  /** The record to change. */
  rowData?: Reviewed;
  refreshCallback?(): void;
}

interface PersonRow<Field extends string> {
  title: string;
  field: Field;
  /** The role of those who can be named. */
  role: string;
  hint?: string;
  missing: string;
}

/** Applies for something that others review, or changes what nobody has reviewed yet. */
export abstract class ReviewedForm<Reviewed extends ReviewedRecord> extends RowFormScreen<
  ReviewedFormParams<Reviewed>
> {
  protected override backend = invest;

  protected abstract readonly kind: ReviewedKind<Reviewed>;
  /** The call that makes a new record. */
  protected abstract readonly add: string;
  /** What the user has applied for so far, and the button that opens it. */
  protected abstract readonly list: RouteName;
  protected abstract readonly listButton: PictureName;
  protected abstract readonly submit: () => unknown;

  /** Whether the user names those who review it. */
  protected readonly namesPeople: boolean = true;
  private readonly people = this.loads<RoleGroup[]>(() => needed(this.api.get('authUser')), { later: true });

  protected get isChange() {
    return isDataValid(this.params.rowData?.[this.kind.id]);
  }

  protected override opened() {
    if (this.namesPeople) void this.people.reload();
    if (this.params.rowData) this.form.restore(this.params.rowData);
  }

  protected personRow<Field extends string>({ role, ...row }: PersonRow<Field>) {
    const { people } = this;
    const named: InvestUser | undefined = this.form.values[row.field];
    return orRetry(people, {
      ...row,
      kind: 'choice',
      options: listOf(listOf(people.data).find(({ roleName }) => roleName === role)?.list),
      label: 'userName',
      text: named?.userName,
      required: true,
      locked: untilLoaded(people),
    } as object as Row<{ [Name in Field]?: InvestUser }>);
  }

  protected financeRow = () =>
    this.personRow({
      title: '销售财务(抄送)',
      field: 'ccFinanceUserObj',
      role: '销售财务',
      hint: '请选择销售财务',
      missing: '请选择销售财务人员！',
    });

  /** A record goes back whole, whatever of it the form shows. */
  protected sendsRecord<Values extends object>(
    form: RowForm<Values>,
    bodyOf: (values: Values) => object = (values) => values,
  ) {
    return this.sends(form, {
      send: (values) => {
        // Photos on their way had words of their own.
        this.busy.show('提交中');
        const body = { ...this.params.rowData, ...bodyOf(values) };
        return this.api.post(this.isChange ? 'update' : this.add, body);
      },
      done: () => (this.isChange ? '修改成功' : '提交成功'),
      then: () => {
        this.sent();
        if (!this.isChange) {
          this.form.reset();
          return this.scrollToTop();
        }
        this.params.refreshCallback?.();
        this.back();
      },
      unanswered: () => this.params.refreshCallback?.(),
      // Somebody may have reviewed it meanwhile.
      otherwise: (code) => code !== undefined && this.params.refreshCallback?.(),
    });
  }

  /** The server has all of it. */
  protected sent(): void {}

  private openList = () => {
    const { roleType, userInfo } = this.params;
    if (!this.isChange) return this.openModule(this.list, { roleType, userInfo, urls: this.endpoints });
    // A change begins in the list. What is changed in a second one would not show in the first, nor in this form.
    const goBack = () => this.backTo(this.list);
    if (this.isUnsent) keepsUnsent(this.ask, goBack);
    else goBack();
  };

  protected override navBar(): NavBarProps {
    return {
      renderRightIcon: () => <Picture name={this.listButton} size={64} />,
      onRightButtonPress: this.openList,
    };
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
