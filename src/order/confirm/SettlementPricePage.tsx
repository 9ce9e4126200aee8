import { createRef, memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { getProvinceByStr } from '@/base/tools/provinces';
import { validateSeltmentPrice } from '@/base/tools/settlementPrice';
import { Form } from '@/kit/Form';
import { leadingNumber, money, times } from '@/kit/money';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowList, type Scroller } from '@/ui/list/RowList';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { OrderRouteTable } from '../records';
import { blurPriceInput, isFocusNotBlur } from './priceFocus';
import type { PricedLine } from './records';
import { bySquare, withEndPrice, withZero } from './settlementPrice';
import { SettlementPriceCommon } from './SettlementPriceCommon';

export interface SettlementPriceParams {
  urls: OrderRouteTable;
  data: PricedLine[];
  door_type?: string;
  door_type_name?: string;
  /** The text of the receipt address. */
  addr?: string;
  /** The actual business handler. */
  handler?: string;
  /** Receives the lines with their prices. */
  callback?(lines: PricedLine[]): void;
}

/** The lowest price of a line, where there is one. */
interface FloorPrice {
  price?: number | string | null;
}

/** The settlement price of every line of an order. */
export class SettlementPricePage extends Screen<SettlementPriceParams> {
  override title = '结算价';
  protected override backend = 'order' as const;

  private readonly doorType = (this.params.door_type ?? '').toUpperCase();
  private readonly form = this.uses(new Form({ lines: this.params.data.map(prepared) }));
  private readonly list = createRef<Scroller>();
  private readonly floorTip = createRef<DialogModal>();
  private wasTyping = false;
  private isConfirmed = false;

  /** The block of a line reports its prices. */
  private onChangeResult = (index: number, price: Partial<PricedLine>) =>
    this.form.set({
      lines: this.form.values.lines.map((line, i) =>
        i === index ? { ...line, ...price, ywy_endprice: price.component_price } : line,
      ),
    });

  private confirm = () => {
    // In the browser the press itself has already taken the focus from the price.
    if (this.wasTyping || isFocusNotBlur()) return blurPriceInput();
    const { lines } = this.form.values;
    if (this.isConfirmed) return;
    const missing = lines.findIndex((line) => validateSeltmentPrice(line, true));
    // What is told names no line, and this one may be far away.
    if (missing >= 0) return this.list.current?.scrollToRow?.(missing);
    void this.run({ wait: '获取限制底价..', reads: true, send: this.getMinPrice, then: this.finish }, lines);
  };

  /** Nobody is kept from ordering because the service does not tell its floor prices. */
  private getMinPrice = (lines: PricedLine[]) =>
    pending(async () => {
      const { door_type_name, addr } = this.params;
      const province = getProvinceByStr(addr);
      const isM7 = this.doorType === 'M7';
      const query = lines.map((line) => ({
        doorTypeCode: this.doorType,
        productType: door_type_name,
        otherDoorType: isM7 ? line.door_style : null,
        otherPatternStyle: this.doorType === 'M1' ? line.huase : null,
        section: line.order_type,
        doorLeaf: line.menshan,
        paperCut: line.chuanghua,
        doorFrame: isM7 ? null : line.menkuang,
        doorFrameThickness: isM7 ? null : line.mkhoudu,
        frontThickness: line.qmenbhd,
        backThickness: line.hmenbhd,
        orderHeightWidth: line.guige,
        priceUnit: line.price_method === bySquare ? '元/平' : '元/樘',
        province,
      }));
      const floors = await this.api.post<FloorPrice[] | null>('getPriceLimit', query, {
        token: { header: 'access-token' },
      });
      return success(floors.ok ? (floors.data ?? []) : []);
    });

  private finish = (floors: FloorPrice[], lines: PricedLine[]) => {
    const tooLow = lines.flatMap(({ ywy_endprice }, index) => {
      const floor = floors[index]?.price;
      const isTooLow = isDataValid(floor) && leadingNumber(ywy_endprice)! < leadingNumber(floor)!;
      return isTooLow ? [{ item: index + 1, floor }] : [];
    });
    if (tooLow.length) return this.showFloors(tooLow);
    this.isConfirmed = true;
    this.params.callback?.(lines);
    this.back();
  };

  private showFloors(tooLow: { item: number; floor: number | string }[]) {
    this.floorTip.current?.tip({
      title: '提示',
      contentView: (
        <>
          <Text style={styles.tip}>销售单价低于限制底价，请修改!</Text>
          {tooLow.map(({ item, floor }) => (
            <Text key={item} style={styles.tip}>{`项次${item}-限制底价：￥${floor}`}</Text>
          ))}
        </>
      ),
      btn: { text: '去修改' },
    });
  }

  protected override renderContent() {
    const { door_type_name, handler } = this.params;
    return (
      <>
        <RowList
          ref={this.list}
          rows={this.form.values.lines}
          drawRow={(line, index) => (
            <LineCard
              {...{ line, index, handler }}
              doorType={this.doorType}
              doorTypeName={door_type_name}
              onChange={this.onChangeResult}
            />
          )}
        />
        <CusBottomButton
          text="确定"
          onPressIn={() => (this.wasTyping = isFocusNotBlur())}
          onPress={this.confirm}
          btnStyle={styles.submit}
        />
        <DialogModal ref={this.floorTip} coverScreen={false} showCloseIcon />
      </>
    );
  }
}

const prepared = (sent: PricedLine): PricedLine => {
  const line = withEndPrice(sent);
  const ywy_endprice = withZero(line.ywy_endprice);
  const { component_price } = line;
  return {
    ...line,
    ywy_endprice,
    component_price: isDataValid(component_price) ? component_price : ywy_endprice,
  };
};

interface LineCardProps {
  line: PricedLine;
  index: number;
  doorType: string;
  doorTypeName?: string;
  handler?: string;
  onChange(index: number, price: Partial<PricedLine>): void;
}

/** One of many: it is only drawn anew when its own line has changed. */
const LineCard = memo(function LineCard({
  line,
  index,
  doorType,
  doorTypeName,
  handler,
  onChange,
}: LineCardProps) {
  const isSpecial = Number(line.config_mode) === 2;
  const title = [doorTypeName, line.huase, line.banhou, line.guige, line.kaixiang].map((part) => part ?? '');
  return (
    <View style={styles.card}>
      <Text style={styles.title}>
        {index + 1}.{' '}
        <Text style={{ color: isSpecial ? colours.warning : colours.link }}>
          {isSpecial ? '特殊' : '常规'}
        </Text>{' '}
        {title.join('  ')}
      </Text>
      <View style={styles.sums}>
        <Text style={styles.sum}>数量：{line.amount || '0'}</Text>
        <Text style={styles.sum}>合计：{money(times(line.amount, line.uint_price))}</Text>
        <Text style={styles.sum}>
          结算价：￥
          <Text style={isDataValid(line.ywy_endprice) ? styles.price : styles.hint}>
            {isDataValid(line.ywy_endprice) ? line.ywy_endprice : '产品结算价'}
          </Text>
        </Text>
      </View>
      <SettlementPriceCommon
        keyUnderLine
        rowData={line}
        doorType={doorType}
        handler={handler}
        onChange={(price) => onChange(index, price)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 10, padding: 10, backgroundColor: colours.white },
  title: text.heading,
  sums: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginVertical: 8 },
  sum: text.label,
  price: { color: colours.red, fontWeight: 'bold' },
  hint: { color: colours.hint },
  submit: { width: 0.6 * screenWidth },
  tip: { ...text.body, lineHeight: Size(24), textAlign: 'center' },
});
