import { Component } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { LinkContext, type ScreenLink } from '@/base/nav/link';
import { Latest } from '@/base/outcome';
import { settings } from '@/base/settings';
import { checkPrice } from '@/base/tools/checks';
import { humpToUnderline, underlineToHump } from '@/base/tools/keyCase';
import { Api, tokenInQuery } from '@/kit/Api';
import { finishedNumber } from '@/ui/form/numbers';
import { openOnTop } from '@/ui/overlay/openOnTop';
import { Toast } from '@/ui/Toast';
import { Calculating } from './Calculating';
import { Cell, Choices, Field } from './priceCells';
import { setPriceBusy } from './priceFocus';
import { bySquare, getDefault, type PriceField, type SettlementPriceData } from './settlementPrice';
import { SettlementPriceDetail } from './SettlementPriceDetail';

interface SettlementPriceCommonProps {
  /** The order line. */
  rowData: Record<string, any>;
  doorType?: string;
  /** The line is a fitting: it has one price, which nobody works out. */
  isPeijian?: boolean;
  /** The line names its prices in snake_case, and wants them back so. */
  keyUnderLine?: boolean;
  disabled?: boolean;
  /** Shows the prices as a detail in place of the form. */
  showDetail?: boolean;
  /** The actual business handler. */
  handler?: string | null;
  /** Receives all nine fields after every change. */
  onChange?(price: Record<string, any>): void;
  style?: StyleProp<ViewStyle>;
}

type PriceStart = PriceField | 'priceMethod';

type YesNoField = 'isIncludeTax' | 'isFreight' | 'isAccessories';

const methods = [
  { title: '按樘计价', value: '按樘计价' },
  { title: '按平方计价', value: bySquare },
] as const;
const yesNo = [
  { title: '是', value: '是' },
  { title: '否', value: '否' },
];
const inputs: { field: PriceField; title: string; placeholder?: string }[] = [
  { field: 'accessoryPrice', title: '增配加价(元/樘)' },
  { field: 'salesPrice', title: '成品销售单价(元/樘)', placeholder: '成品销售单价' },
  { field: 'componentPrice', title: '组件销售单价(元/樘)', placeholder: '组件销售单价' },
];
const statements: { field: YesNoField; title: string }[] = [
  { field: 'isIncludeTax', title: '销售单价是否含税' },
  { field: 'isFreight', title: '销售单价是否含运费/居间/安装' },
  { field: 'isAccessories', title: '销售单价是否含配件' },
];

/** The prices that the line holds. A fitting that has none yet is priced by the piece. */
function storedPrice(props: SettlementPriceCommonProps): SettlementPriceData {
  const { rowData, keyUnderLine, isPeijian, disabled, showDetail } = props;
  const stored = getDefault({}, rowData, keyUnderLine);
  const data: SettlementPriceData = keyUnderLine ? underlineToHump(stored) : stored;
  if (!isPeijian || disabled || showDetail || isDataValid(data.priceMethod)) return data;
  return { ...data, priceMethod: '按樘计价', squarePrice: '', accessoryPrice: '' };
}

/** The settlement price of one order line, typed in or shown. The service works out what follows from it. */
export class SettlementPriceCommon extends Component<SettlementPriceCommonProps> {
  static override contextType = LinkContext;
  /** Not React's state, which a block that is gone can't change: it still tells its line what was worked out. */
  private data = storedPrice(this.props);
  private readonly api = new Api('order');
  private readonly answers = new Latest();
  private focused?: PriceField;
  /** What was changed, while the component price that follows from it is missing. The screen sends nothing until then. */
  private unsettled?: PriceStart;
  private isCalculating = false;
  private isGone = false;
  private uncover = () => {};

  override componentDidUpdate(before: SettlementPriceCommonProps) {
    if (this.focused && this.props.disabled) {
      // An input that is locked keeps the focus, and doesn't tell when it is left.
      Keyboard.dismiss();
      this.blur(this.focused);
    }
    if (before.rowData === this.props.rowData) return;
    const data = storedPrice(this.props);
    // The line may be a new record with the same prices: what was typed meanwhile stays.
    if (JSON.stringify(data) === JSON.stringify(storedPrice(before))) return;
    this.data = data;
    this.forceUpdate();
  }

  override componentWillUnmount() {
    this.isGone = true;
    // Who leaves the screen needs no price. But a long list also drops a row that is out of sight, with its open field.
    if (!(this.context as ScreenLink).isFocused()) this.stop();
    else if (this.focused) this.blur(this.focused);
    if (this.isCalculating) this.uncover = openOnTop(this.renderWait).close;
    else setPriceBusy(this, false);
  }

  /** At most one input of the app has the focus. */
  setBlur = () => {
    Keyboard.dismiss();
    if (this.unsettled && !this.focused && !this.isCalculating) void this.calcatePrice(this.unsettled);
  };

  /** `start` is what the user changes. A component price that followed from its old value is emptied at once. */
  private change(changes: SettlementPriceData, start?: PriceStart) {
    const { onChange, keyUnderLine, isPeijian } = this.props;
    const before = this.data;
    const hadBasis = start && this.needRequest(start);
    this.data = { ...before, ...changes };
    if (isPeijian && 'salesPrice' in changes) this.data.componentPrice = changes.salesPrice;
    if (start && before[start] !== this.data[start] && (hadBasis || this.needRequest(start))) {
      this.stop();
      this.unsettled = start;
      this.data.componentPrice = '';
    } else if ('componentPrice' in changes) this.unsettled = undefined;
    this.forceUpdate();
    onChange?.(keyUnderLine ? humpToUnderline(this.data) : this.data);
  }

  private changeMethod(priceMethod: SettlementPriceData['priceMethod']) {
    if (priceMethod === this.data.priceMethod || this.props.isPeijian) return;
    const cleared = priceMethod !== bySquare && {
      squarePrice: undefined,
      accessoryPrice: undefined,
      componentPrice: undefined,
    };
    this.change({ priceMethod, ...cleared }, 'priceMethod');
    void this.calcatePrice('priceMethod');
  }

  private focus(field: PriceField) {
    this.focused = field;
    setPriceBusy(this, true);
  }

  private blur(field: PriceField) {
    if (this.focused === field) this.focused = undefined;
    const typed = this.data[field];
    const price = typeof typed === 'string' ? finishedNumber(typed) : typed;
    if (price !== typed) this.change({ [field]: price }, field);
    // Nothing follows from the component price: the calculation that still runs may end.
    if (field !== 'componentPrice' || !this.isCalculating) void this.calcatePrice(field);
  }

  /** The price for a square metre and its surcharge make the sales price as well. */
  private get isBySquare() {
    const { squarePrice, accessoryPrice } = this.data;
    return isDataValid(squarePrice) && isDataValid(accessoryPrice);
  }

  private needRequest(start: PriceStart) {
    const { priceMethod, salesPrice } = this.data;
    if (start === 'componentPrice' || this.props.isPeijian || !isDataValid(priceMethod)) return false;
    return this.isBySquare || isDataValid(salesPrice);
  }

  /** Works out the prices that follow from the one that `start` names. */
  private async calcatePrice(start: PriceStart) {
    this.answers.abort();
    if (!this.needRequest(start)) {
      // Nothing follows from an empty price either: what is missing is told when the prices are sent.
      if (start !== 'componentPrice') this.unsettled = undefined;
      return this.settle();
    }
    this.isCalculating = true;
    this.forceUpdate();
    setPriceBusy(this, true);
    const outcome = await this.answers.run(this.requestPrice(start));
    const { componentPrice, salesPrice } = (outcome.ok && outcome.data) || {};
    if (!isDataValid(componentPrice)) {
      Toast.show(`组件结算价计算失败！${outcome.ok ? '' : outcome.text}`);
      return this.settle();
    }
    const isTyped = start === 'salesPrice' && Boolean(Number(this.data.salesPrice));
    this.settle(isTyped ? { componentPrice } : { componentPrice, salesPrice });
  }

  private stop() {
    this.answers.abort();
    this.isCalculating = false;
    this.uncover();
  }

  /** Ends a calculation with what it gave. */
  private settle(prices: SettlementPriceData = {}) {
    this.stop();
    this.change(prices);
    setPriceBusy(this, !this.isGone && (this.focused !== undefined || this.unsettled !== undefined));
  }

  private requestPrice(start: PriceStart) {
    const { rowData, doorType } = this.props;
    const { priceMethod, squarePrice, accessoryPrice, salesPrice } = this.data;
    const follows = (start === 'squarePrice' || start === 'accessoryPrice') && this.isBySquare;
    return this.api.post<Pick<SettlementPriceData, 'componentPrice' | 'salesPrice'> | null>(
      `${settings.settlementPriceUrl}/product/splitRatio/getPrice`,
      {
        priceMethod,
        productType: doorType,
        componentClass: rowData.order_type || rowData.dingdanlb,
        doorLeafType: rowData.menshan,
        secondaryWindow: rowData.chuanghua,
        doorFrameType: rowData.menkuang,
        specs: rowData.guige,
        squarePrice,
        accessoryPrice,
        salesPrice: follows ? null : salesPrice,
      },
      tokenInQuery,
    );
  }

  private renderPrice({ field, title, placeholder = title }: (typeof inputs)[number]) {
    const { disabled, isPeijian } = this.props;
    const value = String(this.data[field] ?? '');
    const editable = !disabled && !(isPeijian && field === 'componentPrice');
    // In the browser a read-only input takes the focus as well.
    const editing = editable && {
      onChangeText: (text: string) => this.change({ [field]: checkPrice(text, value) }, field),
      onFocus: () => this.focus(field),
      onBlur: () => this.blur(field),
    };
    return (
      <Cell key={field} title={title}>
        <Field
          value={value}
          placeholder={placeholder}
          aria-label={title}
          keyboardType="numeric"
          editable={editable}
          {...editing}
        />
      </Cell>
    );
  }

  private renderForm() {
    const { disabled, handler } = this.props;
    const { data } = this;
    const isBySquare = data.priceMethod === bySquare;
    return (
      <>
        <View style={styles.row}>
          <Cell title="计价方式" wide>
            <Choices
              options={methods}
              value={data.priceMethod}
              disabled={disabled}
              onPick={(method) => this.changeMethod(method)}
            />
          </Cell>
          {isBySquare && this.renderPrice({ field: 'squarePrice', title: '平方单价(元/平)' })}
        </View>
        <View style={styles.row}>
          {inputs
            .filter(({ field }) => isBySquare || field !== 'accessoryPrice')
            .map((input) => this.renderPrice(input))}
        </View>
        <View style={styles.row}>
          {statements.map(({ field, title }) => (
            <Cell key={field} title={title}>
              <Choices
                options={yesNo}
                value={data[field]}
                disabled={disabled}
                onPick={(answer) => this.change({ [field]: answer })}
              />
            </Cell>
          ))}
        </View>
        <View style={styles.row}>
          <Cell title="实际业务经手人">
            <Field value={handler || '无'} aria-label="实际业务经手人" editable={false} />
          </Cell>
          <Cell title="价格信息备注" wide>
            <Field
              value={data.priceRemark ?? ''}
              placeholder="(选填)输入价格信息备注..."
              editable={!disabled}
              onChangeText={(priceRemark) => this.change({ priceRemark })}
            />
          </Cell>
        </View>
      </>
    );
  }

  private renderWait = () => <Calculating onCancel={() => this.settle()} />;

  override render() {
    const { showDetail, handler, style } = this.props;
    return (
      <View style={[styles.block, style]}>
        {showDetail ? <SettlementPriceDetail data={this.data} handler={handler} /> : this.renderForm()}
        {this.isCalculating && this.renderWait()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', marginHorizontal: -4 },
});
