import { createRef } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import type { Urls } from '@/base/records';
import { within } from '@/base/within';
import { LoadingViews } from '@/ui/LoadingViews';
import { Screen } from '@/ui/screen/Screen';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { StockTypeTools } from '../business/StockTypeTools';
import { beginJob, changeJob, jobName } from '../cache/scanJob';
import { asOpened, booked, settled } from '../chooser/selectionLife';
import { withCounterpart } from '../chooser/selectionRules';
import { SelectType } from '../chooser/SelectType';
import {
  effectiveTypeOf,
  isPandian,
  type ChosenRows,
  type HQtrunkData,
  type StockMainData,
  type StockTypeClass,
  type StockTypeData,
  type StockTypeSelection,
} from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import { ManualInputList } from '../handInput/ManualInputList';
import type { Store } from '../store';
import type { BookingHost, SentGoods } from '../submission/Unanswered';
import { NavMenuBar, type TypeMode } from './NavMenuBar';
import { ScanInputSubpage } from './ScanInputSubpage';

export interface ScanIndexParams {
  /** Where the kinds of business come from, unless `mainData` has them. */
  seltypeurl?: string;
  mainData?: StockMainData;
  /** The kind that was chosen last. */
  classId?: number | '';
  typename?: string;
  typeId?: string | number;
  pricingMethods?: string[];
  /** A shipping plan to scan against, laid over the selection. */
  planInfo?: StockTypeSelection;
  HQtrunkData?: HQtrunkData;
  /** Called after every submission. */
  refreshCallback?(): void;
}

interface ScanIndexState {
  /** The kinds of business have been asked for. */
  loaded: boolean;
  /** Why nothing can be booked. */
  loadedError?: string;
  /** What the goods of both pages are booked under. */
  typedata: StockTypeSelection;
  /** The truck that is loaded or unloaded. */
  HQtrunkData: HQtrunkData;
  /** What the chooser offers. */
  listdata?: StockTypeClass[];
  urls?: Urls;
  pricingMethods?: string[];
  /** Who handles a business unless the user names somebody else. */
  defaultHandleBy?: string;
}

/** What is chosen for one booking alone, as the user knows it. */
const chosenOnce = { owe_fee: '欠费额', handle_income: '处理收入', vehicle: '车辆' };

/** Longer than the kinds of an earlier answer take to come in place of the newest ones, in milliseconds. */
const patience = 6000;

/** The entry of goods by barcode or by hand, under one kind of business. */
export class ScanIndex extends Screen<ScanIndexParams, ScanIndexState> {
  override title = '扫码';
  override state: ScanIndexState = {
    loaded: false,
    typedata: {
      typeName: this.params.typename,
      oper_type: this.params.typeId,
      classId: this.params.classId,
      ...this.params.planInfo,
    },
    HQtrunkData: this.params.HQtrunkData ?? {},
  };
  protected override readonly entry = this.loads(() => {
    const { HQtrunkData, planInfo } = this.params;
    return beginJob(this, this.store, jobName(HQtrunkData, planInfo), this.back);
  });
  protected readonly chooser = createRef<SelectType>();
  protected readonly scanInput = createRef<ScanInputSubpage>();
  protected readonly manualInput = createRef<ManualInputList>();
  protected readonly tools = new StockTypeTools(this.store);
  protected tempData: ChosenRows = {};
  /** Whether the usual kinds of business are offered where the server tells none. */
  protected readonly hasUsualTypes: boolean = true;
  /** The pages. */
  protected readonly ScanPage: typeof ScanInputSubpage = ScanInputSubpage;
  protected readonly HandPage: typeof ManualInputList = ManualInputList;
  private isTypeChosen = false;
  private isTripOver = false;
  private types?: Promise<StockTypeData>;

  /** Whose goods these are. */
  protected get store(): Store {
    return 'stock';
  }

  protected override get endpoints() {
    return this.state.urls ?? this.params.urls;
  }

  protected get isTruck() {
    return Boolean(this.state.HQtrunkData.operate_id);
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '扫码界面' });
    this.listen('onCarNumberFinishClear', () => void this.endBooking());
    void this.getTypeData();
  }

  /** Loads the kinds of business and lets the user choose one. A truck has its own. */
  protected async getTypeData() {
    const { planInfo, seltypeurl = '' } = this.params;
    const types = this.tools.getTypeData(seltypeurl, this.params, false);
    // The usual kinds do where nobody answers, and the phone has none of an earlier answer.
    const known = this.hasUsualTypes ? ((await within(types, patience)) ?? {}) : await types;
    const { msg, suburl, listdata, typedata, nickname, pricingMethods } = known;
    if (!typedata && !this.hasUsualTypes) return this.setState({ loadedError: msg });
    const isDelivery = typedata?.classId === 0 && listdata?.[0]?.deliveryMethod?.length;
    const last = isDelivery ? await this.tools.getHistorySelectType(planInfo?.delivery_mode) : undefined;
    if (!this.here) return;
    this.tempData = { ...this.tempData, ...last?.historyTempObj };
    const changes = typedata && {
      typedata: this.isTypeChosen ? this.state.typedata : { ...typedata, ...planInfo, ...last?.historyType },
      urls: suburl,
      listdata,
      pricingMethods,
      defaultHandleBy: nickname,
    };
    this.setState(
      (state) => ({ ...state, ...changes, loaded: true }),
      () => (this.isTruck ? this.setHQtrunkData() : this.selectType()),
    );
  }

  protected selectType() {
    if (this.isTruck) return;
    const { listdata, typedata } = this.state;
    const { planNumber = false } = this.params.planInfo ?? {};
    this.scanInput.current?.blur();
    this.chooser.current?.showType(
      ...([listdata, typedata, this.endpoints, null, this.tempData, planNumber] as const),
      !this.hasUsualTypes,
    );
  }

  /** Opened without a network the screen knows no addresses: the next barcode has them fetched. */
  private findUrls = async () => {
    if (this.endpoints) return this.endpoints;
    this.types ??= this.tools.getTypeData(this.params.seltypeurl ?? '', this.params, false);
    const { suburl: urls, listdata, pricingMethods, nickname: defaultHandleBy } = await this.types;
    this.types = undefined;
    if (urls && this.here) this.setState({ urls, listdata, pricingMethods, defaultHandleBy });
    return urls;
  };

  /** What is on its way stays what it was sent as. */
  private get isSubmiting() {
    return [this.scanInput.current, this.manualInput.current].some((page) => page?.isSubmiting);
  }

  private pressTitle = () => {
    if (this.isSubmiting) return;
    if (this.endpoints) this.selectType();
    // Nothing can be looked up without them.
    else void this.busy.during(this.getTypeData());
  };

  /** Back out of the chooser: without a kind of business there is nothing to do here. */
  protected goback = () => {
    if (!this.isTypeChosen) return this.back();
    this.chooser.current?.close();
    this.scanInput.current?.focus();
  };

  protected doSelType = (typedata: StockTypeSelection, tempData: ChosenRows = {}) => {
    this.isTypeChosen = true;
    this.isTripOver = false;
    this.tempData = tempData;
    const half = effectiveTypeOf(typedata);
    if (half !== effectiveTypeOf(this.state.typedata)) {
      this.scanInput.current?.changeEffectiveType(half);
      this.manualInput.current?.changeEffectiveType(half);
    }
    this.setState({ typedata }, () => {
      void this.scanInput.current?.renewPrices();
      this.scanInput.current?.focus();
    });
  };

  /** The user has confirmed it. */
  private choose = (selection: StockTypeSelection, rows: ChosenRows) =>
    this.doSelType(asOpened(selection, this.params.planInfo), rows);

  /** Books everything as the truck wants it. */
  protected setHQtrunkData() {
    const { defaultHandleBy, HQtrunkData: truck } = this.state;
    const { delivery_detail, delivery_mode, route_plan, delivery_type, urgency } = truck;
    this.doSelType({
      classId: 0,
      classType: '收支',
      oper_type: truck.operate_id,
      typeName: truck.operate_name,
      customer_type: '2',
      customer_name: truck.dept_name,
      customer_id: truck.dept,
      dept_id: truck.dept,
      handled_by: defaultHandleBy,
      oweFee: 0,
      customer_remark: truck.customer_name,
      delivery_detail,
      delivery_mode,
      route_plan,
      delivery_type,
      urgency,
      effectiveType: 1,
    });
  }

  /** Another truck takes the place of the present one, in the same work. */
  protected changeHQtrunk = (truck?: HQtrunkData) => {
    if (!truck?.operate_id) return;
    const { unload, subUrls } = this.state.HQtrunkData;
    const HQtrunkData = { ...truck, unload, subUrls };
    void changeJob(this.store, { name: jobName(HQtrunkData) });
    this.setState({ HQtrunkData }, () => this.setHQtrunkData());
  };

  protected changeSelection = (changes: Partial<StockTypeSelection>) =>
    this.setState(({ typedata }) => ({ typedata: { ...typedata, ...changes } }));

  protected chnageCustomer = (mode: TypeMode) => {
    if (this.isTruck || this.isSubmiting) return;
    if (String(this.state.typedata.oper_type) === '12') return this.selectType();
    void pickCounterpart({
      isSaleModes: mode === 1,
      searchUrls: this.endpoints,
      selectCallback: (_, row) =>
        this.setState(
          ({ typedata }) => ({ typedata: settled(withCounterpart(typedata, row, this.tempData.planNumber)) }),
          () => void this.scanInput.current?.renewPrices(),
        ),
    });
  };

  /** Goods were booked, under the present selection or an earlier one. */
  private endBooking(sent?: StockTypeSelection) {
    const { vehicle } = this.state.typedata;
    const typedata = booked(this.state.typedata, sent);
    this.isTripOver ||= isDataValid(vehicle) && !isDataValid(typedata.vehicle);
    return new Promise<void>((done) => this.setState({ typedata }, done));
  }

  /** Sent in silence they might be booked twice, and left out in silence lost. */
  private asksForAmounts = async (host: BookingHost, goods: string[], selection = this.state.typedata) => {
    if (!goods.length) return false;
    const usedBy = (sent: StockTypeSelection) => {
      const left = booked(selection, sent);
      const { customer_name } = sent;
      const isOther = isDataValid(customer_name) && customer_name !== selection.customer_name;
      const whose = isOther ? `（${customer_name}）` : '';
      return Object.entries(chosenOnce).flatMap(([field, name]) => {
        const value = selection[field];
        return value && Number(value) !== 0 && !left[field] ? `${name}${value}${whose}` : [];
      });
    };
    const isSentAgain = (sent: SentGoods) =>
      goods.every((one) => sent.goods.includes(one)) &&
      (sent.selection.customer_name || '') === (selection.customer_name || '');
    const open = (await host.unanswered.read()).filter(
      (sent) => usedBy(sent.selection).length && !isSentAgain(sent),
    );
    if (!open.length) return false;
    host.busy.clear();
    const used = [...new Set(open.flatMap((sent) => usedBy(sent.selection)))].join('、');
    const text = `此前的提交没有收到答复，${used}可能已记入。是否再次记入？`;
    const again = await host.ask({ text, ok: '再次记入', cancel: '不再记入', losesOnNo: true });
    for (const sent of open) {
      await host.unanswered.settle(sent);
      if (!again) await this.endBooking(sent.selection);
    }
    return !again;
  };

  /** Goods that follow those of a trip need a vehicle of their own: the user is asked for it. */
  private asksForTrip = () => {
    if (this.isTripOver) this.selectType();
    return this.isTripOver;
  };

  /** What both pages are given. */
  protected get pageParams() {
    const { typedata, listdata: saleTypeData, HQtrunkData } = this.state;
    const { refreshCallback } = this.params;
    return {
      typedata,
      saleTypeData,
      HQtrunkData,
      refreshCallback,
      changeHQtrunk: this.changeHQtrunk,
      asksForAmounts: this.asksForAmounts,
      asksForTrip: this.asksForTrip,
      findUrls: this.findUrls,
      pricingMethods: this.params.pricingMethods ?? this.state.pricingMethods,
    };
  }

  protected renderScanInput = () =>
    this.renderPart(
      this.ScanPage,
      { ...this.pageParams, changeSelection: this.changeSelection },
      this.scanInput,
    );

  protected renderManualInput = () => this.renderPart(this.HandPage, this.pageParams, this.manualInput);

  protected override renderNavBar() {
    // Loaded, it is the bar of the tabs.
    return this.state.loaded ? null : super.renderNavBar();
  }

  private renderTabBar = (pager: Pager) => (
    <NavMenuBar
      {...pager}
      typedata={this.state.typedata}
      onLeftButtonPress={this.leave}
      onTitlePress={this.pressTitle}
      onCustomerTitlePress={this.chnageCustomer}
    />
  );

  protected override renderContent() {
    const { loaded, loadedError, typedata, HQtrunkData, defaultHandleBy } = this.state;
    if (loadedError) return LoadingViews.noDataContent(loadedError);
    if (!loaded) return LoadingViews.loadingContent();
    const hasHandInput = !isPandian(typedata) && !HQtrunkData.unload;
    return (
      <>
        <TabPages
          pages={[
            { title: '扫码', render: this.renderScanInput },
            ...(hasHandInput ? [{ title: '手输', render: this.renderManualInput }] : []),
          ]}
          renderTabBar={this.renderTabBar}
          locked
          lazy
        />
        <SelectType
          ref={this.chooser}
          store={this.store}
          onSelected={this.choose}
          goback={this.goback}
          defaultHandleBy={defaultHandleBy}
          handleUrl={this.endpoints?.get_salesuser_url}
        />
      </>
    );
  }
}
