import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { RefusedScans } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { FootButton } from '@/ui/press/FootButton';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import { ScanInputBar, type ScanInputBarRef } from '../bluetooth/ScanInputBar';
import { StockTypeTools } from '../business/StockTypeTools';
import type {
  ChosenRows,
  DeliveryMethod,
  SelectionCallback,
  StockTypeClass,
  StockTypeKind,
  StockTypeSelection,
} from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import type { Store } from '../store';
import { Chips } from './Chips';
import { DeliveryRows } from './DeliveryRows';
import { PriceRow } from './PriceRow';
import { SaleRows } from './SaleRows';
import { settled } from './selectionLife';
import {
  followsPlan,
  hasReasons,
  isOfClass,
  lacksTripNumber,
  planProblem,
  problemOf,
  resetSelection,
  startSelection,
  withCounterpart,
  withDelivery,
  withKind,
  withPlan,
  withPlanNumber,
  withReason,
  withSale,
  withVehicle,
  type PlanNumberInfo,
  type VehicleRow,
} from './selectionRules';
import { VehicleRows } from './VehicleRows';

export interface SubpageProps {
  typeData: StockTypeClass;
  /** The place of the class in the list. */
  classId: number;
  selectedData?: StockTypeSelection;
  tempObjData?: ChosenRows;
  searchUrls?: Urls;
  /** Of the list of handlers. */
  handleUrl?: string;
  /** The name of the user. */
  defaultHandleBy?: string;
  /** It was opened for a shipping plan, which says where the goods go. */
  isFromCenterOpen?: string | boolean;
  /** It was opened for goods that have a counterpart already. */
  fromDiaoboPage?: boolean;
  /** Whose goods they are; those of the store that was entered last without it. */
  store?: Store;
  onSelectedChanged?(typeName: string): void;
  onSelectedConfirm?: SelectionCallback;
}

const validities = [
  { name: '有效数据', id: 1 },
  { name: '无效数据', id: 0 },
];

/** The rows that the selection was chosen of. Some may be left of values that it no longer has. */
const rowsBehind = (selection: StockTypeSelection, rows: ChosenRows): ChosenRows =>
  Object.fromEntries(Object.entries(rows).filter(([field]) => isDataValid(selection[field])));

/** The kinds of business of one class, and what the chosen one asks for. */
export class SelectTypeSubpage<Props extends SubpageProps = SubpageProps> extends Holder<Props> {
  /** What is chosen so far. The host's own selection changes with "确定" alone. */
  protected data = startSelection(this.typeData, this.props.classId, this.props.selectedData, this.props);
  protected tempObjData = isOfClass(this.props.selectedData, this.props.classId)
    ? rowsBehind(this.data, this.props.tempObjData ?? {})
    : {};
  protected readonly inputText = createRef<ScanInputBarRef>();
  private readonly tools = new StockTypeTools(this.props.store);
  private trip?: { vehicle: unknown; number: Promise<Outcome<unknown>> };

  protected get typeData() {
    return this.props.typeData;
  }

  protected override get endpoints() {
    return this.props.searchUrls;
  }

  getTypeNmae = () => this.data.typeName ?? '';

  /** The plan that was looked up last, with its number. */
  protected get planNumberInfo() {
    return this.tempObjData.planNumber as PlanNumberInfo | undefined;
  }

  private get isPlanFollowed() {
    return !isDataValid(this.data.planNumber) || followsPlan(this.data, this.planNumberInfo);
  }

  protected override opened() {
    if (this.props.isFromCenterOpen && !this.isPlanFollowed) void this.doSearchByPlanNumber();
  }

  protected take(data: StockTypeSelection) {
    this.data = data;
    this.tempObjData = rowsBehind(data, this.tempObjData);
    this.redraw();
  }

  protected changeValue = (field: string, value: unknown) => this.take({ ...this.data, [field]: value });

  /** Chooses a row for a field, or takes a typed value that belongs to none. */
  protected changeValueObj = (field: keyof ChosenRows, row: VehicleRow | null, value: string | null) => {
    this.tempObjData = { ...this.tempObjData, [field]: row };
    if (field !== 'vehicle') return this.changeValue(field, value);
    this.take(withVehicle(this.data, row, value));
    if (row) void this.fetchHistoryCarNumber();
  };

  protected onPaymentTypeChanged = (kind: StockTypeKind) => {
    if (String(kind.intype) === String(this.data.oper_type)) return;
    this.take(withKind(this.typeData, this.data, kind));
    this.props.onSelectedChanged?.(kind.typename);
  };

  protected onOwnFeeChanged = (price: string, field = 'owe_fee') => this.changeValue(field, price);

  protected changeDeliveryMode = (mode?: DeliveryMethod) => {
    if ((mode?.method_name ?? '') === this.data.delivery_mode) return;
    this.take(withDelivery(this.data, mode));
  };

  private changeTripOption = (option: string) => {
    if (option === this.data.car_number_add) return;
    this.changeValue('car_number_add', option);
    // The trip that the vehicle has is of the other sort.
    this.changeValueObj('vehicle', null, null);
  };

  protected resetDefault = () => this.take(resetSelection(this.typeData, this.data));

  protected goTypeSearch = () =>
    pickCounterpart({
      isSaleModes: this.typeData.salesRelation,
      searchUrls: this.props.searchUrls,
      hideOther: this.props.fromDiaoboPage,
      selectCallback: (_, pick) => {
        this.take(withCounterpart(this.data, pick, this.planNumberInfo));
        this.inputText.current?.setText(this.data.planNumber ?? '');
      },
    });

  /** Where the goods of one plan go is nothing for another. */
  private changePlanNumber = (planNumber: string) => {
    if (planNumber === this.data.planNumber) return;
    const plan = this.planNumberInfo;
    this.tempObjData = { ...this.tempObjData, planNumber: null };
    this.take(withPlanNumber(this.data, planNumber, plan));
  };

  /** Where the goods go is told by the shipping plan. */
  protected doSearchByPlanNumber = () => {
    const { planNumber = '' } = this.data;
    return this.run({
      check: () => !isDataValid(planNumber) && '请扫描或输入计划单编号',
      reads: true,
      wait: '查询中',
      send: () =>
        this.api.get<PlanNumberInfo | null>('get_open_store_customer_url', { plan_number: planNumber }),
      failed: (reason) => `查询部门信息失败！${reason}`,
      otherwise: () => this.take(withPlan(this.typeData, this.data)),
      then: async (plan) => {
        if (!plan?.dept_name) this.tell('未查询到部门信息！');
        this.tempObjData = { ...this.tempObjData, planNumber: { ...plan, planNumber } };
        await this.checkPlanNumberState(() => this.take(withPlan(this.typeData, this.data, plan ?? {})));
      },
    });
  };

  /** Goes on where the plan may be shipped, or where the user says so. */
  protected async checkPlanNumberState(next: () => void) {
    const problem = planProblem(this.planNumberInfo ?? {});
    const question = { title: '提示', text: `该计划单${problem},是否发货`, ok: '是', cancel: '否' };
    if (!problem || (await this.ask(question))) return next();
    this.take(withPlanNumber(withPlan(this.typeData, this.data), ''));
    this.inputText.current?.clearText();
  }

  /** A new trip gets its number from the server. Whoever waits for one already waits for the same. */
  private loadTripNumber() {
    if (!lacksTripNumber(this.data)) return success(null);
    const { vehicle } = this.data;
    if (this.trip?.vehicle !== vehicle) this.trip = { vehicle, number: this.askForTripNumber(vehicle) };
    return this.trip!.number;
  }

  private async askForTripNumber(vehicle: unknown): Promise<Outcome<unknown>> {
    const reply = await this.api.get<{ waveNumber?: string | number } | null>(
      'getVehicleWaveNumber',
      { carNumber: vehicle },
      tokenInQuery,
    );
    this.trip = undefined;
    if (!reply.ok) return reply;
    const number = reply.data?.waveNumber;
    if (!isDataValid(number)) return failure('未获取到车次');
    if (vehicle === this.data.vehicle) this.changeValue('car_number', number);
    return reply;
  }

  protected fetchHistoryCarNumber = async () => {
    const trip = await this.loadTripNumber();
    if (!trip.ok) this.tell(trip.text);
  };

  /** Has the goods go where their plan says. What else the user has chosen, he must see replaced. */
  private async followPlan() {
    if (this.isPlanFollowed) return true;
    const { customer_name, delivery_mode } = this.data;
    await this.doSearchByPlanNumber();
    if (!this.isPlanFollowed || !this.planNumberInfo?.dept_name) return false;
    const { customer_name: department, delivery_mode: mode } = this.data;
    const replaced = [
      isDataValid(customer_name) && customer_name !== department && `部门已按计划单更换为${department}`,
      delivery_mode !== mode && `配送方式已按计划单更换为${mode}`,
    ].filter(Boolean);
    if (replaced.length) this.tell(`${replaced.join('，')}，请核对`);
    return !replaced.length;
  }

  protected confirm = async () => {
    if (!(await this.followPlan())) return;
    await this.run({
      check: () => problemOf(this.typeData, this.confirmed, this.tools.isBaseStore),
      reads: true,
      wait: '',
      send: async () => {
        const trip = await this.loadTripNumber();
        if (trip.ok) await this.tools.storeSelection(this.confirmed, this.tempObjData);
        return trip;
      },
      then: () => this.props.onSelectedConfirm?.(this.confirmed, this.tempObjData),
    });
  };

  private get confirmed(): StockTypeSelection {
    const { classId, typeData } = this.props;
    return { ...settled(this.data), classId, classType: typeData.classtype };
  }

  protected get hasReset() {
    return true;
  }

  protected renderTopPlanNumberViews() {
    return (
      <ScanInputBar
        ref={this.inputText}
        defaultValue={this.data.planNumber}
        placeholder="搜索计划单编号..."
        onChangeText={this.changePlanNumber}
        onSubmit={this.doSearchByPlanNumber}
        onEmptySearch={this.doSearchByPlanNumber}
        style={styles.box}
      />
    );
  }

  protected renderCustomerOrDeptContent() {
    const { customer_name, handle_income = '', oper_type } = this.data;
    if (!hasReasons(this.typeData, oper_type)) {
      return (
        <ASListRow
          title={this.typeData.salesRelation ? '选择客户' : '选择部门'}
          content={customer_name}
          placeholder="请选择"
          showType="onPress"
          isHasRightIcon
          onPress={this.goTypeSearch}
        />
      );
    }
    return (
      <>
        <ASListRow
          title="收支明细"
          content={customer_name}
          placeholder="请选择收支明细"
          showType="dropDown"
          isHasRightIcon
          menuList={this.typeData.scrapExpensesDrop}
          onPress={(reason: string) => this.take(withReason(this.data, reason))}
        />
        <PriceRow
          title="处理收入"
          placeholder="输入处理收入"
          value={handle_income}
          onChangeText={(price) => this.onOwnFeeChanged(price, 'handle_income')}
        />
      </>
    );
  }

  protected renderCustomerOrDept(): ReactNode {
    const { planNumber, isTransit } = this.planNumberInfo ?? {};
    const isQuestionable = Number(isTransit) === 1 && planNumber === this.data.planNumber;
    return (
      <>
        {this.renderCustomerOrDeptContent()}
        {isQuestionable && !this.typeData.salesRelation && (
          <Text style={styles.tip}>计划单{planNumber} 是中转需求，请确认相关数据是否正确。</Text>
        )}
      </>
    );
  }

  private get handleUrl() {
    const own = this.data.handleUrl as string | undefined;
    return own || this.props.handleUrl || this.props.searchUrls?.get_salesuser_url || '';
  }

  protected renderCarVehicle() {
    return (
      <VehicleRows
        selection={this.data}
        row={this.tempObjData.vehicle}
        urls={this.props.searchUrls}
        onVehicle={(row, plate) => this.changeValueObj('vehicle', row, plate)}
        onTyped={this.fetchHistoryCarNumber}
      />
    );
  }

  protected renderDeliverDetail() {
    return (
      <DeliveryRows
        type={this.typeData}
        selection={this.data}
        urls={this.props.searchUrls}
        onChange={this.changeValue}
        onRoute={(row, route) => this.changeValueObj('route_plan', row, route)}
      />
    );
  }

  protected renderKinds() {
    return (
      <Chips
        data={this.typeData.follow}
        label="typename"
        selectLabel="intype"
        selectValue={this.data.oper_type}
        onclick={(kind) => this.onPaymentTypeChanged(kind as StockTypeKind)}
      />
    );
  }

  protected renderContent(): ReactNode {
    const { typeData, data } = this;
    const { classtype, car_number_add } = typeData;
    const isIncome = classtype === '收支';
    return (
      <>
        {this.renderKinds()}
        {isIncome ? this.renderTopPlanNumberViews() : <RefusedScans />}
        {classtype !== '盘点' && this.renderCustomerOrDept()}
        {classtype === '销售' && (
          <SaleRows
            type={typeData}
            selection={data}
            handleUrl={this.handleUrl}
            onSell={(chosen) => this.take(withSale(typeData, this.data, chosen))}
            onChange={this.changeValue}
            onOweFee={this.onOwnFeeChanged}
          />
        )}
        {isIncome && (
          <Chips
            title="收支方式"
            data={typeData.income_expenditure_mode}
            selectValue={data.income_expenditure_mode}
            onclick={(_, mode) => this.changeValue('income_expenditure_mode', mode)}
          />
        )}
        <Chips
          title="数据有效性"
          data={validities}
          selectValue={data.effectiveType}
          onclick={(_, __, validity) => this.changeValue('effectiveType', validity)}
        />
        <Chips
          title="新增车次"
          data={car_number_add}
          selectValue={data.car_number_add}
          onclick={(_, option) => this.changeTripOption(option)}
        />
        {Boolean(car_number_add?.length) && this.renderCarVehicle()}
        {Boolean(typeData.deliveryMethod?.length) && (
          <>
            <Chips
              title="配送方式"
              data={typeData.deliveryMethod}
              label="method_name"
              selectLabel="method_name"
              selectValue={data.delivery_mode}
              onclick={(mode) => this.changeDeliveryMode(mode as DeliveryMethod)}
            />
            {this.renderDeliverDetail()}
          </>
        )}
      </>
    );
  }

  override render() {
    return (
      <View style={basestyle.container}>
        <ScrollView keyboardShouldPersistTaps="handled">{this.renderContent()}</ScrollView>
        <FootBar>
          {this.hasReset && <FootButton text="重置" onPress={this.resetDefault} />}
          <FootButton text="确定" filled onPress={this.confirm} />
        </FootBar>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: { marginBottom: 1 },
  tip: { ...text.value, padding: 10, color: colours.warning },
});
