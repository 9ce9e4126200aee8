import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { Latest } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { checkPhone } from '@/base/tools/phones';
import { getProvinceByStr } from '@/base/tools/provinces';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { FootBar } from '@/ui/FootBar';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ConfiguredProduct, OrderRouteTable, ReceiptAddress } from '../records';
import { confirmRows, type ConfirmHost } from './confirmRows';
import type { Customer } from './CustomerSelectModal';
import { keepsFocus } from './keepsFocus';
import { modeOf } from './modes';
import {
  getStateData,
  isSameHandler,
  isStaff,
  pastDatesIn,
  setDefaultSelOption,
  wantedHandlers,
  withdrawnIn,
  type ConfirmForm,
  type OrderContext,
} from './orderForm';
import { OrderingParty } from './OrderingParty';
import { getPostData } from './postData';
import { ProjectNumber, projectNumber } from './ProjectNumber';
import { isSameAddress } from './receiptAddresses';
import type { ConfirmHeader, ConfirmOrderInfo, PricedLine } from './records';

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
  reBack?(result: number): void;
}

/** The door types whose settlement price depends on where they go. */
const pricedByRegion = ['M9', 'M8', 'M5'];

/** An order waits for what is worked out or checked, but not for minutes. */
const soon = { header: { timeout: 20_000 } };

/** The last step of an order: where the doors go, how they are paid, for whom and for what they are. */
export class SelfHelpFirmOrder extends RowFormScreen<FirmOrderParams> implements ConfirmHost {
  private readonly mode = modeOf(this.params.code);
  override title = this.mode.title;
  protected override backend = 'order' as const;

  protected override get sentFrom() {
    const { code, orderData } = this.params;
    const isAgain = code === 'addAgain';
    return isAgain ? `order ${this.order.header.oea01}/${orderData?.[0]?.oeb03}` : super.sentFrom;
  }

  order: OrderContext = {
    mode: this.mode,
    header: (this.params.oeaInfo ?? {}) as ConfirmHeader,
    urls: this.params.urls,
    info: {},
    usedPhone: '',
    chosen: {},
    fromPage: this.params.fromPage,
  };
  /** The lines as they came, which the service looks at to tell what it offers. */
  private products = (this.params.orderData ?? []) as PricedLine[];
  readonly project = this.uses(
    new ProjectNumber((number) => this.api.get('getProjectInfoByNumber', { projectNumber: number }, soon)),
  );
  form: RowForm<ConfirmForm> = this.rowForm(
    getStateData(this.order, this.products, this.params.isself),
    (form) => confirmRows(form, this),
  );

  private total: { total_fee?: number | string; shuiname?: string } = {};
  private isTotalRefused = false;
  private readonly totals = new Latest();
  private readonly offers = new Latest();
  /** Asked once for what the service offers. */
  private isLoaded = false;
  errorText?: string;
  /** Where the doors went last. The settlement prices are those of its province, even after it was deleted. */
  private formerAddress?: string;
  /** The doors go to another region, and have lost their settlement prices by that. */
  private lacksPrices = false;

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——确认订单界面' });
    this.listen('receiptAddressChanged', ({ id, address = {} }) => {
      if (isSameAddress(this.form.values.address, id)) this.setAddress(address);
    });
    void this.getInitOrderInfo();
  }

  protected override shown() {
    if (!this.lacksPrices) return;
    this.lacksPrices = false;
    void this.tip('温馨提示', '地址区域已变更，需更新已填写的结算价', this.toInputPrice);
  }

  private async getInitOrderInfo() {
    this.busy.show('');
    this.project.begin(this.form.values.projectinfo);
    if (this.mode.asksProject) await this.checkProjectXh('');
    if (this.mode.isPending && !(await this.getOrderDetail())) return;
    await this.getOrderInfo(true);
    if (this.errorText !== undefined) return;
    const past = pastDatesIn(this.form.values, this.order);
    const withdrawn = withdrawnIn(this.form.values, this.order);
    const notes = [
      past.length > 0 && `${past.join('、')}已过，请核对`,
      withdrawn.length > 0 && `${withdrawn.join('、')}的原选项已失效，请核对`,
    ].filter(Boolean);
    if (notes.length) void this.inform(notes.join('\n'));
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
    this.form.set({}, getStateData(this.order, this.products, this.params.isself));
    this.project.begin(this.form.values.projectinfo);
    return true;
  }

  /** Asks what the service offers for this order, which depends on the customer. */
  async getOrderInfo(closeOnFailure = false) {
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
    const asked = this.api.post<ConfirmOrderInfo | null>(
      'order_getConfirmInfo',
      { data: { order_info, order_product: this.products } },
      { path: { appver: 'v4' } },
    );
    const reply = await this.busy.during(this.offers.wait(asked), '');
    // Another customer is being asked for.
    if (!reply) return;
    this.errorText = reply.ok ? undefined : reply.text;
    this.setSelOption(reply.ok ? (reply.data ?? {}) : { proInfoInputs: this.order.info.proInfoInputs });
    // Until the form is drawn nothing of it is the user's.
    if (!this.isLoaded) this.form.markSent();
    this.isLoaded = true;
    if (reply.ok) return this.getFinalPrice();
    void this.tip(`温馨提示：${this.mode.action}失败！`, reply.text, () => closeOnFailure && this.back());
  }

  private setSelOption(info: ConfirmOrderInfo) {
    const { values } = this.form;
    const chosen = { ...this.order.chosen, ...this.form.givenValues };
    this.order = { ...this.order, info, chosen };
    const asked = listOf(info.proInfoInputs).map(({ class_label }) => [class_label, '']);
    this.form.set({}, setDefaultSelOption(values, this.order));
    this.form.set({ projectinfo: { ...Object.fromEntries(asked), ...values.projectinfo } });
    const [before, now] = [values.handlerVos, this.form.values.handlerVos];
    const wasWanted = wantedHandlers(this.order).some((handler) => isSameHandler(handler, before));
    if (wasWanted && !isSameHandler(before, now)) this.tell(`业务经理已变更为${now.handler}`);
  }

  /** The total depends on the settlement prices, the way to pay and the tax. */
  private getFinalPrice = async (form = this.form.values) => {
    this.total = { ...this.total, shuiname: '' };
    const total = await this.busy.during(
      this.totals.wait(
        this.api.post<typeof this.total>('gethanshuiprice', getPostData(form, this.order, true), soon),
      ),
      '价格计算中',
    );
    if (!total) return;
    this.isTotalRefused = !total.ok;
    if (total.ok) this.total = total.data ?? {};
    else this.tell(total.text);
    this.redraw();
  };

  repriced = (changes: Partial<ConfirmForm>) => {
    void this.getFinalPrice({ ...this.form.values, ...changes });
    return changes;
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

  goSelectAdd = () => this.push('receiptAddr', { coFrom: 'firmOrder', reBack: this.setAddress });

  private setAddress = (address: ReceiptAddress) => {
    const before = this.form.values.address.address_detail || this.formerAddress;
    this.formerAddress = before;
    const { province, city, county, street } = address;
    const address_detail = [province, city, county, street].join('');
    this.form.set({ address: province ? { ...address, address_detail } : address });
    if (province && getProvinceByStr(before) !== getProvinceByStr(province)) this.dropRegionalPrices();
  };

  private dropRegionalPrices() {
    const { lines } = this.form.values;
    const isPriced = pricedByRegion.includes((this.order.header.door_type ?? '').toUpperCase());
    if (!isPriced || !lines.some(({ ywy_endprice }) => isDataValid(ywy_endprice))) return;
    this.setPrices(lines.map((line) => ({ ...line, ywy_endprice: '', component_price: '' })));
    this.lacksPrices = true;
  }

  private setPrices = (lines: PricedLine[]) => {
    this.form.set({ lines });
    void this.getFinalPrice();
  };

  toInputPrice = () => {
    const { address, handlerVos, lines } = this.form.values;
    if (!address.address_detail) return this.tell('请先选择收货地址');
    const { uint_price, door_type_name } = this.params;
    const { header } = this.order;
    const [only] = lines;
    if (lines.length === 1 && only!.uint_price === undefined && isDataValid(uint_price)) {
      this.form.set({ lines: [{ ...only, uint_price }] });
    }
    this.push('SettlementPrice', {
      data: this.form.values.lines,
      door_type_name: door_type_name ?? header.door_type_name ?? '',
      door_type: header.door_type,
      addr: address.address_detail,
      handler: handlerVos.handler,
      callback: this.setPrices,
    });
  };

  changeProject = (label: string, value: string) => {
    const { projectinfo } = this.form.values;
    if (value === projectinfo[label]) return;
    this.form.set({
      projectinfo:
        label === projectNumber
          ? this.project.change(value, projectinfo)
          : { ...projectinfo, [label]: value },
    });
  };

  /** The service knows the project of a number, and fills in what it knows of it. */
  checkProjectXh = async (wait = '检测中..') => {
    const number = this.form.values.projectinfo[projectNumber];
    if (!number || !this.params.urls.getProjectInfoByNumber || this.project.isKnown(number)) return;
    Keyboard.dismiss();
    const reply = await this.busy.during(this.project.check(number), wait);
    // The second half of a double tap would order before he has read what came.
    spendTap();
    if (!reply) return;
    if (reply.ok) this.form.set({ projectinfo: { ...this.form.values.projectinfo, ...reply.data } });
    else if (this.project.result.isOpen) this.tell(`项目序号检测失败！${reply.text}`);
  };

  /** Dealers may order for a project that nobody could check. */
  private get wantsCheck() {
    const { checked, isOpen } = this.project.result;
    const isAsked = this.form.values.projectinfo[projectNumber] && this.params.urls.getProjectInfoByNumber;
    return isAsked && (!checked || (isOpen && isStaff(this.order)));
  }

  private send = this.sends(this.form, {
    wait: '提交中',
    send: (form) => this.api.post(this.mode.endpoint, getPostData(form, this.order)),
    done: this.mode.done,
    then: () => {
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
    if (this.busy.isLookingUp) return this.tell('正在加载，请稍候');
    void (this.wantsCheck ? this.checkProjectXh() : this.send());
  };

  private backHandle() {
    const { fromPage } = this.params;
    if (fromPage) this.backTo(fromPage);
    else this.back();
  }

  renderTopSel = () => {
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
  };

  renderFacts = () => {
    const { header, info } = this.order;
    return (
      <Fields
        columns={2}
        empty="无"
        style={styles.facts}
        fields={[
          ['产品', this.params.door_type_name ?? header.door_type_name ?? header.door_type],
          ['生产基地', header.base],
          ['总数', info.total_amount],
          ['订货部门', this.form.values.handlerVos.deptName],
          ['订货客户', info.customer_name],
        ]}
      />
    );
  };

  protected override renderFields() {
    return this.isLoaded && super.renderFields();
  }

  protected override renderFooter() {
    const { total_fee, shuiname } = this.total;
    const note = this.isTotalRefused ? '点击刷新' : shuiname;
    const total = (
      <Touch disabled={!this.isTotalRefused} onPress={() => this.getFinalPrice()}>
        <Text style={text.label}>
          合计 <Text style={text.price}>{isDataValid(total_fee) && `￥${total_fee}`}</Text>
        </Text>
        {note ? <Text style={text.label}>{note}</Text> : null}
      </Touch>
    );
    return (
      <FootBar lead={total}>
        <View {...keepsFocus}>
          <FootButton filled text={this.mode.button} onPress={this.submit} style={styles.submit} />
        </View>
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  facts: { marginVertical: 10, padding: 10, backgroundColor: colours.white },
  submit: { width: 130 },
});
