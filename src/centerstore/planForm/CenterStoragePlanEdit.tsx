import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { StoredList } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { MyListComponent } from '@/ui/list/MyListComponent';
import { measure } from '@/ui/overlay/measure';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { RegionData } from '@/ui/pickers/regions/RegionData';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { centerStore } from '../centerStore';
import { CenterStorageProductList } from '../products/CenterStorageProductList';
import { bringOrderToken } from '../products/orderToken';
import { hasPrices, hasQuantities } from '../products/productProblem';
import { isDoor, ProductSelection, totalOf, type SelData } from '../products/ProductSelection';
import { sendsPrices } from '../products/sendsPrices';
import type { CenterDemandPlan, CenterStorageProductRow, PlanListParams, StoreDept } from '../records';
import type { ChangeMode } from './accessoryChanges';
import { ChangePeijianModal } from './ChangePeijianModal';
import { CustomerSelectMenu } from './CustomerSelectMenu';
import { HistoryInput } from './HistoryInput';
import { planBody, updateBody } from './planBody';
import {
  afterCustomer,
  afterDeliveryMode,
  applicantOf,
  byForwarder,
  isPhone,
  joinRegion,
  toForm,
  withCurrent,
  withPlate,
  type PlanForm,
} from './planForm';
import { ReceiverOption, receiverMatches, type ReceiverHistoryEntry } from './receivers';
import { RemarkSel } from './RemarkSel';
import { customisedStockTips, isFirstToday, usualTips } from './tips';
import { TipsPopu } from './TipsPopu';

export interface DemandPlanParams extends PlanListParams, Partial<SelData> {
  /** An office adds a plan and edits it; the base that ships it changes it. */
  operate?: 'add' | 'edit' | 'change';
  /** The base that the goods come from. */
  selBase?: StoreDept;
  rowData?: CenterDemandPlan;
  /** The name of the user's own office. */
  ownDeptName?: string;
  refreshCallback?(): void;
  /** The screen on which the products were chosen: it is done with them. */
  pickerKey?: string;
}

const operations = {
  add: { title: '确认发货需求计划单', word: '新增', operateFrom: 'officeAdd' },
  edit: { title: '编辑', word: '修改', operateFrom: 'office' },
  change: { title: '变更', word: '变更', operateFrom: 'base' },
} as const;

const changeModes: { id: ChangeMode; name: string }[] = [
  { id: 0, name: '不改配' },
  { id: 1, name: '按产品改配' },
  { id: 2, name: '全部改配' },
];

/** A demand for goods from the central store. A plan that is there already shows its products below the form. */
export class CenterStoragePlanEdit extends RowFormScreen<DemandPlanParams> {
  protected override backend = centerStore;
  private readonly operate = this.params.operate ?? 'add';
  private readonly isNew = this.operate === 'add';
  /** What only the office may say. */
  private readonly disabledEdit = this.operate === 'change';
  override title = operations[this.operate].title;

  private readonly plan: Partial<CenterDemandPlan> = this.params.rowData ?? {};
  private readonly products = this.uses(
    new ProductSelection({
      setsPrices: !this.disabledEdit,
      sells: Number(this.params.userInfo?.is_sale_department) === 1,
    }).begin((this.isNew ? this.params.selData : this.plan.product) || []),
  );
  private readonly receivers = this.uses(
    new StoredList<ReceiverHistoryEntry>('openCenterStorageHistoryReceiver', {
      idOf: ({ receiver }) => receiver ?? '',
      appends: true,
    }),
  );

  private readonly list = createRef<MyListComponent<CenterStorageProductRow>>();
  private readonly head = createRef<View>();
  private readonly regions = createRef<AddressPicker>();
  private readonly remarkSel = createRef<RemarkSel>();
  private readonly tipsPopu = createRef<TipsPopu>();
  private readonly changePeijianModal = createRef<ChangePeijianModal>();

  form = this.rowForm<PlanForm>(toForm(this.plan, this.products.rows), (values) => [
    ...this.deliveryRows(values),
    ...this.receiverRows(values),
    ...this.otherRows(values),
  ]);

  protected override opened() {
    void bringOrderToken();
    if (this.isNew) void this.showTips();
  }

  private async showTips() {
    await this.warnOfCustomisedStock();
    const tips = this.params.tipsTextArr ?? usualTips;
    if (this.here && (await isFirstToday())) await this.tipsPopu.current?.show(tips);
  }

  private async warnOfCustomisedStock() {
    const { ownDeptName, selBase } = this.params;
    const tips = customisedStockTips(this.products.rows, ownDeptName, selBase?.dname);
    if (tips.length) await this.tipsPopu.current?.show(tips);
  }

  private deliveryRows(form: PlanForm): Row<PlanForm>[] {
    const { delivery, urgency } = this.params;
    const { delivery_mode, freight_department, freight_mobile, isTransit } = form;
    const { applyUser, phone } = applicantOf(this.plan, this.params.userInfo);
    const locked = this.disabledEdit;
    return [
      { kind: 'show', title: '申请人', text: applyUser },
      { kind: 'show', title: '联系电话', text: phone },
      {
        kind: 'choice',
        title: '发货方式',
        field: 'delivery_mode',
        options: withCurrent(delivery, delivery_mode),
        chips: true,
        missing: '请选择发货方式！',
        follows: (mode) => afterDeliveryMode(mode, form),
      },
      {
        kind: 'text',
        title: '货运部',
        field: 'freight_department',
        shown: delivery_mode === byForwarder,
        required: false,
      },
      {
        kind: 'text',
        title: '货运部电话',
        field: 'freight_mobile',
        shown: delivery_mode === byForwarder,
        keyboard: 'phone-pad',
        required: Boolean(freight_department?.trim()),
        missing: '请输入货运部电话',
        wrong:
          Boolean(freight_department?.trim()) && !isPhone(freight_mobile?.trim()) && '货运部电话格式不对',
      },
      {
        kind: 'text',
        title: '车牌号',
        field: 'plate_number',
        shown: withPlate.includes(delivery_mode),
        required: false,
      },
      {
        kind: 'switch',
        title: '是否中转',
        field: 'isTransit',
        locked,
        follows: () => ({ transitDept: '', transitDeptId: '', transitDeptPhone: '' }),
      },
      {
        kind: 'pick',
        title: '中转部门',
        field: 'transitDept',
        shown: isTransit,
        missing: '请选择中转部门！',
        locked,
        pick: this.pickTransitDept,
      },
      {
        kind: 'text',
        title: '中转部门联系方式',
        field: 'transitDeptPhone',
        shown: isTransit,
        missing: '请输入中转部门联系方式！',
        locked,
      },
      {
        kind: 'choice',
        title: '紧急程度',
        field: 'urgency',
        options: withCurrent(urgency, form.urgency),
        chips: true,
        missing: '请选择紧急程度！',
      },
    ];
  }

  private receiverRows(form: PlanForm): Row<PlanForm>[] {
    const locked = this.disabledEdit;
    const required = !form.isTransit && !locked;
    const missing = (value: string, words: string) => required && !value.trim() && words;
    return [
      {
        kind: 'own',
        field: 'customer_name',
        missing: missing(form.customer_name, '请选择客户姓名！'),
        render: () => (
          <CustomerSelectMenu
            url={this.endpoints?.getcustomerlist}
            currentValue={form.customer_name}
            required={required}
            disabled={locked}
            onSelect={(customer) => this.form.set(afterCustomer(customer, this.form.values))}
          />
        ),
      },
      {
        kind: 'own',
        field: 'receiver',
        missing: missing(form.receiver, '请输入收货人姓名！'),
        render: () => (
          <HistoryInput
            title="收货人"
            hint="请输入收货人姓名"
            value={form.receiver}
            onChangeText={(receiver) => this.form.set({ receiver })}
            required={required}
            disabled={locked}
            history={this.receivers}
            label="receiver"
            changeFilterKey={(key) => this.receivers.items.filter(receiverMatches(key))}
            renderItem={(entry, isCurrent) => <ReceiverOption entry={entry} isCurrent={isCurrent} />}
            onSelect={this.takeReceiver}
          />
        ),
      },
      {
        kind: 'text',
        title: '收货人电话',
        field: 'receiver_phone',
        keyboard: 'phone-pad',
        required,
        missing: '请输入收货人电话！',
        locked,
      },
      {
        kind: 'pick',
        title: '收货地址',
        field: 'delivery_address',
        required,
        missing: '请选择收货地址！',
        locked,
        pick: this.pickRegion,
      },
      { kind: 'text', title: '详细地址', field: 'address_detail', required: false, locked },
      {
        kind: 'switch',
        title: '隐藏客户信息',
        field: 'hide_customer_flag',
        locked,
      },
    ];
  }

  private otherRows({ remark }: PlanForm): Row<PlanForm>[] {
    const { rows } = this.products;
    return [
      {
        kind: 'own',
        field: 'remark',
        render: () => (
          <RemarkSel
            ref={this.remarkSel}
            value={remark}
            onChange={(typed) => this.form.set({ remark: typed })}
          />
        ),
      },
      {
        kind: 'choice',
        title: '改配方式',
        field: 'isChangePeijan',
        options: changeModes,
        label: 'name',
        keeps: 'id',
        required: false,
        locked: this.disabledEdit || (!rows.some(isDoor) && '无门产品！'),
      },
      {
        kind: 'own',
        render: () =>
          this.isNew ? (
            <View style={styles.products}>
              <Text style={text.heading}>{`产品（共${totalOf(rows)}件）`}</Text>
              <RowButton text="查看已选产品" onPress={this.showChosen} />
            </View>
          ) : (
            <View style={styles.products}>
              <Text style={text.heading}>{`产品（共${totalOf(rows)}件）`}</Text>
              <RowButton text="添加产品" onPress={this.addProducts} />
            </View>
          ),
      },
    ];
  }

  /** Departments are those of the stock, under whose kinds of business the goods go out. */
  private pickTransitDept = () =>
    this.run({
      wait: '',
      reads: true,
      send: () => this.api.get<{ subUrl?: Urls } | null>('getClasstypeInfo_url'),
      then: (types) =>
        this.push('invoicingTypeSearch', {
          searchUrls: types?.subUrl,
          hideOther: true,
          selectCallback: ({ customerName, customerId, customerTel }) =>
            this.form.set({
              transitDept: customerName,
              transitDeptId: customerId,
              transitDeptPhone: customerTel ?? '',
            }),
        }),
    });

  private pickRegion = () => {
    const [province, city, area, town] = this.form.values.delivery_address.split('-');
    this.regions.current?.show(
      (...names) => {
        const delivery_address = joinRegion(...names);
        if (delivery_address) this.form.set({ delivery_address });
      },
      { province, city, area, town },
    );
  };

  private takeReceiver = (entry: ReceiverHistoryEntry) => {
    const { receiver = '', delivery_address = '', address_detail = '' } = entry;
    const receiver_phone = entry.receiver_phone || entry.customer_phone || '';
    this.form.set({ receiver, receiver_phone, delivery_address, address_detail });
  };

  private showChosen = () => {
    const { rows } = this.products;
    if (!rows.length) return;
    this.push('centerStorageSelList', {
      fahuoNum: String(totalOf(rows)),
      selData: rows,
      callback: ({ selData }) => this.products.begin(selData),
    });
  };

  private addProducts = () => {
    const { selBase = {} } = this.params;
    this.push('CenterStoragePlanAdd', {
      ...this.params,
      selBase,
      selProduct: this.products.rows,
      frompage: 'edit',
      callback: (selData) => {
        this.products.begin(selData);
        void this.warnOfCustomisedStock();
      },
    });
  };

  private readonly settle = this.sends(this.form, {
    check: () => !hasQuantities(this.products.rows) && '产品数量必须大于0',
    ask: () =>
      this.products.count
        ? undefined
        : { text: '该计划单未选择任何产品，是否继续提交！', ok: '是', cancel: '否' },
    reads: true,
    send: async () => success(null),
    then: () => this.settleFittings(),
  });

  private readonly submit = sendsPrices(this.settle);

  private settleFittings() {
    const { rows } = this.products;
    const { isChangePeijan } = this.form.values;
    if (!hasPrices(rows)) return;
    if (this.disabledEdit || isChangePeijan === 0 || !rows.some(isDoor)) return void this.post();
    this.changePeijianModal.current?.show(rows, isChangePeijan, (changed) => {
      this.products.begin(changed);
      void this.post();
    });
  }

  private post = () => {
    const { word, operateFrom } = operations[this.operate];
    const { selBase, office_id = '' } = this.params;
    const body = planBody(this.form.values, this.products.rows, { selBase, operateFrom });
    return this.run({
      wait: '提交中',
      send: () =>
        this.isNew
          ? this.api.post('add_plan_url', { ...body, office_id })
          : this.api.post('updatePlanInfo', updateBody(body, this.plan.id)),
      done: `${word}成功`,
      then: () => this.finish(),
    });
  };

  private finish() {
    const { customer_name, receiver, receiver_phone, delivery_address, address_detail, remark } =
      this.form.values;
    if (receiver) {
      void this.receivers.remember({
        customer_name,
        receiver,
        receiver_phone,
        delivery_address,
        address_detail,
      });
    }
    void this.remarkSel.current?.storageRemarkInfo(remark);
    const { refreshCallback, pickerKey } = this.params;
    refreshCallback?.();
    if (pickerKey) this.link.close(pickerKey);
    this.back();
  }

  protected override async reveal(field: View) {
    if (this.isNew) return super.reveal(field);
    const [start, place] = await Promise.all([measure(this.head.current!), measure(field)]);
    this.list.current?.scrollTo({ y: Math.max(0, place.top - start.top - 100) });
  }

  protected override renderContent() {
    return (
      <>
        {this.isNew ? (
          super.renderContent()
        ) : (
          <>
            <CenterStorageProductList
              ref={this.list}
              products={this.products}
              canChangePrice={!this.disabledEdit}
              canDelete
              renderHeader={() => (
                <View ref={this.head} collapsable={false} style={styles.head}>
                  {this.renderFields()}
                </View>
              )}
            />
            {this.renderFooter()}
          </>
        )}
        <AddressPicker ref={this.regions} menulength={4} proData={RegionData} showOKbtn />
        <TipsPopu ref={this.tipsPopu} />
        {!this.disabledEdit && (
          <ChangePeijianModal
            ref={this.changePeijianModal}
            urls={this.endpoints}
            storehouseId={this.params.selBase?.deptid}
          />
        )}
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" {...this.submit} />;
  }
}

const styles = StyleSheet.create({
  head: { marginBottom: 10 },
  products: { ...basestyle.item_space_between_row, minHeight: 48, paddingHorizontal: 10 },
});
