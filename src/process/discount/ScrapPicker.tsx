import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Pending } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { leadingNumber, wholeNumber } from '@/kit/money';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NumberStepper } from '@/ui/NumberStepper';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';
import type { ScrollTableProps } from '@/ui/table/props';
import { textOf } from '@/ui/table/textOf';
import { text } from '@/ui/text';
import type { FieldValues } from '@/workflow/parts';
import { ProductDetails } from './ProductDetails';
import type { LineKeys, ScrapEvents } from './scrap';
import type { ProductReply } from './ScrapCostTools';

export interface ScrapPickerParams {
  /** What the goods field of the form asks when something happens to it. */
  urls: ScrapEvents;
  callback(lines: FieldValues[]): void;
}

/** A page of lines, as it is asked for. */
export interface LinesQuery {
  page: number;
  pageSize: number;
  searchKey: string;
}

/** Opens the attributes of a line. */
const detailColumn: TableColumn = { headerName: '', field: 'detail' };

/** Picks goods for an application, of each as many as are scrapped. Picks and quantities outlive every search. */
export abstract class ScrapPicker<Params extends ScrapPickerParams = ScrapPickerParams> extends TableScreen<
  FieldValues,
  Params
> {
  protected override backend = 'workflow' as const;
  protected abstract readonly keys: LineKeys;
  /** Tells a line from all others. */
  protected abstract getMapKey(line: FieldValues): string;
  protected abstract getFetchList(query: LinesQuery): Pending<TablePage | null>;
  protected abstract getFetchDetail(line: FieldValues): Pending<ProductReply | null>;
  /** The columns of the line itself. */
  protected abstract lineColumns(): TableColumn[];

  override list = this.paged<{ searchKey: string }, TablePage | null>({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize: pageSize, searchKey }) => this.getFetchList({ page, pageSize, searchKey }),
  });

  protected override readonly choice = this.uses(
    new Choice<FieldValues, FieldValues>((line) => this.getMapKey(line)),
  );
  private readonly details = this.uses(new ProductDetails((steps) => this.run(steps)));

  /** What is picked never exceeds what a reload has found left. */
  protected override opened() {
    this.list.subscribe(() => this.choice.refresh(this.list.rows));
  }

  protected override mayPick = (line: FieldValues) => this.balanceOf(line) >= 1;

  private balanceOf = (line: FieldValues) => wholeNumber(line[this.keys.balance]);

  /** All that there are, until the user says otherwise. */
  protected quantityOf = (line: FieldValues) => {
    const balance = this.balanceOf(line);
    const given = leadingNumber(this.choice.edited(line)[this.keys.quantity]);
    return given === undefined ? balance : Math.min(balance, wholeNumber(given));
  };

  /** A line as the form takes it. */
  protected handedBack(line: FieldValues): FieldValues {
    return { ...line, [this.keys.quantity]: this.quantityOf(line) };
  }

  protected showDetail = (line: FieldValues) =>
    this.details.toggle(this.getMapKey(line), () => this.getFetchDetail(line));

  private toSave = () => {
    if (!this.choice.count) return this.tell('请选择产品');
    const lines = this.choice.rows.filter((line) => this.mayPick(line) && this.quantityOf(line) > 0);
    this.params.callback(lines.map((line) => this.handedBack(line)));
    this.back();
  };

  private renderQuantity = (line: FieldValues) => (
    <NumberStepper
      width={100}
      height={28}
      style={styles.stepper}
      cishu={this.quantityOf(line)}
      minValue={1}
      maxValue={Math.max(1, this.balanceOf(line))}
      disable={!this.mayPick(line)}
      touchDisable={!this.mayPick(line)}
      changedText={(quantity: number) => this.choice.edit(line, { [this.keys.quantity]: quantity })}
    />
  );

  private renderArrow = (line: FieldValues) => {
    const isOpen = Boolean(this.details.shown(this.getMapKey(line)));
    return (
      <Touch
        aria-label="详情"
        aria-expanded={isOpen}
        onPress={() => this.showDetail(line)}
        style={styles.arrow}
      >
        <IconFont
          name="sanjiaoxingxia"
          size={Size(10)}
          color={colours.label}
          style={isOpen && styles.turned}
        />
      </Touch>
    );
  };

  /** Each side has a word of its own for the quantity. What a line costs follows from it. */
  protected override readonly cells = {
    quantity: this.renderQuantity,
    lbScrapQuantity: this.renderQuantity,
    amount: (line: FieldValues) => textOf(this.handedBack(line).amount),
    detail: this.renderArrow,
  };

  protected override columns() {
    return [...this.lineColumns(), detailColumn];
  }

  private renderBelow = (line: FieldValues) => {
    const info = this.details.shown(this.getMapKey(line));
    const mayPick = this.mayPick(line);
    if (mayPick && !info) return null;
    return (
      <View style={styles.below}>
        {!mayPick && <Text style={styles.refusal}>结存小于1，不能选择！</Text>}
        {info && (
          <ProductAttr
            header={info.header}
            rowData={info.data}
            excludeHeaders={['dataId', 'quantity']}
            defaultValue="-"
          />
        )}
      </View>
    );
  };

  protected override tableLook(): Partial<ScrollTableProps> {
    return {
      hideOrientation: true,
      renderBelow: this.renderBelow,
      labelWidth: { [this.keys.quantity]: 106, detail: 34 },
    };
  }

  protected override renderFooter() {
    const quantity = this.choice.sum(this.quantityOf);
    const note = `已选订单\u00a0${this.choice.count}\n总数量\u00a0${quantity}`;
    return (
      <ChoiceBar choice={this.choice} rows={this.pickable} note={note}>
        <FootButton text="重置" onPress={this.choice.clearPicked} />
        <FootButton filled text="保存" onPress={this.toSave} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  // On a narrow screen its column is, too.
  stepper: { maxWidth: '100%' },
  arrow: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', minHeight: 38 },
  turned: { transform: [{ rotate: '180deg' }] },
  below: {
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.outline,
    backgroundColor: colours.white,
  },
  refusal: { ...text.note, color: colours.warning },
});
