import { Fragment } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { Latest } from '@/base/outcome';
import { checkPhone } from '@/base/tools/phones';
import { getProvinceByStr } from '@/base/tools/provinces';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { FootBar } from '@/ui/FootBar';
import { OptionText } from '@/ui/popups/MenuOption';
import { Touch } from '@/ui/press/Touch';
import { RetryView } from '@/ui/RetryView';
import { IDListRow } from '@/ui/rows/IDListRow';
import { FormScreen } from '@/ui/screen/FormScreen';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import type { ConfiguredProduct, OrderRouteTable, ReceiptAddress } from '../records';
import type { Customer } from './CustomerSelectModal';
import { keepsFocus } from './keepsFocus';
import { MenuRow } from './MenuRow';
import { modeOf } from './modes';
import {
  getStateData,
  isSameHandler,
  isStaff,
  pastDatesIn,
  setDefaultSelOption,
  showsPrices,
  wantedHandlers,
  wantsPrices,
  type Choices,
  type OrderContext,
} from './orderForm';
import { OrderingParty } from './OrderingParty';
import { OrderTerms } from './OrderTerms';
import { getPostData } from './postData';
import { problemOf, wantsSecondCustomer } from './problemOf';
import { ProjectInfo } from './ProjectInfo';
import { isUnknown, ProjectNumber, projectNumber } from './ProjectNumber';
import { ReceiptAddressRow } from './ReceiptAddressRow';
import type { ConfirmHeader, ConfirmOrderInfo, HandlerRecord, PricedLine } from './records';
import { formatEndPrice } from './settlementPrice';

export interface FirmOrderParams {
  urls: OrderRouteTable;
  /** "qr" confirms a pending order, "edit" a changed one, "check" audits, "addAgain" orders again. */
  code?: string | null;
  oeaInfo?: object;
  orderData?: ConfiguredProduct[];
  door_type_name?: string;
  /** Where to return to after success. */
  fromPage?: string;
  /** The price of a single line that does not name its own. */
  uint_price?: number | string;
  /** 0 = it is ordered for a customer. */
  isself?: number | string;
  order_catergery_default?: boolean;
  reBack?(result: number): void;
}

/** The door types whose settlement price depends on where they go. */
const pricedByRegion = ['M9', 'M8', 'M5'];

/** The last step of an order: where the doors go, how they are paid, for whom and for what they are. */
export class SelfHelpFirmOrder extends FormScreen<FirmOrderParams> {
  private readonly mode = modeOf(this.params.code);
  override title = this.mode.title;
  protected override backend = 'order' as const;

  private order: OrderContext = {
    mode: this.mode,
    header: (this.params.oeaInfo ?? {}) as ConfirmHeader,
    urls: this.params.urls,
    info: {},
    usedPhone: '',
    chosen: {},
    fromPage: this.params.fromPage,
    order_catergery_default: this.params.order_catergery_default,
  };
  /** The lines as they came, which the service looks at to tell what it offers. */
  private products = (this.params.orderData ?? []) as PricedLine[];
  form = this.fields(getStateData(this.order, this.products, this.params.isself));

  private total: { total_fee?: number | string; shuiname?: string } = {};
  private isTotalRefused = false;
  private readonly totals = new Latest();
  private readonly project = this.uses(
    new ProjectNumber((number) => this.api.get('getProjectInfoByNumber', { projectNumber: number })),
  );
  private isSent = false;
  /** Asked once for what the service offers; and why it could not tell. */
  private isLoaded = false;
  private errorText?: string;

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——确认订单界面' });
    void this.getInitOrderInfo();
  }

  private async getInitOrderInfo() {
    this.busy.show('');
    if (this.mode.asksProject) await this.checkProjectXh('');
    if (this.mode.isPending && !(await this.getOrderDetail())) return;
    await this.getOrderInfo(true);
    // So far nothing of it is the user's.
    this.form.markSent();
    const past = pastDatesIn(this.form.values, this.order);
    if (this.errorText === undefined && past.length) void this.inform(`${past.join('、')}已过，请核对`);
  }

  /** Fetches the order that waits for its confirmation. */
  private async getOrderDetail() {
    const { oea01 } = this.order.header;
    const detail = await this.busy.during(
      this.api.get<{ oea_info?: ConfirmHeader; list?: PricedLine[] } | null>(
        'order_orderDetail',
        { oea01, page: 1, pagesize: 1000 },
        { path: { appver: 'v1' } },
      ),
      '',
    );
    const { oea_info, list } = (detail.ok && detail.data) || {};
    if (!Object.keys(oea_info ?? {}).length || !list?.length) {
      const failed = '确认订单详情获取失败';
      const text = detail.ok ? failed : detail.text && `${failed}:${detail.text}`;
      void this.tip('温馨提示', text, () => this.back());
      return false;
    }
    this.order.header = { oea01, ...oea_info };
    this.products = list;
    this.form.set(getStateData(this.order, this.products, this.params.isself));
    return true;
  }

  /** Asks what the service offers for this order, which depends on the customer. */
  private async getOrderInfo(closeOnFailure = false) {
    const { header } = this.order;
    const { party, customer_phone } = this.form.values;
    this.order.usedPhone = party === 1 ? customer_phone : '';
    Keyboard.dismiss();
    const order_info = {
      oea01: header.oea01 ?? '',
      base: header.base,
      door_type: header.door_type,
      customer_phone: this.order.usedPhone,
    };
    if (this.mode.without) delete order_info[this.mode.without];
    const reply = await this.busy.during(
      this.api.post<ConfirmOrderInfo | null>(
        'order_getConfirmInfo',
        { data: { order_info, order_product: this.products } },
        { path: { appver: 'v4' } },
      ),
      '',
    );
    this.isLoaded = true;
    this.errorText = reply.ok ? undefined : reply.text;
    this.setSelOption(reply.ok ? (reply.data ?? {}) : { proInfoInputs: this.order.info.proInfoInputs });
    if (reply.ok) return this.getFinalPrice();
    void this.tip(`温馨提示：${this.mode.action}失败！`, reply.text, () => closeOnFailure && this.back());
  }

  private setSelOption(info: ConfirmOrderInfo) {
    const { values } = this.form;
    this.order = { ...this.order, info };
    const asked = listOf(info.proInfoInputs).map(({ class_label }) => [class_label, '']);
    this.form.set({
      ...setDefaultSelOption(values, this.order),
      projectinfo: { ...Object.fromEntries(asked), ...values.projectinfo },
    });
    const [before, now] = [values.handlerVos, this.form.values.handlerVos];
    const wasWanted = wantedHandlers(this.order).some((handler) => isSameHandler(handler, before));
    if (wasWanted && !isSameHandler(before, now)) this.tell(`业务经理已变更为${now.handler}`);
  }

  private choose = (choices: Choices) => {
    this.order.chosen = { ...this.order.chosen, ...choices };
    this.form.set(choices);
  };

  /** The total depends on the settlement prices, the way to pay and the tax. */
  private getFinalPrice = async () => {
    this.total = { ...this.total, shuiname: '' };
    const total = await this.busy.during(
      this.totals.run(
        this.api.post<typeof this.total>('gethanshuiprice', getPostData(this.form.values, this.order, true)),
      ),
      '价格计算中',
    );
    this.isTotalRefused = !total.ok;
    if (total.ok) this.total = total.data ?? {};
    else this.tell(total.text);
    this.redraw();
  };

  private async tip(title: string, text: string, then?: () => void) {
    if (text && (await this.inform({ title, text }))) then?.();
  }

  private setOrderType = (party: 0 | 1) => {
    if (party === this.form.values.party) return;
    this.order.info = { ...this.order.info, must_have_endprice: 0 };
    this.form.set({ party });
    if (party === 1) return;
    this.form.set({ customer_phone: '' });
    void this.getOrderInfo();
  };

  private onSelOne = ({ mobilephone }: Customer) => {
    this.form.set({ customer_phone: mobilephone });
    void this.getOrderInfo();
  };

  /** A phone that was typed whole names a customer as well. True when what is offered to him was not asked for yet. */
  private applyPhone = () => {
    const { party, customer_phone } = this.form.values;
    if (party !== 1 || customer_phone === this.order.usedPhone || checkPhone(customer_phone)) return false;
    void this.getOrderInfo();
    return true;
  };

  private goSelectAdd = () =>
    this.push('receiptAddr', {
      coFrom: 'firmOrder',
      reBack: (address: ReceiptAddress) => {
        const before = this.form.values.address.address_detail;
        const { province, city, county, street } = address;
        const address_detail = [province, city, county, street].join('');
        this.form.set({ address: { ...address, address_detail } });
        this.checkEndpriceChange(getProvinceByStr(before) !== getProvinceByStr(province));
      },
    });

  private checkEndpriceChange(isOtherRegion: boolean) {
    const { lines } = this.form.values;
    const isPriced = pricedByRegion.includes((this.order.header.door_type ?? '').toUpperCase());
    if (!isOtherRegion || !isPriced || !lines.some(({ ywy_endprice }) => isDataValid(ywy_endprice))) return;
    this.setPrices(lines.map((line) => ({ ...line, ywy_endprice: '', component_price: '' })));
    void this.tip('温馨提示', '地址区域已变更，需更新已填写的结算价', this.toInputPrice);
  }

  private setPrices = (lines: PricedLine[]) => {
    this.form.set({ lines });
    void this.getFinalPrice();
  };

  private toInputPrice = () => {
    const { address, handlerVos, lines } = this.form.values;
    if (!address.address_detail) return this.tell('请先选择收货地址');
    const { uint_price, urls, door_type_name } = this.params;
    const { header } = this.order;
    const [only] = lines;
    if (lines.length === 1 && only!.uint_price === undefined && isDataValid(uint_price)) {
      this.form.set({ lines: [{ ...only, uint_price }] });
    }
    this.push('SettlementPrice', {
      data: this.form.values.lines,
      door_type_name: door_type_name ?? header.door_type_name ?? '',
      door_type: header.door_type,
      urls,
      addr: address.address_detail,
      handler: handlerVos.handler,
      callback: this.setPrices,
    });
  };

  private changeProject = (label: string, value: string) => {
    if (label === projectNumber) this.project.forget();
    this.form.set({ projectinfo: { ...this.form.values.projectinfo, [label]: value } });
  };

  /** The service knows the project of a number, and fills in what it knows of it. */
  private checkProjectXh = async (wait = '检测中..') => {
    const number = this.form.values.projectinfo[projectNumber];
    if (!number || !this.params.urls.getProjectInfoByNumber || this.project.isKnown(number)) return;
    Keyboard.dismiss();
    const reply = await this.busy.during(this.project.check(number), wait);
    if (reply.ok) this.form.set({ projectinfo: { ...this.form.values.projectinfo, ...reply.data } });
    else if (!isUnknown(reply)) this.tell(`项目序号检测失败！${reply.text}`);
  };

  private send = this.sends(this.form, {
    check: (form) => problemOf(form, this.order, this.project.result.error),
    wait: '提交中',
    send: (form) => this.api.post(this.mode.endpoint, getPostData(form, this.order)),
    done: this.mode.done,
    then: () => {
      this.isSent = true;
      if (this.mode.isChange) emitEvent('orderDetailChanged');
      emitEvent('orderChanged');
      this.params.reBack?.(1);
      this.backHandle();
    },
  });

  private submit = () => {
    // The user wants to see the new customer's shops first.
    if (this.applyPhone()) return;
    Keyboard.dismiss();
    const isUnchecked = this.form.values.projectinfo[projectNumber] && !this.project.result.checked;
    if (isUnchecked && this.params.urls.getProjectInfoByNumber) return void this.checkProjectXh();
    // The page still goes out of sight after the order was taken.
    if (!this.isSent) void this.send();
  };

  private backHandle() {
    const { fromPage } = this.params;
    if (fromPage) this.backTo(fromPage);
    else this.back();
  }

  private renderTopSel() {
    const { party, customer_phone } = this.form.values;
    if (!isStaff(this.order) || this.mode.isPending) return null;
    return (
      <OrderingParty
        urls={this.params.urls}
        party={party}
        phone={customer_phone}
        onParty={this.setOrderType}
        onPhone={(phone) => this.form.set({ customer_phone: phone })}
        onLeavePhone={this.applyPhone}
        onSelOne={this.onSelOne}
      />
    );
  }

  private renderHandler() {
    const { handlerVos } = this.form.values;
    return (
      <MenuRow
        isMust
        title="业务经理"
        label="handler"
        content={handlerVos.handler}
        menuList={this.order.info.handlerVos ?? []}
        privateMenuItem={(one: HandlerRecord) => (
          <OptionText
            text={`${one.handler ?? ''}（${one.deptName ?? ''}）`}
            numberOfLines={3}
            isCurrent={isSameHandler(one, handlerVos)}
          />
        )}
        onPress={(one: HandlerRecord) => this.choose({ handlerVos: one })}
      />
    );
  }

  private renderProjectInfoInput() {
    const inputs = listOf(this.order.info.proInfoInputs).filter(
      ({ class_label, class_name }) => class_label && class_name,
    );
    return (
      inputs.length > 0 && (
        <ProjectInfo
          inputs={inputs}
          values={this.form.values}
          check={this.project.result}
          onChange={this.changeProject}
          onLeaveNumber={this.checkProjectXh}
        />
      )
    );
  }

  private renderPrices() {
    const { values } = this.form;
    if (!showsPrices(this.order, values)) return null;
    return (
      <IDListRow
        isMust={wantsPrices(this.order, values)}
        title="结算价"
        showType="onPress"
        content={formatEndPrice(values.lines)}
        placeholder="请输入结算价"
        isHasRightIcon
        onPress={this.toInputPrice}
      />
    );
  }

  private renderOffers() {
    const { header, info } = this.order;
    const { values } = this.form;
    return (
      // A menu that is open offers what the customer before was offered.
      <Fragment key={this.order.usedPhone}>
        <Fields
          columns={2}
          empty="无"
          style={styles.facts}
          fields={[
            ['产品', this.params.door_type_name ?? header.door_type_name ?? header.door_type],
            ['生产基地', header.base],
            ['总数', info.total_amount],
            ['订货部门', values.handlerVos.deptName],
            ['订货客户', info.customer_name],
          ]}
        />
        <View>
          {this.renderHandler()}
          <MenuRow
            isMust={wantsSecondCustomer(values, this.order)}
            title="次客户"
            content={values.second_customer}
            menuList={listOf(info.seloption?.second_customer)}
            onPress={(customer: string) => this.choose({ second_customer: customer })}
          />
          {this.renderPrices()}
        </View>
        {isStaff(this.order) && (
          <OrderTerms
            form={this.form}
            order={this.order}
            onChoose={this.choose}
            onTotalChange={this.getFinalPrice}
          />
        )}
        {this.renderProjectInfoInput()}
      </Fragment>
    );
  }

  protected override renderFields() {
    if (!this.isLoaded) return null;
    return (
      <View style={styles.page}>
        <ReceiptAddressRow address={this.form.values.address} onPress={this.goSelectAdd} />
        {this.renderTopSel()}
        {this.errorText === undefined ? (
          this.renderOffers()
        ) : (
          <RetryView text={this.errorText} onRetry={() => void this.getOrderInfo()} />
        )}
      </View>
    );
  }

  protected override renderFooter() {
    const { total_fee, shuiname } = this.total;
    const note = this.isTotalRefused ? '点击刷新' : shuiname;
    return (
      <FootBar>
        <Touch disabled={!this.isTotalRefused} onPress={this.getFinalPrice} style={styles.total}>
          <Text style={text.label}>
            合计 <Text style={text.price}>{isDataValid(total_fee) && `￥${total_fee}`}</Text>
          </Text>
          {note ? <Text style={text.label}>{note}</Text> : null}
        </Touch>
        <View {...keepsFocus}>
          <SubmitButton text="确定" onClick={this.submit} style={styles.submit} />
        </View>
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingBottom: 20 },
  facts: { padding: 10, backgroundColor: colours.white },
  total: { flex: 1 },
  submit: { width: 130 },
});
