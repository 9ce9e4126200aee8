import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { SegmentedTabBar } from '@/ui/tabs/SegmentedTabBar';
import { text } from '@/ui/text';
import { Balances } from '../kit/Balances';
import { CheckOrderPriceTipsModal } from '../kit/CheckOrderPriceTipsModal';
import { shownTotals } from '../kit/lines';
import { hasOneBase, oneBasePlan } from '../kit/planChecks';
import { PlanLines } from '../plan/PlanLines';
import type { HeaderEntry, PlanCustomer, PlanDraft } from '../records';
import { shipping } from '../shipping';
import { consigneeRows } from './consigneeRows';
import { CustomerPickers } from './CustomerPickers';
import { loadingRows } from './loadingRows';
import { getMatchingDegree } from './matchingDegree';
import { openPlan, type OpenedPlan } from './openPlan';
import { customerNames, emptyPlan, headerOf, toSaved, type PlanForm } from './planForm';
import { PlanProducts } from './PlanProducts';
import { changeUnloadWayTab, getUnloadWayActiveTab, isComplete, withCustomer } from './unloading';

interface EditorState {
  /** The way of unloading that the user chose. It holds until an address comes or goes. */
  way?: { tab: number; places: number };
}

/** Completes a new plan before it is saved, or changes of a saved one what its status still allows. */
export class EditFahuoPlan extends RowFormScreen<PlanDraft, EditorState> {
  override state: EditorState = {};
  private readonly isNew = this.params.pagetype === 'add';
  override title = this.isNew ? '填写发货计划单' : '编辑发货计划单';
  protected override backend = shipping;
  private readonly limits = createRef<CheckOrderPriceTipsModal>();
  private readonly lines = this.uses(new PlanLines());
  /** The lines as they came, with the totals that came with them. */
  private untouched = this.lines.rows;
  private header: HeaderEntry[] = [];

  private readonly plan = this.loads(
    () =>
      pending(async () => {
        const opened = await openPlan(this.api, this.params);
        if (opened.ok) this.take(opened.data);
        return opened;
      }),
    { later: true },
  );

  protected override readonly form = this.rowForm<PlanForm>(emptyPlan, (values) => [
    ...this.customerRows(values, this.plan.data!),
    ...loadingRows(values, this.plan.data!),
    ...this.unloadingRows(values, this.plan.data!),
  ]);

  private readonly submit = this.sends(this.form, {
    wait: '校验中',
    // While anything of a plan that may have arrived is still picked, all of its fittings are.
    again: this.params.deliveryAddList?.length ? '连同配件提交' : undefined,
    upload: () => this.validateEditPrice(),
    send: () => this.api.post('savePlan', this.complete),
    done: '提交成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override opened() {
    const { oeas = [] } = this.params;
    if (hasOneBase({ oeas })) void this.plan.reload();
    else void this.refuse();
  }

  private async refuse() {
    await this.inform(oneBasePlan);
    this.back();
  }

  private take({ form, lines, saved, problem }: OpenedPlan) {
    this.form.fill(form);
    this.lines.update(lines);
    this.untouched = this.lines.rows;
    this.header = saved ? headerOf(saved) : [];
    if (problem) this.tell(problem);
  }

  /** The server's own text for all customers, until the user names others. */
  private get customerName() {
    const { form } = this.plan.data!;
    return customerNames(form) === customerNames(this.form.values) ? form.customerName : '';
  }

  private customerRows({ customer }: PlanForm, { saved }: OpenedPlan): Row<PlanForm>[] {
    // A plan of status 6 only waits for its customers.
    const locked = Boolean(saved) && ![1, 6].includes(Number(saved!.status));
    const { customerName } = this;
    const names = customerNames({ customer });
    return [
      { kind: 'heading', title: '客户信息' },
      {
        kind: 'show',
        title: '客户名称',
        text: customerName,
        shown: Boolean(customerName) && customerName !== names,
      },
      {
        kind: 'lines',
        field: 'customer',
        line: {},
        locked,
        rows: (one, place) => [
          {
            kind: 'own',
            missing: place === 0 && !locked && !names && !customerName && '请选择客户',
            render: () => (
              <CustomerPickers
                number={customer.length > 1 ? place + 1 : ''}
                customer={one}
                urls={this.endpoints}
                disabled={locked}
                onCustomer={(chosen) => this.selectCustomer(place, chosen)}
                onSecondCustomer={(secondCustomer) =>
                  this.changeCustomer(place, { ...this.form.values.customer[place], secondCustomer })
                }
                onLoading={this.busy.follow}
              />
            ),
          },
        ],
      },
      { kind: 'text', title: '片区', field: 'area', shown: Boolean(saved), required: false, locked },
      { kind: 'show', title: '部门', text: saved?.deptName, shown: Boolean(saved) },
    ];
  }

  private unloadingRows({ address }: PlanForm, { options, saved, form }: OpenedPlan): Row<PlanForm>[] {
    const { unloadWays } = options;
    const { way } = this.state;
    const activeTab =
      way?.places === address.length ? way.tab : getUnloadWayActiveTab(unloadWays, address.length);
    return [
      { kind: 'heading', title: '卸货信息' },
      {
        kind: 'own',
        shown: unloadWays.length > 0,
        render: () => (
          <SegmentedTabBar tabs={unloadWays} label="label" activeTab={activeTab} goToPage={this.chooseWay} />
        ),
      },
      {
        kind: 'lines',
        title: '收货人',
        field: 'address',
        line: {},
        // Nobody has to complete what was saved so.
        rows: (one) => consigneeRows(!saved || !form.address.includes(one)),
        add: '添加收货人',
        notYet: !isComplete(address.at(-1) ?? {}) && '请先将当前收货人的信息补充完整',
        clears: true,
      },
    ];
  }

  private chooseWay = (tab: number) => {
    const address = changeUnloadWayTab(this.form.values.address, tab + 1);
    this.form.set({ address });
    this.setState({ way: { tab, places: address.length } });
  };

  private changeCustomer(place: number, changed: PlanCustomer) {
    const { customer } = this.form.values;
    const others = customer.length ? customer : [{}];
    this.form.set({ customer: others.map((one, index) => (index === place ? changed : one)) });
  }

  private selectCustomer(place: number, chosen: PlanCustomer) {
    const { customer, address } = this.form.values;
    if (isDataValid(chosen.id) && String(chosen.id) === String(customer[place]?.id)) return;
    this.changeCustomer(place, { ...chosen, customerPhone: chosen.telphone, secondCustomer: '' });
    if (place === 0) this.form.set({ address: withCustomer(address, chosen) });
  }

  private get isUntouched() {
    return this.lines.rows === this.untouched;
  }

  protected override get isUnsent() {
    return super.isUnsent || !this.isUntouched;
  }

  /** As they came, until a line changes. */
  private get totals() {
    return this.isUntouched ? this.plan.data!.totals : shownTotals(this.lines.getSomeNum());
  }

  private async validateEditPrice() {
    const tested = await (this.limits.current?.validatePrice(this.lines.getSubmitData()) ?? success(true));
    if (tested.ok) this.busy.show('提交中');
    return tested;
  }

  /** Everything that is saved of the plan. */
  private get complete() {
    const { saved } = this.plan.data!;
    const { values } = this.form;
    const { rowId, fittingRemarkAsk, deliveryAddList, isFitting = saved?.isFitting ?? 0 } = this.params;
    return {
      ...toSaved({ ...values, customerName: this.customerName }),
      // The maker finds a driver for its own vehicles, whomever the user named before he chose one.
      ...(!saved && !values.isOtherCar && { licensePlate: '', driverName: '', driverTel: '' }),
      ...this.totals,
      detailsList: this.lines.getSubmitData(),
      rowId,
      fittingRemarkAsk,
      isFitting,
      deliveryAddList,
      isCarFollowing: saved?.isCarFollowing,
      followingInvoiceNum: saved?.followingInvoiceNum,
    };
  }

  private toAddProduct = () =>
    this.push('editAddProduct', {
      selData: this.lines.rows,
      callback: (lines) => this.lines.update(lines),
    });

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.plan, () => super.renderContent())}
        <CheckOrderPriceTipsModal ref={this.limits} url={this.endpoints?.validatePrice} />
      </>
    );
  }

  protected override renderFields() {
    return (
      <>
        {super.renderFields()}
        <PlanProducts
          lines={this.lines}
          totals={this.totals}
          attrHeader={this.header}
          teshuyqData={this.plan.data!.options.teshuyqData}
          onAdd={this.toAddProduct}
        />
      </>
    );
  }

  protected override renderFooter() {
    const { saved } = this.plan.data!;
    const { selCarType } = this.form.values;
    const isMeasured = saved || selCarType || !this.isUntouched;
    const degree = isMeasured ? getMatchingDegree(selCarType, this.totals.totalCube) : 0;
    const matching = this.params.fromOrign !== 'joinStoragePlan' && (
      <Text style={text.label}>车型匹配度 {degree}%</Text>
    );
    return (
      <>
        {saved ? (
          <Balances account={saved.balance} effective={saved.availableBalance}>
            {matching}
          </Balances>
        ) : (
          matching && <View style={styles.matching}>{matching}</View>
        )}
        <CusBottomButton text="确定" onClick={this.submit} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  matching: { alignItems: 'center', paddingVertical: 8, backgroundColor: colours.white },
});
