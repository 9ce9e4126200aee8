import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { Row } from '@/ui/form/rows';
import { LoadingViews } from '@/ui/LoadingViews';
import { requiredMark } from '@/ui/marks/requiredMark';
import { RetryBar } from '@/ui/RetryView';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import { dropdown } from '../dropdown';
import { ReviewedForm } from '../review/ReviewedForm';
import { ProductChoice, sumsOf } from './products';
import { ProductTable } from './ProductTable';
import { signUps, type InvestSignUpRecord, type SignUpFields, type SubsidyPlan } from './signUps';

/**
 * A salesperson signs up a customer for the subsidy of his shop front, or somebody from outside signs up himself, with
 * far less to say.
 */
export class InvestSignup extends ReviewedForm<InvestSignUpRecord> {
  override title = this.params.pageTitle || '招商报名';
  protected override kind = signUps;
  protected override add = 'signUp';
  protected override list = 'MyInvestSignInfo' as const;
  protected override listButton = 'invest_mysignup' as const;

  private readonly isInside = this.params.roleType === 'insideUser';
  protected override namesPeople = this.isInside;

  private readonly plans = this.optionsOf<SubsidyPlan>('业务员门头补贴', this.isInside);
  private readonly offered = this.optionsOf<{ value: string }>('产品型号', this.isInside);
  private readonly categories = this.optionsOf<{ value: string }>('客户代理产品类别', !this.isInside);

  private readonly products = this.uses(new ProductChoice());
  /** The user has read by which rules the plans subsidise. */
  private hasReadPlan = this.isChange;

  protected override form = this.rowForm<SignUpFields>(
    {
      userName: '',
      userPhone: '',
      addressProvince: '',
      addressCity: '',
      addressCounty: '',
      addressDetail: '',
    },
    ({ doorheadSubsidyObj }) => (this.isInside ? this.insideRows(doorheadSubsidyObj) : this.outsideRows()),
  );
  protected override submit = this.sendsRecord(this.form, (signUp) =>
    this.isInside ? this.withProducts(signUp) : signUp,
  );

  protected override opened() {
    super.opened();
    this.products.restore(listOf(this.params.rowData?.productFormList));
  }

  private optionsOf<Entry>(className: string, isWanted: boolean) {
    return this.loads(() => dropdown<Entry>(this.api, className), { later: !isWanted });
  }

  private region(words: { title: string; missing: string }): Row<SignUpFields> {
    return { ...words, kind: 'region', field: ['addressProvince', 'addressCity', 'addressCounty'] };
  }

  private outsideRows(): Row<SignUpFields>[] {
    const { categories } = this;
    return [
      { kind: 'text', title: '姓名', field: 'userName' },
      { kind: 'text', title: '联系方式', field: 'userPhone', keyboard: 'phone-pad' },
      this.region({ title: '所在区域', missing: '请选择所在区域' }),
      orRetry<SignUpFields>(categories, {
        kind: 'choice',
        title: '代理产品类别',
        field: 'proxyType',
        options: categories.data,
        label: 'value',
        keeps: 'value',
        missing: '请选择代理产品类别！',
        required: true,
        locked: untilLoaded(categories),
      }),
    ];
  }

  private insideRows(plan?: SubsidyPlan): Row<SignUpFields>[] {
    const { plans } = this;
    return [
      { kind: 'text', title: '客户姓名', field: 'userName' },
      {
        kind: 'text',
        title: '联系方式',
        field: 'userPhone',
        keyboard: 'phone-pad',
        missing: '请输入客户联系方式',
      },
      this.region({ title: '客户地址', missing: '请选择客户地址' }),
      { kind: 'text', title: '详细地址', field: 'addressDetail', required: false },
      orRetry<SignUpFields>(plans, {
        kind: 'choice',
        title: '门头补贴方案',
        field: 'doorheadSubsidyObj',
        options: plans.data,
        label: 'name',
        text: plan?.name,
        filled: isDataValid(plan?.value),
        required: true,
        locked: untilLoaded(plans),
      }),
      { kind: 'own', missing: this.products.missing, render: () => this.renderProducts(plan) },
      {
        kind: 'own',
        missing: !this.hasReadPlan && '请确认已查看专卖店装修补贴方案！',
        render: () => (
          <ASListRow
            title="专卖店装修补贴方案"
            subTitle={requiredMark}
            content={this.hasReadPlan ? '已查看' : ''}
            placeholder="点击查看"
            showType="onPress"
            isHasRightIcon
            onPress={this.readPlan}
          />
        ),
      },
      this.personRow({
        title: '大区主管',
        field: 'checkManagerObj',
        role: '大区主管',
        missing: '请选择大区主管审核人员！',
      }),
      this.financeRow(),
    ];
  }

  private renderProducts(plan?: SubsidyPlan) {
    const { offered, products } = this;
    const rows = products.rowsFor((offered.data ?? []).map(({ value }) => value));
    return (
      <View style={styles.products}>
        <Text style={styles.title}>代理产品{requiredMark()}</Text>
        {(offered.phase === 'failed' || (offered.phase === 'empty' && !rows.length)) && (
          <RetryBar text={offered.errorText || '暂无数据'} onRetry={() => offered.reload()} />
        )}
        {offered.phase === 'loading' && LoadingViews.loadingIndicator()}
        {rows.length > 0 && <ProductTable rows={rows} choice={products} percent={plan?.value} />}
      </View>
    );
  }

  private readPlan = () => {
    this.push('InvestWebViewIntro', {
      pageTitle: '代理政策',
      urls: { dropdown: this.endpoints?.dropdown ?? '' },
      conyentName: '专卖店补贴',
    });
    this.hasReadPlan = true;
    this.redraw();
  };

  private withProducts(signUp: SignUpFields) {
    const productFormList = this.products.priced;
    const { subsidy: subsidyMoney } = sumsOf(productFormList, signUp.doorheadSubsidyObj?.value);
    return { ...signUp, productFormList, subsidyMoney };
  }

  protected override sent() {
    this.products.markSent();
    if (!this.isChange) this.products.clearPicked();
  }
}

const styles = StyleSheet.create({
  products: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
  title: { ...text.body, marginBottom: 8, color: colours.label },
});
