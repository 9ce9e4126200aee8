import { isDataValid } from '@/base/isDataValid';
import { inTurn } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { checkPhone } from '@/base/tools/phones';
import { tokenInBody } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { needed } from '@/kit/needed';
import { pause } from '@/kit/pause';
import { CusBottomButton } from '@/ui/CusBottomButton';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { Region } from '@/ui/pickers/regions/regionTree';
import { ASListRow } from '@/ui/rows/ASListRow';
import { orderInQuery } from '../calls';
import { missing } from '../kit/missing';
import { deptChoice, firstDept, handlerChoice, usualNature } from '../kit/offices';
import { SalesRegion, staysWithoutRegion } from '../kit/SalesRegion';
import type { CustomerDefaults, CustomerFile, DeptOption } from '../records';
import { blank, bodyOf, valuesOf, type BaseData } from './baseData';
import { fileSections, isComplete, liveSchedule, type FileSection } from './completion';
import { Progress, Warning } from './formNotes';
import { TakenTexts } from './TakenTexts';

export interface CustomerInfoParams {
  urls: Urls;
  /** To change him. */
  defaultData?: CustomerFile;
  /** He was saved. */
  callback?(): void;
}

const required = { hint: '必填', missing } as const;

/** Adds a customer, or changes his base data and leads to the rest of his file. */
export class CustomerInfo extends RowFormScreen<CustomerInfoParams> {
  private readonly customer = this.params.defaultData ?? {};
  private readonly isEdit = isDataValid(this.customer.id);
  override title = this.isEdit ? '修改客户' : '添加客户';
  protected override backend = orderInQuery;

  protected override entry = this.loads<CustomerDefaults>(() => needed(this.api.get('costomerdefault')));
  // Without these the app's own regions serve.
  private readonly areas = this.uses(new Content<Region[] | null>(() => this.api.get('getAreaList')));
  /** How much of each section is there, once one was saved from here. */
  private readonly completion = this.uses(
    new Content<CustomerFile | null>(() => this.api.get('getCompletion', { id: this.customer.id })),
  );

  private readonly names = this.uses(
    new TakenTexts(
      [this.customer.customerName ?? ''],
      (customerName) =>
        this.api.post('checkRepeatCustomerName', { id: this.customer.id, customerName }, tokenInBody),
      () => '客户姓名已存在！',
    ),
  );
  private readonly phones = this.uses(
    new TakenTexts(
      valuesOf(this.customer).phone ?? [],
      (telephone) => this.api.post('checkRepeatPhone', { id: this.customer.id, telephone }, tokenInBody),
      (telephone) => `${telephone}已存在！`,
    ),
  );

  override form: RowForm<BaseData> = this.rowForm<BaseData>(blank, (customer) => [
    { kind: 'own', render: () => <Progress percentage={this.scheduleOf(customer)} /> },
    ...this.officeRows(customer),
    ...this.kindRows(customer),
    {
      kind: 'text',
      title: '客户姓名:',
      field: 'customerName',
      maxLength: 25,
      left: (name) => name && this.check(this.names, name),
      ...required,
    },
    {
      kind: 'own',
      shown: this.names.has(customer.customerName.trim()),
      render: () => <Warning text="该客户姓名已存在!" />,
    },
    ...this.phoneRows(customer),
    ...this.addressRows(customer),
    { kind: 'heading', title: '其他', shown: this.isEdit },
    { kind: 'own', shown: this.isEdit, render: () => fileSections.map(this.renderSection) },
  ]);

  private readonly region = this.uses(
    new SalesRegion(this.form, this, ({ county, city, province }) =>
      this.api.post(
        'getEconomicRegion',
        { county: county === '直辖' ? city : county, city, province },
        tokenInBody,
      ),
    ),
  );

  private officeRows({ customerDeptName }: BaseData): Row<BaseData>[] {
    return [
      {
        ...deptChoice,
        title: '销售机构:',
        field: 'customerDept',
        text: customerDeptName,
        follows: (_, { deptName = '' }: Partial<DeptOption>) => ({ customerDeptName: deptName }),
        hint: '无',
        required: false,
      },
      {
        ...handlerChoice,
        title: '经手人:',
        field: 'handler',
        keeps: 'username',
        hint: '无',
        required: false,
      },
    ];
  }

  private kindRows({ customerNature }: BaseData): Row<BaseData>[] {
    const { customer_nature_list, customer_type_list, customer_level_list } = this.entry.data ?? {};
    const named = { kind: 'choice', label: 'name', keeps: 'id' } as const;
    return [
      {
        ...named,
        title: '客户性质:',
        field: 'customerNature',
        options: customer_nature_list,
        // Unless it was taken back.
        text: isDataValid(customerNature) ? this.customer.customerNatureName : '',
        hint: '请选择客户性质',
        required: false,
      },
      {
        ...named,
        title: '类型:',
        field: 'customerType',
        options: customer_type_list,
        text: this.customer.customerTypeName,
        ...required,
      },
      {
        ...named,
        title: '级别:',
        field: 'customerLevel',
        options: customer_level_list,
        text: this.customer.customerLevelName,
        ...required,
      },
    ];
  }

  private phoneRows({ phone }: BaseData): Row<BaseData>[] {
    const numbers = phone.map((number) => number.trim());
    const given = numbers.filter(Boolean);
    const repeated = given.find((number, index) => given.indexOf(number) !== index);
    const malformed = (all: string[]) =>
      all
        .filter((number) => !this.phones.own.includes(number))
        .map(checkPhone)
        .find(Boolean);
    const flagged = new Set(given.filter((number) => number === repeated || this.phones.has(number)));
    return [
      { kind: 'heading', title: '联系电话' },
      {
        kind: 'texts',
        title: '联系电话',
        field: 'phone',
        keyboard: 'phone-pad',
        maxLength: 11,
        filled: isDataValid(numbers[0]),
        wrong: malformed(given) ?? (repeated && `${repeated}已存在！`),
        notYet: malformed(numbers),
        left: (number) => {
          const isRepeated = this.form.values.phone.filter((other) => other.trim() === number).length > 1;
          if (number && !isRepeated && !this.phones.isSettled(number)) void this.check(this.phones, number);
        },
        ...required,
      },
      {
        kind: 'own',
        shown: flagged.size > 0,
        render: () => <Warning text={`${[...flagged].join(',')}已存在!`} />,
      },
    ];
  }

  private addressRows(values: BaseData): Row<BaseData>[] {
    const { economicRegion, economicCircle } = values;
    return [
      { kind: 'heading', title: '客户地址' },
      {
        kind: 'region',
        title: '省/市/县:',
        field: ['province', 'city', 'county'],
        regions: this.areas.data?.length ? this.areas.data : undefined,
        // Those of the old address.
        follows: () => ({ economicRegion: '', economicCircle: '' }),
        ...required,
      },
      { kind: 'text', title: '乡镇街道详细地址:', field: 'addressDetail', maxLength: 50, ...required },
      {
        ...this.region.row,
        title: '区域:',
        text: economicCircle,
        filled:
          isDataValid(economicRegion) || this.region.isAnswered || staysWithoutRegion(this.customer, values),
      },
    ];
  }

  /** His file with what was saved of it since the form opened. */
  private get file(): CustomerFile {
    return { ...this.customer, ...this.completion.data };
  }

  private scheduleOf({ customerType, customerLevel, customerName, phone, county, addressDetail }: BaseData) {
    const base = [customerType, customerLevel, customerName, phone[0], county, addressDetail];
    return liveSchedule(this.file, base.map(isDataValid));
  }

  private renderSection = (section: FileSection) => (
    <ASListRow
      key={section.name}
      title={`${section.title}:`}
      content={isComplete(this.file, section) ? '信息已完善' : '去完善'}
      showType="onPress"
      isHasRightIcon
      onPress={() =>
        this.push(section.route, {
          defaultData: this.customer,
          fromPage: 'customerInfo',
          callback: () => void this.completion.reload(),
        })
      }
    />
  );

  private check = async (texts: TakenTexts, given: string) => {
    const asked = texts.ask(given);
    // The tap that leaves the input is meant for a button or a row, which the overlay would cover.
    await pause(300);
    // Whatever is being sent waits for the same answer, and tells it.
    if (this.isSending) return;
    const answer = await this.busy.during(asked, '验证中…');
    if (!answer.ok) this.tell(answer.text);
  };

  private async fillNew() {
    const { info, customer_nature_list } = this.entry.data ?? {};
    this.form.fill({
      handler: info?.handler ?? '',
      customerNature: usualNature(customer_nature_list),
    });
    const dept = await firstDept(this.api, this.form);
    if (dept) this.form.fill({ customerDept: dept.deptId, customerDeptName: dept.deptName });
  }

  protected override opened() {
    if (this.isEdit) this.form.restore(valuesOf(this.customer));
    else void this.fillNew();
    this.form.subscribe(() => this.region.follow(!staysWithoutRegion(this.customer, this.form.values)));
    void this.areas.reload();
  }

  private submit = this.sends(this.form, {
    wait: '正在提交…',
    upload: ({ customerName, phone }) =>
      inTurn(
        () => this.names.refuse(customerName),
        ...phone.map((number) => () => this.phones.refuse(number)),
      ),
    send: (customer) => {
      // He may be stored, whatever becomes of the answer.
      this.names.forget();
      this.phones.forget();
      return this.api.post('addCostomerUrl', bodyOf(customer, this.customer.id), tokenInBody);
    },
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton onClick={this.submit} />;
  }
}
