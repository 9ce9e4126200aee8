import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { Content } from '@/kit/Content';
import { needed } from '@/kit/needed';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { orRetry } from '@/ui/form/orRetry';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { LoadingViews } from '@/ui/LoadingViews';
import type { Region } from '@/ui/pickers/regions/regionTree';
import { tokenTwice } from '../calls';
import { missing } from '../kit/missing';
import { deptChoice, firstDept, handlerChoice, usualNature } from '../kit/offices';
import { SalesRegion, staysWithoutRegion } from '../kit/SalesRegion';
import type { CustomerDefaults, CustomerRecord, DeptOption, HandlerOption } from '../records';
import { blank, bodyOf, valuesOf, type NewCustomer } from './newCustomer';
import { TypeOffers } from './TypeOffers';

export interface NewCustomerAddParams {
  urls?: Urls;
  /** To change him. */
  rowData?: CustomerRecord;
  /** He was saved. */
  callback?(): void;
}

const isFull = (texts: string[]) => texts.length > 0 && texts.every((text) => text.trim());

/** Adds a customer, or changes one. Either then waits for his audit. */
export class NewCustomerAdd extends RowFormScreen<NewCustomerAddParams> {
  private readonly customer = this.params.rowData ?? {};
  private readonly isEdit = isDataValid(this.customer.id);
  private readonly isInternal = this.isEdit && String(this.customer.insideCustomer) === '1';
  override title = this.isEdit ? '修改客户' : '添加客户';
  protected override backend = 'customer' as const;

  private readonly defaults = this.loads<CustomerDefaults>(
    () => needed(this.api.get('costomerdefault', undefined, tokenTwice)),
    { later: true },
  );
  // Without these the app's own regions serve.
  private readonly areas = this.uses(new Content<Region[] | null>(() => this.api.get('getAreaList')));

  override form: RowForm<NewCustomer> = this.rowForm<NewCustomer>(blank, (customer) => [
    ...this.officeRows(customer),
    ...this.typeRows(customer),
    { kind: 'text', title: '客户姓名', field: 'customerName', missing, arrow: true },
    {
      kind: 'texts',
      title: '手机号码',
      field: 'telephoneList',
      keyboard: 'phone-pad',
      maxLength: 18,
      filled: isFull(customer.telephoneList),
      missing,
    },
    { kind: 'text', title: '客户微信号', field: 'wechatId', missing, arrow: true },
    ...this.addressRows(customer),
    this.offers.choice('经营场所', 'businessPremises'),
    this.offers.choice('经营主体', 'businessEntity'),
    this.offers.brands(),
    this.offers.choice('合作建立类型', 'cooperationType'),
    this.offers.choice('合作建立方式', 'cooperationMethod'),
    {
      kind: 'texts',
      title: '次客户信息',
      field: 'storeNameList',
      hint: '无次客户,请直接填写客户名称',
      filled: isFull(customer.storeNameList),
      missing,
    },
  ]);

  private readonly offers = this.uses(
    new TypeOffers(this.form, this, (customerType) =>
      this.api.get('getCustomerParamByType', { customerType }),
    ),
  );
  private readonly region = this.uses(
    new SalesRegion(this.form, this, (address) => this.api.post('getEconomicRegion', address)),
  );

  private officeRows({ deptName, handler }: NewCustomer): Row<NewCustomer>[] {
    return [
      {
        ...deptChoice,
        title: '部门',
        field: 'customerDept',
        text: deptName,
        follows: (_, dept: DeptOption) => ({ deptName: dept.deptName }),
        missing,
      },
      {
        ...handlerChoice,
        title: '经手人',
        field: 'handlerNo',
        keeps: 'userid',
        text: handler,
        follows: (_, { username }: HandlerOption) => ({ handler: username }),
        // Older records know him by his name alone.
        filled: isDataValid(handler),
        missing,
      },
    ];
  }

  private typeRows(customer: NewCustomer): Row<NewCustomer>[] {
    const { nature, types } = this.defaults.data ?? {};
    const named = { kind: 'choice', label: 'name', keeps: 'id', missing } as const;
    const rows: Row<NewCustomer>[] = [
      {
        ...named,
        title: '客户性质',
        field: 'customerNature',
        options: nature,
        text: this.customer.natureName,
      },
      {
        ...named,
        title: '客户类型',
        field: 'customerType',
        options: types,
        text: customer.typeName,
        follows: (_, { name }) => ({ typeName: name }),
      },
    ];
    return [
      ...rows.map((row) => orRetry(this.defaults, row, this.loadDefaults)),
      this.offers.choice('级别', 'customerLevel', true),
    ];
  }

  private addressRows(values: NewCustomer): Row<NewCustomer>[] {
    const { economicRegion } = values;
    const region = this.region.row;
    return [
      { kind: 'heading', title: '客户地址' },
      {
        kind: 'region',
        title: '省市县',
        field: ['province', 'city', 'county'],
        regions: this.areas.data?.length ? this.areas.data : undefined,
        // That of the old address.
        follows: () => ({ economicRegion: '' }),
        missing,
      },
      { kind: 'text', title: '详细地址', field: 'addressDetail', missing, arrow: true },
      this.offers.choice('行政分类', 'administrativeClassify', true),
      {
        ...region,
        title: '区域',
        text: economicRegion,
        hint: region.hint || '区域',
        filled:
          isDataValid(economicRegion) || this.region.isAnswered || staysWithoutRegion(this.customer, values),
      },
    ];
  }

  private loadDefaults = async () => {
    await this.busy.during(this.defaults.reload(), '');
    const { data, errorText } = this.defaults;
    if (errorText) this.tell(errorText);
    if (!this.isEdit) this.form.fill({ customerNature: usualNature(data?.nature) });
  };

  private async fillFirstDept() {
    const dept = await firstDept(this.api, this.form);
    if (dept) this.form.fill({ customerDept: dept.deptId, deptName: dept.deptName });
  }

  protected override opened() {
    if (this.isInternal) return;
    this.form.subscribe(this.offers.follow);
    this.form.subscribe(this.region.follow);
    if (this.isEdit) this.form.restore(valuesOf(this.customer));
    else void this.fillFirstDept();
    void this.loadDefaults();
    void this.areas.reload();
  }

  private submit = this.sends(this.form, {
    check: () => !this.offers.lists && '客户类型的选项未加载，请点击重试',
    wait: '正在提交…',
    send: (values) =>
      this.api.post<string | null>(
        this.isEdit ? 'updateCustomerUrl' : 'addCustomerUrl',
        bodyOf(values, this.customer),
      ),
    then: async (note) => {
      this.params.callback?.();
      if (!this.isEdit) this.form.reset();
      if (isDataValid(note)) {
        await this.inform({ title: '提示', text: `提交成功，请等待审核！\n${note}` });
      } else {
        this.tell(this.isEdit ? '修改成功' : '提交成功');
      }
      if (this.isEdit) this.back();
    },
  });

  protected override renderContent() {
    return this.isInternal
      ? LoadingViews.noDataContent('内部客户暂无法在APP端进行编辑修改')
      : super.renderContent();
  }

  protected override renderFooter() {
    return <CusBottomButton onClick={this.submit} />;
  }
}
