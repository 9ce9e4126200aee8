import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { FootButton } from '@/ui/press/FootButton';
import { ASListRow } from '@/ui/rows/ASListRow';
import { ASSingleBox } from '@/ui/rows/ASSingleBox';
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
} from '../contract';
import { pickCounterpart, withCounterpart } from '../counterpart/counterpart';
import { ClearableRow } from './ClearableRow';
import { HandlerPicker } from './HandlerPicker';
import {
  hasReasons,
  isOfClass,
  lacksTripNumber,
  offersFor,
  planProblem,
  problemOf,
  resetSelection,
  startSelection,
  withDelivery,
  withKind,
  withPlan,
  withSale,
  withVehicle,
  type PlanNumberInfo,
  type VehicleRow,
} from './selectionRules';
import { VehicleSearchSelect } from './VehicleSearchSelect';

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
  onSelectedChanged?(typeName: string): void;
  onSelectedConfirm?: SelectionCallback;
}

const validities = [
  { name: '有效数据', id: 1 },
  { name: '无效数据', id: 0 },
];

const archiveFields = [
  'vehicleType',
  'vehicleSource',
  'vehicleDriver',
  'vehicleInformation',
  'vehicleModel',
] as const;

/** The kinds of business of one class, and what the chosen one asks for. */
export class SelectTypeSubpage<Props extends SubpageProps = SubpageProps> extends Holder<Props> {
  /** What is chosen so far. The host's own selection changes with "确定" alone. */
  protected data = startSelection(this.typeData, this.props.classId, this.props.selectedData, this.props);
  protected tempObjData: ChosenRows = isOfClass(this.props.selectedData, this.props.classId)
    ? { ...this.props.tempObjData }
    : {};
  protected planNumberInfo?: PlanNumberInfo;
  protected readonly inputText = createRef<ScanInputBarRef>();
  private readonly tools = new StockTypeTools();

  protected get typeData() {
    return this.props.typeData;
  }

  protected override get endpoints() {
    return this.props.searchUrls;
  }

  getTypeNmae = () => this.data.typeName ?? '';

  protected override opened() {
    if (isDataValid(this.data.planNumber) && this.props.isFromCenterOpen) void this.doSearchByPlanNumber();
  }

  protected take(data: StockTypeSelection) {
    this.data = data;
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

  protected onOwnFeeChanged = (typed: string, field = 'owe_fee') => {
    if (/^[\d.]*$/.test(typed)) this.changeValue(field, typed);
  };

  protected changeDeliveryMode = (mode?: DeliveryMethod) => {
    if ((mode?.method_name ?? '') === this.data.delivery_mode) return;
    this.take(withDelivery(this.data, mode));
    if (!this.data.route_plan) this.tempObjData = { ...this.tempObjData, route_plan: null };
  };

  private changeTripOption = (option: string) => {
    if (option === this.data.car_number_add) return;
    this.changeValue('car_number_add', option);
    // The trip that the vehicle has is of the other sort.
    this.changeValueObj('vehicle', null, null);
  };

  protected resetDefault = () => {
    this.tempObjData = {};
    this.take(resetSelection(this.typeData, this.data));
  };

  protected goTypeSearch = () =>
    pickCounterpart({
      isSaleModes: this.typeData.salesRelation,
      searchUrls: this.props.searchUrls,
      hideOther: this.props.fromDiaoboPage,
      selectCallback: (_, pick) => {
        this.take(withCounterpart(this.data, pick));
        this.inputText.current?.setText(this.data.planNumber ?? '');
      },
    });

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
        this.planNumberInfo = { ...plan, planNumber };
        await this.checkPlanNumberState(() => this.take(withPlan(this.typeData, this.data, plan ?? {})));
      },
    });
  };

  /** Goes on where the plan may be shipped, or where the user says so. */
  protected async checkPlanNumberState(next: () => void) {
    const problem = planProblem(this.planNumberInfo ?? {});
    const question = { title: '提示', text: `该计划单${problem},是否发货`, ok: '是', cancel: '否' };
    if (!problem || (await this.ask(question))) return next();
    this.planNumberInfo = undefined;
    this.take({ ...withPlan(this.typeData, this.data), planNumber: '' });
    this.inputText.current?.clearText();
  }

  /** A new trip gets its number from the server. */
  private async loadTripNumber(): Promise<Outcome<unknown>> {
    const { vehicle } = this.data;
    if (!lacksTripNumber(this.data)) return success(null);
    const reply = await this.api.get<{ waveNumber?: string | number } | null>(
      'getVehicleWaveNumber',
      { carNumber: vehicle },
      tokenInQuery,
    );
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

  protected confirm = () =>
    this.run({
      check: () => problemOf(this.typeData, this.data, this.tools.isBaseStore),
      reads: true,
      wait: '',
      send: async () => {
        const trip = await this.loadTripNumber();
        if (trip.ok) await this.tools.storeSelection(this.confirmed, this.tempObjData);
        return trip;
      },
      then: () => this.props.onSelectedConfirm?.(this.confirmed, this.tempObjData),
    });

  private get confirmed(): StockTypeSelection {
    const { classId, typeData } = this.props;
    return { ...this.data, classId, classType: typeData.classtype };
  }

  /** Chips for a field; nothing where there is nothing to choose. */
  private renderChips(
    title: string,
    options: string[] | undefined,
    field: string,
    choose = (option: string) => this.changeValue(field, option),
  ) {
    return (
      Boolean(options?.length) && (
        <ASSingleBox
          title={title}
          data={options}
          selectValue={this.data[field] as string}
          onclick={(option) => choose(option as string)}
          style={styles.box}
        />
      )
    );
  }

  protected renderTopPlanNumberViews() {
    return (
      <ScanInputBar
        ref={this.inputText}
        defaultValue={this.data.planNumber}
        placeholder="搜索计划单编号..."
        onChangeText={(typed) => this.changeValue('planNumber', typed)}
        onSubmit={this.doSearchByPlanNumber}
        onEmptySearch={this.doSearchByPlanNumber}
        style={styles.box}
      />
    );
  }

  protected renderCustomerOrDeptContent() {
    const { customer_name, handle_income, oper_type } = this.data;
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
          onPress={(reason) => this.take({ ...this.data, customer_type: 3, customer_name: reason })}
        />
        <ASListRow
          title="处理收入"
          showType="input"
          placeholder="输入处理收入"
          value={this.data.handle_income ?? ''}
          onChangeText={(typed) => this.changeValue('handle_income', typed)}
        />
      </>
    );
  }

  protected renderCustomerOrDept() {
    const isTransit = !this.typeData.salesRelation && Number(this.planNumberInfo?.isTransit) === 1;
    return (
      <>
        {this.renderCustomerOrDeptContent()}
        {isTransit && (
          <Text style={styles.tip}>
            计划单{this.planNumberInfo?.planNumber} 是中转需求，请确认相关数据是否正确。
          </Text>
        )}
      </>
    );
  }

  private renderSale() {
    const { salesRelation } = this.typeData;
    const { saleMethods, takeModes } = offersFor(this.typeData, this.data);
    const sell = (chosen: Parameters<typeof withSale>[2]) =>
      this.take(withSale(this.typeData, this.data, chosen));
    return (
      <>
        {this.renderChips(
          '销售模式',
          salesRelation?.map(({ salesModel }) => salesModel),
          'sales_mode',
          (mode) => sell({ sales_mode: mode }),
        )}
        {this.renderChips(
          '销售方式',
          saleMethods.map(({ methodName }) => methodName),
          'is_invoice',
          (method) => sell({ is_invoice: method }),
        )}
        {this.renderChips('提货方式', takeModes, 'deliver_method')}
        <ASListRow
          title="欠费额"
          showType="input"
          placeholder="输入欠费额"
          keyboardType="numeric"
          value={this.data.owe_fee ?? ''}
          onChangeText={(typed) => this.onOwnFeeChanged(typed)}
        />
        <HandlerPicker
          url={this.handleUrl}
          value={this.data.handled_by ?? ''}
          onChange={(name) => this.changeValue('handled_by', name)}
        />
      </>
    );
  }

  private get handleUrl() {
    const own = this.data.handleUrl as string | undefined;
    return own || this.props.handleUrl || this.props.searchUrls?.get_salesuser_url || '';
  }

  /** The vehicle as it reads: with a row, what tells that apart from others. */
  protected formatvehicleInfoStr() {
    const { vehicle = '', car_number_add } = this.data;
    const row = this.tempObjData.vehicle as VehicleRow | undefined;
    if (row && car_number_add === '是') {
      return archiveFields
        .map((field) => row[field])
        .filter(isDataValid)
        .join('-');
    }
    return (row && car_number_add === '否' ? row.vehicle : vehicle) ?? '';
  }

  protected renderCarVehicle() {
    const { car_number_add = '', vehicle, car_number } = this.data;
    const content = this.formatvehicleInfoStr();
    const isTyped = car_number_add === '是' && !this.tempObjData.vehicle;
    const isNone = car_number_add === '无';
    return (
      <>
        <ClearableRow
          title="车辆"
          onClear={isDataValid(vehicle) && (() => this.changeValueObj('vehicle', null, null))}
        >
          <VehicleSearchSelect
            type={({ 是: 1, 否: 2 } as const)[car_number_add] ?? ''}
            urls={this.props.searchUrls}
            currentValue={this.tempObjData.vehicle ?? vehicle}
            onSelect={(row, plate) => this.changeValueObj('vehicle', row, plate)}
            disabled={isNone}
          >
            {isTyped ? (
              <ASListRow
                title="车辆"
                showType="input"
                placeholder="输入/选择车辆"
                value={vehicle ?? ''}
                onChangeText={(typed) => this.changeValueObj('vehicle', null, typed.trim())}
                onBlur={this.fetchHistoryCarNumber}
                isHasRightIcon
              />
            ) : (
              <ASListRow
                title="车辆"
                content={content}
                placeholder={isNone ? '无' : '选择车辆'}
                isHasRightIcon={!isNone}
              />
            )}
          </VehicleSearchSelect>
        </ClearableRow>
        {isDataValid(car_number) && <ASListRow title="车次" content={car_number} />}
      </>
    );
  }

  private renderDeliveryChips(title: string, options: string[], field: 'delivery_type' | 'delivery_detail') {
    if (!options.length) return <ASListRow title={title} content="无" />;
    return (
      <ASSingleBox
        title={title}
        data={options}
        selectValue={this.data[field]}
        onclick={(option) => this.changeValue(field, option)}
        initFirst
        style={styles.box}
      />
    );
  }

  protected renderDeliverDetail() {
    const { deliveryTypes, deliveryDetails } = offersFor(this.typeData, this.data);
    const { searchUrls } = this.props;
    const { route_plan } = this.data;
    return (
      <>
        {this.renderDeliveryChips('配送类型', deliveryTypes, 'delivery_type')}
        {this.renderDeliveryChips('配送信息', deliveryDetails, 'delivery_detail')}
        <ClearableRow
          title="规划路线"
          onClear={isDataValid(route_plan) && (() => this.changeValueObj('route_plan', null, null))}
        >
          <VehicleSearchSelect
            type="routePlan"
            data={this.typeData.routePlan}
            url={searchUrls?.getRouteArchive}
            currentValue={route_plan}
            onSelect={(row, route) => this.changeValueObj('route_plan', row, route)}
            initFirst
          >
            <ASListRow title="规划路线" content={route_plan} placeholder="选择规划路线" isHasRightIcon />
          </VehicleSearchSelect>
        </ClearableRow>
      </>
    );
  }

  protected renderContent() {
    const { classtype, follow = [], deliveryMethod = [], car_number_add } = this.typeData;
    const isIncome = classtype === '收支';
    return (
      <>
        <ASSingleBox
          data={follow}
          label="typename"
          selectLabel="intype"
          selectValue={this.data.oper_type}
          onclick={(kind) => this.onPaymentTypeChanged(kind as StockTypeKind)}
          style={styles.box}
        />
        {isIncome && this.renderTopPlanNumberViews()}
        {classtype !== '盘点' && this.renderCustomerOrDept()}
        {classtype === '销售' && this.renderSale()}
        {isIncome &&
          this.renderChips('收支方式', this.typeData.income_expenditure_mode, 'income_expenditure_mode')}
        <ASSingleBox
          title="数据有效性"
          data={validities}
          selectValue={this.data.effectiveType}
          onclick={(_, __, validity) => this.changeValue('effectiveType', validity)}
          style={styles.box}
        />
        {this.renderChips('新增车次', car_number_add, 'car_number_add', this.changeTripOption)}
        {Boolean(car_number_add?.length) && this.renderCarVehicle()}
        {deliveryMethod.length > 0 && (
          <>
            <ASSingleBox
              title="配送方式"
              data={deliveryMethod}
              label="method_name"
              selectLabel="method_name"
              selectValue={this.data.delivery_mode}
              onclick={(mode) => this.changeDeliveryMode(mode as DeliveryMethod)}
              style={styles.box}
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
          <FootButton text="重置" onPress={this.resetDefault} />
          <FootButton text="确定" filled onPress={this.confirm} />
        </FootBar>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: { marginBottom: 1 },
  tip: { ...text.value, padding: 10, color: colours.orange },
});
