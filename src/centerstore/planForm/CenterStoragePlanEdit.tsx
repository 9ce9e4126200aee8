import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { StoredList } from '@/kit/StoredList';
import { bringOrderToken } from '@/order/parts';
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
import { CenterStorageProductList } from '../products/CenterStorageProductList';
import { hasPrices, hasQuantities } from '../products/productProblem';
import { isDoor, ProductSelection, totalOf, type SelData } from '../products/ProductSelection';
import { sendsPrices } from '../products/sendsPrices';
import type { CenterDemandPlan, CenterStorageProductRow, PlanListParams, StoreDept } from '../records';
import type { ChangeMode } from './accessoryChanges';
import { ChangePeijianModal } from './ChangePeijianModal';
import { deliveryRows } from './deliveryRows';
import { planBody, updateBody } from './planBody';
import { afterRegion, joinRegion, toForm, type PlanForm } from './planForm';
import { receiverRows } from './receiverRows';
import type { ReceiverHistoryEntry } from './receivers';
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
  /** Who goes back there for another product finds everything again. */
  draft?: PlanForm;
  keepDraft?(draft: PlanForm, products: CenterStorageProductRow[]): void;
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
  protected override backend = 'stores' as const;
  private readonly operate = this.params.operate ?? 'add';
  private readonly isNew = this.operate === 'add';
  /** What only the office may say. */
  private readonly disabledEdit = this.operate === 'change';
  override title = operations[this.operate].title;
  protected override readonly leavesFreely = Boolean(this.params.keepDraft);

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

  form = this.rowForm<PlanForm>(this.params.draft ?? toForm(this.plan, this.products.rows), (values) => [
    ...deliveryRows(values, this.plan, {
      ...this.params,
      locked: this.disabledEdit,
      pickTransitDept: this.pickTransitDept,
    }),
    ...receiverRows(values, {
      customers: this.endpoints?.getcustomerlist,
      receivers: this.receivers,
      locked: this.disabledEdit,
      set: (changes) => this.form.set(changes),
      pickRegion: this.pickRegion,
      tell: this.tell,
    }),
    ...this.otherRows(values),
  ]);

  protected override opened() {
    // `post` sends it, when everything about its products is settled.
    this.form.isToBeSent = true;
    void bringOrderToken();
    this.endsWith(() => this.params.keepDraft?.(this.form.values, this.products.rows));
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
        first: true,
        required: false,
        locked: this.disabledEdit || (!rows.some(isDoor) && '无门产品！'),
      },
      {
        kind: 'own',
        render: () => (
          <View style={styles.products}>
            <Text style={text.heading}>{`产品（共${totalOf(rows)}件）`}</Text>
            {this.isNew ? (
              <RowButton text="查看已选产品" onPress={this.showChosen} />
            ) : (
              <RowButton text="添加产品" {...this.addProducts} />
            )}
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
        this.visit('invoicingTypeSearch', {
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
        if (delivery_address) this.form.set(afterRegion(delivery_address, this.form.values));
      },
      { province, city, area, town },
    );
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

  private readonly addProducts = sendsPrices(() => {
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
  });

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
    if (!this.disabledEdit && !hasPrices(rows)) return;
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
    // It is done with the products.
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
